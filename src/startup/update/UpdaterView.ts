import { Component } from '@/engine';
import { setting } from '@/framework/settings';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { EnvironmentType, StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { netConfig } from '@/net/netConfig';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { TAPublicProperty } from '@/platform/analytics/TADefine';
import { tracker } from '@/platform/analytics/TDAnalyticsMgr';
import type { LoadingViewComp } from '../loading/LoadingViewComp';
import { restartApp } from '../loading/support';
import { milestone } from '../milestone';

/** In English, since an update comes before the language is loaded. */
export const HotUpdateTextTips = {
  CheckUpdateConfig: 'Checking for updated configuration...',
  VersionInfo: 'Version Info: ',
  GetVersionInfoFailed: 'Get version info failed.',
  UpdateProgress: 'Updating, progress: ',
  NewVersion: 'New version found, will be updated soon.',
  NoNeedToUpdate: 'No new version found, enter the game.',
  CheckingFiles: 'Checking files...',
  UnzippingFiles: 'Unzipping files...',
  UpdateFailRetry: 'Update exception, retrying, current {0} times.',
  UpdateFail: 'Internet error, update failed.',
  UpdateSuccess: 'Update successful, will be restarted soon.',
} as const;

const DONE = { total: 100, finished: 100, progress: '100' };

/** Where a platform's update files lie in a folder of the content server, which is the API's unless one is set. */
export function contentUrl(folder: string): string {
  const server = setting('CONTENT_URL', netConfig.http).replace(/\/$/, '');
  return `${server}/${folder}/${OS.os.android ? 'android' : 'ios'}/`;
}

/** Who is asking, as the lists of testers know them. */
export const currentPlayer = () => ({
  userId: veltro.storage.get(StorageKey.LastUserId),
  isProd: veltro.config.game.environment === EnvironmentType.production,
});

export function reportUpdateVersion(): void {
  tracker().setSuperProperties({ [TAPublicProperty.HOT_UPDATE_VERSION]: ModelLocator.getHotupdateVersion() });
}

/** What the updaters share. One of them sits on the loading screen's root, and decides when the loading may begin. */
export class UpdaterView extends Component {
  protected get loading(): LoadingViewComp {
    // By name, since that view's layout carries this component.
    return this.node.getComponent('LoadingViewComp') as LoadingViewComp;
  }

  protected say(tip: string): void {
    this.loading.data.prompt = tip;
  }

  protected showVersions(local: string, remote: string): void {
    this.say(`${HotUpdateTextTips.VersionInfo}${local} -> ${remote}`);
    ModelLocator.setHotupdateVersion(local);
  }

  protected showProgress(sizes: string, finished: number, total: number, percent: number): void {
    this.say(HotUpdateTextTips.UpdateProgress + sizes);
    Object.assign(this.loading.data, { finished, total });
    if (!Number.isNaN(percent)) this.loading.data.progress = percent.toFixed(2);
  }

  protected restartInto(version: string, tip: string, seconds: number): void {
    this.say(tip);
    Object.assign(this.loading.data, DONE);
    ModelLocator.setHotupdateVersion(version);
    reportUpdateVersion();
    milestone('HOT_UPDATE_SUCC');
    this.scheduleOnce(restartApp, seconds);
  }

  /** To retry is to restart. However else the dialog goes, the game starts with the files that it has. */
  protected offerRetry(code: number, version: string): void {
    this.say(HotUpdateTextTips.UpdateFail);
    milestone('HOT_UPDATE_FAILED');
    TABizUtils.hotUpdateFailed(code, version);
    let retrying = false;
    const okFunc = () => {
      retrying = true;
      restartApp();
    };
    const playOn = () => {
      if (!retrying && this.isValid) this.loading.enter();
    };
    const words = { title: 'Tips', content: 'Update failed, would you retry?', okWord: 'OK', cancelWord: 'Cancel' };
    veltro.gui.open(UIID.GeneralDialog, { ...words, okFunc }, { onRemoved: playOn, onAbandoned: playOn });
  }
}
