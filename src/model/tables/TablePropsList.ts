import { readerOf } from './TableReader';

/** Reads one row of the item table. */
export class TablePropsList extends readerOf('PropsList') {}
