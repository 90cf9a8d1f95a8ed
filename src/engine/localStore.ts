/** What the store needs of the device: the browser's `Storage`, or a test's stand-in. */
export type DeviceStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear' | 'key' | 'length'>;

/** A blocked store throws at any touch, a full one at a write. Neither may stop the game. */
function attempt<T>(action: () => T): T | undefined {
  try {
    return action();
  } catch {
    return undefined;
  }
}

/** Texts by key, kept across runs. What the device will not take is kept in memory until the game ends. */
export class LocalStore {
  /** Changes that never reached the device; null marks a removal. */
  private readonly unsaved = new Map<string, string | null>();

  /** A host that keeps the app's storage apart puts its own `device` here before the launch. */
  constructor(public device?: DeviceStore) {}

  getItem(key: string): string | null {
    if (this.unsaved.has(key)) return this.unsaved.get(key) ?? null;
    return attempt(() => this.device?.getItem(key)) ?? null;
  }

  /** Whether the value is as safe as it can be: false when there is a device, and it did not take it. */
  setItem(key: string, value: string): boolean {
    this.change(key, value, (device) => device.setItem(key, value));
    return !this.device || !this.unsaved.has(key);
  }

  removeItem(key: string): void {
    this.change(key, null, (device) => device.removeItem(key));
  }

  clear(): void {
    this.unsaved.clear();
    attempt(() => this.device?.clear());
  }

  keys(): string[] {
    const { device } = this;
    const saved = attempt(() => Array.from({ length: device?.length ?? 0 }, (_, index) => device?.key(index) ?? ''));
    return [...new Set([...(saved ?? []), ...this.unsaved.keys()])].filter((key) => this.getItem(key) !== null);
  }

  private change(key: string, value: string | null, save: (device: DeviceStore) => void): void {
    this.unsaved.set(key, value);
    attempt(() => {
      if (!this.device) return;
      save(this.device);
      this.unsaved.delete(key);
    });
  }
}

export const localStore = new LocalStore(attempt(() => window.localStorage));
