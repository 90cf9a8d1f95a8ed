import { assetFiles } from '@/engine';

export interface DownloaderOptions {
  maxTasks: number;
  /** A task fails when nothing has arrived for this long. */
  timeoutSeconds: number;
  /** Ends the name of a file until it is whole. */
  tempSuffix: string;
}

export interface Downloader {
  /** Rejects with the reason when the file did not arrive. */
  download(url: string, path: string, onProgress: (received: number, expected: number) => void): Promise<void>;
}

/** The storage that a phone gives its app for updates. It outlives a restart. */
export interface DeviceFiles {
  /** Ends with "/". */
  readonly writablePath: string;
  /** The folders that the launcher found in the stored search-path records, first to last. */
  readonly launchSearchPaths: readonly string[];
  /** A file or a directory. */
  exists(path: string): boolean;
  createDirectory(path: string): void;
  /** A file, or a directory with all in it. What is not there is no error. */
  remove(path: string): void;
  /** Replaces what is at `to`. */
  move(from: string, to: string): void;
  read(path: string): Uint8Array | null;
  write(path: string, bytes: Uint8Array): void;
  createDownloader?(options: DownloaderOptions): Downloader;
}

/** A plain browser has none. */
export const deviceFiles = (): DeviceFiles | undefined => globalThis.ludoHost?.files;

/** Lets the files of a downloaded update take the place of those that shipped. Runs before anything is loaded. */
export function readUpdatesFirst(): void {
  const files = deviceFiles();
  assetFiles.searchPaths = [...(files?.launchSearchPaths ?? [])];
  assetFiles.readLocal = (path) => files?.read(path) ?? null;
}
