/*
 * Runs an update from the local manifest to the new search path. `init` picks the manifest, builds
 * the `AssetsManager` and checks at once; the check ends in one of the option callbacks, and
 * `hotUpdate` is a separate step that the caller takes. Subclasses are told of each phase and name
 * their own directory and custom address. Failures from the check and the download meet in `fail`,
 * which turns them into a code for the caller.
 */
import { assetFiles, JsonAsset } from '@/engine';
import { localStore } from '@/engine/localStore';
import { veltro } from '@/framework/veltro';
import { type DeviceFiles, deviceFiles } from '@/platform/deviceFiles';
import { compareVersions } from '../versions';
import { AssetsManager, UpdateError, UpdateFailure, type UpdateProgress } from './AssetsManager';
import {
  asManifest,
  decodeManifest,
  encodeManifest,
  type Manifest,
  PROJECT_MANIFEST,
  VERSION_MANIFEST,
} from './manifest';

const SEARCH_PATHS_KEY = 'HotUpdateSearchPaths';
const CUSTOM_MANIFEST = 'custom_project.manifest';

export interface ManifestOptions {
  /** 0 or absent means 2. */
  maxConcurrentTask?: number;
  onNeedToUpdate?(totalBytes: number): void;
  onNoNeedToUpdate?(): void;
  onUpdateProgress?(progress: UpdateProgress): void;
  onUpdateFailed?(code: UpdateError): void;
  onUpdateSucceed?(): void;
}

export type Phase = 'checking' | 'current' | 'outdated' | 'updating' | 'finished' | 'failed';

/** Negative when the server's is newer, which here it also is for having more parts. */
export function compareManifestVersions(local: string, server: string): number {
  // The server's version is cut to our length before comparing. For 1.0 against 1.0.0 both sides
  // are 1.0, a tie, and the extra part then makes the server's newer. For 1.0.0 against 1.0
  // nothing is cut and no part is extra, so the tie stands.
  const [ours, theirs] = [local.split('.'), server.split('.')];
  return compareVersions(local, theirs.slice(0, ours.length).join('.')) || (theirs.length > ours.length ? -1 : 0);
}

/** What the two file-by-file updaters share: the local manifest, the course of an update, and the search path. */
export abstract class ManifestUpdater<Options extends ManifestOptions> {
  protected options?: Options;
  protected assetsMgr?: AssetsManager;
  /** The manifests that a finished update leaves in the storage directory. */
  protected readonly manifests: readonly string[] = [PROJECT_MANIFEST];

  constructor(private readonly directory: string) {}

  get storagePath(): string {
    return `${deviceFiles()?.writablePath}${this.directory}`;
  }

  /** Once, and on a phone only. It goes on to the check. */
  async init(options: Options): Promise<void> {
    const files = deviceFiles();
    if (!files || this.options) return;
    // Set before the first wait, so that a second call returns at once even while this one is
    // still loading. It is not cleared after a failure: another full start needs a new instance.
    this.options = options;
    const local = await this.localManifest(files, this.customUrlOf(options));
    if (!local) return this.fail(new UpdateFailure(UpdateError.NoLocalManifest));
    this.assetsMgr = new AssetsManager(files, local, this.storagePath, (ours, theirs) => {
      // The comparison is the first point where both versions are known, so they are told here,
      // before the outcome of the check.
      this.tellVersions(ours, theirs);
      return compareManifestVersions(ours, theirs);
    });
    this.assetsMgr.maxConcurrentTask = options.maxConcurrentTask || this.assetsMgr.maxConcurrentTask;
    await this.checkUpdate();
  }

  async checkUpdate(): Promise<void> {
    if (!this.assetsMgr) return console.error('A check needs a local manifest');
    this.enter('checking');
    // Three outcomes share this value: undefined after a failure, which `fail` has already
    // reported, null when the build is current, and otherwise the bytes to download. Zero bytes
    // still means outdated, as when files were only removed, so test for null and not for a falsy
    // value.
    const totalBytes = await this.assetsMgr.checkUpdate().catch((error) => this.fail(error));
    if (totalBytes === undefined) return;
    this.enter(totalBytes === null ? 'current' : 'outdated');
    if (totalBytes === null) this.options?.onNoNeedToUpdate?.();
    else this.options?.onNeedToUpdate?.(totalBytes);
  }

  async hotUpdate(): Promise<void> {
    if (!this.assetsMgr) return console.error('An update needs a check first');
    this.enter('updating');
    try {
      await this.assetsMgr.update((progress) => this.options?.onUpdateProgress?.(progress));
      // Last of all, after the files have moved. The manifest in the storage directory is what the
      // next start takes as its local version, so moving it earlier could claim files that are not
      // there yet.
      for (const manifest of this.manifests) this.assetsMgr.moveIntoPlace(manifest);
    } catch (error) {
      return this.fail(error);
    }
    // The update's folder goes first, ahead of the paths already in use, and the set drops its
    // second mention when an earlier update had added it.
    assetFiles.searchPaths = [...new Set([this.storagePath, ...assetFiles.searchPaths])];
    // Stored as well, since the assignment above only changes the running game.
    localStore.setItem(SEARCH_PATHS_KEY, JSON.stringify(assetFiles.searchPaths));
    this.enter('finished');
    this.options?.onUpdateSucceed?.();
  }

  clearHotUpdateStorage(): void {
    deviceFiles()?.remove(this.storagePath);
  }

  protected abstract customUrlOf(options: Options): string | undefined;

  protected abstract tellVersions(local: string, server: string): void;

  protected abstract enter(phase: Phase): void;

  private fail(error: unknown): undefined {
    console.error(error);
    this.enter('failed');
    // An error of another kind, such as a failed move or a rejected request, has no code of its
    // own and is reported as ManifestDownload.
    this.options?.onUpdateFailed?.(error instanceof UpdateFailure ? error.code : UpdateError.ManifestDownload);
  }

  /** That of the last update, unless the store has brought a newer build since. A custom address replaces its own. */
  private async localManifest(files: DeviceFiles, customUrl?: string): Promise<Manifest | undefined> {
    const shipped = asManifest((await veltro.res.loadAsync('project', JsonAsset))?.json);
    const updated = decodeManifest(files.read(`${this.storagePath}/${PROJECT_MANIFEST}`));
    // The updated manifest wins only when strictly newer; on a tie, or when it is absent or
    // malformed, the shipped one is used.
    const local = shipped && updated && compareVersions(shipped.version, updated.version) < 0 ? updated : shipped;
    if (!local || !customUrl) return local;
    // A custom address that ends in `test/project.manifest` gives `test/version.manifest`. One
    // without that file name stays as it is, and both requests then go to the same address.
    const remoteVersionUrl = customUrl.replace(PROJECT_MANIFEST, VERSION_MANIFEST);
    const custom = { ...local, remoteManifestUrl: customUrl, remoteVersionUrl };
    try {
      files.createDirectory(this.storagePath);
      files.write(`${this.storagePath}/${CUSTOM_MANIFEST}`, encodeManifest(custom));
      return custom;
    } catch (error) {
      console.error('The custom manifest was not written:', error);
      // The custom address is given up along with the file, and the check goes on against the
      // manifest's own addresses.
      return local;
    }
  }
}
