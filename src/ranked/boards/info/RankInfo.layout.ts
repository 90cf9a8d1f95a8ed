/*
 * Lays out the dialog that explains a leaderboard and the row that shows one tier of its rewards.
 * The row prefab and the four fixed tiers are built from the same tierLine pieces, so plate, words
 * and reward cells line up in both. The names given to the nodes become the fields of the two
 * binding classes at the end, which the view classes extend and fill in.
 */
import type { LeaderboardRewardConfig } from '@/net/api/ranked';
import {
  type Children,
  COLORS,
  column,
  dialog,
  group,
  iconButton,
  label,
  paragraph,
  picture,
  plate,
  prefab,
  row,
  TONES,
} from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { boardPicture, PRIZES } from '../boardArt';
import { boundScroll } from '../parts';
import { CELL_GAP } from '../tiers';

export interface RankInfoItemParams {
  leaderboardId: string;
  config: LeaderboardRewardConfig;
  rewardIndex: number;
}

const TIER = { w: 584, h: 98 };
/**
 * Rows are 98 high with gaps of 6: four take 4 * 98 + 3 * 6 = 410 and fit in 452, while five take
 * 514 and have to scroll.
 */
const TIER_LIST = { y: -52, w: TIER.w, h: 452, gap: 6 };
const ICON = { x: -236, size: 88, turns: 'self' } as const;
export const TIER_REWARD_ROOM = { width: 290, height: TIER.h };

/**
 * The node names are type parameters so that they stay literal types, from which the bindings get
 * their fields. The cells are anchored at their right end, at 584 / 2 - 10 = 282.
 */
const tierLine = <Words extends string, Cells extends string>(words: Words, cells: Cells, string?: string) =>
  [
    plate('Plate', TIER),
    label(words, { string, x: -100, w: 164, size: 32, align: 'left', color: COLORS.ink, turns: 'self' }),
    row(cells, { x: TIER.w / 2 - 10, anchor_x: 1, gap: CELL_GAP, turns: 'self' }),
  ] as const satisfies Children;

const item = prefab('RankInfoItem', TIER, ...tierLine('textTxt', 'rewardNode'), picture('iconSpr', ICON));

/**
 * Place 2, for example, gives RewardTop2 with top2Txt reading #2, top2Content for the cells and
 * the picture rank-rule-top2.
 */
const fixedTier = <Place extends 1 | 2 | 3 | 4>(place: Place) =>
  group(
    `RewardTop${place}` as const,
    TIER,
    ...tierLine(`top${place}Txt` as const, `top${place}Content` as const, `#${place}`),
    picture('Medal', { ...ICON, src: boardPicture(`rank-rule-top${place}`) }),
  );

const section = <Name extends string>(name: Name, y: number) =>
  group(
    'Section',
    { y },
    plate('Rule', { radius: 0, w: TIER.w, h: 3, color: COLORS.mist }),
    plate('Tag', { radius: 16, w: 240, h: 42, color: TONES.violet.base }, label(name, { w: 216, size: 26 })),
  );

const TIPS = { w: 568, size: 24, align: 'left' } as const;

/**
 * The scroll view and the Layout column take the same box from TIER_LIST, and the column starts
 * inactive, so the two do not overlap.
 */
const panel = dialog(
  'RankInfoView',
  { y: -16, h: 1150, title: 'rank_info', close: 'infoCloseBtn' },
  picture(
    'infoBgSpr',
    { src: boardPicture('prizes'), y: 446, ...PRIZES },
    label('Promise', { text: 'rank_win_title1', w: 330, h: 88, size: 34, outline: 'violet' }),
  ),
  section('rankTitle1Txt', 358),
  paragraph('infoTips1Txt', { ...TIPS, y: 282, h: 102, align: 'center' }),
  section('rankTitle2Txt', 204),
  boundScroll('detaileScrollView', TIER_LIST),
  column('Layout', { ...TIER_LIST, active: false }, fixedTier(1), fixedTier(2), fixedTier(3), fixedTier(4)),
  section('rankTitle3Txt', -308),
  paragraph('infoTips2Txt', { ...TIPS, y: -438, h: 204, verticalAlign: 'top', turns: 'self' }),
  iconButton('testBtn', 'settings', { x: -296, y: 563, active: false }),
);

export class RelatedRankInfoItem extends bindingOf(item)<RankInfoItemParams> {}
export class RelatedRankInfoView extends popUpOf(panel)<{ leaderboardId: string }> {}
