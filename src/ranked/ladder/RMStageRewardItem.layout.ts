/*
 * Lays out one row of season rewards: the emblem and name of a dan at one side, and a strip for
 * its rewards that scrolls sideways.
 */
import { COLORS, kitPicture, label, picture, plate, prefab, scrollArea, TONES } from '@/ui/kit';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { bindingOf } from '@/ui/view/bindingOf';

export interface RewardRowParams {
  /** The player's dan. */
  curDan: number;
  dan: number;
  rewards?: readonly RewardRecord[];
}

/**
 * Row, selfBg and select all spread this size, so they cover one another exactly. The last two
 * start hidden and lie over the plain row once they are shown.
 */
export const REWARD_ROW = { w: 620, h: 136 };

const layout = prefab(
  'RMStageRewardItem',
  REWARD_ROW,
  plate('Row', REWARD_ROW),
  plate('selfBg', { ...REWARD_ROW, color: COLORS.cream, active: false }),
  picture('select', {
    ...REWARD_ROW,
    src: kitPicture('rim-24'),
    fit: 'stretch',
    color: TONES.orange.base,
    active: false,
  }),
  picture('danSpr', { x: -232, y: 16, size: 100, turns: 'self' }),
  label('danNameTxt', { x: -232, y: -46, w: 136, size: 22, color: COLORS.ink, turns: 'self' }),
  scrollArea('rewardPanel', {
    x: 74,
    w: 444,
    h: 120,
    gap: 8,
    horizontal: true,
    content: 'content',
    turns: 'both',
  }),
);

export class RelatedRMStageRewardItem extends bindingOf(layout)<RewardRowParams> {}
