/** Writes a card's blocks into its three panels. A panel whose block has not come keeps its placeholders. */
import type { Label, Sprite } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import type { PlayerRank } from '@/model/records/players';
import type { UserInfoCard } from '@/net/api/friends';
import { BRONZE, numberOf } from '@/ui/ranks/ladder';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import type { RelatedPlayerInfo } from './PlayerInfo.layout';
import { GIFT_SLOTS } from './panels.layout';

/**
 * The fields are named after the label's own properties, because showDan assigns the whole object
 * onto the label.
 */
interface DanColors {
  color: string;
  outlineColor: string;
}

/**
 * Keyed by rankCode. Undefined in the value type makes the compiler insist on a fallback for codes
 * without an entry.
 */
const DAN_COLORS: Record<number, DanColors | undefined> = {
  1: { color: '#FFD8B4', outlineColor: '#BE6237' },
  2: { color: '#FAF3ED', outlineColor: '#5C5C5C' },
  3: { color: '#FFD5B1', outlineColor: '#C27151' },
  4: { color: '#F0DCFC', outlineColor: '#5B278A' },
  5: { color: '#F9EEFF', outlineColor: '#632FB1' },
  6: { color: '#F9EEFF', outlineColor: '#6B60E2' },
};
/** Whoever has no known dan is called Bronze, in colours of its own. */
const UNRANKED: DanColors = { color: '#FDC7A4', outlineColor: '#5F3C1F' };

/**
 * A code in the table, such as 3, gives the text rank_dan_3_name and its colours; any other takes
 * Bronze's name with the UNRANKED colours. The result of numberOf is appended in both cases.
 */
function showDan(name: Label, icon: Sprite, rank: PlayerRank): void {
  const colors = DAN_COLORS[rank.rankCode];
  const dan = LanguageData.getLangByID(`rank_dan_${colors ? rank.rankCode : BRONZE}_name`);
  Object.assign(name, colors ?? UNRANKED, { string: dan + numberOf(rank) });
  // Math.max lifts a code below BRONZE to Bronze's icon. The picture is not awaited, so the text
  // appears without it.
  void showWhenLoaded(icon, ResCtrl.Ins.getRankMatchSpriteAsync(`rm-dan-icon-${Math.max(rank.rankCode, BRONZE)}`));
}

export function fillRank(view: RelatedPlayerInfo, { userRankInfo: rank }: UserInfoCard): void {
  if (!rank) return;
  view.gamesTxt.string = String(rank.totalGames);
  view.winRateTxt.string = `${rank.winRate}%`;
  view.bestStreakTxt.string = String(rank.winStreak);
  view.last10wrTxt.string = `${rank.recentWinsRate}%`;
  showDan(view.rankSeasonDanTxt, view.rankSeasonSpr, rank.seasonRank);
  showDan(view.rankHisDanTxt, view.rankHisSpr, rank.historyRank);
}

export function fillStats(view: RelatedPlayerInfo, { userStatsInfo: stats }: UserInfoCard): void {
  if (!stats) return;
  // Number lets an amount that arrives as text be formatted like a numeric one.
  view.statsCurrentGoldTxt.string = Utils.Tool.indent(Number(stats.coin));
  view.statsTotalEarnTxt.string = Utils.Tool.indent(Number(stats.winGold));
  view.statsTotalGamesTxt.string = String(stats.playNum);
  view.statsWinRateTxt.string = `${stats.winRate}%`;
  view.statsWinGamesTxt.string = String(stats.winNum);
  view.statsKillCountTxt.string = String(stats.defeatNum);
}

export function fillGifts(view: RelatedPlayerInfo, { userGiftInfo }: UserInfoCard): void {
  // The index counts from 0 and picks the gift, while the slot counts from 1 and names the fields:
  // the first gift goes to gift1Txt and gift1Spr.
  for (const [index, slot] of GIFT_SLOTS.entries()) {
    const gift = userGiftInfo?.giftStatsList?.[index];
    // The end of the list ends the loop. With three gifts, slots 1 to 3 are written and 4 to 8
    // stay untouched.
    if (!gift) return;
    view[`gift${slot}Txt`].string = String(gift.totalCount);
    void showWhenLoaded(view[`gift${slot}Spr`], ResCtrl.Ins.getGiftIconAsync(gift.giftId));
  }
}
