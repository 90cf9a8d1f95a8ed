import { Emitter } from '../Emitter';
import type { Insets, Rect } from '../math';

/** Something loaded by address. */
export class Asset extends Emitter<{ freed: [] }> {
  address = '';
}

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
  ) {
    super();
  }
}

export class JsonAsset extends Asset {
  constructor(readonly json: unknown) {
    super();
  }
}
