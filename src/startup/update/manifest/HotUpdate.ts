/*
 * Connects the file-by-file updater to the loading screen. A configuration file on the content
 * server decides whether a check runs at all; from then on the reactions given to `Hot` drive the
 * screen. Finding a newer version starts the download, success restarts the app, and failure
 * offers a retry. Where there is nothing to update, the loading is told to go on.
 */
import { guard } from '@/engine';
import { Frame } from '@/framework/frame/Frame';
import { isRecord, type JsonRecord } from '@/model/wire/json';
import { deviceFiles } from '@/platform/deviceFiles';
import { milestone } from '../../milestone';
import { contentUrl, currentPlayer, HotUpdateTextTips, reportUpdateVersion, UpdaterView } from '../UpdaterView';
import { Hot, type HotOptions } from './Hot';
import { PROJECT_MANIFEST } from './manifest';

const HotUpdateTips = { ...HotUpdateTextTips, UpdateSuccess: 'Update successful.' };

const CONFIG_TIME_LIMIT = 5000;
const CONCURRENT_TASKS = 4;
const RESTART_SECONDS = 1;
const KILO = 1024;
const MEGA = KILO * KILO;

/**
 * Kilobytes are rounded up, so a single byte shows as 1K; 1572864 bytes is over the limit and
 * shows as 1.5M.
 */
const sizeText = (bytes: number) => (bytes < MEGA ? `${Math.ceil(bytes / KILO)}K` : `${(bytes / MEGA).toFixed(1)}M`);

/** The manifest that a tester gets in place of the players'. */
function testManifestOf({ openTest, prodId, testId, testManifestUrl }: JsonRecord): string | undefined {
  const { userId, isProd } = currentPlayer();
  const testers = isProd ? prodId : testId;
  // `includes` compares strictly, so the list has to hold ids of the same type as the stored one.
  // With undefined, the local manifest keeps its own addresses.
  return openTest && Array.isArray(testers) && testers.includes(userId)
    ? `${testManifestUrl}${PROJECT_MANIFEST}`
    : undefined;
}

/**
 * Updates file by file, in place of `ZipHotUpdateView`. By itself it only lets the loading go on;
 * `checkHotupdateConfig` starts an update.
 */
export class HotUpdate extends UpdaterView {
  retryCount = 0;
  private readonly hot = new Hot();
  /**
   * Kept from the version report, since the later failure and success callbacks do not carry it.
   */
  private remoteVersion = '';

  override start(): void {
    this.loading.enter();
  }

  async checkHotupdateConfig(): Promise<void> {
    milestone('HOT_UPDATE_CHECK_CFG');
    this.say(HotUpdateTips.CheckUpdateConfig);
    const config = await Frame.http.loadJson(`${contentUrl('hotupdate')}hotupdate.json`, CONFIG_TIME_LIMIT);
    if (!isRecord(config)) {
      milestone('HOT_UPDATE_CHECK_CFG_FAILED');
      reportUpdateVersion();
    } else if (config.openHotUpdate && deviceFiles()) {
      // The device files were checked first because `init` returns without calling any reaction
      // when there are none, and the loading would then wait for ever.
      const customManifestUrl = testManifestOf(config);
      // Returns without entering the game: from here the reactions decide when the loading goes
      // on.
      return this.hot.init({ maxConcurrentTask: CONCURRENT_TASKS, customManifestUrl, ...this.reactions() });
    }
    this.loading.enter();
  }

  private reactions(): HotOptions {
    return {
      onVersionInfo: ({ local, server }) => {
        this.showVersions(local, server);
        this.remoteVersion = server;
        // Comes after `showVersions`, which sets the local version that this reports.
        reportUpdateVersion();
      },
      onUpdateProgress: ({ downloadedBytes, totalBytes, percent }) =>
        this.showProgress([downloadedBytes, totalBytes].map(sizeText).join('/'), downloadedBytes, totalBytes, percent),
      onNeedToUpdate: () => {
        this.say(HotUpdateTips.NewVersion);
        guard(() => this.hot.hotUpdate());
      },
      onNoNeedToUpdate: () => {
        this.say(HotUpdateTips.NoNeedToUpdate);
        this.loading.enter();
      },
      onUpdateFailed: (code) => {
        this.retryCount++;
        this.offerRetry(code, this.remoteVersion);
      },
      onUpdateSucceed: () => this.restartInto(this.remoteVersion, HotUpdateTips.UpdateSuccess, RESTART_SECONDS),
    };
  }
}
