/*
 * Decides which one-off packs an account may buy now, lists them for the shop and counts the
 * unseen ones. An entry passes when the account has reached its `from` and its id is not in
 * `bought`; what passes is turned into records by `recordOf`. Nothing here adds to `bought`: it is
 * returned to the caller, and a pack stays on sale until its id is put there. `notePayment` has to
 * be told of payments too, since the starter pack and the day's offers depend on it.
 */
import { PRODUCTS } from '@/model/tables/shipped';
import type { PackGroup, SpecialPack } from '@/net/api/shop';
import { DOUBLE_EXP_CARD } from '@/ui/rewards/rewardLabel';
import type { Account } from '../core/Accounts';
import { flag, optional } from '../core/checks';
import { progressOf } from '../core/levels';
import { chest, diamonds, GOLD_RUSH_TICKET, gold, item, itemsFrom, type Reward } from '../core/rewards';
import type { Server } from '../core/Server';
import { redPoints } from '../features/hall/redPoints';
import { relief } from '../features/relief';

const STARTER_PACK = '3000';
/**
 * Applied after the filters, so a pack that drops out frees its place. At level 1 the four are
 * 3000, 3001, 3002 and 3006; once 3000 is bought, 3011 moves in.
 */
const LEVEL_PACKS_AT_ONCE = 4;

interface Pack {
  /** The level, or for a rank pack the dan, from which it is sold. */
  from: number;
  tag: string;
  /** Without these, the pack is its row's amount of gold. */
  rewards?: Reward[];
}

/**
 * JavaScript lists integer-like keys in ascending order, however they are written here, so the ids
 * decide which packs come first when the list is cut.
 */
const LEVEL_PACKS: Record<string, Pack> = {
  3000: { from: 1, tag: '8X', rewards: [diamonds(30), gold(20_000), item(DOUBLE_EXP_CARD, 2)] },
  3001: { from: 1, tag: '5X', rewards: [gold(60_000), diamonds(200), chest(3)] },
  3002: {
    from: 1,
    tag: '4X',
    rewards: [gold(120_000), diamonds(500), item(GOLD_RUSH_TICKET, 3), item(DOUBLE_EXP_CARD, 12), chest(4)],
  },
  3003: {
    from: 8,
    tag: '4X',
    rewards: [gold(250_000), diamonds(1000), ...itemsFrom('Super Surprise pack'), chest(5)],
  },
  3005: { from: 3, tag: '3X' },
  3006: { from: 1, tag: '6X' },
  3007: { from: 5, tag: '5X' },
  3008: { from: 10, tag: '6X' },
  3009: { from: 15, tag: '4X' },
  3010: { from: 20, tag: '3X' },
  3011: { from: 1, tag: '5X' },
};

/**
 * Here `from` is compared with the account's `rankCode`, and `recordOf` also sends it as the
 * pack's own.
 */
const RANK_PACKS: Record<string, Pack> = {
  4000: { from: 1, tag: '6X', rewards: [gold(12_000), diamonds(50), chest(1)] },
  4001: { from: 2, tag: '4X', rewards: [gold(55_000), diamonds(250), chest(2)] },
  4002: { from: 3, tag: '4X', rewards: [gold(130_000), diamonds(700), chest(3)] },
  4003: { from: 4, tag: '4X', rewards: [gold(260_000), diamonds(1400), chest(4)] },
  4004: {
    from: 5,
    tag: '4X',
    rewards: [gold(520_000), diamonds(2800), ...itemsFrom('Eagle rank pack'), item(DOUBLE_EXP_CARD, 24), chest(5)],
  },
  4005: {
    from: 6,
    tag: '4X',
    rewards: [gold(1_300_000), diamonds(7000), ...itemsFrom('Lion rank pack'), item(DOUBLE_EXP_CARD, 72), chest(6)],
  },
};

const PACKS = { ...LEVEL_PACKS, ...RANK_PACKS };

/**
 * An id without listed rewards, such as 3005, yields the gold of its product row; an unknown id
 * yields zero gold and does not throw.
 */
