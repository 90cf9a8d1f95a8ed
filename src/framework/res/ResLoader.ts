/*
 * Puts one interface over the engine's asset store, with callback and promise forms of loading.
 * The many call forms are first sorted into one request by `parseLoadResArgs`, which `loadByArgs`
 * then carries out on the chosen bundle. The callback forms pass the outcome through `deliver`,
 * while `loadAsync` turns a failure into null. Lookups and releases act only on bundles that are
 * already loaded, and a call that names no bundle uses the default one.
 */
import { type Asset, type AssetClass, assets, type Bundle, guard, type Progress, type RemoteOptions } from '@/engine';
import {
  type Completion,
  type Loaded,
  type LoadRequest,
  type Optional,
  type Paths,
  parseLoadResArgs,
} from './loadArgs';

/** Hands the outcome to a callback, always after the present call has returned. */
function deliver<T>(work: Promise<T>, onComplete: Optional<Completion<T>>): void {
  // Handlers given to `then` run after the current code has finished, even if the work is already
  // done. Both go to one `then`, so the second answers only a failure of the work, not something
  // thrown while reporting success. A rejection that is not an `Error` is wrapped in one.
  work.then(
    (result) => guard(() => onComplete?.(null, result)),
    (error) => guard(() => onComplete?.(error instanceof Error ? error : new Error(String(error)), null)),
  );
}

/** `veltro.res`: loads, looks up and gives back assets by bundle and path, and loads single files by address. */
export class ResLoader {
  readonly defaultBundleName = 'resources';

  loadRemote(url: string, onComplete: Completion<Asset>): void;
  loadRemote(url: string, options: Optional<RemoteOptions>, onComplete: Completion<Asset>): void;
  loadRemote(url: string, second: Optional<RemoteOptions> | Completion<Asset>, third?: Completion<Asset>): void {
    // A function in second place is the callback; otherwise that place holds the options, and null
    // counts as none.
    if (typeof second === 'function') deliver(assets.loadRemote(url), second);
    else deliver(assets.loadRemote(url, second ?? undefined), third);
  }

  async loadBundle(nameOrUrl: string, version?: string): Promise<Bundle | null> {
    try {
      // The `await` matters: without it a rejection would pass by this `catch` and reach the
      // caller instead of becoming null.
      return await assets.loadBundle(nameOrUrl, { version });
    } catch (error) {
      console.error(error);
      return null;
    }
  }

  /**
   * The first four forms name the bundle, the last four use the default one. A single function
   * after the paths is the completion; of two, the first reports progress.
   */
  load<P extends Paths>(bundle: string, paths: P, done?: Completion<Loaded<P, Asset>>): void;
  load<P extends Paths>(
    bundle: string,
    paths: P,
    progress: Progress,
    done: Optional<Completion<Loaded<P, Asset>>>,
  ): void;
  load<T extends Asset, P extends Paths>(
    bundle: string,
    paths: P,
    kind: AssetClass<T>,
    done?: Completion<Loaded<P, T>>,
  ): void;
  /**
   * With all three options given, position alone decides their meaning, so class and progress may
   * be null.
   */
  load<T extends Asset, P extends Paths>(
    bundle: string,
    paths: P,
    kind: Optional<AssetClass<T>>,
    progress: Optional<Progress>,
    done: Completion<Loaded<P, T>>,
  ): void;
  load<P extends Paths>(paths: P, done?: Completion<Loaded<P, Asset>>): void;
  load<P extends Paths>(paths: P, progress: Progress, done: Optional<Completion<Loaded<P, Asset>>>): void;
  load<T extends Asset, P extends Paths>(paths: P, kind: AssetClass<T>, done?: Completion<Loaded<P, T>>): void;
  load<T extends Asset, P extends Paths>(
    paths: P,
    kind: Optional<AssetClass<T>>,
    progress: Optional<Progress>,
    done: Completion<Loaded<P, T>>,
  ): void;
  load(...args: unknown[]): void {
    const request = parseLoadResArgs(args);
    deliver(this.loadByArgs(request), request.onComplete);
  }

