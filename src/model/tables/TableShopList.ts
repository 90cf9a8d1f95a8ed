import { readerOf } from './TableReader';

/** Reads one row of the product table. */
export class TableShopList extends readerOf('ShopList') {}