export const contentsOf = (productId: string): Reward[] =>
  PACKS[productId]?.rewards ?? [gold(PRODUCTS[productId]?.amount ?? 0)];

const recordOf = (productId: string): SpecialPack => ({
  productId,
  outerProductId: PRODUCTS[productId]?.product ?? '',
  reward: contentsOf(productId),
  tag: PACKS[productId]?.tag,
  rankCode: RANK_PACKS[productId]?.from,
});

/**
 * An empty list becomes undefined, so the JSON reply leaves the group out.
 */
const groupOf = (productIds: string[]): PackGroup | undefined =>
  productIds.length > 0 ? { specProducts: productIds.map(recordOf) } : undefined;

/** The packs that are sold once: by level, a few at a time, and by dan. There are no battle-pass packs. */
export function packs(server: Server) {
  const bought = server.accounts.state('packsBought', (): string[] => []);
  const customerOf = server.accounts.state('customer', () => ({ hasPaid: false }));
  const paidToday = server.dailyState('paidToday', () => ({ most: 0 }));
  const seen = server.accounts.state('packsSeen', (): string[] => []);
  const { marks, acknowledged } = server.use(redPoints);

  const unbought = (account: Account, table: Record<string, Pack>, reached: number) =>
    Object.entries(table)
      .filter(([productId, { from }]) => reached >= from && !bought(account).includes(productId))
      .map(([productId]) => productId);
  /** The starter pack is for a first purchase. */
  const levelPacksOf = (account: Account) =>
    unbought(account, LEVEL_PACKS, progressOf(account.exp).level)
      .filter((productId) => productId !== STARTER_PACK || !customerOf(account).hasPaid)
      .slice(0, LEVEL_PACKS_AT_ONCE);
  // Neither the limit of four nor the day's highest payment applies to these.
  const rankPacksOf = (account: Account) => unbought(account, RANK_PACKS, account.rank.rankCode);

  /** More goods for no more money would mock the price that the player has just paid. */
  const offeredLevelPacks = (account: Account) =>
    levelPacksOf(account).filter((productId) => (PRODUCTS[productId]?.price ?? 0) > paidToday(account).most);

  function markUnseen(kind: 'levelPack' | 'rankPack', packsOf: (account: Account) => string[]): void {
    const unseen = (account: Account) => packsOf(account).filter((productId) => !seen(account).includes(productId));
    marks.set(`${kind}RedPoint`, (account) => unseen(account).length);
    // Runs for every acknowledged module, hence the check. The ids are filtered just before they
    // are added, so none is listed twice.
    acknowledged.on((account, module) => module === kind && seen(account).push(...unseen(account)));
  }
  markUnseen('levelPack', levelPacksOf);
  markUnseen('rankPack', rankPacksOf);

  // 3000 sorts first, so the limit can never cut it off.
  const starterPacksOf = (account: Account) => levelPacksOf(account).filter((productId) => productId === STARTER_PACK);
  server.use(relief).starterPacksOf = (account) => starterPacksOf(account).length;

  const selectors = { selectLevelPacks: optional(flag), selectRankPacks: optional(flag) };
  server.api.route('/pay/listSpecialPacks', {}, ({ account }) => starterPacksOf(account).map(recordOf));
  server.api.route('/pay/listSpecialPacksV2', selectors, ({ account, body }) => ({
    levelSpecPacks: groupOf(body.selectLevelPacks ? offeredLevelPacks(account) : []),
    rankSpecPacks: groupOf(body.selectRankPacks ? rankPacksOf(account) : []),
  }));

  function notePayment(account: Account, price: number): void {
    customerOf(account).hasPaid = true;
    // Keeps the largest single payment, not the sum: after 5 and then 2 it is still 5.
    paidToday(account).most = Math.max(paidToday(account).most, price);
  }

  // `onSale` ignores the day's payments, so a level pack that they hide from the list can still be
  // ordered.
  return { onSale: (account: Account) => [...levelPacksOf(account), ...rankPacksOf(account)], bought, notePayment };
}
