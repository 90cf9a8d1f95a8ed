import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { Frame } from '@/framework/frame/Frame';
import type { DeviceFiles } from '@/platform/deviceFiles';
import { DownLoadHelper } from '../DownLoadHelper';
import { fetchTimeLimit, requireSecure } from '../versions';
import {
  asManifest,
  changedFiles,
  encodeManifest,
  type Manifest,
  type ManifestEntry,
  PROJECT_MANIFEST,
} from './manifest';

export enum UpdateError {
  NoLocalManifest = 0,
  ManifestDownload = 1,
  FileDownload = 2,
  FileDigest = 3,
}

/** Ends a check or an update. */
export class UpdateFailure extends Error {
  constructor(readonly code: UpdateError) {
    super(`The update failed: ${UpdateError[code]}`);
  }
}

export interface UpdateProgress {
  downloadedBytes: number;
  totalBytes: number;
  /** From 0 to 100; not a number when there is nothing to download. */
  percent: number;
}

const sum = (amounts: Iterable<number>) => [...amounts].reduce((total, amount) => total + amount, 0);

async function fetchManifest(url: string): Promise<Manifest> {
  const manifest = asManifest(await Frame.http.loadJson(requireSecure(url), fetchTimeLimit()));
  if (!manifest) throw new UpdateFailure(UpdateError.ManifestDownload);
  return manifest;
}

/**
 * Updates file by file. Files gather in a temporary directory, where a later attempt finds them again, and move into
 * the storage directory only when all are there and sound: a broken update never leaves a mixed build.
 */
export class AssetsManager {
  maxConcurrentTask = 2;
  readonly tempPath: string;
  private remote?: Manifest;

  constructor(
    private readonly files: DeviceFiles,
    private readonly local: Manifest,
    private readonly storagePath: string,
    /** Negative when the server's is newer. */
    private readonly compare: (local: string, server: string) => number,
  ) {
    this.tempPath = `${storagePath}_temp`;
  }

  /** The bytes that an update would download, or null when this build is up to date. */
  async checkUpdate(): Promise<number | null> {
    const { version } = await fetchManifest(this.local.remoteVersionUrl);
    if (this.compare(this.local.version, version) >= 0) return null;
    // It counts as the version that was announced, or the next start would update again.
    this.remote = { ...(await fetchManifest(this.local.remoteManifestUrl)), version };
    return sum(changedFiles(this.local, this.remote).map(([, { size }]) => size));
  }

  /** Leaves the new manifest in the temporary directory, for the caller to move once it has taken the update. */
  async update(onProgress: (progress: UpdateProgress) => void): Promise<void> {
    const { files, remote } = this;
    if (!remote) throw new UpdateFailure(UpdateError.ManifestDownload);
    const changed = changedFiles(this.local, remote);
    const totalBytes = sum(changed.map(([, { size }]) => size));
    const received = new Map<string, number>();
    const queue = [...changed];
    const work = async () => {
      for (let next = queue.shift(); next; next = queue.shift()) {
        const [path, entry] = next;
        await this.bring(requireSecure(remote.packageUrl + path), path, entry, (bytes) => {
          const downloadedBytes = sum(received.set(path, bytes).values());
          onProgress({ downloadedBytes, totalBytes, percent: (downloadedBytes * 100) / totalBytes });
        });
      }
    };
    // Every task runs to its end, so that none reports progress after the failure.
    const outcomes = await Promise.allSettled(Array.from({ length: this.maxConcurrentTask }, work));
    for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason;

    for (const [path] of changed) this.moveIntoPlace(path);
    for (const path in this.local.assets) if (!remote.assets[path]) files.remove(`${this.storagePath}/${path}`);
    files.write(`${this.tempPath}/${PROJECT_MANIFEST}`, encodeManifest(remote));
  }

  /** Moves a file from the temporary directory to the same place in the storage directory. */
  moveIntoPlace(path: string): void {
    const [from, to] = [`${this.tempPath}/${path}`, `${this.storagePath}/${path}`];
    if (!this.files.exists(from)) {
      console.log(`There is no ${from} to move`);
      return;
    }
    this.files.createDirectory(to.slice(0, to.lastIndexOf('/')));
    this.files.move(from, to);
  }

  private async bring(url: string, path: string, entry: ManifestEntry, report: (bytes: number) => void): Promise<void> {
    const file = `${this.tempPath}/${path}`;
    const slash = file.lastIndexOf('/');
    const isSound = () => {
      const bytes = this.files.read(file);
      return bytes !== null && bytesToHex(md5(bytes)) === entry.md5;
    };
    if (!isSound()) {
      await DownLoadHelper.rangeDownload(url, file.slice(0, slash), file.slice(slash + 1), report).catch(() => {
        throw new UpdateFailure(UpdateError.FileDownload);
      });
      if (!isSound()) throw new UpdateFailure(UpdateError.FileDigest);
    }
    report(entry.size);
  }
}
