import { PRODUCTS } from '@/model/tables/shipped';
import type { SpecialPack, VipDetail } from '@/net/api/shop';
import { RewardType } from '@/ui/rewards/RewardType';

const GOLD = { rewardType: RewardType.Gold, reward: 60_000 };
const DIAMONDS = { rewardType: RewardType.Diamond, reward: 200 };
const VIP = { rewardType: RewardType.VipDays, reward: 7 };
const CARD = { rewardType: RewardType.Prop, subId: 101003, reward: 12 };
const CHEST = { rewardType: RewardType.Chest, subId: 4, reward: 1 };

/** A level pack with so many rewards. From two on, the last is a chest. */
export function levelPack(productId: string, rewards = 3): SpecialPack {
  const reward = rewards === 1 ? [GOLD] : [...[GOLD, DIAMONDS, VIP, CARD].slice(0, rewards - 1), CHEST];
  return { productId, outerProductId: PRODUCTS[productId]?.product ?? '', reward, tag: '8X' };
}

export const onSale = (...specProducts: SpecialPack[]) => ({ levelSpecPacks: { specProducts } });

/** A player who is no member, and is offered the normal price. */
export const vipRecord = (changes: Partial<VipDetail> = {}): VipDetail => ({
  vipType: 0,
  productId: '1000',
  product: 'ae.vip.knight',
  price: 9.99,
  ...changes,
});

/** The rank packs of these dans, each with so many rewards. */
export const rankPacks = (dans: number[], rewards = 3) => ({
  rankSpecPacks: { specProducts: dans.map((dan) => ({ ...levelPack(String(3999 + dan), rewards), rankCode: dan })) },
});
