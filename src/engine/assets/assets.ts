import { AudioClip } from '../audio/AudioClip';
import type { PrefabTable } from '../blueprint';
import { Emitter } from '../Emitter';
import { report } from '../report';
import { Bundle, type BundleHost } from './Bundle';
import { bundleFolder, bundleNameOf, SKIN_BUNDLE } from './bundleIndex';
import { assetFiles } from './files';
import { type Asset, type AssetClass, JsonAsset, SpriteFrame, TextAsset } from './kinds';
import { tracked } from './pendingLoads';
import { pictures } from './pictures';
import { Shelf } from './Shelf';

export interface RemoteOptions {
  /** Such as ".png": decides the kind of asset in place of the address's own ending. */
  ext?: string;
}

const REMOTE_KINDS: readonly [extensions: RegExp, load: (url: string) => Promise<Asset>][] = [
  [/^\.(png|jpe?g|webp|gif|bmp)$/, (url) => assetFiles.texture(url)],
  [/^\.(mp3|ogg|wav|m4a|aac)$/, async (url) => AudioClip.decode(await assetFiles.bytes(url))],
  [/^\.json$/, async (url) => new JsonAsset(await assetFiles.json(url))],
];
const loadText = async (url: string) => new TextAsset(await assetFiles.text(url));

function reportMissing(error: unknown): null {
  report('missing-asset', error);
  return null;
}

/**
 * Every bundle, and the files loaded by address from elsewhere.
 * "lacking" tells of each load of a path that its bundle does not have, also when the caller has a fallback.
 */
export class AssetStore extends Emitter<{ lacking: [path: string] }> implements BundleHost {
  private readonly bundles = new Map<string, Bundle>();
  private readonly prefabs = new Map<string, Map<string, PrefabTable[string]>>();
  private readonly remote = new Shelf();

  get loaded(): Asset[] {
    return [...[...this.bundles.values()].flatMap((bundle) => bundle.loaded), ...this.remote.assets];
  }

  /** A bundle by name, loaded or not: it fetches its path table when it is first asked to load. */
  bundle(name: string): Bundle {
    const home = name === SKIN_BUNDLE.name ? SKIN_BUNDLE : { folder: bundleFolder(name), version: undefined };
    const bundle = this.bundles.get(name) ?? new Bundle(name, home.folder, home.version, this);
    this.bundles.set(name, bundle);
    return bundle;
  }

  /** The bundle if its path table is loaded. */
  getBundle(name: string): Bundle | null {
    const bundle = this.bundles.get(name);
    return bundle?.isOpen ? bundle : null;
  }

  /** Given the address of a folder on a server, the last segment becomes the bundle's name. */
  async loadBundle(nameOrUrl: string, { version }: { version?: string } = {}): Promise<Bundle> {
    const name = nameOrUrl.slice(nameOrUrl.lastIndexOf('/') + 1);
    if (name === nameOrUrl) return this.bundle(name).open();
    const known = this.bundles.get(name);
    const isSame = known?.folder === nameOrUrl && known.version === version;
    const bundle = await (isSame ? known : new Bundle(name, nameOrUrl, version, this)).open();
    this.bundles.set(name, bundle);
    return bundle;
  }

  removeBundle(bundle: Bundle | string): void {
    this.bundles.delete(typeof bundle === 'string' ? bundle : bundle.name);
  }

  /** A loaded asset of the bundle that the address belongs to. */
  get<T extends Asset>(address: string, kind: AssetClass<T>): T | null {
    return this.bundleOf(address).get(address, kind);
  }

  /** Loads from the bundle that the address belongs to. A failure is reported and gives null. */
  load<T extends Asset>(address: string, kind: AssetClass<T>): Promise<T | null> {
    return this.bundleOf(address).load(address, kind).catch(reportMissing);
  }

  /** `load` for what shows the art as soon as it has come. Only art that the game lacks gives null. */
  obtain<T extends Asset>(address: string, kind: AssetClass<T>, onLost?: () => void): Promise<T | null> {
    const tell = (error: unknown) => {
      reportMissing(error);
      onLost?.();
    };
    return this.bundleOf(address).obtain(address, kind, tell).catch(reportMissing);
  }

  /** A `Texture`, `AudioClip`, `JsonAsset` or `TextAsset`, according to the extension. Rejects on failure. */
  loadRemote(url: string, { ext }: RemoteOptions = {}): Promise<Asset> {
    const extension = (ext || /\.\w+$/.exec(url.replace(/[?#].*/, ''))?.[0] || '').toLowerCase();
    const load = REMOTE_KINDS.find(([extensions]) => extensions.test(extension))?.[1] ?? loadText;
    return tracked(this.remote.load(`${url} ${extension}`, () => load(url)));
  }

  /**
   * Brings the files that a list names into the browser's cache, one at a time so that nothing urgent is held up. They
   * come from the site also where an update has copies of them, which the cache never sees.
   */
  fetchListed(list: string): Promise<void> {
    const { port } = assetFiles;
    const fetchAll = async () => {
      const files: string[] = JSON.parse(new TextDecoder().decode(await port.read(list)));
      for (const file of files) await port.read(file);
    };
    return tracked(fetchAll());
  }

  bundleOf(address: string): Bundle {
    return this.bundle(bundleNameOf(address));
  }

  registerPrefabs(table: PrefabTable): void {
    for (const [address, code] of Object.entries(table)) this.prefabsOf(bundleNameOf(address)).set(address, code);
  }

  prefabsOf(bundle: string): Map<string, PrefabTable[string]> {
    const prefabs = this.prefabs.get(bundle) ?? new Map();
    this.prefabs.set(bundle, prefabs);
    return prefabs;
  }

  dependency(address: string): Promise<Asset> {
    return this.bundleOf(address).dependency(address);
  }
}

export const assets = new AssetStore();

/** Enters prefabs in the path tables of their bundles. Their code is fetched when they are loaded. */
export const registerPrefabs = (table: PrefabTable): void => assets.registerPrefabs(table);

pictures.source = {
  get: (address) => assets.bundleOf(address).pictureAtHand(address),
  load: (address) => assets.obtain(address, SpriteFrame),
};
