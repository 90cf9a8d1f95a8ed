import { setting } from '@/framework/settings';

/** Milliseconds that the loading screen waits for a version file. */
export const fetchTimeLimit = () => Number(setting('HOT_UPDATE_TIMEOUT', '10000'));

const partsOf = (version: string) => version.split('.').map(Number);

/** A version goes into file names, so it is nothing but numbers and dots. */
export const isVersion = (value: unknown): value is string => typeof value === 'string' && /^\d+(\.\d+)*$/.test(value);

/** Negative when `remote` is the newer one. A missing part counts as 0. */
export function compareVersions(local: string, remote: string): number {
  const [ours, theirs] = [partsOf(local), partsOf(remote)];
  const differences = Array.from({ length: Math.max(ours.length, theirs.length) }, (_, part) => {
    return (ours[part] ?? 0) - (theirs[part] ?? 0);
  });
  return differences.find((difference) => difference !== 0) ?? 0;
}

const LOOPBACK = ['localhost', '127.0.0.1', '[::1]'];

/** An update is code that will run, so it may come only from a server that has proved who it is, or from this machine. */
export function requireSecure(url: unknown): string {
  const { protocol, hostname } = new URL(String(url));
  if (protocol === 'https:' || (protocol === 'http:' && LOOPBACK.includes(hostname))) return String(url);
  throw new Error(`Updates are not taken from ${protocol}//${hostname}`);
}
