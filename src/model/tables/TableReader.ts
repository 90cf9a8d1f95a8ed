import type { Rows, TableName } from './rows';
import { rowOf } from './shipped';
import { tableOf } from './tableOf';

/** Holds one row of a table. With an id that the table lacks it holds none, and every field reads as nothing. */
export interface TableReader<Row> {
  id: number;
  data: Row | undefined;
  init(id: number | string | null | undefined): this;
}

export interface TableReaderClass<Name extends TableName> {
  readonly TableName: Name;
  new (): TableReader<Rows[Name]> & Readonly<Partial<Rows[Name]>>;
}

/** The base class of a table's reader, with one getter for each field. */
export function readerOf<Name extends TableName>(name: Name, fields: readonly (keyof Rows[Name])[]) {
  class Reader implements TableReader<Rows[Name]> {
    static readonly TableName = name;
    id = 0;
    data: Rows[Name] | undefined;

    init(id: number | string | null | undefined): this {
      this.id = Number(id);
      this.data = rowOf(tableOf(name), id);
      return this;
    }
  }
  for (const field of fields) {
    Object.defineProperty(Reader.prototype, field, {
      get(this: Reader) {
        return this.data?.[field];
      },
    });
  }
  return Reader as unknown as TableReaderClass<Name>;
}
