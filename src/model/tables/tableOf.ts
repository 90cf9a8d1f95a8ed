import { JsonUtil } from '@/framework/config/JsonUtil';
import type { Rows, Table, TableName } from './rows';
import { ENTRANCES, PRODUCTS, PROPS } from './shipped';

const SHIPPED: { [Name in TableName]?: Table<Rows[Name]> } = {
  QueriesShowings: ENTRANCES,
  PropsList: PROPS,
  ShopList: PRODUCTS,
};

/** The loaded table, which an update may have replaced; until one is loaded, the build's own. */
export function tableOf<Name extends TableName>(name: Name): Table<Rows[Name]> {
  const loaded = JsonUtil.get(name) as Table<Rows[Name]> | undefined;
  return loaded ?? SHIPPED[name] ?? {};
}
