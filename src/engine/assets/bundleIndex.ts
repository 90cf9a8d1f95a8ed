/** The contract between the asset build and the game: what a bundle's index file holds, and where it lies. */

type Four = readonly [number, number, number, number];

/** Where a picture lies in an image file. */
export interface FrameRecord {
  file: string;
  /** Left, top, width and height in the image, in pixels. */
  rect: Four;
  /** Width and height on the screen, in design units. */
  size: readonly [number, number];
  /** Left, top, right and bottom edges that a sliced sprite does not stretch, in design units. */
  insets?: Four;
  /** Set when nothing shows through any of its pixels. */
  opaque?: true;
}

export type AssetRecord = { path: string } & (
  | ({ kind: 'picture' } & FrameRecord)
  | { kind: 'atlas'; frames: Record<string, FrameRecord> }
  | { kind: 'json'; file: string }
  // These share a file with their neighbours, keyed by path.
  | { kind: 'skeleton' | 'sound' | 'table'; file: string }
);

export interface BundleIndex {
  assets: AssetRecord[];
  /** Width and height in pixels of each image file, so that nothing has to be decoded to know them. */
  images: Record<string, readonly [number, number]>;
}

export function isBundleIndex(json: unknown): json is BundleIndex {
  const { assets, images } = (json ?? {}) as Partial<BundleIndex>;
  return (
    Array.isArray(assets) && assets.every((record) => typeof record?.path === 'string') && images instanceof Object
  );
}

export const SKIN_BUNDLE = { name: 'skins', folder: 'remote/skins', version: '1' } as const;

const RES_ADDRESS = /^(ui|diceGame)\//;
const SKIN_ADDRESS = /^(dice|dice-super|piece|prop|chessboard)\//;

/** The bundle that holds an address. */
export function bundleNameOf(address: string): string {
  if (RES_ADDRESS.test(address)) return 'res';
  return SKIN_ADDRESS.test(address) ? SKIN_BUNDLE.name : 'resources';
}

/** The folder of a bundle that ships with the game, from the site's root. */
export const bundleFolder = (name: string) => `bundles/${name}`;

export const indexFile = (version?: string) => (version ? `index.${version}.json` : 'index.json');
