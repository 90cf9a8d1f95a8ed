import type { Vec2 } from '@/engine';
import { RelatedLudoBoardTip } from './LudoBoardTip.layout';

const RAISE = 94;
const PADDING = 28;
const SHOWN_SECONDS = 2;

/** Tells a beginner, above the obstacle, how to be rid of it. */
export class LudoBoardTipReflex extends RelatedLudoBoardTip {
  override onLoad(): void {
    super.onLoad();
    this.panel.active = false;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { panel: this.hide });
  }

  /** Shown again while it is up, it still goes at the first showing's time. */
  show(world: Vec2): void {
    this.panel.active = true;
    this.panel.worldPosition = { x: world.x, y: world.y + RAISE };
    this.panel.w = Math.max(this.tipTxt1.w, this.tipTxt2.w) + PADDING;
    this.scheduleOnce(() => this.hide(), SHOWN_SECONDS);
  }

  hide(): void {
    this.panel.active = false;
    this.unscheduleAllCallbacks();
  }
}
