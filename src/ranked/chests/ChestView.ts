import {
  instantiate,
  type Node,
  OPAQUE,
  ScrollView,
  Skeleton,
  setSubject,
  stopTweens,
  tween,
  type Vec2,
} from '@/engine';
import { TimeUtil } from '@/framework/time/TimeUtil';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { VM } from '@/framework/vm/VM';
import { Apps } from '@/model/Apps';
import { isVip } from '@/model/player/isVip';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { ChestStatus } from '@/net/api/ranked';
import { GuideGroupRMChest } from '@/ui/guides/featureGuides';
import { GuideController } from '@/ui/guides/GuideController';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { addView } from '@/ui/view/addView';
import { Countdown } from '@/ui/view/Countdown';
import { ChestActions, type ChestStage } from './ChestActions';
import { ChestShelf, SLOTS, secondsLeftOf } from './ChestShelf';
import { type ChestSlotParams, RMChestItemReflex } from './chestItems';
import { PREVIEW_ROWS, previewOf } from './preview';
import { RelatedRankMatchChest } from './RankMatchChest.layout';

const SCROLL_SECONDS = 0.25;
export const FADE_SECONDS = 0.2;

/** What the chests' screen and its embedded form share: the strip, the chest on show, its countdown and its buttons. */
export abstract class ChestView extends RelatedRankMatchChest implements ChestStage {
  override comesFilled = true;
  readonly shelf = new ChestShelf();
  readonly actions = new ChestActions(this);
  readonly chestItemDataList: ChestSlotParams[] = this.shelf.chestDataList.map((chestDataList, index) => ({
    chestDataList,
    index,
    select: index === 0,
    ui: this,
  }));
  chestItemList: RMChestItemReflex[] = [];
  curSelectIndex = 0;
  lockSelect = false;
  /** The chest on show. */
  declare protected chest: Node;

  /** Its place among its siblings, which holds also when the window changes its size. */
  private centre: Vec2 = { x: 0, y: 0 };
  private isMirrorLayout = false;
  private readonly countdown = new Countdown(this, { tick: this.timeClockSchedule, runs: 'always' });
  /** The server has told of the player's chests. */
  private isFilled = false;
  private stopWatching = () => {};

  abstract showSpeedUp(): void;
  abstract hideSpeedUp(): void;
  abstract showCover(cover: 'unlockOff' | 'openOff', shown: boolean): void;
  /** Takes the chest of the slot before off the stage, and brings `this.chest` on. */
  protected abstract exchangeChests(former: Node): void;
  /** Calls `updateRewardState` while the preview cannot be seen. */
  protected abstract exchangePreviews(): void;

  /** The seconds that the chest on show still has to wait. */
  get taskTimer(): number {
    return secondsLeftOf(this.shelf.headOf(this.curSelectIndex)?.chestData);
  }

  override initUI(): void {
    this.chest = this.chest1Spine;
    this.centre = this.chest.position;
    this.__fringe(this.fringeMc);
    this.isMirrorLayout = Utils.Tool.isMirrorLayoutByLanguage(veltro.language.current);
    this.chestItemList = this.chestItemDataList.map((slot) => addView(this.content, RMChestItemReflex, slot));
    this.updateRewardState();
    void showWhenLoaded(this.flag1Spr, ResCtrl.Ins.getRankMatchChestSpriteFrameAsync('rm-flag-1'));
    if (!isVip()) acknowledgeRedDot();
  }

  override initEvent(on: boolean): void {
    const { actions } = this;
    this.stopWatching();
    if (on) this.stopWatching = VM.bindPath('REDPOINT.chestRedPoint.remainTimes', (unseen) => this.onNews(unseen));
    this.wireTaps(on, {
      leftBtn: () => this.switchItem(this.isMirrorLayout),
      rightBtn: () => this.switchItem(!this.isMirrorLayout),
      unlockBtn: () => actions.onClickUnlockBtn(),
      openBtn: () => actions.onClickOpenBtn(),
      forceNowBtn: () => actions.onClickForceNowBtn(),
      speedAdBtn: () => actions.onClickSpeedAdBtn(),
      forceBtn: this.offerSpeedUp,
      speedCloseBtn: this.hideSpeedUp,
      speedUpBgBtn: this.hideSpeedUp,
      goto2Btn: () => veltro.gui.open(UIID.BuyVIP),
    });
  }

