import { GoodsType } from '@/model/EnumLocator';

/** Each tier runs from its own bound up to the next one. */
const dividingGold = [0, 1, 50_000, 100_000, 250_000, 500_000, 1_000_000, 9_000_000_000];
const dividingDiamond = [0, 1, 500, 1000, 2500, 5000, 10_000, 9_000_000_000];

export interface Bonus {
  gold: number;
  percent: number;
}

/** What the offer to a bankrupt player adds to a gold pack, from tier 1 on. */
const BONUSES: readonly Bonus[] = [
  { gold: 5000, percent: 50 },
  { gold: 30_000, percent: 60 },
  { gold: 100_000, percent: 100 },
  { gold: 300_000, percent: 120 },
  { gold: 800_000, percent: 160 },
  { gold: 2_000_000, percent: 200 },
];

/** How large a pack is, from 0 to 6. Nothing for an amount beyond the scale. */
export function tierOf(type: number | undefined, amount: number): number | undefined {
  const bounds = type === GoodsType.Gold ? dividingGold : dividingDiamond;
  const above = bounds.findIndex((bound) => amount < bound);
  return above > 0 ? above - 1 : undefined;
}

export function bonusOf(type: number | undefined, amount: number): Bonus | undefined {
  return type === GoodsType.Gold ? BONUSES[(tierOf(type, amount) ?? 0) - 1] : undefined;
}
