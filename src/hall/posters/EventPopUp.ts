/*
 * Opens the chosen reward screen above the hub, and plays the cards in and out. Both animations
 * and the delayed removal share one duration, so the hub goes when its cards have finished
 * closing.
 */
import type { Node } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { openSignIn } from '@/ui/hall/dailyRewards';
import { wirePressedLook } from '@/ui/widgets/pressedLook';
import { RelatedEventPopUp } from './EventPopUp.layout';

const SECONDS = 0.2;

/** The hub of the recurring rewards. It stays open beneath whichever of them is chosen. */
export class EventPopUp extends RelatedEventPopUp {
  /**
   * Turns false with the first close, so a second tap during the animation does not schedule
   * another removal.
   */
  canClose = true;

  override initUI(): void {
    for (const container of this.containers) Utils.Nodes.uiAniOpen(container, SECONDS);
  }

  override initEvent(on: boolean): void {
    // The frame is looked up by name in each card.
    for (const entry of this.entries.children) wirePressedLook(this, on, entry, 'Frame');
    this.wireTaps(on, {
      evtBtnDaily: () => openSignIn(this),
      evtBtnTask: () => veltro.gui.open(UIID.TaskView),
      evtBtnLevelRewards: () => veltro.gui.open(UIID.LevelRewardPreview),
      evtBtnChest: () => veltro.gui.open(UIID.RankMatchChest),
      closeBtn: this.uiAniClose,
      closeBgBtn: this.uiAniClose,
    });
  }

  override uiAniClose(): void {
    if (!this.canClose) return;
    this.canClose = false;
    Utils.Nodes.uiAniCloseAlpha(this.node, SECONDS);
    for (const container of this.containers) Utils.Nodes.uiAniClose(container, SECONDS);
    // Removing the hub at once would cut the closing animation short.
    this.scheduleOnce(() => veltro.gui.remove(UIID.EventPopUp), SECONDS);
  }

  private get containers(): Node[] {
    return [this.containerDaily, this.containerTask, this.containerLevel, this.containerChest];
  }
}
