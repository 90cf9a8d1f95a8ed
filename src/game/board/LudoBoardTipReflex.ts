import type { Vec2 } from '@/engine';
import { COLORS, label, picture, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardPicture } from './boardArt';

const RAISE = 94;
const PADDING = 28;
const SHOWN_SECONDS = 2;

const layout = prefab(
  'LudoBoardTip',
  {},
  picture(
    'panel',
    { src: BoardPicture.bubble, fit: 'stretch', w: 200, h: 92 },
    label('tipTxt1', { text: 'translate_128', size: 26, y: 19, color: COLORS.gold }),
    label('tipTxt2', { text: 'translate_129', size: 24, y: -12 }),
    picture('Tail', { src: BoardPicture.bubbleTail, y: -48 }),
  ),
);

export class RelatedLudoBoardTip extends bindingOf(layout) {}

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
