import { Prefab, type PrefabTable } from '../blueprint';
import { clock } from '../clock';
import { guard } from '../report';
import { BundleFiles, CLASS_OF_KIND, frameOn } from './BundleFiles';
import { type AssetRecord, type BundleIndex, indexFile } from './bundleIndex';
import { assetFiles } from './files';
import { type Asset, type AssetClass, SpriteFrame, Texture } from './kinds';
import { tracked, trackedArt } from './pendingLoads';
import { type DependOn, keep, Shelf } from './Shelf';

export type Progress = (finished: number, total: number, item: string) => void;

/** What a bundle needs of the store that it belongs to. */
export interface BundleHost {
  prefabsOf(bundle: string): ReadonlyMap<string, PrefabTable[string]>;
  /** An asset of any bundle, for a prefab that shows it. */
  dependency(address: string): Promise<Asset>;
  emit(event: 'lacking', path: string): void;
}

const PAUSE_MS = { first: 1000, longest: 32_000 };

const IMAGE_PART = /\/(spriteFrame|texture)$/;

const fits = (actual: AssetClass, wanted?: AssetClass) =>
  !wanted || actual === wanted || actual.prototype instanceof wanted;

/** A named set of assets, addressed by path. Loads always answer later, and reject when they fail. */
export class Bundle {
  private readonly shelf = new Shelf();
  private readonly records = new Map<string, AssetRecord>();
  private opening: Promise<BundleFiles> | null = null;
  private files: BundleFiles | null = null;

  constructor(
    readonly name: string,
    readonly folder: string,
    readonly version: string | undefined,
    private readonly host: BundleHost,
  ) {}

  /** Whether the path table has arrived. */
  get isOpen(): boolean {
    return this.files !== null;
  }

  /** The path table: prefabs first, in the order of their registration. */
  get paths(): string[] {
    return [...this.prefabs.keys(), ...this.records.keys()];
  }

  get loaded(): Asset[] {
    return [...this.shelf.assets, ...(this.files?.textures.assets ?? [])];
  }

  async open(): Promise<this> {
    await tracked(this.index());
    return this;
  }

  has(path: string, kind?: AssetClass): boolean {
    const actual = this.classAt(path, kind);
    return actual !== null && fits(actual, kind);
  }

  /** The asset if it is loaded. Never loads. */
  get<T extends Asset = Asset>(path: string, kind?: AssetClass<T>): T | null {
    const asset = this.has(path, kind) ? this.shelf.get(this.keyOf(path)) : null;
    return asset && this.partOf(asset, path, kind);
  }

  /** A picture that can be shown at once: one that is loaded, or that shares its image with one that is. */
  pictureAtHand(path: string): SpriteFrame | null {
    const record = this.records.get(this.keyOf(path));
    if (record?.kind !== 'picture') return null;
    const texture = this.files?.textures.get(record.file);
    return this.get(record.path, SpriteFrame) ?? (texture ? frameOn(texture, record) : null);
  }

  load<T extends Asset = Asset>(path: string, kind?: AssetClass<T>, onProgress?: Progress): Promise<T>;
  load<T extends Asset = Asset>(paths: readonly string[], kind?: AssetClass<T>, onProgress?: Progress): Promise<T[]>;
  load<T extends Asset = Asset>(
    paths: string | readonly string[],
    kind?: AssetClass<T>,
    onProgress?: Progress,
  ): Promise<T | T[]>;
  load(paths: string | readonly string[], kind?: AssetClass, onProgress?: Progress): Promise<unknown> {
    const all = [paths].flat();
    const loads = this.loadAll(all, kind, onProgress);
    if (!all.every((path) => this.records.get(path)?.kind === 'sound')) trackedArt(loads);
    return tracked(typeof paths === 'string' ? loads.then(([asset]) => asset) : loads);
  }

  /**
   * `load` for art that is shown as soon as it has come: what the line has lost is asked for again, ever more seldom.
   * Rejects only for what the bundle lacks.
   */
  async obtain<T extends Asset>(path: string, kind: AssetClass<T>, onLost?: (error: unknown) => void): Promise<T> {
    for (let pause = PAUSE_MS.first; ; pause = Math.min(pause * 2, PAUSE_MS.longest)) {
      try {
        return await this.load(path, kind);
      } catch (error) {
        if (this.isOpen && !this.has(path, kind)) throw error;
        if (pause === PAUSE_MS.first) onLost?.(error);
      }
      await clock.wait(pause);
    }
  }

