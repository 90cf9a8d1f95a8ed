import { LanguageData } from '@/framework/language/LanguageData';
import { GameMatchingMode } from '../EnumLocator';
import type { Rows, TableName } from './rows';
import { rowOf } from './shipped';
import { tableOf } from './tableOf';

/** One field and what it must hold: a value, a list of allowed values or, for a list field, lists of needed ones. */
export type Condition<Row> = { readonly [Field in keyof Row]?: unknown };
type Conditions<Name extends TableName> = readonly Condition<Rows[Name]>[];

function holds(actual: unknown, expected: unknown): boolean {
  if (actual === undefined) return false;
  if (!Array.isArray(actual)) return Array.isArray(expected) ? expected.includes(actual) : actual === expected;
  return (
    Array.isArray(expected) &&
    expected.every((needed) => Array.isArray(needed) && needed.every((value) => actual.includes(value)))
  );
}

/** Finds rows by the values of their fields. Ids come back as text, in ascending order. */
class Query {
  static recordOf<Name extends TableName>(table: Name, key: number | string | null | undefined) {
    return rowOf(tableOf(table), key);
  }

  static keysResults<Name extends TableName>(table: Name, conditions: Conditions<Name> = []): string[] {
    return Object.entries(tableOf(table)).flatMap(([id, row]) => (Query.keysMatch(row, conditions) ? [id] : []));
  }

  /** False when nothing matches, which reads as 0 where a number is wanted. */
  static keysResult<Name extends TableName>(table: Name, conditions: Conditions<Name>): string | false {
    return Query.keysResults(table, conditions)[0] ?? false;
  }

  static keysResultsSingle<Name extends TableName>(table: Name, conditions: Conditions<Name>): string | null {
    return Query.keysResults(table, conditions)[0] ?? null;
  }

  static keysMatch<Row extends object>(row: Row, conditions: readonly Condition<Row>[]): boolean {
    return conditions.every((condition) => {
      const [first] = Object.entries(condition);
      return !first || holds(Reflect.get(row, first[0]), first[1]);
    });
  }
}

const ALL_MODES = -1;
const MODE_TEXTS: Record<number, string> = {
  [ALL_MODES]: 'vip_all',
  [GameMatchingMode.CLASSIC]: 'word_classic',
  [GameMatchingMode.QUICK]: 'word_blitz',
};

/** What players read in place of a table's numbers. */
class Alias {
  /** Only the modes that rooms offer have a name here. */
  static mode(mode: number | undefined): string {
    const key = mode === undefined ? undefined : MODE_TEXTS[mode];
    return key ? LanguageData.getLangByID(key) : '';
  }
}

export const TableUtils = { Query, Alias };
