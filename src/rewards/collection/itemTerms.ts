/** What the item table's numbers mean to the collection. The stand-in server reads this too. */
import { Money } from '@/model/EnumLocator';

/** Boards that the collection never lists. */
export const PropIgnores: readonly number[] = [104101, 104102, 104103, 104104, 104105];

/** An item's `subExchangeType`: where its fragments come from. */
export enum ExchangeType {
  Gold = 1,
  Diamond = 2,
  Advertisement = 3,
}

const CURRENCIES: Record<number, Money> = { [ExchangeType.Gold]: Money.Gold, [ExchangeType.Diamond]: Money.Diamond };

/** Nothing for fragments that cannot be bought. */
export const currencyOf = (exchangeType = 0): Money | undefined => CURRENCIES[exchangeType];
