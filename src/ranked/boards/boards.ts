/** What tells one leaderboard from another. */
import type { Node, Sprite } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { ModelLocator } from '@/model/ModelLocator';
import type { LeaderboardEntry } from '@/net/api/ranked';
import { BRONZE } from '@/ui/ranks/ladder';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { danName, showEmblem } from '../look/emblem';
import type { BoardId } from './boardArt';

/** The board of the ranked ladder, which counts dans and seasons where the others count scores and weeks. */
export const LADDER = 'rank';

/**
 * What the boards counted by weeks share. Each of them spreads this first and adds its own title,
 * claim and rules.
 */
const WEEKLY = { last: 'rank_last_week', current: 'rank_this_week', sections: 'normal' } as const;

/** Language keys. */
export const BOARD_TEXTS = {
  rich: { ...WEEKLY, title: 'rank_type_billionaire', claim: 'rank_info_tips1_rich', rules: 'rank_info_tips2_rich' },
  charm: { ...WEEKLY, title: 'rank_type_luxury', claim: 'rank_info_tips1_charm', rules: 'rank_info_tips2_charm' },
  rookie: { ...WEEKLY, title: 'words_rising_star', claim: 'rank_rule_win_title2_rookie', rules: 'rank_rule_rookie' },
  rank: {
    last: 'rank_last_mounth',
    current: 'rank_this_mounth',
    sections: 'rank',
    title: 'rank_type_rank',
    claim: 'rank_info_tips1_rank',
    rules: 'rank_info_tips2_rank',
  },
} as const satisfies Record<BoardId, object>;

/**
 * Asks for own keys only. With `in`, an id such as `constructor` would pass, because plain objects
 * inherit it, and the lookups that follow would find no board.
 */
export const isBoardId = (id = ''): id is BoardId => Object.hasOwn(BOARD_TEXTS, id);

/** A board that the client does not know looks like Rising Star. */
export const boardOf = (id: string | undefined): BoardId => (isBoardId(id) ? id : 'rookie');

/**
 * Both ids are turned into strings first, since an id may come as a number or as a string and 7
 * === '7' is false.
 */
export const isOwn = ({ userId }: LeaderboardEntry) => String(userId) === String(ModelLocator.userId);

/** One who has never played stands in the lowest dan. */
const shownDan = (entry?: LeaderboardEntry) => Math.max(entry?.playerRank?.rankCode ?? BRONZE, BRONZE);

/**
 * Works without an entry too: the ladder then shows the lowest dan, the other boards show 0.
 */
export const scoreText = (leaderboardId: string, entry?: LeaderboardEntry): string =>
  leaderboardId === LADDER ? danName(shownDan(entry)) : Utils.Tool.indent(entry?.score ?? 0);

export type Medals = Record<'rank1' | 'rank2' | 'rank3', Node>;

/**
 * Sets all three medals at each call, so a row that is used again for another player keeps no old
 * medal. Place 2 matches index 1 and lights `rank2` alone; place 4 lights none.
 */
export function showMedal({ rank1, rank2, rank3 }: Medals, place: number): void {
  for (const [index, medal] of [rank1, rank2, rank3].entries()) medal.active = place === index + 1;
}

export const showBoardPicture = (sprite: Sprite, name: string): Promise<void> =>
  showWhenLoaded(sprite, ResCtrl.Ins.getAssetsRankAsync(name));

/**
 * On the ladder the icon depends on the entry's dan, so it can differ from row to row. Elsewhere
 * it depends on the board alone, and an unknown id gets `rank-icon-rookie`.
 */
export const showScoreIcon = (sprite: Sprite, leaderboardId: string, entry?: LeaderboardEntry): Promise<void> =>
  leaderboardId === LADDER
    ? showEmblem(sprite, shownDan(entry), 'rm-dan-icon')
    : showBoardPicture(sprite, `rank-icon-${boardOf(leaderboardId)}`);
