import { readerOf } from './TableReader';

/** Reads one row of the entrance table. */
export class TableQueriesShowings extends readerOf('QueriesShowings', [
  'Open',
  'SixMechanics',
  'entranceFee',
  'entranceFeeRRP',
  'entranceFeeType',
  'entranceNum',
  'expKill',
  'expAward',
  'finishConditions',
  'visibility',
  'gameMode',
  'gameType',
  'skin',
  'eventNum',
  'event',
  'eventWeight',
  'rankPoint',
  'winAwardList',
  'winAwardType',
  'chestDrop',
  'chestRate',
  'chestReduce',
  'limitFee',
  'matchingCoupon',
  'bets',
  'recommendedItems',
]) {}

/** The entrance with this id. Of one that the table lacks, every field reads as nothing. */
export const entranceOf = (id: number | string | undefined) => new TableQueriesShowings().init(id);
