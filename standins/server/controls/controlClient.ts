import type { Controls } from './controls';

export const CONTROL_PATH = '/control/';

export type RemoteControls = {
  [Name in keyof Controls]: (...args: Parameters<Controls[Name]>) => Promise<ReturnType<Controls[Name]>>;
};

/** A record's bytes may be given as a list of numbers. */
const bytesAsLists = (_key: string, value: unknown) => (value instanceof Uint8Array ? [...value] : value);

/** The controls of a stand-in that runs in another process, with TEST_CONTROLS=1. */
export function controlClient(apiUrl: string): RemoteControls {
  const call =
    (name: string) =>
    async (...args: unknown[]) => {
      const body = JSON.stringify(args, bytesAsLists);
      const response = await fetch(apiUrl + CONTROL_PATH + name, { method: 'POST', body });
      const { data, message } = await response.json();
      if (!response.ok) throw new Error(`${name}: ${message}`);
      return data;
    };
  // With a `then`, the client itself would pass for a promise.
  return new Proxy({} as RemoteControls, { get: (_, name) => (name === 'then' ? undefined : call(String(name))) });
}
