/** Keeps the files of remote skeletons on a phone, for good. A plain browser has only its own cache. */
import { assetFiles } from '@/engine';
import { deviceFiles } from '@/platform/deviceFiles';

type Bytes = Uint8Array<ArrayBuffer>;

const FOLDER = 'spine_cache/';

function hashOf(text: string): number {
  let hash = 0;
  for (let index = 0; index < text.length; index++) hash = (31 * hash + text.charCodeAt(index)) | 0;
  return hash;
}

/** What follows the last point holds no other, so no address can lead out of the folder. */
export const getCachePath = (url: string): string =>
  `${deviceFiles()?.writablePath ?? ''}${FOLDER}${hashOf(url)}.${url.slice(url.lastIndexOf('.') + 1)}`;

/** The file at an address, as `decode` reads it. Only what decodes is kept, and no fault of the cache fails the load. */
export async function loadAndCache<T>(url: string, decode: (bytes: Bytes) => T | Promise<T>): Promise<T> {
  const cached = await loadFromCache(url, decode);
  if (cached !== undefined) return cached;
  console.log(`Load from remote: ${url}`);
  const bytes = await assetFiles.bytes(url);
  const fetched = await decode(bytes);
  saveToCache(getCachePath(url), bytes);
  return fetched;
}

async function loadFromCache<T>(url: string, decode: (bytes: Bytes) => T | Promise<T>): Promise<T | undefined> {
  try {
    const bytes = deviceFiles()?.read(getCachePath(url));
    if (!bytes) return undefined;
    console.log(`Load from cache: ${url}`);
    return await decode(new Uint8Array(bytes));
  } catch (error) {
    console.warn(`The cached copy of ${url} is damaged`, error);
    return undefined;
  }
}

function saveToCache(path: string, bytes: Bytes): void {
  const files = deviceFiles();
  const folder = path.slice(0, path.lastIndexOf('/'));
  try {
    if (!files?.exists(folder)) files?.createDirectory(folder);
  } catch {
    console.error('Failed to create cache directory:', folder);
    return;
  }
  try {
    files?.write(path, bytes);
  } catch (error) {
    console.error('Failed to save cache:', error);
  }
}
