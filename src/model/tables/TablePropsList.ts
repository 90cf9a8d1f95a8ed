import { readerOf } from './TableReader';

/** Reads one row of the item table. */
export class TablePropsList extends readerOf('PropsList', [
  'propType',
  'default',
  'propName',
  'holding_limit',
  'quality',
  'fragments',
  'subId',
  'subExchangeType',
  'fragmentValue',
  'describe',
  'getWay',
  'rewardBg',
  'animation',
]) {}
