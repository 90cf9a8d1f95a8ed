import { instantiate, isValid, type Node, Prefab } from '@/engine';
import { TimeUtils } from '@/framework/time/TimeUtils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { PopupSystem } from '../queues/PopupSystem';
import { ResCtrl } from '../res/ResCtrl';
import { BaseReflection } from '../view/BaseReflection';
import {
  GuideConfigPasses,
  GuideConfigRank,
  GuideConfigRMChest,
  type GuideGroupPasses,
  type GuideGroupRank,
  type GuideGroupRMChest,
} from './featureGuides';
import type { GuideConfig, OnceOnlyGuideConfig } from './GuideConfig';
import { GuideConfigTutorial, type GuideGroupTutorial } from './GuideConfigTutorial';
import type { GuideViewParams } from './GuideView.layout';

const RANK_POLL_SECONDS = 1;

/** By address, so that neither the overlay's code nor its art is fetched until a guide runs. */
const load = (name: 'GuideView' | 'GuideViewBlock') =>
  ResCtrl.Ins.loadCustomAssetAsync(`ui/listings/guide/${name}`, Prefab);

function mount(prefab: Prefab, params?: GuideViewParams): Node {
  const node = instantiate(prefab);
  for (const view of node.getComponents(BaseReflection)) view.params = params;
  veltro.gui.guide.addChild(node);
  return node;
}

function stepsOf<Group extends number>(config: GuideConfig<Group>, group: Group) {
  const steps = config.getGuideSteps(group);
  if (!steps) console.error(`${config.constructor.name} has no steps in group ${group}`);
  return steps;
}

/** Runs step-by-step guides over whatever is open. While a feature's guide runs, pop-ups and the back key wait. */
export class GuideController {
  private static instance?: GuideController;

  static get Ins(): GuideController {
    GuideController.instance ??= new GuideController();
    return GuideController.instance;
  }

  /** The scripted match is running. */
  isGuideTutorial = false;
  /** The player's own id, while the scripted match has lent them another. */
  playerTrueUserId = '';
  /** A feature's guide is under way and has shown an overlay. */
  isGuiding = false;
  openCheckRankGuide = true;
  isCheckTriggerRankGuide = false;

  readonly guideDataTutorial = new GuideConfigTutorial();
  readonly guideDataPasses: GuideConfigPasses = new GuideConfigPasses(() => this.finishGuidePasses());
  readonly guideDataRank: GuideConfigRank = new GuideConfigRank(() => this.finishGuideRank());
  readonly guideDataRMChest: GuideConfigRMChest = new GuideConfigRMChest(() => this.finishGuideRMChest());

  private guideView?: Node;
  private tutorialView?: Node;
  private guideViewBlock?: Node;
  private blocking = false;

  /** With `trigger` it starts the guide, unless that was seen; without, it only goes on with a guide under way. */
  checkGuideRMChest(group: GuideGroupRMChest, trigger = false): void {
    this.check(this.guideDataRMChest, group, trigger, UIID.RankMatchChest);
  }

  finishGuideRMChest(): void {
    this.finish(this.guideDataRMChest);
  }

  /** For a failed unlock request, after which no further step would come. */
  abandonGuideRMChest(): void {
    this.abandon(this.guideDataRMChest);
  }

  checkGuidePasses(group: GuideGroupPasses, trigger = false): void {
    this.check(this.guideDataPasses, group, trigger);
  }

  finishGuidePasses(): void {
    this.finish(this.guideDataPasses);
  }

  checkGuideRank2(group: GuideGroupRank, trigger = false): void {
    if (this.openCheckRankGuide) this.check(this.guideDataRank, group, trigger);
  }

  finishGuideRank(): void {
    this.finish(this.guideDataRank);
  }

  checkRankHasGuided(): boolean {
    return this.guideDataRank.isMarkedDone;
  }

