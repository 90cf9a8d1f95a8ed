import type { Rows, Table, TableName } from './rows';
import { ENTRANCES, PRODUCTS, PROPS } from './shipped';

const SHIPPED: { [Name in TableName]?: Table<Rows[Name]> } = {
  QueriesShowings: ENTRANCES,
  PropsList: PROPS,
  ShopList: PRODUCTS,
};

export function tableOf<Name extends TableName>(name: Name): Table<Rows[Name]> {
  return SHIPPED[name] ?? {};
}
