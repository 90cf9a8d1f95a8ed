import type { SpriteFrame } from './kinds';

export interface PictureSource {
  /** The picture at an address, if it is loaded. */
  get(address: string): SpriteFrame | null;
  /** Waits for the line if it has to. Null for a picture that the game lacks, which the source reports. */
  load(address: string): Promise<SpriteFrame | null>;
}

/** Where graphics get the pictures that they know by address. The bundles put themselves here. */
export const pictures: { source: PictureSource } = {
  source: { get: () => null, load: async () => null },
};