  async notifyBuyVipSucCallback(purchase: { data: boolean } | undefined): Promise<void> {
    if (!purchase?.data) return;
    // The notice comes before the user record says VIP, and the lists would be drawn as for anyone.
    await Apps.httpProxy.vipInfo(true).catch(console.warn);
    if (this.isValid) await this.updateData();
  }

  /** The selection stands, unless a chest that is being unlocked ties it to another slot. */
  override async reload(): Promise<void> {
    if (!this.isFilled) return this.loadConfig();
    if (!(await this.fetchChests())) return;
    const { curTaskingIndex = this.curSelectIndex } = this.shelf;
    if (this.isTiedDown && curTaskingIndex !== this.curSelectIndex) this.lockSelectChest(curTaskingIndex);
    this.redraw();
    this.setLock(this.isTiedDown);
  }

  updateSelectItemFromItem(slot: number): void {
    if (!this.lockSelect) this.updateSelectItem(slot);
  }

  lockSelectChest(slot: number): void {
    if (slot !== this.curSelectIndex) this.switchScrollPos(slot);
    this.updateSelectItem(slot);
    this.setLock(true);
  }

  unlockSelectChest(): void {
    this.setLock(false);
  }

  /** Draws the shelf as it is now. */
  redraw(): void {
    for (const item of this.chestItemList) item.updateInfo();
    this.updateTaskState();
    this.updateChestState();
    if (this.shelf.isEmpty) acknowledgeRedDot();
  }

  playOpening(): void {
    void this.chest.getOrAddComponent(Skeleton).play('open');
    void veltro.audio.playEffect('audios/hall/open_gadge');
  }

  protected setLock(locked: boolean): void {
    this.lockSelect = locked;
    this.strip.horizontal = !locked;
    for (const item of this.chestItemList) {
      if (locked) item.lockSelectChest();
      else item.unlockSelectChest();
    }
  }

  protected updateSelectItem(slot: number): void {
    this.curSelectIndex = slot;
    for (const [index, item] of this.chestItemList.entries()) item.updateSelect(index === slot);
    this.updateFlag();
    this.updateTaskState();
  }

  /** Puts the chest on show in its place, in the skin of its grade and the mood of its state. */
  protected updateChestState(): void {
    const head = this.shelf.headOf(this.curSelectIndex);
    const skeleton = this.chest.getOrAddComponent(Skeleton);
    stopTweens(this.chest);
    Object.assign(this.chest, { position: this.centre, active: head !== undefined });
    this.noChestTxt.node.active = !head;
    skeleton.skin = String(this.curSelectIndex + 1);
    if (skeleton.playing && skeleton.animation === 'open') return;
    void skeleton.play(head?.chestData.status === ChestStatus.Ready ? 'To be opened' : 'default', true);
  }

  protected updateRewardState(): void {
    const preview = previewOf(this.shelf.chestConfigList[this.curSelectIndex]);
    for (const row of PREVIEW_ROWS) {
      const amount = this[`${row}Txt`];
      amount.string = preview[row] ?? '0';
      amount.node.active = preview[row] !== undefined;
      this[`${row}R`].active = amount.node.active;
    }
  }

  /** Counts on from what the chest on show has left to wait, and draws that and the buttons. */
  protected updateTaskState(): void {
    this.countdown.start(this.taskTimer);
  }

  protected showTaskState(): void {
    const { chestData, chestConfig } = this.shelf.headOf(this.curSelectIndex) ?? {};
    const { unlockGames = 0 } = chestConfig ?? {};
    this.unlockTimeTxtNode.active = this.taskTimer > 0;
    this.unlockTimeTxt.string = this.taskTimer > 0 ? TimeUtil.FormatTimeToHHMMSS(this.taskTimer) : '';
    this.unlockGames.active = chestData?.status === ChestStatus.Unlocking && unlockGames > 0;
    this.unlockGamesTxt.string = `${chestData?.gamesPlayed ?? 0}/${unlockGames}`;
  }

  protected updateBtnState(): void {
    const {
      status,
      availableWatchAdTimes = 0,
      lockDiamonds = 0,
    } = this.shelf.headOf(this.curSelectIndex)?.chestData ?? {};
    this.unlockBtn.node.active = status === ChestStatus.Locked;
    this.forceBtn.node.active = status === ChestStatus.Unlocking;
    this.openBtn.node.active = status === ChestStatus.Ready;
    this.speedAdBtn.node.active = availableWatchAdTimes > 0 && this.taskTimer > 0;
    this.forceNowBtn.node.active = status === ChestStatus.Unlocking;
    this.forceDiaTxt.string = `x${lockDiamonds}`;
    setSubject(this.forceNowBtn.node, lockDiamonds);
    if (status !== ChestStatus.Unlocking) this.hideSpeedUp();
  }

