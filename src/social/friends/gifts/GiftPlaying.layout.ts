import type { Vec2 } from '@/engine';
import { group, prefab, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export interface GiftFlightParams {
  id: number | string;
  /** The world positions of the giver's seat and of the receiver's. */
  from: Vec2;
  target: Vec2;
  /** Their client seats. */
  fcs: number;
  tcs: number;
}

const layout = prefab(
  'GiftPlaying',
  {},
  group('startPoint'),
  group('middlePoint'),
  group('endPoint'),
  group('giftMc', {}, skeleton('skeMc')),
);

export class RelatedGiftPlaying extends bindingOf(layout)<GiftFlightParams> {}
