/** The game's three tables as this build ships them. The stand-in server plays by the same rows. */
import props from '@assets/config/game/PropsList.json';
import entrances from '@assets/config/game/QueriesShowings.json';
import products from '@assets/config/game/ShopList.json';
import type { EntranceRow, PropRow, ShopRow, Table } from './rows';

export const ENTRANCES: Table<EntranceRow> = entrances;
export const PROPS: Table<PropRow> = props;
export const PRODUCTS: Table<ShopRow> = products;

/** Ids come from outside, and "constructor" names no row. */
export function rowOf<Row>(table: Table<Row>, id: number | string | null | undefined): Row | undefined {
  return id != null && Object.hasOwn(table, id) ? table[id] : undefined;
}
