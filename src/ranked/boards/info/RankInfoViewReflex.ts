/*
 * Shows how a leaderboard is scored and what it pays, in a dialog with one row for each reward
 * tier. The layouts come first, then the binding classes made from them, then the classes that
 * fill them. Opening the view sets the section titles and a default claim, and showConfig then
 * adds the rows and the board's own texts from the configs already held by Apps.rankProxy. Each
 * row receives the whole config with an index and looks up its tier itself.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import type { LeaderboardRewardConfig, LeaderboardRewardTier } from '@/net/api/ranked';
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
import { LEGEND } from '@/ui/ranks/ladder';
import { addView } from '@/ui/view/addView';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { danName, showEmblem } from '../../look/emblem';
import { boardPicture, PRIZES } from '../boardArt';
import { BOARD_TEXTS, boardOf, isBoardId, LADDER, showBoardPicture } from '../boards';
import { boundScroll } from '../parts';
import { CELL_GAP, showTier } from '../tiers';

const TIER = { w: 584, h: 98 };
/**
 * Shared by the scroll view and the Layout column. At 98 a row with gaps of 6, four rows need 410
 * of the 452, and a fifth brings them to 514, so the list has to scroll.
 */
const TIER_LIST = { y: -52, w: TIER.w, h: 452, gap: 6 };
const ICON = { x: -236, size: 88, turns: 'self' } as const;
export const TIER_REWARD_ROOM = { width: 290, height: TIER.h };
const TIPS = { w: 568, size: 24, align: 'left' } as const;
const MEDALS = 4;
const DAN_ICON_SCALE = 0.7;
const CELL_SCALE = 0.7;

export interface RankInfoItemParams {
  leaderboardId: string;
  config: LeaderboardRewardConfig;
  rewardIndex: number;
}

/**
 * Returns a tuple to be spread among a parent's children. The literal name types must survive the
 * spread, because the bindings derive fields such as textTxt and rewardNode from them.
 */
const tierLine = <Words extends string, Cells extends string>(words: Words, cells: Cells, string?: string) =>
  [
    plate('Plate', TIER),
    label(words, { string, x: -100, w: 164, size: 32, align: 'left', color: COLORS.ink, turns: 'self' }),
    row(cells, { x: TIER.w / 2 - 10, anchor_x: 1, gap: CELL_GAP, turns: 'self' }),
  ] as const satisfies Children;

const item = prefab('RankInfoItem', TIER, ...tierLine('textTxt', 'rewardNode'), picture('iconSpr', ICON));

const fixedTier = <Place extends 1 | 2 | 3 | 4>(place: Place) =>
  group(
    `RewardTop${place}` as const,
    TIER,
    ...tierLine(`top${place}Txt` as const, `top${place}Content` as const, `#${place}`),
    picture('Medal', { ...ICON, src: boardPicture(`rank-rule-top${place}`) }),
  );

/**
 * Both sides of the heading share the group name Section; only the label's name differs between
 * calls, and that is the one the view reaches as a field.
 */
const section = <Name extends string>(name: Name, y: number) =>
  group(
    'Section',
    { y },
    plate('Rule', { radius: 0, w: TIER.w, h: 3, color: COLORS.mist }),
    plate('Tag', { radius: 16, w: 240, h: 42, color: TONES.violet.base }, label(name, { w: 216, size: 26 })),
  );

/**
 * The Layout column lies in the same box as the scroll view and starts inactive, so that the rows
 * added to the scroll view's content show alone.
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

/**
 * A tier of a single place reads #3, and one from 4 to 10 reads #4-10.
 */
const rangeOf = ({ rankStart, rankEnd }: LeaderboardRewardTier) =>
  rankStart === rankEnd ? `#${rankStart}` : `#${rankStart}-${rankEnd}`;

/** One tier of a board's rewards: a range of places, or a dan. */
export class RankInfoItemReflex extends RelatedRankInfoItem {
  override initUI({ leaderboardId, config, rewardIndex }: RankInfoItemParams): void {
    const tier = config.rewards[rewardIndex];
    // An index beyond the rewards leaves the row as the prefab made it.
    if (!tier) return;
    // Dans and medal pictures count from 1, the rewards from 0.
    const ordinal = rewardIndex + 1;
    if (leaderboardId === LADDER) {
      this.textTxt.string = danName(ordinal);
      this.iconSpr.node.scale = DAN_ICON_SCALE;
      // The emblem loads without being awaited, so the name and the reward cells do not wait for
      // it.
      void showEmblem(this.iconSpr, ordinal, 'rm-dan-icon');
    } else {
      this.textTxt.string = rangeOf(tier);
      // The fifth tier and those after it show their range of places without a medal picture.
      if (ordinal <= MEDALS) void showBoardPicture(this.iconSpr, `rank-rule-top${ordinal}`);
    }
    showTier(this.rewardNode, tier, CELL_SCALE, TIER_REWARD_ROOM);
  }
}

/** How a board is scored and what it pays, from the reward tables that the hub has fetched. It asks for nothing. */
export class RankInfoViewReflex extends RelatedRankInfoView {
  cfg = { leaderboardId: '' };

  override initUI(params: { leaderboardId: string }): void {
    const { leaderboardId } = params;
    this.cfg = params;
    const { sections } = BOARD_TEXTS[boardOf(leaderboardId)];
    // The index from entries() starts at 0, so the three labels take the keys rank_info_title1_ to
    // rank_info_title3_, each ending in the board's sections value.
    for (const [index, title] of [this.rankTitle1Txt, this.rankTitle2Txt, this.rankTitle3Txt].entries())
      title.string = LanguageData.getLangByID(`rank_info_title${index + 1}_${sections}`);
    // Must come before showConfig, which replaces this text once it finds the board's config.
    // Without a config this claim stays.
    this.infoTips1Txt.string = LanguageData.getLangByID(BOARD_TEXTS.rich.claim);
    this.showConfig(leaderboardId);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { infoCloseBtn: this.onClickInfoCloseBtn, testBtn: () => {} });
  }

  onClickInfoCloseBtn(): void {
    this.node.destroy();
  }

  private showConfig(leaderboardId: string): void {
    // Read synchronously from what the proxy holds. If the configs or this board's entry are
    // absent, no rows are added and infoTips2Txt is left alone.
    const config = Apps.rankProxy.rankConfigs?.[leaderboardId];
    if (!config) return;
    // On the ladder only the first LEGEND tiers get a row. The slice starts at 0, so its indexes
    // are still valid in config.rewards, which the rows read.
    const tiers = leaderboardId === LADDER ? config.rewards.slice(0, LEGEND) : config.rewards;
    for (const rewardIndex of tiers.keys())
      addView(this.content, RankInfoItemReflex, { leaderboardId, config, rewardIndex });
    // The id inside the config decides the texts when it is a known board; otherwise the board is
    // worked out from the id that the view was opened with.
    const { claim, rules } =
      BOARD_TEXTS[isBoardId(config.leaderboardId) ? config.leaderboardId : boardOf(leaderboardId)];
    this.infoTips1Txt.string = LanguageData.getLangByID(claim);
    this.infoTips2Txt.string = LanguageData.getLangByID(rules);
  }
}
