import type { SpriteFrame } from './kinds';

export interface PictureSource {
  /** The picture at an address, if it is loaded. */
  get(address: string): SpriteFrame | null;
  /** Null when it cannot be had; the source reports why. */
  load(address: string): Promise<SpriteFrame | null>;
}

/** Where graphics get the pictures that they know by address. The bundles put themselves here. */
export const pictures: { source: PictureSource } = {
  source: { get: () => null, load: async () => null },
};
