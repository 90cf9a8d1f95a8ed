import { readerOf } from './TableReader';

/** Reads one row of the product table. */
export class TableShopList extends readerOf('ShopList', [
  'type',
  'product',
  'code',
  'title',
  'price',
  'amount',
  'describtion',
  'times',
  'days',
  'orderBy',
  'status',
  'hot',
]) {}
