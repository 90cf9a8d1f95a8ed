import { clock } from '../clock';
import { Texture } from './kinds';

const unpacked = new Set<WeakRef<PackedTexture>>();

/** Every image file whose pixels are in memory now, loaded or freed, for as long as anything refers to it. */
export function unpackedTextures(): PackedTexture[] {
  return [...unpacked].flatMap((entry) => {
    const texture = entry.deref();
    if (texture?.pixels) return texture;
    unpacked.delete(entry);
    return [];
  });
}

/**
 * An image that keeps its file, which is a fortieth of the size of its pixels. So it can let go of those while it stays
 * loaded, and have them again without the network.
 */
export class PackedTexture extends Texture {
  declare pixels: ImageBitmap | null;
  /** When it was last unpacked or shown, by the clock's uptime. */
  neededAt = 0;
  private readonly entry = new WeakRef(this);

  constructor(
    pixels: ImageBitmap,
    private readonly decode: () => Promise<ImageBitmap>,
  ) {
    super(pixels.width, pixels.height);
    this.hold(pixels);
  }

  letGo(): void {
    this.pixels?.close();
    this.pixels = null;
  }

  async unpack(): Promise<void> {
    this.hold(await this.decode());
  }

  private hold(pixels: ImageBitmap): void {
    this.pixels = pixels;
    this.neededAt = clock.uptime();
    unpacked.add(this.entry);
  }
}
