import type { Texture } from './kinds';
import { PackedTexture } from './PackedTexture';

/** How files reach the game: over the network in a browser, from the disk in tests. */
export interface FilePort {
  /** `url` is absolute, or a path from the site's root. */
  read(url: string): Promise<Uint8Array<ArrayBuffer>>;
  /** `size` is given when the bundle's index knows it. */
  decodeImage(bytes: Uint8Array<ArrayBuffer>, size?: readonly [number, number]): Promise<Texture>;
  /** Both in one, where that is quicker. */
  readImage?(url: string): Promise<Texture>;
}

const GIVE_UP_MS = 30_000;
/** The only files whose names do not change with their content. */
const INDEX = /\/(index[\w.]*|Version|project)\.json$/;

async function download(url: string): Promise<Response> {
  const cache = INDEX.test(url) ? 'no-cache' : 'default';
  const response = await fetch(url, { cache, signal: AbortSignal.timeout(GIVE_UP_MS) });
  if (!response.ok) throw new Error(`${url} answered ${response.status}`);
  return response;
}

async function decode(image: Blob): Promise<Texture> {
  const unpack = () => createImageBitmap(image, { premultiplyAlpha: 'premultiply' });
  return new PackedTexture(await unpack(), unpack);
}

export const webFiles: FilePort = {
  read: async (url) => new Uint8Array(await (await download(url)).arrayBuffer()),
  decodeImage: (bytes) => decode(new Blob([bytes])),
  // The bytes never pass through the script, which spares it two copies of each.
  readImage: async (url) => decode(await (await download(url)).blob()),
};

/** One request that is lost on the way must not cost a screen or all the words. One that nobody has answered in time has had its try. */
const insistently = <T>(read: () => Promise<T>): Promise<T> =>
  read().catch((error) => (error?.name === 'TimeoutError' ? Promise.reject(error) : read()));

export const isAbsoluteUrl = (url: string) => /^([a-z][a-z\d+.-]*:|\/\/)/i.test(url);

/** Finds a file: a downloaded update's copy if there is one, else the one that shipped. */
class Files {
  port = webFiles;
  /** Folders on the device that are looked in, in order, before the site. */
  searchPaths: string[] = [];
  /** Reads from the device's own storage, where there is any; null when the file is not there. */
  readLocal: (path: string) => Promise<Uint8Array | null> | Uint8Array | null = () => null;

  async bytes(url: string): Promise<Uint8Array<ArrayBuffer>> {
    return (await this.updated(url)) ?? insistently(() => this.port.read(url));
  }

  async text(url: string): Promise<string> {
    return new TextDecoder().decode(await this.bytes(url));
  }

  async json<T = unknown>(url: string): Promise<T> {
    return JSON.parse(await this.text(url));
  }

  async texture(url: string, size?: readonly [number, number]): Promise<Texture> {
    const { port } = this;
    const updated = await this.updated(url);
    if (updated) return port.decodeImage(updated, size);
    return insistently(async () => port.readImage?.(url) ?? port.decodeImage(await port.read(url), size));
  }

  private async updated(url: string): Promise<Uint8Array<ArrayBuffer> | null> {
    for (const folder of isAbsoluteUrl(url) ? [] : this.searchPaths) {
      const copy = await this.readLocal(`${folder.replace(/\/$/, '')}/${url}`);
      if (copy) return new Uint8Array(copy);
    }
    return null;
  }
}

export const assetFiles = new Files();