  /** Who is no VIP stays with the chest that is being unlocked. */
  private get isTiedDown(): boolean {
    return this.shelf.curTaskingIndex !== undefined && !isVip();
  }

  private get strip(): ScrollView {
    return this.scrollView.getOrAddComponent(ScrollView);
  }

  /** Its price in diamonds falls with the time that is left. */
  private offerSpeedUp(): void {
    this.showSpeedUp();
    void this.reload();
  }

  /** A chest has come while the player looks at the others. */
  private onNews(unseen: unknown): void {
    if (Number(unseen) === 0) return;
    if (!isVip()) acknowledgeRedDot();
    void this.reload();
  }

  private async loadConfig(): Promise<void> {
    this.shelf.chestConfig = await Apps.rankMatchProxy.listChestConfig().catch(() => undefined);
    if (this.isValid) await this.updateData();
  }

  private async updateData(): Promise<void> {
    if (!(await this.fetchChests())) return;
    const { curTaskingIndex, firstChestIndex } = this.shelf;
    const slot = curTaskingIndex ?? firstChestIndex ?? this.curSelectIndex;
    this.switchScrollPos(slot, curTaskingIndex !== undefined);
    if (slot === this.curSelectIndex) this.updateRewardState();
    if (firstChestIndex !== undefined) this.updateSelectItem(slot);
    this.redraw();
    this.setLock(this.isTiedDown);
    if (curTaskingIndex === undefined && firstChestIndex !== undefined) offerGuide();
  }

  /** Whether the shelf now holds what the server says. */
  private async fetchChests(): Promise<boolean> {
    if (!this.shelf.chestConfig) return false;
    const lists = await Apps.rankMatchProxy.listUserChests().then(
      (answer) => answer ?? [],
      () => undefined,
    );
    if (!lists || !this.isValid) return false;
    this.shelf.load(lists);
    this.isFilled = true;
    return true;
  }

  private switchItem(forward: boolean): void {
    if (this.lockSelect) return;
    const slot = (this.curSelectIndex + (forward ? 1 : SLOTS - 1)) % SLOTS;
    this.switchScrollPos(slot);
    this.updateSelectItem(slot);
  }

  private switchScrollPos(slot: number, atOnce = false): void {
    const ratio = slot / (SLOTS - 1);
    this.strip.scrollToPercentHorizontal(this.isMirrorLayout ? 1 - ratio : ratio, atOnce ? 0 : SCROLL_SECONDS);
  }

  /** Changes over to the selected slot's chest, preview and buttons. */
  private updateFlag(): void {
    const former = this.chest;
    const wasShown = former.active;
    this.chest = instantiate(this.chest2Spine);
    this.chest2Spine.parent?.addChild(this.chest);
    this.exchangeChests(former);
    stopTweens(this.layoutRewardNode);
    this.exchangePreviews();
    this.blinkButtons(wasShown);
  }

  private blinkButtons(wereShown: boolean): void {
    const accept = (interactable: boolean) => {
      for (const button of [this.unlockBtn, this.forceBtn, this.openBtn]) button.interactable = interactable;
    };
    stopTweens(this.chestBtns);
    accept(false);
    this.chestBtns.opacity = wereShown ? OPAQUE : 0;
    tween(this.chestBtns)
      .to(FADE_SECONDS, { opacity: 0 })
      .to(FADE_SECONDS, { opacity: OPAQUE })
      .call(() => accept(true))
      .start();
  }

  private timeClockSchedule(left: number): void {
    this.shelf.countDown(this.curSelectIndex, left);
    this.showTaskState();
    this.updateBtnState();
  }
}

function acknowledgeRedDot(): void {
  const { chestRedPoint } = PromptRed.Ins.RedPoint;
  if (chestRedPoint.remainTimes > 0) Apps.redProxy.redPointAck(chestRedPoint);
}

/** A VIP never waits for a chest, so the guide has nothing to teach. */
function offerGuide(): void {
  if (isVip()) veltro.storage.set(GuideController.Ins.guideDataRMChest.mark, '1');
  else GuideController.Ins.checkGuideRMChest(GuideGroupRMChest.ClickUnlock, true);
}
