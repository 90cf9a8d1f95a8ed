/*
 * Runs a zip update in two steps, which the caller starts after `init` has stored the options.
 * `checkUpdate` reads the local and the remote version and tells whether an update is due;
 * `hotUpdate` downloads the package, compares its digest, unpacks it into the update folder and
 * records it. The second step needs the version info that the first one keeps in a field, so it
 * refuses to run without a check. Both hand their work to `succeeds`, which turns a failure code
 * or a thrown error into the failed state and `onUpdateFailed`.
 */
import { unzipSync } from 'fflate';
import { assetFiles, clock, JsonAsset } from '@/engine';
import { localStore } from '@/engine/localStore';
import { Frame } from '@/framework/frame/Frame';
import { Injectable, token } from '@/framework/frame/IOCContainer';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { isRecord } from '@/model/wire/json';
import { type DeviceFiles, deviceFiles } from '@/platform/deviceFiles';
import { DownLoadHelper, type DownloadProgress } from '../DownLoadHelper';
import { installedUpdate, isBundleList, isSoundList, noteUpdate, updateFolder } from '../installedUpdate';
import { compareVersions, fetchTimeLimit, isVersion, requireSecure } from '../versions';
import { packageDigest } from './packageDigest';
import {
  choosePackage,
  type PackageChoice,
  type Player,
  REMOTE_VERSION_FILE,
  type RemoteVersionInfo,
  targetVersion,
} from './remoteVersionFile';

/**
 * The tests expect these numbers in the analytics call for a failed update, so a member has to
 * keep its value.
 */
export enum ZipHotUpdateFailedCode {
  GetLocalVersionFailed = 1,
  GetVersionInfoFailed = 2,
  DownloadDiffPackageFailed = 3,
  DiffPackageMD5CheckFailed = 4,
  ExtractDiffPackageFailed = 5,
  /**
   * Stands for whatever a step throws, such as an unusable remote version or an address that
   * `requireSecure` refuses.
   */
  CodeExecutionException = 6,
}

export enum ZipHotUpdateState {
  None = 0,
  Check = 1,
  Downloading = 2,
  CheckingFile = 3,
  UnZiping = 4,
  Finish = 5,
  Failed = 6,
}

export interface ZipHotUpdateOptions extends Player {
  /** The folder of this platform's version file, with its "/". */
  remoteUrl: string;
  onVersionInfo?(local: string, remote: string): void;
  /**
   * Comes just before `onUpdateFailed`, which reports the same failure with code 2.
   */
  onGetVersionInfoFailed?(): void;
  onNeedToUpdate?(): void;
  onNoNeedToUpdate?(): void;
  onUpdateProgress?: DownloadProgress;
  onUpdateFailed?(code: ZipHotUpdateFailedCode): void;
  onCheckFileMD5?(): void;
  onExtractFile?(): void;
  onUpdateSucceed?(): void;
}

const DOWNLOAD_DIRECTORY = 'zipHotupdateTemp';
const LOCAL_VERSION_FILE = 'hotupdate/Version';
/** In the plain store, for the launcher reads it before any script runs. */
const SEARCH_PATHS_KEY = 'ZipHotUpdateSearchPaths';

const ANNOUNCE_MS = 150;

const Failed = ZipHotUpdateFailedCode;

/** A step's result: the reason why the update ends there, if it does. */
type Step = Promise<ZipHotUpdateFailedCode | undefined>;

/** Brings a newer build onto the device as one zip package, and puts it in front of the build that shipped. */
export class ZipHotUpdate {
  state = ZipHotUpdateState.None;
  private options?: ZipHotUpdateOptions;
  /**
   * Both versions stay empty until a check has read them.
   */
  private currentVersion = '';
  private remoteVersion = '';
  private remoteVersionInfo?: RemoteVersionInfo;

  private get storagePath(): string {
    return updateFolder();
  }

  /**
   * A directory in spite of the name: `install` puts the package's own file name behind it.
   */
  private get zipFilePath(): string {
    return `${deviceFiles()?.writablePath}${DOWNLOAD_DIRECTORY}`;
  }

  /**
   * Without device files the options stay unset, so a later `checkUpdate` or `hotUpdate` only logs
   * an error.
   */
  init(options: ZipHotUpdateOptions): void {
    const files = deviceFiles();
    if (!files) {
      console.warn('Only a phone updates itself');
      return;
    }
    this.options = options;
    files.createDirectory(this.storagePath);
  }

  async checkUpdate(): Promise<void> {
    const { options } = this;
    if (!options) return console.error('The update has no options');
    if (!(await this.succeeds(this.readVersions(options)))) return;
    options.onVersionInfo?.(this.currentVersion, this.remoteVersion);
    const update = installedUpdate();
    // Only the very version that failed is held back: after a failed 1.0.10 the server's 1.0.10 is
    // passed over, while 1.0.11 is offered.
    const hasFailed = update?.failed && update.version === this.remoteVersion;
    if (compareVersions(this.currentVersion, this.remoteVersion) < 0 && !hasFailed) options.onNeedToUpdate?.();
    else options.onNoNeedToUpdate?.();
  }

  async hotUpdate(): Promise<void> {
    const { options, remoteVersionInfo } = this;
    const files = deviceFiles();
    if (!options || !remoteVersionInfo || !files) return console.error('An update needs a check first');
    if (!(await this.succeeds(this.install(options, remoteVersionInfo, files)))) return;
    this.state = ZipHotUpdateState.Finish;
    options.onUpdateSucceed?.();
  }

