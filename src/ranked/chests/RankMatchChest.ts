/*
 * Adds to ChestView what the full chest screen does its own way: the taps that leave it or open
 * shops, the fades of the speed-up panel, and how one chest or preview gives way to the next. The
 * panel's state is held in isSpeedUpOpen, which showSpeedUp sets, hideSpeedUp clears and normalDo
 * reads.
 */
import { type Node, OPAQUE, stopTweens, tween } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { GoodsType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { tips } from '@/ui/dialogs/tips';
import { ChestView, FADE_SECONDS } from './ChestView';
import { RankMatchChestMediator } from './chestMediators';

const PREVIEW_SECONDS = 1;
const WAYS_TO_CHESTS = 2;

/** The screen on which chests are unlocked, sped up and opened. */
export class RankMatchChest extends ChestView {
  private isSpeedUpOpen = false;

  override initUI(): void {
    this.register(RankMatchChestMediator);
    super.initUI();
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, {
      backBtn: () => veltro.gui.remove(UIID.RankMatchChest),
      goldZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Gold),
      diamondZone: () => veltro.gui.open(UIID.ShopQuick, GoodsType.Diamond),
      moreBtn: () => veltro.gui.open(UIID.GoldGet, WAYS_TO_CHESTS, tips.getPopCommonEffect()),
    });
  }

  /**
   * While the panel is up, the call is spent on hiding it and the base class does not hear of it.
   */
  override normalDo(id: UIID): void {
    if (this.isSpeedUpOpen) this.hideSpeedUp();
    else super.normalDo(id);
  }

  showSpeedUp(): void {
    this.isSpeedUpOpen = true;
    // A closing fade may still be running, and its last step hides the panel. Left alone, it would
    // hide the panel just reopened.
    for (const moving of [this.speedUp, this.speedUpBg]) stopTweens(moving);
    Object.assign(this.speedUp, { active: true, opacity: OPAQUE });
    Utils.Nodes.uiAniOpen(this.speedUpBg, FADE_SECONDS);
  }

  hideSpeedUp(): void {
    // A second call during the fade must not start the closing again.
    if (!this.isSpeedUpOpen) return;
    this.isSpeedUpOpen = false;
    Utils.Nodes.uiAniClose(this.speedUpBg, FADE_SECONDS);
    Utils.Nodes.uiAniCloseAlpha(this.speedUp, FADE_SECONDS);
    // Hiding waits for FADE_SECONDS, or the two fades would be cut off at their start.
    tween(this.speedUp).delay(FADE_SECONDS).call(Utils.Nodes.hides).start();
  }

  showCover(cover: 'unlockOff' | 'openOff', shown: boolean): void {
    this[cover].active = shown;
  }

  protected exchangeChests(former: Node): void {
    former.destroy();
    this.updateChestState();
  }

  /**
   * The rows are rewritten while opacity is 0, so the change itself is not seen.
   */
  protected exchangePreviews(): void {
    tween(this.layoutRewardNode)
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => this.updateRewardState())
      .to(PREVIEW_SECONDS, { opacity: OPAQUE })
      .start();
  }
}
