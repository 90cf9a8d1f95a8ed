declare global {
  /** Overrides that the development server and the tests put in place before the client loads. */
  var ludoSettings: Record<string, string> | undefined;
}

/** True everywhere but in the build that ships. Plain Node, where the stand-in server runs, has no `env`. */
export const DEVELOPMENT_BUILD = import.meta.env?.MODE !== 'production';

/** A deployment value, taken from the environment variable `LUDO_<name>` when the client is built. */
export function setting(name: string, fallback = ''): string {
  const override = DEVELOPMENT_BUILD ? globalThis.ludoSettings?.[name] : undefined;
  return override ?? import.meta.env?.[`LUDO_${name}`] ?? fallback;
}

export function settingIsOn(name: string): boolean {
  return ['1', 'true'].includes(setting(name));
}
