/*
 * Builds one slot of the chest strip and types the parameters it is opened with. The rim, pictures
 * and count sit inside the container, so raising that moves them together while the tap area stays
 * put.
 */
import { COLORS, group, kitPicture, label, picture, prefab, skeleton, slab, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import type { HeldChest } from './ChestShelf';

export interface ChestSlotParams {
  chestDataList: readonly HeldChest[];
  /** The grade, less one. */
  index: number;
  /**
   * Rewritten after each change of selection, so it tells the current state and not just the
   * initial one.
   */
  select: boolean;
  ui: { updateSelectItemFromItem(index: number, select: boolean): void };
}

/** How far a selected slot rises, and in how many seconds. */
export const RISE = { y: 10, seconds: 0.2 };
const SLOT = { w: 140, h: 156 };

export const layout = prefab(
  'RMChestItem',
  SLOT,
  tapArea(
    'selectBtn',
    SLOT,
    group(
      'container',
      {},
      slab('bgSpr', { ...SLOT, tone: 'blue' }),
      picture('select', {
        src: kitPicture('rim-32'),
        fit: 'stretch',
        w: SLOT.w + 8,
        h: SLOT.h + 8,
        color: COLORS.gold,
        active: false,
      }),
      picture('chestSpr', { y: 20, size: 112 }),
      skeleton('chestSpine', { active: false }),
      label('numTxt', { y: -44, w: 120, size: 30, outline: 'night' }),
    ),
  ),
);

export class RelatedRMChestItem extends bindingOf(layout)<ChestSlotParams> {}
