/*
 * Turns the records of a bundle's index into assets. `make` chooses by kind: pictures, atlases and
 * skeletons are built as frames on shared textures, while skeletons, sounds and tables also read
 * their data from JSON packs that hold many assets. Two shelves see to it that simultaneous
 * requests for one file share one load, and `dependOn` ties each texture to the asset that shows
 * it. `fetch` follows the same records but stops at the bytes of the images.
 */
import { mapPictures, picturesOf, type Rig } from '../animation/rig';
import { AudioClip } from '../audio/AudioClip';
import type { SoundRecipe } from '../audio/recipe';
import type { AssetRecord, BundleIndex, FrameRecord } from './bundleIndex';
import { assetFiles } from './files';
import { type Asset, JsonAsset, SkeletonData, SpriteAtlas, SpriteFrame, type Texture } from './kinds';
import { type DependOn, Shelf } from './Shelf';

/**
 * `satisfies` makes the compiler demand a class for each kind of record. `json` and `table` share
 * one, as they differ only in where their data is read from.
 */
export const CLASS_OF_KIND = {
  picture: SpriteFrame,
  atlas: SpriteAtlas,
  json: JsonAsset,
  table: JsonAsset,
  skeleton: SkeletonData,
  sound: AudioClip,
} satisfies Record<AssetRecord['kind'], unknown>;

export function frameOn(texture: Texture, record: FrameRecord): SpriteFrame {
  const { rect, size, insets, opaque } = record;
  const [x, y, width, height] = rect;
  // Insets are listed as left, top, right, bottom. A record without them passes its empty value on
  // as the borders.
  const borders = insets && { left: insets[0], top: insets[1], right: insets[2], bottom: insets[3] };
  return new SpriteFrame(texture, { x, y, width, height }, ...size, borders, opaque);
}

/** The files in one bundle's folder, and the making of assets from them. */
export class BundleFiles {
  readonly textures = new Shelf<Texture>();
  /**
   * Packs are not handed to `dependOn`, so freeing an asset does not drop the pack that it came
   * from.
   */
  private readonly packs = new Shelf<JsonAsset>();
  /** A freed image that something still shows is taken up again rather than decoded a second time. */
  private readonly decoded = new Map<string, WeakRef<Texture>>();
  /** Ahead of need. */
  private readonly fetched = new Set<string>();

  constructor(
    private readonly folder: string,
    private readonly images: BundleIndex['images'],
  ) {}

  /**
   * `dependOn` has to come from the shelf load that is making this very asset, since that load
   * gives the textures back when the asset is freed.
   */
  async make(record: AssetRecord, dependOn: DependOn): Promise<Asset> {
    switch (record.kind) {
      case 'picture':
        return frameOn(dependOn(await this.texture(record.file)), record);
      case 'atlas': {
        const frameOf = await this.frames(Object.values(record.frames), dependOn);
        return new SpriteAtlas(new Map(Object.entries(record.frames).map(([name, frame]) => [name, frameOf(frame)])));
      }
      case 'skeleton': {
        const rig = await this.packed<Rig<FrameRecord>>(record);
        // `mapPictures` converts synchronously, so every image has to be loaded before it starts.
        return new SkeletonData(mapPictures(rig, await this.frames(picturesOf(rig), dependOn)));
      }
      case 'sound':
        return AudioClip.fromRecipe(await this.packed<SoundRecipe>(record));
      case 'table':
        return new JsonAsset(await this.packed(record));
      case 'json':
        return new JsonAsset(await assetFiles.json(this.urlOf(record.file)));
    }
  }

  texture(file: string): Promise<Texture> {
    return this.textures.load(file, async () => {
      const texture =
        this.decoded.get(file)?.deref() ?? (await assetFiles.texture(this.urlOf(file), this.images[file]));
      this.decoded.set(file, new WeakRef(texture));
      return texture;
    });
  }

  /** Brings an asset's images into the browser's cache. They are not decoded, so they cost no memory. */
  async fetch(record: AssetRecord): Promise<void> {
    for (const { file } of await this.framesIn(record)) {
      if (this.fetched.has(file)) continue;
      await assetFiles.bytes(this.urlOf(file));
      // Marked only once the bytes have come, so a failed file is asked for again by the next
      // call.
      this.fetched.add(file);
    }
  }

  /**
   * A skeleton names its images inside its pack, so the pack is loaded even when only fetching.
   * Sounds, tables and plain JSON have no images and give an empty list.
   */
  private async framesIn(record: AssetRecord): Promise<FrameRecord[]> {
    if (record.kind === 'skeleton') return picturesOf(await this.packed<Rig<FrameRecord>>(record));
    if (record.kind === 'atlas') return Object.values(record.frames);
    return record.kind === 'picture' ? [record] : [];
  }

  /** Loads the images of some frames and gives the way to build each frame. */
  private async frames(records: FrameRecord[], dependOn: DependOn): Promise<(record: FrameRecord) => SpriteFrame> {
    // Frames often share a sheet: ten frames on two sheets make two loads.
    const files = [...new Set(records.map(({ file }) => file))];
    const loads = files.map(async (file) => [file, dependOn(await this.texture(file))] as const);
    const textures = new Map(await Promise.all(loads));
    return (record) => {
      const texture = textures.get(record.file);
      // The returned function knows only the files of the records given above; a frame from
      // another file throws.
      if (!texture) throw new Error(`${record.file} was not loaded`);
      return frameOn(texture, record);
    };
  }

  /**
   * A pack is one JSON object keyed by asset path. It is parsed once, and each asset takes its own
   * entry.
   */
  private async packed<T>({ file, path }: { file: string; path: string }): Promise<T> {
    const pack = await this.packs.load(file, async () => new JsonAsset(await assetFiles.json(this.urlOf(file))));
    const entry = (pack.json as Record<string, T | undefined>)[path];
    if (!entry) throw new Error(`${file} lacks "${path}"`);
    return entry;
  }

  private urlOf(file: string): string {
    return `${this.folder}/${file}`;
  }
}