  /** Every asset under a folder. A folder that holds nothing gives an empty list. */
  loadDir<T extends Asset = Asset>(folder: string, kind?: AssetClass<T>, onProgress?: Progress): Promise<T[]> {
    return tracked(this.index().then(() => this.loadAll(this.pathsUnder(folder, kind), kind, onProgress)));
  }

  /** Fetches a folder's images ahead of need, and builds nothing. */
  preloadDir(folder: string, kind?: AssetClass): Promise<void> {
    const fetchAll = async (files: BundleFiles) => {
      const records = this.pathsUnder(folder, kind).flatMap((path) => this.records.get(path) ?? []);
      // One at a time, so that what the player is waiting for is never held up.
      for (const record of records) await files.fetch(record);
    };
    return tracked(this.index().then(fetchAll));
  }

  /** Loads an asset on behalf of another, which then decides how long it stays. */
  async dependency(path: string, kind?: AssetClass): Promise<Asset> {
    const files = await this.index();
    const key = this.keyOf(path);
    const [record, code] = [this.records.get(key), this.prefabs.get(key)];
    if (this.has(path, kind)) {
      if (code) return this.shelf.load(key, (dependOn) => this.makePrefab(code, dependOn));
      if (record) return this.shelf.load(key, (dependOn) => files.make(record, dependOn));
    }
    this.host.emit('lacking', path);
    throw new Error(`Bundle "${this.name}" has no ${kind?.name ?? 'asset'} "${path}"`);
  }

  release(path: string): void {
    this.shelf.get(this.keyOf(path))?.decRef();
  }

  releaseDir(folder: string): void {
    for (const path of this.pathsUnder(folder)) this.release(path);
  }

  pathsUnder(folder: string, kind?: AssetClass): string[] {
    const prefix = folder === '' ? '' : folder.replace(/\/?$/, '/');
    return this.paths.filter((path) => path.startsWith(prefix) && this.has(path, kind));
  }

  private get prefabs(): ReadonlyMap<string, PrefabTable[string]> {
    return this.host.prefabsOf(this.name);
  }

  private index(): Promise<BundleFiles> {
    this.opening ??= assetFiles
      .json<BundleIndex>(`${this.folder}/${indexFile(this.version)}`)
      .then(({ assets, images }) => {
        for (const record of assets) this.records.set(record.path, record);
        this.files = new BundleFiles(this.folder, images);
        return this.files;
      })
      .catch((error) => {
        this.opening = null;
        throw error;
      });
    return this.opening;
  }

  /** One failure does not cut the others short: the answer comes when all have ended. */
  private async loadAll<T extends Asset>(paths: string[], kind?: AssetClass<T>, onProgress?: Progress): Promise<T[]> {
    let finished = 0;
    const loads = paths.map(async (path) => {
      try {
        return this.partOf(keep(await this.dependency(path, kind)), path, kind);
      } finally {
        if (onProgress) guard(() => onProgress(++finished, paths.length, path));
      }
    });
    await Promise.allSettled(loads);
    return Promise.all(loads);
  }

  private async makePrefab(code: PrefabTable[string], dependOn: DependOn): Promise<Prefab> {
    const source = await code();
    const prefab =
      source instanceof Prefab
        ? new Prefab(source.blueprint, source.view)
        : new Prefab(source.layout.blueprint, source);
    // A screen opens without art that cannot be had; the graphic that wants it reports the lack.
    await Promise.allSettled(prefab.assetAddresses.map((address) => this.host.dependency(address).then(dependOn)));
    return prefab;
  }

  private keyOf(path: string): string {
    const image = path.replace(IMAGE_PART, '');
    return this.records.get(image)?.kind === 'picture' ? image : path;
  }

  private classAt(path: string, wanted?: AssetClass): AssetClass | null {
    if (this.prefabs.has(path)) return Prefab;
    const record = this.records.get(this.keyOf(path));
    if (record?.kind === 'picture' && (path.endsWith('/texture') || wanted === Texture)) return Texture;
    return record ? CLASS_OF_KIND[record.kind] : null;
  }

  /** `has` has vouched for the kind. */
  private partOf<T extends Asset>(asset: Asset, path: string, kind?: AssetClass<T>): T {
    const wantsTexture = this.classAt(path, kind) === Texture;
    return (wantsTexture && asset instanceof SpriteFrame ? asset.texture : asset) as T;
  }
}
