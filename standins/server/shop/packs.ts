import { PRODUCTS } from '@/model/tables/shipped';
import type { SpecialPack } from '@/net/api/shop';
import type { Account } from '../core/Accounts';
import { flag, optional } from '../core/checks';
import { progressOf } from '../core/levels';
import { chest, diamonds, GOLD_RUSH_TICKET, gold, item, type Reward, vipDays } from '../core/rewards';
import type { Server } from '../core/Server';
import { redPoints } from '../features/hall/redPoints';
import { relief } from '../features/relief';

const STARTER_PACK = '3000';
const ON_SALE_AT_ONCE = 4;
const DOUBLE_EXP_HOURS = 101003;

interface LevelPack {
  fromLevel: number;
  tag: string;
  /** Without these, the pack is its row's amount of gold. */
  rewards?: Reward[];
}

const LEVEL_PACKS: Record<string, LevelPack> = {
  3000: { fromLevel: 1, tag: '8X', rewards: [diamonds(30), gold(20_000), item(DOUBLE_EXP_HOURS, 2)] },
  3001: { fromLevel: 1, tag: '5X', rewards: [gold(60_000), diamonds(200), chest(3)] },
  3002: {
    fromLevel: 1,
    tag: '4X',
    rewards: [gold(120_000), diamonds(500), item(GOLD_RUSH_TICKET, 3), item(DOUBLE_EXP_HOURS, 12), chest(4)],
  },
  3003: { fromLevel: 8, tag: '4X', rewards: [gold(250_000), diamonds(1000), vipDays(7), item(107001, 10), chest(5)] },
  3005: { fromLevel: 3, tag: '3X' },
  3006: { fromLevel: 1, tag: '6X' },
  3007: { fromLevel: 5, tag: '5X' },
  3008: { fromLevel: 10, tag: '6X' },
  3009: { fromLevel: 15, tag: '4X' },
  3010: { fromLevel: 20, tag: '3X' },
  3011: { fromLevel: 1, tag: '5X' },
};

export const contentsOf = (productId: string): Reward[] =>
  LEVEL_PACKS[productId]?.rewards ?? [gold(PRODUCTS[productId]?.amount ?? 0)];

const recordOf = (productId: string): SpecialPack => ({
  productId,
  outerProductId: PRODUCTS[productId]?.product ?? '',
  reward: contentsOf(productId),
  tag: LEVEL_PACKS[productId]?.tag,
});

/** The level packs: each is sold once, a few at a time, from a level on. There are no rank or battle-pass packs. */
export function packs(server: Server) {
  const bought = server.accounts.state('packsBought', (): string[] => []);

  function onSale(account: Account): string[] {
    const { level } = progressOf(account.exp);
    return Object.entries(LEVEL_PACKS)
      .filter(([productId, { fromLevel }]) => level >= fromLevel && !bought(account).includes(productId))
      .map(([productId]) => productId)
      .slice(0, ON_SALE_AT_ONCE);
  }

  const seen = server.accounts.state('packsSeen', (): string[] => []);
  const unseen = (account: Account) => onSale(account).filter((productId) => !seen(account).includes(productId));
  const { marks, acknowledged } = server.use(redPoints);
  marks.set('levelPackRedPoint', (account) => unseen(account).length);
  acknowledged.on((account, module) => module === 'levelPack' && seen(account).push(...unseen(account)));

  const starterPacksOf = (account: Account) => onSale(account).filter((productId) => productId === STARTER_PACK);
  server.use(relief).starterPacksOf = (account) => starterPacksOf(account).length;

  server.api.route('/pay/listSpecialPacks', {}, ({ account }) => starterPacksOf(account).map(recordOf));
  server.api.route('/pay/listSpecialPacksV2', { selectLevelPacks: optional(flag) }, ({ account, body }) => {
    const specProducts = body.selectLevelPacks ? onSale(account).map(recordOf) : [];
    return specProducts.length ? { levelSpecPacks: { specProducts } } : {};
  });

  return { onSale, bought };
}