  clearHotUpdateStorage(): void {
    for (const directory of [this.storagePath, this.zipFilePath]) deviceFiles()?.remove(directory);
  }

  getLocalVersion(): string {
    return this.currentVersion;
  }

  getRemoteVersion(): string {
    return this.remoteVersion;
  }

  private async succeeds(step: Step): Promise<boolean> {
    const code = await step.catch((error) => {
      console.error('The update broke off:', error);
      return Failed.CodeExecutionException;
    });
    if (code === undefined) return true;
    this.state = ZipHotUpdateState.Failed;
    this.options?.onUpdateFailed?.(code);
    return false;
  }

  private async readVersions(options: ZipHotUpdateOptions): Step {
    this.state = ZipHotUpdateState.Check;
    const update = installedUpdate();
    // A failed update does not count as the local version; the version file among the assets is
    // read instead.
    const local = update && !update.failed ? update : (await veltro.res.loadAsync(LOCAL_VERSION_FILE, JsonAsset))?.json;
    if (!isRecord(local) || !isVersion(local.version)) return Failed.GetLocalVersionFailed;
    this.currentVersion = local.version;

    // An insecure address throws here before a request is made, so it ends as code 6 and not as
    // code 2.
    const ask = () => Frame.http.loadJson(requireSecure(options.remoteUrl) + REMOTE_VERSION_FILE, fetchTimeLimit());
    // One lost request would greet the player with a failed update.
    const info = (await ask()) ?? (await ask());
    if (!info) {
      options.onGetVersionInfoFailed?.();
      return Failed.GetVersionInfoFailed;
    }
    this.remoteVersionInfo = info as RemoteVersionInfo;
    this.remoteVersion = targetVersion(this.remoteVersionInfo, options);
    return undefined;
  }

  private async install(options: ZipHotUpdateOptions, info: RemoteVersionInfo, files: DeviceFiles): Step {
    // From 1.0.9 to 1.0.10 the archive is stored as `1.0.9-1.0.10.zip`, even when the whole
    // `1.0.10.zip` is what gets downloaded.
    const choice = choosePackage(info, options, this.currentVersion);
    const archive = `${this.zipFilePath}/${choice.localName}`;
    // A file that reads as null has an empty digest too, so without the first test it would count
    // as intact whenever the server lists no digest.
    const isIntact = () => choice.digest !== '' && packageDigest(files.read(archive)) === choice.digest;

    this.state = ZipHotUpdateState.Downloading;
    // A complete package left by an earlier attempt is used again. Anything else under that name
    // is removed before the download.
    if (!isIntact()) {
      files.remove(archive);
      if (!(await this.download(choice))) return Failed.DownloadDiffPackageFailed;
    }

    this.state = ZipHotUpdateState.CheckingFile;
    await announce(options.onCheckFileMD5);
    // Also the end for a package without a listed digest: it is downloaded, but can never count as
    // intact.
    if (!isIntact()) return Failed.DiffPackageMD5CheckFailed;

    this.state = ZipHotUpdateState.UnZiping;
    await announce(options.onExtractFile);
    // The lists are read from the archive first, so a damaged one stops the update before anything
    // is written into the update folder.
    const unpacks = hasSoundLists(files.read(archive)) && Frame.platformMgr.unzipFile(archive, this.storagePath);
    if (!unpacks) return Failed.ExtractDiffPackageFailed;
    // Records the announced version, whatever a version file inside the package says. If that file
    // still said 1.0.9 and were believed, the same update would be due again at the next start.
    noteUpdate({ version: this.remoteVersion, appVersion: ModelLocator.appVersion });
    files.remove(archive);
    this.searchUpdateFirst();
    return undefined;
  }

  /**
   * Catches its own errors, so that a broken download ends as code 3 and not as the general code
   * 6.
   */
  private async download({ url, localName }: PackageChoice): Promise<boolean> {
    try {
      await DownLoadHelper.rangeDownload(url, this.zipFilePath, localName, (...progress) => {
        this.options?.onUpdateProgress?.(...progress);
      });
      return true;
    } catch (error) {
      console.error('The package did not arrive:', error);
      return false;
    }
  }

  private searchUpdateFirst(): void {
    // The folder stays the same from one update to the next, so a later update finds its path
    // already in front.
    if (assetFiles.searchPaths.includes(this.storagePath)) return;
    assetFiles.searchPaths = [this.storagePath, ...assetFiles.searchPaths];
    localStore.setItem(SEARCH_PATHS_KEY, JSON.stringify(assetFiles.searchPaths));
  }
}

/** One damaged bundle list would keep the game from starting. */
function hasSoundLists(archive: Uint8Array | null): boolean {
  try {
    // Only the bundle lists are unpacked here. A missing archive becomes an empty array, which is
    // no zip and throws, so the answer is false; a package without bundle lists passes.
    const lists = unzipSync(archive ?? new Uint8Array(), { filter: ({ name }) => isBundleList(name) });
    return Object.values(lists).every(isSoundList);
  } catch (error) {
    console.error('The package cannot be read:', error);
    return false;
  }
}

/** The digest and the unpacking hold the thread, so the screen gets a moment to say so first. */
function announce(callback?: () => void): Promise<void> {
  callback?.();
  return clock.wait(ANNOUNCE_MS);
}

export const IZipHotUpdate = token<ZipHotUpdate>('IZipHotUpdate');
Injectable(IZipHotUpdate)(ZipHotUpdate);
