import { readerOf } from './TableReader';

/** Reads one row of the entrance table. */
export class TableQueriesShowings extends readerOf('QueriesShowings') {}

/** The entrance with this id. Of one that the table lacks, every field reads as nothing. */
export const entranceOf = (id: number | string | undefined) => new TableQueriesShowings().init(id);
