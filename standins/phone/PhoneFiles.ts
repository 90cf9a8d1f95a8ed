/*
 * Keeps files as text in a key-value store, so that downloads and unpacked updates work without a
 * file system. Bytes pass through `read` and `write`, which convert between binary and text. A
 * download is written under a temporary name, then moved into place, and `unzip` reads an archive
 * back from the store. The launch search paths come from `localStore` instead, not from the files.
 */
import { strFromU8, strToU8, unzipSync } from 'fflate';
import { localStore } from '@/engine/localStore';
import { downloadFile } from '@/net/http/downloadFile';
import type { DeviceFiles, Downloader, DownloaderOptions } from '@/platform/deviceFiles';
import type { ScopedStore } from './ScopedStore';

const SEARCH_PATH_RECORDS = ['ZipHotUpdateSearchPaths', 'HotUpdateSearchPaths'];
/**
 * Each byte becomes one character from 0 to 255 and back, so any binary file survives. Decoding as
 * UTF-8 would spoil bytes that are not valid text.
 */
const LATIN_1 = true;

const asDirectory = (path: string) => path.replace(/\/?$/, '/');
/**
 * Catches absolute names ("/out.txt", "c:out.txt") and any ".." part between slashes of either
 * kind. A name such as "a..b" passes.
 */
const leadsOut = (entry: string) => /^([/\\]|[a-z]:)/i.test(entry) || entry.split(/[/\\]/).includes('..');

function storedPaths(record: string): string[] {
  try {
    // A record that is broken JSON, or that holds null, throws here and counts as no paths.
    return [...JSON.parse(localStore.getItem(record) ?? '[]')].filter((path) => typeof path === 'string');
  } catch {
    return [];
  }
}

/** The app's writable storage, kept in a key-value store: a file under its path, a directory under its path and "/". */
export class PhoneFiles implements DeviceFiles {
  readonly writablePath = '/data/';

  constructor(private readonly store: ScopedStore) {}

  get launchSearchPaths(): string[] {
    return [...new Set(SEARCH_PATH_RECORDS.flatMap(storedPaths))];
  }

  exists(path: string): boolean {
    return this.entriesAt(path).length > 0;
  }

  createDirectory(path: string): void {
    this.store.setItem(asDirectory(path), '');
  }

  remove(path: string): void {
    for (const entry of this.entriesAt(path)) this.store.removeItem(entry);
  }

  move(from: string, to: string): void {
    const bytes = this.read(from);
    if (!bytes) throw new Error(`There is no file ${from}`);
    // Removed before the write, so that a move onto its own path keeps the file.
    this.store.removeItem(from);
    this.write(to, bytes);
  }

  read(path: string): Uint8Array | null {
    const text = this.store.getItem(path);
    return text === null ? null : strToU8(text, LATIN_1);
  }

  write(path: string, bytes: Uint8Array): void {
    this.store.setItem(path, strFromU8(bytes, LATIN_1));
  }

  /** Unpacks nothing of an archive that is damaged, or that has an entry leading out of the directory. */
  unzip(archivePath: string, directory: string): boolean {
    try {
      // A missing archive becomes zero bytes, which `unzipSync` rejects, so it ends in false like
      // a damaged one.
      const entries = Object.entries(unzipSync(this.read(archivePath) ?? new Uint8Array()));
      // Every name is checked before the first write, so one bad entry also keeps the good ones
      // out.
      if (entries.some(([name]) => leadsOut(name))) throw new Error('An entry leads out of the directory');
      for (const [name, bytes] of entries) this.write(asDirectory(directory) + name, bytes);
      return true;
    } catch (error) {
      console.error(`[phone] ${archivePath} was not unpacked:`, error);
      return false;
    }
  }

  createDownloader({ timeoutSeconds, tempSuffix }: DownloaderOptions): Downloader {
    return {
      download: async (url, path, onProgress) => {
        const { status, bytes } = await downloadFile(url, { timeoutSeconds, onProgress });
        if (status !== 200) throw new Error(`The server answered ${status}`);
        onProgress(bytes.length, bytes.length);
        this.write(path + tempSuffix, bytes);
        // `path` gets its bytes only after the whole body has arrived with status 200, so a failed
        // download leaves the file there as it was.
        this.move(path + tempSuffix, path);
      },
    };
  }

  private entriesAt(path: string): string[] {
    // The added slash keeps siblings apart: "/data/up" matches "/data/up/a" but not
    // "/data/update/a".
    return this.store.keys().filter((entry) => entry === path || entry.startsWith(asDirectory(path)));
  }
}
