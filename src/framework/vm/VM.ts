import { readPath, watchPath, writePath } from './watchPath';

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

  static setValue(path: string, value: unknown): void {
    writePath(records, path, value);
  }

  /** Hears every later write along a path. Returns the way to stop. */
  static bindPath(path: string, onWrite: (value: unknown) => void): () => void {
    return watchPath(records, path, onWrite);
  }
}
