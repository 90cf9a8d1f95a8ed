import type { PromptWindowRow, Table } from './rows';
import { readerOf } from './TableReader';
import { tableOf } from './tableOf';

/** Reads one text of the fallback dictionary. */
export class TableLanguage extends readerOf('Language') {}

/** Reads one character class. */
export class TableRoleJob extends readerOf('RoleJob') {}

/** Reads one character level. */
export class TableRoleLevelUp extends readerOf('RoleLevelUp') {}

/** Reads one prompt. Its rows lie three ids deep. */
export class TablePromptWindow extends readerOf('PromptWindow') {
  override init(id: number | string, id1: number | string = 0, id2: number | string = 0): this {
    const nested = tableOf('PromptWindow') as unknown as Table<Table<Table<PromptWindowRow>>>;
    return this.hold(id, nested[id]?.[id1]?.[id2]);
  }
}
