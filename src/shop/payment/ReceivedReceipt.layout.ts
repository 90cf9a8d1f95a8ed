/*
 * Lays out a full-screen pop-up with a gold amount over a bobbing icon, a halo and rays, and types
 * the parameters it opens with. The icon names no picture, so the screen class has to load one.
 */
import type { Money } from '@/model/EnumLocator';
import type { Id } from '@/net/api/common';
import { COLORS, fullScreen, group, kitPicture, label, picture, rays } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';

export interface ReceiptParams {
  type?: Money;
  value?: number | string;
  /** The item's id. */
  subId?: Id;
}

const layout = fullScreen(
  'ReceivedReceipt',
  group(
    'panel',
    { y: 40 },
    rays('Rays', { size: 720 }),
    picture('Halo', { src: kitPicture('halo'), size: 460, color: COLORS.gold, alpha: 0.5 }),
    picture('iconSpr', { size: 200, motion: 'bob' }),
    label('valueTxt', { y: -170, w: 480, size: 72, color: COLORS.gold, outline: 'night' }),
  ),
);

export class RelatedReceivedReceipt extends popUpOf(layout)<ReceiptParams> {}
