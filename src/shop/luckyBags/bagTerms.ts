/** What the numbers in a lucky bag's record mean. The stand-in server reads them too. */

/** What a draw costs. */
export enum BagCost {
  Advertisement,
  Gold,
  Diamonds,
}

/** The kinds of prize that a bag's odds list. */
export enum DropType {
  Gold = 1,
  Diamonds,
  CommonFragment,
  RareFragment,
  EpicFragment,
}

/** The `drawType` of the shop's bags. */
export const SHOP_DRAW = 1;
/** As a `dailyLimit`. */
export const UNLIMITED = -1;
export const GOLD_BAG_LEVEL = 5;

/** The quality of a fragment, from 1 to 3; 0 for a currency. */
export const qualityOf = (type: DropType): number => Math.max(type - DropType.Diamonds, 0);
