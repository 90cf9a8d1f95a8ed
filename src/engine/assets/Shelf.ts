import type { Asset } from './kinds';

/** Takes hold of another asset for as long as the one being made stays loaded. */
export type DependOn = <T extends Asset>(asset: T) => T;

/** Assets that were asked for in their own right. Only their own release frees them, not that of a dependant. */
const kept = new WeakSet<Asset>();

export function keep<T extends Asset>(asset: T): T {
  kept.add(asset);
  return asset;
}

function letGo(dependency: Asset): void {
  if (kept.has(dependency)) dependency.refCount = Math.max(dependency.refCount - 1, 0);
  else dependency.decRef();
}

/** Loaded assets by key. Each is made once, however many ask, and leaves the shelf when it is freed. */
export class Shelf<T extends Asset = Asset> {
  private readonly requests = new Map<string, Promise<T>>();
  private readonly ready = new Map<string, T>();

  get(key: string): T | null {
    return this.ready.get(key) ?? null;
  }

  get assets(): T[] {
    return [...this.ready.values()];
  }

  /** All who ask for a key get the same promise, and so their answers in the order in which they asked. */
  load(key: string, make: (dependOn: DependOn) => Promise<T>): Promise<T> {
    const request = this.requests.get(key) ?? this.stock(key, make);
    this.requests.set(key, request);
    return request;
  }

  private async stock(key: string, make: (dependOn: DependOn) => Promise<T>): Promise<T> {
    const dependencies = new Set<Asset>();
    const dependOn: DependOn = (dependency) => {
      if (!dependencies.has(dependency)) dependency.refCount++;
      dependencies.add(dependency);
      return dependency;
    };
    const forget = () => {
      this.requests.delete(key);
      this.ready.delete(key);
      for (const dependency of dependencies) letGo(dependency);
    };
    try {
      const asset = await make(dependOn);
      asset.address = key;
      asset.once('freed', forget);
      this.ready.set(key, asset);
      return asset;
    } catch (error) {
      forget();
      throw error;
    }
  }
}
