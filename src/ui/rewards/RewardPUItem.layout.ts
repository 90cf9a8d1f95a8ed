/*
 * Defines the parameters and the node tree of a single reward cell. Everything visible hangs under
 * `container`, so the cell can grow by scaling that one node while the outer node already has its
 * final size.
 */
import { group, label, picture, prefab, skeleton } from '../kit';
import { bindingOf } from '../view/bindingOf';
import type { RewardRecord } from './RewardType';

export interface RewardItemParams extends RewardRecord {
  /** Also scales the room that a layout gives the item. */
  scale?: number;
  /**
   * Read as a number: `true` counts as 1 and hides the background, 0 and `false` keep it.
   */
  hideBg?: number | boolean;
  /** Anything but 1 hides the label. */
  showTxt?: number;
}

export const REWARD_ITEM_SIZE = 128;

const layout = prefab(
  'RewardPUItem',
  { w: REWARD_ITEM_SIZE, h: REWARD_ITEM_SIZE },
  group(
    'container',
    {},
    picture('bgSpr', { size: REWARD_ITEM_SIZE }),
    group(
      'Item',
      { y: 11 },
      picture('iconSpr', { size: 88 }),
      skeleton('iconSpine', { scale: 0.64, active: false }),
      picture('fragSpr', { x: -42, y: 33, size: 50, active: false }),
    ),
    skeleton('spine', { src: 'ui/gui/reward/spine/glint', animation: 'default' }),
    label('labelTxt', { y: -37, w: 120, size: 28, outline: 'night' }),
  ),
);

export class RelatedRewardPUItem extends bindingOf(layout)<RewardItemParams> {}
