/*
 * Carries out what a player asks of the selected chest: start its unlocking, open it, or cut its
 * wait short with diamonds or an advertisement. The `can` flags are taken before a request and
 * given back after it, so that a second tap does nothing meanwhile. Changes are written to the
 * view's shelf by chest id, and `redraw` then draws from the shelf. The view may close during a
 * wait, so `isValid` is tested before it is touched again.
 */
import type { Component } from '@/engine';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { isVip } from '@/model/player/isVip';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { ChestStatus, OpenMethod, type UserChest } from '@/net/api/ranked';
import { AdClass } from '@/net/api/rewards';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { GuideGroupRMChest } from '@/ui/guides/featureGuides';
import { GuideController } from '@/ui/guides/GuideController';
import { claim } from '@/ui/rewards/claim';
import { playRewardedAd } from '@/ui/rewards/playRewardedAd';
import type { ChestShelf } from './ChestShelf';

/** What the actions need of the view. */
export interface ChestStage extends Component {
  readonly shelf: ChestShelf;
  readonly curSelectIndex: number;
  redraw(): void;
  playOpening(): void;
  lockSelectChest(slot: number): void;
  unlockSelectChest(): void;
  hideSpeedUp(): void;
  showCover(cover: 'unlockOff' | 'openOff', shown: boolean): void;
}

type ChestId = UserChest['userChestId'];

const OPENING_SECONDS = 1.5;

const goOnWithGuide = () => GuideController.Ins.checkGuideRMChest(GuideGroupRMChest.GuideTaskInfo);

/** What a player can do to a chest. Each action keeps to the chest that it began with, whatever is selected by its end. */
export class ChestActions {
  canUnlock = true;
  canOpen = true;
  /**
   * Shared by the diamonds and the advertisement, so that neither starts while the other is under
   * way.
   */
  canForce = true;

  constructor(private readonly view: ChestStage) {}

  async onClickUnlockBtn(): Promise<void> {
    FirebaseAnalysis.analytics('rank_chest_unlock');
    const { view, selected } = this;
    if (!this.canUnlock || !selected) return;
    this.allowUnlock(false);
    // A VIP skips the unlocking request and opens the chest at once; the flag comes back only
    // through `open`.
    if (isVip()) {
      goOnWithGuide();
      return this.open(selected.id, () => this.allowUnlock(true));
    }
    const started = await Apps.rankMatchProxy.unlockChest(selected.id).catch(() => undefined);
    if (!view.isValid) return;
    this.allowUnlock(true);
    if (!started) return GuideController.Ins.abandonGuideRMChest();
    this.apply(selected.id, started);
    view.lockSelectChest(selected.slot);
    goOnWithGuide();
  }

  async onClickOpenBtn(): Promise<void> {
    FirebaseAnalysis.analytics('rank_chest_open');
    if (!this.canOpen || !this.selected) return;
    this.allowOpen(false);
    await this.open(this.selected.id, () => this.allowOpen(true));
  }

  async onClickForceNowBtn(): Promise<void> {
    FirebaseAnalysis.analytics('rank_chest_diamond');
    const { view, selected } = this;
    if (!this.canForce || !selected) return;
    // Comes before the flag is taken, so when this check fails nothing is sent and the button
    // still works.
    if (!Monetary.Ins.consumptionVerification(selected.chestData.lockDiamonds, Money.Diamond)) return;
    this.canForce = false;
    const finished = await succeeds(Apps.rankMatchProxy.forceFinishTask(selected.id));
    this.canForce = true;
    if (!finished || !view.isValid) return;
    const gamesPlayed = selected.chestConfig.unlockGames;
    // Written here without waiting for a new list: with three matches needed, `gamesPlayed`
    // becomes 3, and `secondsLeftOf` gives 0.
    this.apply(selected.id, { status: ChestStatus.Ready, gamesPlayed, remainSecs: '0' });
    view.lockSelectChest(selected.slot);
  }

  async onClickSpeedAdBtn(): Promise<void> {
    FirebaseAnalysis.analytics('ad_click_rankChest');
    const { selected } = this;
    if (!this.canForce || !selected) return;
    // Finished with diamonds before the claim's answer, the chest would be drawn as still unlocking.
    const claim = async () => {
      this.canForce = false;
      await this.taskAdNotify(selected.id);
      this.canForce = true;
    };
    // Already held while the advertisement plays, so that no diamonds are spent on the chest
    // meanwhile.
    this.canForce = false;
    await playRewardedAd(Exceptionals.AD_ID_RANKMATCH_CHEST, { claim });
    this.canForce = true;
  }

  private get selected() {
    const slot = this.view.curSelectIndex;
    const head = this.view.shelf.headOf(slot);
    // A copy: `update` puts new chest data on the shelf and not in here, so later steps find the
    // chest by `id`.
    return head && { ...head, slot, id: head.chestData.userChestId };
  }

  /** An advertisement that was watched counts, also when the screen has closed behind it. */
  private async taskAdNotify(id: ChestId): Promise<void> {
    if (this.view.isValid) this.view.hideSpeedUp();
    const payout = await Apps.httpProxy.taskAdNotify(AdClass.RankedChest, '', Number(id)).catch(() => undefined);
    // An answer without a chest leaves the shelf as it was.
    if (payout?.userChest && this.view.isValid) this.apply(id, payout.userChest);
  }

  /** Plays the opening, and only then asks. `done` runs once there are no more rewards to look at. */
  private async open(id: ChestId, done: () => void): Promise<void> {
    const { view } = this;
    view.lockSelectChest(view.curSelectIndex);
    view.playOpening();
    await new Promise((resolve) => view.scheduleOnce(resolve, OPENING_SECONDS));
    const opening = Apps.rankMatchProxy.openChest(id, isVip() ? OpenMethod.Vip : OpenMethod.Usual);
    // The rewards may outlast the view, and `done` touches its covers.
    const afterwards = () => view.isValid && done();
    const opened = await succeeds(claim(opening, view, { afterwards }));
    if (!view.isValid) return;
    if (opened) {
      view.shelf.remove(id);
      view.unlockSelectChest();
    }
    view.redraw();
    // After a failure there are no rewards to look at, so the button is freed at once, and the
    // chest stays on the shelf.
    if (!opened) done();
  }

  private apply(id: ChestId, changes: Partial<UserChest>): void {
    // The shelf first, since `redraw` reads it.
    this.view.shelf.update(id, changes);
    this.view.redraw();
  }

  private allowUnlock(allowed: boolean): void {
    this.canUnlock = allowed;
    this.view.showCover('unlockOff', !allowed);
  }

  private allowOpen(allowed: boolean): void {
    this.canOpen = allowed;
    this.view.showCover('openOff', !allowed);
  }
}
