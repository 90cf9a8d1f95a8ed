import type { Rows, TableName } from './rows';
import { rowOf } from './shipped';
import { tableOf } from './tableOf';

type Id = number | string | null | undefined;

/** Holds one row of a table, whose fields are its own. With an id that the table lacks it has none of them. */
export interface TableReader<Row> {
  id: number;
  data: Row | undefined;
  init(id: Id): this;
  hold(id: Id, row: Row | undefined): this;
}

export interface TableReaderClass<Name extends TableName> {
  readonly TableName: Name;
  new (): TableReader<Rows[Name]> & Readonly<Partial<Rows[Name]>>;
}

/** The base class of a table's reader. */
export function readerOf<Name extends TableName>(name: Name) {
  class Reader implements TableReader<Rows[Name]> {
    static readonly TableName = name;
    id = 0;
    data: Rows[Name] | undefined;

    init(id: Id): this {
      return this.hold(id, rowOf(tableOf(name), id));
    }

    hold(id: Id, row: Rows[Name] | undefined): this {
      for (const field in this.data) Reflect.deleteProperty(this, field);
      return Object.assign(this, row, { id: Number(id), data: row });
    }
  }
  return Reader as unknown as TableReaderClass<Name>;
}