  /** Waits for an uncovered hall, then asks its home page to announce the leaderboards and to start their guide. */
  async CheckTriggerRankGuide(group: GuideGroupRank, trigger = false): Promise<void> {
    this.isCheckTriggerRankGuide = true;
    while (veltro.gui.front?.id !== UIID.Hall) await TimeUtils.waitForSeconds(RANK_POLL_SECONDS);
    const start = () => this.checkGuideRank2(group, trigger);
    Apps.facade.sendNotification(Notices.Home.APP_HOME_RANKUNLOCKANI, () => {
      if (!this.deferBehindPopUps(start)) start();
    });
  }

  async checkGuideTutorial(group: GuideGroupTutorial): Promise<void> {
    const guideSteps = stepsOf(this.guideDataTutorial, group);
    const prefab = guideSteps && (await load('GuideView'));
    // Only now, so that no tap slips through while the overlay loads.
    void this.EnableGuideViewBlock(false);
    if (prefab && this.isGuideTutorial) this.tutorialView = mount(prefab, { guideSteps });
  }

  async EnableGuideViewBlock(on: boolean): Promise<void> {
    this.blocking = on;
    if (on && !isValid(this.guideViewBlock)) {
      const prefab = await load('GuideViewBlock');
      if (prefab && this.blocking && !isValid(this.guideViewBlock)) this.guideViewBlock = mount(prefab);
    }
    if (isValid(this.guideViewBlock)) this.guideViewBlock.active = this.blocking;
  }

  guideTutorialFinish(): void {
    this.isGuideTutorial = false;
    if (this.playerTrueUserId) {
      ModelLocator.user.userId = this.playerTrueUserId;
      ModelLocator.userId = this.playerTrueUserId;
    }
    ModelLocator.roomId = '';
    ModelLocator.battleId = '';
    this.blocking = false;
    this.guideViewBlock?.destroy();
    this.tutorialView?.destroy();
  }

  /** `screen` is the one that the guide cannot outlive. */
  private check<Group extends number>(
    config: OnceOnlyGuideConfig<Group>,
    group: Group,
    trigger: boolean,
    screen?: UIID,
  ): void {
    const starts =
      trigger && !config.isMarkedDone && !this.deferBehindPopUps(() => this.check(config, group, true, screen));
    if (starts) {
      config.Finished = false;
      Apps.gameStatusProxy.SwitchGameStatus(GameStatus.Guiding);
      if (screen !== undefined) veltro.gui.get(screen)?.once('destroyed', () => this.abandon(config));
    }
    if (!config.Finished) void this.showGroup(config, group);
  }

  private async showGroup<Group extends number>(config: OnceOnlyGuideConfig<Group>, group: Group): Promise<void> {
    void this.EnableGuideViewBlock(false);
    const guideSteps = stepsOf(config, group);
    if (!guideSteps) return;
    const prefab = await load('GuideView');
    if (config.Finished) return;
    if (!prefab) return this.abandon(config);
    this.guideView?.destroy();
    this.guideView = mount(prefab, {
      guideSteps,
      skipCallback: () => this.finish(config),
      lostCallback: () => this.abandon(config),
    });
    this.isGuiding = true;
  }

  /** True when a queued pop-up is showing; `later` then runs once the queue is empty. */
  private deferBehindPopUps(later: () => void): boolean {
    const showing = PopupSystem.Ins.IsOpeningPopup();
    if (showing) PopupSystem.Ins.callbackPopupOpenEnd = later;
    return showing;
  }

  private finish(config: OnceOnlyGuideConfig<number>): void {
    config.finishGuide();
    veltro.storage.set(config.mark, '1');
    this.handBack();
  }

  /** Ends a guide that cannot go on. It is not marked, so the next trigger shows it again. */
  private abandon(config: OnceOnlyGuideConfig<number>): void {
    if (config.Finished) return;
    config.Finished = true;
    this.guideView?.destroy();
    this.handBack();
  }

  private handBack(): void {
    this.isGuiding = false;
    Apps.gameStatusProxy.SwitchGameStatus(GameStatus.Gaming);
  }
}
