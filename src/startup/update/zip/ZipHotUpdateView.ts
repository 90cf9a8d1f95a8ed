/*
 * Ties the update service to the loading screen. Where there are no device files, loading begins
 * at once; otherwise a stale update is cleared, the service gets its options and a check starts.
 * From then on the service drives the screen through its callbacks, which show messages, record
 * milestones and start the installation when one is due. The path ends in loading, in a restart or
 * in an offer to retry.
 */
import { guard } from '@/engine';
import { Frame } from '@/framework/frame/Frame';
import { veltro } from '@/framework/veltro';
import { StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { deviceFiles } from '@/platform/deviceFiles';
import { milestone } from '../../milestone';
import { DownLoadHelper } from '../DownLoadHelper';
import { contentUrl, currentPlayer, HotUpdateTextTips as Tips, UpdaterView } from '../UpdaterView';
import { IZipHotUpdate, type ZipHotUpdate, type ZipHotUpdateOptions } from './ZipHotUpdate';

const RESTART_SECONDS = 0.2;

/** What was downloaded for an earlier build of the app would hide the newer files that came from the store. */
function clearStaleUpdate(service: ZipHotUpdate): void {
  // On the first start nothing is stored yet, which counts as a change: the folders are cleared
  // and the app version is noted.
  const seen = veltro.storage.get(StorageKey.AppVersion);
  if (seen && seen === ModelLocator.appVersion) return;
  service.clearHotUpdateStorage();
  veltro.storage.set(StorageKey.AppVersion, ModelLocator.appVersion);
}

/** On a phone, checks for a zip update and applies it before anything is loaded. A browser goes straight on. */
export class ZipHotUpdateView extends UpdaterView {
  readonly RemoteUrl = contentUrl('zip-hotupdate');

  override start(): void {
    if (!deviceFiles()) {
      this.loading.enter();
      return;
    }
    const service = Frame.ioc.resolve(IZipHotUpdate);
    // Has to come before `init`, which creates the update folder that clearing removes.
    clearStaleUpdate(service);
    service.init({ remoteUrl: this.RemoteUrl, ...currentPlayer(), ...this.reactionsTo(service) });
    this.say(Tips.CheckUpdateConfig);
    guard(() => service.checkUpdate());
    milestone('HOT_UPDATE_CHECK');
  }

  private reactionsTo(service: ZipHotUpdate): Partial<ZipHotUpdateOptions> {
    return {
      onVersionInfo: (local, remote) => this.showVersions(local, remote),
      onGetVersionInfoFailed: () => {
        // `onUpdateFailed` follows this callback, so the retry is offered there and not here.
        this.say(Tips.GetVersionInfoFailed);
        milestone('HOT_UPDATE_CHECK_CFG_FAILED');
      },
      onNoNeedToUpdate: () => {
        this.say(Tips.NoNeedToUpdate);
        milestone('HOT_UPDATE_CHECK_NO_NEED');
        this.loading.enter();
      },
      onNeedToUpdate: () => {
        this.say(Tips.NewVersion);
        milestone('HOT_UPDATE_CHECK_NEED');
        // The check has stored the version info before it calls back, so the installation can
        // begin from inside the callback. It is not awaited, and the milestone follows at once.
        guard(() => service.hotUpdate());
        milestone('HOT_UPDATE_START');
      },
      onUpdateProgress: (finished, total, percent) =>
        this.showProgress([finished, total].map(DownLoadHelper.formatFileSize).join(' / '), finished, total, percent),
      onCheckFileMD5: () => this.say(Tips.CheckingFiles),
      onExtractFile: () => this.say(Tips.UnzippingFiles),
      onUpdateSucceed: () => this.restartInto(service.getRemoteVersion(), Tips.UpdateSuccess, RESTART_SECONDS),
      // The remote version is still empty when the first check fails before reading it.
      onUpdateFailed: (code) => this.offerRetry(code, service.getRemoteVersion()),
    };
  }
}
