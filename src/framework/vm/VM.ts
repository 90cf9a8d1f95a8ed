import { readPath, watchPath } from './watchPath';

/** Every tag with the type of its record. The rooms that own records add them, as `model/viewModels.ts` does. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ViewModels {}

type PathsOf<T> = T extends readonly unknown[]
  ? never
  : T extends object
    ? { [Key in keyof T & string]: `${Key}` | `${Key}.${PathsOf<T[Key]>}` }[keyof T & string]
    : never;

/** A tag and the way to one of its record's fields, such as "MONEY.str_coin". A wrong one is a compile error. */
export type VMPath = PathsOf<ViewModels>;

/** The registry is itself a watched record, so a binding may be made before its tag is registered. */
const records: Record<string, object | undefined> = Object.create(null);

/**
 * The view-model registry. Records are registered under a tag and watched in place: a plain write to
 * `money.str_coin` reaches every node bound to "MONEY.str_coin" before the next statement runs.
 */
export class VM {
  /** Registers a record, in place of any other under that tag. */
  static add(record: object, tag: string): void {
    records[tag] = record;
  }

  static remove(tag: string): void {
    records[tag] = undefined;
  }

  static get(tag: string): object | undefined {
    return records[tag];
  }

  static getValue(path: string): unknown {
    return readPath(records, path);
  }

  /** Hears every later write along a path. Returns the way to stop. */
  static bindPath(path: string, onWrite: (value: unknown) => void): () => void {
    return watchPath(records, path, onWrite);
  }
}
