import type { Rig } from '../animation/rig';
import { Emitter } from '../Emitter';
import type { Insets, Rect } from '../math';

/** Something loaded by address. */
export class Asset extends Emitter<{ freed: [] }> {
  address = '';
  /** One for each loaded asset that depends on this one. Loading it by address adds none. */
  refCount = 0;

  /** Gives back one reference, and frees the asset if none is left. Whatever still shows it goes on showing it. */
  decRef(): void {
    this.refCount = Math.max(this.refCount - 1, 0);
    if (this.refCount === 0) this.emit('freed');
  }
}

export type AssetClass<T extends Asset = Asset> = abstract new (...args: never[]) => T;

/** An image. Without a browser it has a size and no pixels. */
export class Texture extends Asset {
  constructor(
    readonly width: number,
    readonly height: number,
    readonly pixels: ImageBitmap | HTMLImageElement | HTMLCanvasElement | null = null,
  ) {
    super();
  }
}

/** A picture: a region of a texture. */
export class SpriteFrame extends Asset {
  constructor(
    readonly texture: Texture,
    /** In the texture's pixels, from its top left. */
    readonly region: Rect = { x: 0, y: 0, width: texture.width, height: texture.height },
    /** The natural size, in world units. */
    readonly width = region.width,
    readonly height = region.height,
    /** The borders that keep their size when the picture is stretched, in world units. */
    readonly insets: Insets | null = null,
    /** Nothing shows through it anywhere. */
    readonly isOpaque = false,
  ) {
    super();
  }
}

/** Pictures by name. */
export class SpriteAtlas extends Asset {
  constructor(readonly frames: ReadonlyMap<string, SpriteFrame>) {
    super();
  }

  getSpriteFrame(name: string): SpriteFrame | null {
    return this.frames.get(name) ?? null;
  }
}

/** The parts, skins and animations that a `Skeleton` plays. */
export class SkeletonData extends Asset {
  constructor(readonly rig: Rig<SpriteFrame>) {
    super();
  }
}

/** A file's text. */
export class TextAsset extends Asset {
  constructor(readonly text: string) {
    super();
  }
}

/** A parsed file. Whoever loads it knows its shape. */
export class JsonAsset extends Asset {
  constructor(readonly json: unknown) {
    super();
  }
}
