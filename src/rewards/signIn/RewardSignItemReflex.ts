import { group, label, picture, prefab, skeleton } from '@/ui/kit';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';

export const SIGN_ITEM = { w: 92, h: 120 };
const AMOUNT = 32;

/** A reward on a day of the calendar: the standard cell, with its amount beneath the picture. */
export class RewardSignItemReflex extends RewardPUItemReflex {
  /** All days of a week are read alike, however many rewards share one. */
  protected override readonly smallestAmount = AMOUNT;
  static override readonly layout = prefab(
    'RewardSignItem',
    SIGN_ITEM,
    group(
      'container',
      {},
      picture('bgSpr', { size: SIGN_ITEM.w, y: 16 }),
      group(
        'Item',
        { y: 16 },
        picture('iconSpr', { size: 92 }),
        skeleton('iconSpine', { scale: 0.64, active: false }),
        picture('fragSpr', { x: -32, y: 32, size: 40, active: false }),
      ),
      skeleton('spine', { src: 'ui/gui/reward/spine/glint', animation: 'default', scale: 0.8 }),
      label('labelTxt', { y: -46, w: SIGN_ITEM.w, size: AMOUNT, outline: 'night' }),
    ),
  );
}
