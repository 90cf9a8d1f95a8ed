import {
  type Asset,
  type AssetClass,
  assets,
  instantiate,
  type Node,
  Prefab,
  SkeletonData,
  SpriteFrame,
} from '@/engine';
import { veltro } from '@/framework/veltro';
import { ExtensionCtrl } from './ExtensionCtrl';
import { RES } from './ResManager';

/** Looks an asset up among the loaded ones; `load` fetches it. */
export interface CatalogEntry<Args extends unknown[], T> {
  (...args: Args): T | null;
  load(...args: Args): Promise<T | null>;
}

/** What stands in for a missing asset: one path, or one for looking up and one for loading. */
export type Fallback = string | { get: string; load: string };

type Path = string | undefined;
type PathOf<Args extends unknown[]> = (...args: Args) => Path;

const addressOf = (kind: unknown, path: string) =>
  kind === SpriteFrame && !path.endsWith('/spriteFrame') ? `${path}/spriteFrame` : path;

function findFirst<T extends Asset>(kind: AssetClass<T>, paths: Path[], bundle = RES): T | null {
  for (const path of paths) {
    const found = path && veltro.res.get(addressOf(kind, path), kind, bundle);
    if (found) return found;
  }
  return null;
}

export async function loadFirst<T extends Asset>(kind: AssetClass<T>, paths: Path[], bundle = RES): Promise<T | null> {
  for (const path of paths) {
    if (!path) continue;
    const loaded = await new Promise<T | null | undefined>((resolve) =>
      veltro.res.load(bundle, addressOf(kind, path), kind, (_error, result) => resolve(result)),
    );
    if (loaded) return loaded;
    console.log('data is null', path);
  }
  return null;
}

export function asset<Args extends unknown[], T extends Asset>(
  kind: AssetClass<T>,
  pathOf: PathOf<Args>,
  fallback?: Fallback,
): CatalogEntry<Args, T> {
  const spare = typeof fallback === 'object' ? fallback : { get: fallback, load: fallback };
  return Object.assign((...args: Args) => findFirst(kind, [pathOf(...args), spare.get]), {
    load: (...args: Args) => loadFirst(kind, [pathOf(...args), spare.load]),
  });
}

/** For what shows the art as soon as it has come, whatever the line does. Null only for what the game lacks. */
async function obtain<T extends Asset>(kind: AssetClass<T>, path: Path): Promise<T | null> {
  const bundle = assets.bundle(RES);
  return path && bundle.has(path, kind) ? bundle.obtain(path, kind) : null;
}

export function picture<Args extends unknown[]>(
  pathOf: PathOf<Args>,
  fallback?: Fallback,
): CatalogEntry<Args, SpriteFrame> {
  const entry = asset(SpriteFrame, pathOf, fallback);
  const { load } = entry;
  return Object.assign(entry, {
    load: async (...args: Args) => (await load(...args)) ?? obtain(SpriteFrame, pathOf(...args)),
  });
}

export const skeleton = <Args extends unknown[]>(pathOf: PathOf<Args>, fallback?: Fallback) =>
  asset(SkeletonData, pathOf, fallback);

/** A family of skins: the default ships with the game, and the others come from the remote bundle. */
export function skin(
  prefix: string,
  defaultId: number,
  loadRemote: (id: number | string) => Promise<SkeletonData | null>,
): CatalogEntry<[id: number | string], SkeletonData> {
  const local = skeleton((id: number | string) => prefix + id, prefix + defaultId);
  return Object.assign((id: number | string) => local(id), {
    async load(id: number | string) {
      if (!ExtensionCtrl.Open) return local.load(id);
      const remote = Number(id) === defaultId ? null : await loadRemote(id);
      return remote ?? obtain(SkeletonData, prefix + defaultId);
    },
  });
}

/** New nodes from one prefab. */
export function instance(path: string, bundle = RES): CatalogEntry<[], Node> {
  const build = (prefab: Prefab | null) => prefab && instantiate(prefab);
  return Object.assign(() => build(findFirst(Prefab, [path], bundle)), {
    load: async () => build(await loadFirst(Prefab, [path], bundle)),
  });
}

type LoadOf<Entry> = Entry extends { load: infer Load } ? Load : never;
type Twins<Entries> = {
  readonly [Name in keyof Entries as LoadOf<Entries[Name]> extends never ? never : `${Name & string}Async`]: LoadOf<
    Entries[Name]
  >;
};

/** Gives each entry of a class a twin, named `…Async`, that loads. */
export function withTwins<Entries extends object>(base: new () => Entries): new () => Entries & Twins<Entries> {
  return class extends (base as new () => object) {
    constructor() {
      super();
      for (const [name, entry] of Object.entries(this)) if (entry?.load) Reflect.set(this, `${name}Async`, entry.load);
    }
  } as new () => Entries & Twins<Entries>;
}
