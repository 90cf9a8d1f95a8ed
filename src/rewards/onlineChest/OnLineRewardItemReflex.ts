/*
 * Draws one stage of the online chest as a card with a slot for each kind of reward. Slots without
 * an amount are hidden, and the number left decides the form: a few shrink the card to their
 * height, more are moved into a scroller on a card of full height.
 */
import { Label } from '@/engine';
import type { OnlineStage } from '@/net/api/rewards';
import { COLORS, column, group, label, picture, plate, prefab, scrollArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

/**
 * The height is that of the largest card; the width also serves to space the cells over the bar.
 */
export const STAGE_CELL = { w: 122, h: 372 };

/** In the order in which they show. */
const SLOTS = [
  { field: 'coinReward', icon: 'ui/gui/common/texture/icon/icon-gold', unit: '' },
  { field: 'diamondReward', icon: 'ui/gui/common/texture/icon/icon-diamonds', unit: '' },
  { field: 'doubleExpReward', icon: 'ui/gui/common/texture/props/icon-prop-101003', unit: 'h' },
  { field: 'level_1_Fragment', icon: 'ui/gui/onLineReward/fragment-1', unit: '' },
  { field: 'level_2_Fragment', icon: 'ui/gui/onLineReward/fragment-2', unit: '' },
] as const;
/**
 * Four slots need 4 * 72 - 4 + 24 = 308 of the 372; a fifth would need 380.
 */
const MOST_WITHOUT_SCROLLING = 4;
/** So low that the richest stage shows all it holds. */
const SLOT = { w: 110, h: 68 };
const [GAP, PADDING] = [4, 12];

const slot = ({ field, icon }: (typeof SLOTS)[number]) =>
  group(
    `Slot-${field}`,
    SLOT,
    picture('Icon', { src: icon, y: 7, size: 58 }),
    label('Amount', { y: -20, w: 106, size: 26, color: COLORS.gold, outline: 'night' }),
  );

const layout = prefab(
  'OnLineRewardItem',
  STAGE_CELL,
  plate('Card', { pin: 'fill', color: COLORS.paper }),
  group('plain', {}, column('slots', { w: SLOT.w, gap: GAP }, ...SLOTS.map(slot))),
  scrollArea('scroller', { w: STAGE_CELL.w, h: STAGE_CELL.h - 8, content: 'scrolled', padding: 4, active: false }),
);

export class RelatedOnLineRewardItem extends bindingOf(layout)<{ data: Partial<OnlineStage> }> {}

/** What one stage of the online chest holds. */
export class OnLineRewardItemReflex extends RelatedOnLineRewardItem {
  override initUI({ data }: { data: Partial<OnlineStage> }): void {
    for (const { field, unit } of SLOTS) {
      const node = this.slots.child(`Slot-${field}`);
      const amount = node?.getComponentInChildren(Label);
      if (!node || !amount) continue;
      amount.string = `${data[field]}${unit}`;
      // A missing or zero amount hides the slot, whatever its text says.
      node.active = (data[field] ?? 0) > 0;
    }
    // Counted after the loop, once each slot has been switched on or off.
    const shown = this.slots.children.filter(({ active }) => active).length;
    this.scroller.active = shown > MOST_WITHOUT_SCROLLING;
    // The column itself moves into the scroller, so its slots need no second filling.
    if (this.scroller.active) this.scrolled.addChild(this.slots);
    else this.shrinkTo(shown * (SLOT.h + GAP) - GAP + 2 * PADDING);
  }

  /** From the top, so that richer stages rise like steps. */
  private shrinkTo(height: number): void {
    // Half of what is lost in height goes off the position, which keeps the lower edge in place:
    // from 372 to 308 the middle sinks by 32.
    this.node.y -= (this.node.h - height) / 2;
    this.node.h = height;
  }
}
