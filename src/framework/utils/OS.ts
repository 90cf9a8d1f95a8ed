/** The phone application that hosts the page announces itself, before the client loads, as `ludoHost`. */
const hostSystem = () => (globalThis as { ludoHost?: { os?: string } }).ludoHost?.os;
const userAgent = () => (typeof navigator === 'undefined' ? '' : navigator.userAgent);

/** Where the client runs. The one source of the platform flags. */
export class OS {
  static readonly os = {
    get native(): boolean {
      return hostSystem() !== undefined;
    },
    get ios(): boolean {
      return hostSystem() === 'ios';
    },
    get android(): boolean {
      return hostSystem() === 'android';
    },
    get web(): boolean {
      return !OS.os.native;
    },
    get mac(): boolean {
      return /Macintosh/.test(userAgent());
    },
    get mobile(): boolean {
      return OS.os.native || /Android|iPhone|iPad|Mobile/.test(userAgent());
    },
    get wx_game(): boolean {
      return 'GameGlobal' in globalThis && 'wx' in globalThis;
    },
    get wx_pub(): boolean {
      return !OS.os.wx_game && /MicroMessenger/i.test(userAgent());
    },
  };

  /** The first and last part of a resource path of three parts or more. */
  static splitRes(path: string): { res: string; name: string } | undefined {
    const [res = '', ...rest] = path.split('/');
    return rest.length > 1 ? { res, name: rest.at(-1) ?? '' } : undefined;
  }
}

/** The page's address; empty outside a browser. */
export function pageAddress(): string {
  return OS.os.web && typeof location !== 'undefined' ? location.href : '';
}
