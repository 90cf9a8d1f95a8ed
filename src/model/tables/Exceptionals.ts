/*
 * Picks the entrance that suits a coin balance, and keeps fixed limits and advertising units
 * beside it. Each selector is a function built once, when the class is evaluated, from a first id,
 * some ceilings and a list of fees. Nothing here reads the entrance table, so a change to its ids
 * or fees has to be repeated in these lists.
 */
import { setting } from '@/framework/settings';

export interface EntranceTier {
  entranceId: number;
  entranceFee: number;
}

const FEES = [500, 2500, 10_000, 50_000, 100_000];
const GOLD_RUSH_STAKES = [10, 50, 500, 5000, 10_000];

/** Consecutive entrances from `firstId`; each ceiling is the highest balance of a tier, and one tier lies above all. */
function tiers(firstId: number, ceilings: number[], fees = FEES): (coins: number) => EntranceTier {
  return (coins) => {
    // Counts the ceilings strictly below the balance, so a balance equal to a ceiling stays in the
    // lower tier. With a first ceiling of 3500, 3500 coins give tier 0 and 3501 give tier 1.
    const tier = ceilings.filter((ceiling) => coins > ceiling).length;
    return { entranceId: firstId + tier, entranceFee: fees[tier] ?? 0 };
  };
}

/**
 * Four ceilings make five tiers, one for each of `FEES`: from 10001 the ids run to 10005.
 */
const ordinaryTiers = (firstId: number, firstCeiling: number) =>
  tiers(firstId, [firstCeiling, 20_000, 100_000, 200_000]);

/** The game's fixed numbers: the table that suits a balance, a few display limits and the advertising units. */
export class Exceptionals {
  static readonly OBSTACLE_TIP_LEVEL = 5;
  static readonly DEFAULT_BOARD_EQUIP = 104000;
  /** Milliseconds. */
  static readonly TOUCH_BOARD_INTERVAL = 1500;
  static readonly RECOMMEND_CHESS_LEVEL = 5;
  static readonly RECOMMEND_CHESS_ENTRANCE: readonly number[] = [10000, 10001, 10006, 12001];
  static readonly GOLD_RUSH_LIMIT_LEVEL = 5;

  static readonly AD_ID_OFFLINE = setting('AD_ID_OFFLINE', 'offline');
  static readonly AD_ID_OFFLINE_BANNER = setting('AD_ID_OFFLINE_BANNER', 'offline-banner');
  static readonly AD_ID_EXCHANGE = setting('AD_ID_EXCHANGE', 'exchange');
  static readonly AD_ID_FUDAI = setting('AD_ID_FUDAI', 'fudai');
  static readonly AD_ID_ALMS = setting('AD_ID_ALMS', 'alms');
  static readonly AD_ID_SIGN = setting('AD_ID_SIGN', 'sign');
  static readonly AD_ID_ONLINE_REWARD = setting('AD_ID_ONLINE_REWARD', 'online-reward');
  static readonly AD_ID_RANKMATCH_CHEST = setting('AD_ID_RANKMATCH_CHEST', 'rankmatch-chest');
  static readonly AD_ID_WATCHAD_REWARD = setting('AD_ID_WATCHAD_REWARD', 'watchad-reward');
  static readonly AD_ID_GOLDRUSH_MATCHING = setting('AD_ID_GOLDRUSH_MATCHING', 'goldrush-matching');

  static readonly getBlitzP2SuggestEntranceId = ordinaryTiers(10001, 3500);
  /**
   * The lower ceiling moves players up sooner: 3000 coins give 10002 here, but 10001 from the
   * suggestion above.
   */
  static readonly getBlitzP2EntranceId = ordinaryTiers(10001, 2500);
  static readonly getBlitzP4EntranceId = ordinaryTiers(11001, 10_000);
  static readonly getClassicP2EntranceId = ordinaryTiers(10006, 5000);
  static readonly getClassicP4EntranceId = ordinaryTiers(11006, 5000);
  static readonly getMagicP2SuggestEntranceId = ordinaryTiers(12001, 3500);
  static readonly getMagicEntranceId = ordinaryTiers(12001, 2500);
  static readonly getBleedP2EntranceId = tiers(62000, [10_000, 50_000, 500_000, 2_000_000], GOLD_RUSH_STAKES);
  /**
   * Three ceilings end at 61003 with a stake of 5000; the fifth stake is not reached.
   */
  static readonly getBleedEntranceId = tiers(61000, [10_000, 50_000, 500_000], GOLD_RUSH_STAKES);
}
