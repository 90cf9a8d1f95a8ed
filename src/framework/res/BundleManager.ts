/*
 * Loads and releases assets by bundle, key and class instead of by path. The class selects a
 * folder, folder and key select a path in the configuration table, and some classes add an ending.
 * Loading and releasing build the path in the same way, so both address the same asset.
 */
import {
  type Asset,
  type AssetClass,
  AudioClip,
  JsonAsset,
  Material,
  Prefab,
  Sprite,
  SpriteFrame,
  Texture,
  Typeface,
} from '@/engine';
import { veltro } from '../veltro';

type Folder = 'prefab' | 'shader' | 'sound' | 'texture' | 'data' | 'font';
/** An asset's class, or that of what shows it. */
type Kind = AssetClass | typeof Sprite | typeof Typeface;

const SOUNDS = { music1: 'sound/music1', music2: 'sound/music2' };

const FOLDERS = new Map<Kind, Folder>([
  [Prefab, 'prefab'],
  [Material, 'shader'],
  [AudioClip, 'sound'],
  [Texture, 'texture'],
  [SpriteFrame, 'texture'],
  [Sprite, 'texture'],
  [JsonAsset, 'data'],
  [Typeface, 'font'],
]);

/**
 * Sprite frames and textures share one folder and one key, so the ending is what tells their paths
 * apart.
 */
const ENDINGS = new Map<AssetClass, string>([
  [SpriteFrame, '/spriteFrame'],
  [Texture, '/texture'],
]);

/** Paths by bundle, kind of folder and key. */
export class BundleConfig {
  static readonly instance = new BundleConfig();

  readonly BundleName: Record<string, Partial<Record<Folder, Record<string, string>>>> = {
    game: {
      prefab: { game1: 'prefab/game1', game2: 'prefab/game2' },
      sound: SOUNDS,
      texture: { game1: 'texture/game1', game2: 'texture/game2' },
    },
    home: {
      prefab: { home1: 'prefab/home1', home2: 'prefab/home2' },
      sound: SOUNDS,
      texture: { home1: 'texture/home1', home2: 'texture/home2' },
    },
  };
}

/** Loads the assets that `BundleConfig` lists, by key. */
export class BundleManager {
  /**
   * A class without a folder is logged and answered with an empty string, which `pathOf` treats as
   * having no path.
   */
  static getAssetUrl(kind: Kind): Folder | '' {
    const folder = FOLDERS.get(kind);
    if (!folder) console.error('没有该资源类型', kind);
    return folder ?? '';
  }

  static async loadAsset<T extends Asset>(bundle: string, key: string, kind: AssetClass<T>): Promise<T> {
    const path = BundleManager.pathOf(bundle, key, kind);
    // An unlisted key skips the load, and a failed load resolves with null. Both end in the
    // rejection below, so callers get an asset or an error, never null.
    const loaded = path && (await veltro.res.loadAsync(bundle, path, kind));
    if (loaded) return loaded;
    const error = new Error(`Bundle "${bundle}" could not load "${path ?? key}"`);
    console.error(error.message);
    throw error;
  }

  static loadPrefab(bundle: string, key: string): Promise<Prefab> {
    return BundleManager.loadAsset(bundle, key, Prefab);
  }

  static loadAudio(bundle: string, key: string): Promise<AudioClip> {
    return BundleManager.loadAsset(bundle, key, AudioClip);
  }

  /**
   * Yields a sprite frame, not a texture: `home` and `home1` lead to `texture/home1/spriteFrame`.
   */
  static loadTextre(bundle: string, key: string): Promise<SpriteFrame> {
    return BundleManager.loadAsset(bundle, key, SpriteFrame);
  }

  static release(bundle: string, key: string, kind: AssetClass): void {
    const path = BundleManager.pathOf(bundle, key, kind);
    // The path comes before the bundle here, the reverse of `loadAsync`.
    if (path) veltro.res.release(path, bundle);
  }

  private static pathOf(bundle: string, key: string, kind: AssetClass): string | undefined {
    const folder = BundleManager.getAssetUrl(kind);
    // A bundle, folder or key that is not listed gives undefined instead of throwing; `home`, for
    // instance, has no `data` folder.
    const path = folder ? BundleConfig.instance.BundleName[bundle]?.[folder]?.[key] : undefined;
    return path && path + (ENDINGS.get(kind) ?? '');
  }
}