  /** Resolves with null when the load fails. */
  loadAsync<T extends Asset>(bundle: string, path: string, kind?: AssetClass<T>): Promise<T | null>;
  loadAsync<T extends Asset>(bundle: string, paths: string[], kind?: AssetClass<T>): Promise<T[] | null>;
  loadAsync<T extends Asset>(path: string, kind?: AssetClass<T>): Promise<T | null>;
  loadAsync<T extends Asset>(paths: string[], kind?: AssetClass<T>): Promise<T[] | null>;
  loadAsync(...args: unknown[]): Promise<Asset | Asset[] | null> {
    // The error is only logged here. A caller sees null and cannot tell the cause, unlike with
    // `load`, whose callback receives the error.
    return this.loadByArgs(parseLoadResArgs(args)).catch((error) => {
      console.error(error instanceof Error ? error.message : error);
      return null;
    });
  }

  /**
   * The forms mirror those of `load`, with the folder where the paths would be, so the same parser
   * serves both.
   */
  loadDir(bundle: string, dir: string, done?: Completion<Asset[]>): void;
  loadDir(bundle: string, dir: string, progress: Progress, done: Optional<Completion<Asset[]>>): void;
  loadDir<T extends Asset>(bundle: string, dir: string, kind: AssetClass<T>, done?: Completion<T[]>): void;
  loadDir<T extends Asset>(
    bundle: string,
    dir: string,
    kind: Optional<AssetClass<T>>,
    progress: Optional<Progress>,
    done: Completion<T[]>,
  ): void;
  loadDir(dir: string, done?: Completion<Asset[]>): void;
  loadDir(dir: string, progress: Progress, done: Optional<Completion<Asset[]>>): void;
  loadDir<T extends Asset>(dir: string, kind: AssetClass<T>, done?: Completion<T[]>): void;
  loadDir<T extends Asset>(
    dir: string,
    kind: Optional<AssetClass<T>>,
    progress: Optional<Progress>,
    done: Completion<T[]>,
  ): void;
  loadDir(...args: unknown[]): void {
    const request = parseLoadResArgs(args);
    // The parser has put the folder in `paths`. Copying it to `dir` is what makes `loadByArgs`
    // load a folder instead of a single asset.
    deliver(this.loadByArgs({ ...request, dir: String(request.paths) }), request.onComplete);
  }

  /** Only what is loaded already. */
  get<T extends Asset>(path: string, kind?: AssetClass<T>, bundle: string = this.defaultBundleName): T | null {
    // Null covers both a bundle that is not loaded and an asset that is not in it. The bundle
    // comes last here, whereas the loading methods take it first.
    return assets.getBundle(bundle)?.get(path, kind) ?? null;
  }

  /**
   * Does nothing when the bundle is not loaded.
   */
  release(path: string, bundle: string = this.defaultBundleName): void {
    assets.getBundle(bundle)?.release(path);
  }

  /** The empty folder is the whole bundle, which is then removed unless it is the default one. */
  releaseDir(dir: string, bundleName: string = this.defaultBundleName): void {
    const bundle = assets.getBundle(bundleName);
    if (!bundle) return;
    bundle.releaseDir(dir);
    // The bundle is emptied before it is removed. The default one stays, because calls without a
    // bundle name depend on it.
    if (dir === '' && bundleName !== this.defaultBundleName) assets.removeBundle(bundle);
  }

  dump(): void {
    const loaded = [...assets.loaded];
    for (const asset of loaded) console.log(asset.constructor.name, asset.address);
    console.log(`当前资源总数:${loaded.length}`);
  }

  private loadByArgs({ bundle: named, dir, paths, type, onProgress }: LoadRequest): Promise<Asset | Asset[]> {
    // `||` makes an empty bundle name fall back to the default as well.
    const bundle = assets.bundle(named || this.defaultBundleName);
    // Compares with undefined because an empty `dir` is valid and stands for the whole bundle.
    return dir === undefined ? bundle.load(paths, type, onProgress) : bundle.loadDir(dir, type, onProgress);
  }
}
