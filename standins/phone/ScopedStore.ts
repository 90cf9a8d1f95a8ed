/*
 * Adds the prefix to a key on the way into the whole store and cuts it off on the way out, so
 * users of one store do not see each other's keys. With the prefix "file:", "/data/a" is kept as
 * "file:/data/a". Scopes can be nested.
 */
import type { DeviceStore } from '@/engine/localStore';

/** The part of a store whose keys begin with a prefix, as a store of its own. */
export class ScopedStore implements DeviceStore {
  constructor(
    private readonly whole: DeviceStore,
    private readonly prefix: string,
  ) {}

  get length(): number {
    return this.keys().length;
  }

  keys(): string[] {
    const all = Array.from({ length: this.whole.length }, (_, index) => this.whole.key(index) ?? '');
    return all.filter((key) => key.startsWith(this.prefix)).map((key) => key.slice(this.prefix.length));
  }

  key(index: number): string | null {
    return this.keys()[index] ?? null;
  }

  getItem(key: string): string | null {
    return this.whole.getItem(this.prefix + key);
  }

  setItem(key: string, value: string): void {
    this.whole.setItem(this.prefix + key, value);
  }

  removeItem(key: string): void {
    this.whole.removeItem(this.prefix + key);
  }

  clear(): void {
    // `keys` returns a finished list, so removing entries cannot shift the ones still to come.
    for (const key of this.keys()) this.removeItem(key);
  }
}
