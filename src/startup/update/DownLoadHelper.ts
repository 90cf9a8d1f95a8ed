import { concatBytes } from '@noble/hashes/utils.js';
import { downloadFile } from '@/net/http/downloadFile';
import { type DeviceFiles, type Downloader, deviceFiles } from '@/platform/deviceFiles';

export type DownloadProgress = (finished: number, total: number, percent: number) => void;

const DOWNLOADER_OPTIONS = { maxTasks: 4, timeoutSeconds: 20, tempSuffix: '.tmp' };

const SIZE_UNITS = ['B', 'KB', 'MB', 'GB'];
const KILO = 1024;
const STATUS = { whole: 200, part: 206 };

/** Brings one file onto the device. */
export class DownLoadHelper {
  static downloader?: Downloader;

  /** Resolves with the empty text, and rejects on any failure. A browser fetches the file and keeps nothing. */
  static async rangeDownload(url: string, directory: string, name: string, report: DownloadProgress): Promise<string> {
    const files = deviceFiles();
    const path = `${directory}/${name}`;
    const onProgress = (received: number, expected: number) => {
      if (expected > 0) report(received, expected, (received * 100) / expected);
    };
    files?.createDirectory(directory);
    DownLoadHelper.downloader = files?.createDownloader?.(DOWNLOADER_OPTIONS);
    await (DownLoadHelper.downloader?.download(url, path, onProgress) ?? resume(url, path, onProgress, files));
    return '';
  }

  static formatFileSize(bytes: number): string {
    if (bytes === 0) return '0 B';
    const unit = Math.floor(Math.log2(bytes) / Math.log2(KILO));
    return `${Number((bytes / KILO ** unit).toFixed(2))} ${SIZE_UNITS[unit]}`;
  }

  /** 0 when the server does not say. */
  static async getFileSize(url: string): Promise<number> {
    const { status, headers } = await fetch(url, { method: 'HEAD' });
    if (status !== STATUS.whole) throw new Error(`${url} answered ${status}`);
    return Number(headers.get('Content-Length'));
  }
}

/** A plain GET, for where there is no downloader. It goes on from a partial file if there is one. */
async function resume(
  url: string,
  path: string,
  onProgress: (received: number, expected: number) => void,
  files?: DeviceFiles,
): Promise<void> {
  const partial = path + DOWNLOADER_OPTIONS.tempSuffix;
  const begun = files?.read(partial);
  const headers: Record<string, string> = begun ? { Range: `bytes=${begun.length}-` } : {};
  const { timeoutSeconds } = DOWNLOADER_OPTIONS;
  const { status, bytes } = await downloadFile(url, { timeoutSeconds, headers, onProgress });
  if (status !== STATUS.whole && status !== STATUS.part) throw new Error(`${url} answered ${status}`);
  files?.write(partial, status === STATUS.part && begun ? concatBytes(begun, bytes) : bytes);
  files?.move(partial, path);
}
