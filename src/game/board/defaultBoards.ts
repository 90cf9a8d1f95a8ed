/** The board of a player who has equipped none. */
import { ModelLocator } from '@/model/ModelLocator';
import { Exceptionals } from '@/model/tables/Exceptionals';

type BoardTable = Readonly<Record<number, number>>;

/**
 * A board's position is the stake tier it belongs to, so reordering this list changes the default
 * board of each entrance below.
 */
const STAKE_BOARDS = [104001, 104002, 104003, 104004, 104005];

/** Each family of entrances counts its stakes upward from its first id. */
const byStake = (...firstIds: number[]): BoardTable =>
  Object.fromEntries(firstIds.flatMap((first) => STAKE_BOARDS.map((board, tier) => [first + tier, board])));

export const RankEquipMap: BoardTable = { 1: 104000, 2: 104101, 3: 104102, 4: 104103, 5: 104104, 6: 104105 };
/**
 * With first id 10001, entrance 10003 is tier 2 and gets 104003, while 10006 starts over at
 * 104001. First ids must lie at least five apart, or a later family overwrites entries of an
 * earlier one.
 */
export const OrdinarEquipMap = byStake(10001, 10006, 11001, 11006);
export const GoldRushEquipMap = byStake(61001);

/**
 * An entrance or rank missing from its table falls back to the general default.
 */
const boardIn = (table: BoardTable, key: number) => table[key] ?? Exceptionals.DEFAULT_BOARD_EQUIP;

/**
 * Without a rank the key becomes NaN, which matches no entry, so the default board is given.
 */
export const getRankDefaultBoardEquip = () =>
  boardIn(RankEquipMap, Number(ModelLocator.user.extraInfo.playerRank?.rankCode));
export const getOrdinaryDefaultBoardEquip = (entranceId: number) => boardIn(OrdinarEquipMap, entranceId);
export const getGoldRushDefaultBoardEquip = (entranceId: number) => boardIn(GoldRushEquipMap, entranceId);
