/**
 * A skeleton that is served as three loose files: an image, the rig as JSON with its pictures given by name,
 * and an atlas text that names the image and then one picture a line, as "name x y width height".
 */
import { type Asset, JsonAsset, SkeletonData, SpriteFrame, TextAsset, Texture } from '@/engine';
import { mapPictures, type Rig } from '@/engine/animation/rig';

export const GetAtlasName = (atlas: string) => /[\w-]+\.png/.exec(atlas)?.[0] ?? '';

function frameNamed(name: string, atlas: string, texture: Texture): SpriteFrame {
  const line = atlas.split('\n').find((other) => other.startsWith(`${name} `));
  if (!line) throw new Error(`The atlas has no picture "${name}"`);
  const [x = 0, y = 0, width = 0, height = 0] = line.slice(name.length).trim().split(/\s+/).map(Number);
  return new SpriteFrame(texture, { x, y, width, height });
}

/** Nothing when a file is missing or they do not fit together. */
export function skeletonFromFiles(image: Asset | null, atlas: Asset | null, rig: Asset | null): SkeletonData | null {
  if (!(image instanceof Texture && atlas instanceof TextAsset && rig instanceof JsonAsset)) return null;
  try {
    const data = new SkeletonData(mapPictures(rig.json as Rig<string>, (name) => frameNamed(name, atlas.text, image)));
    data.address = GetAtlasName(atlas.text);
    return data;
  } catch (error) {
    console.warn('A remote skeleton is malformed', error);
    return null;
  }
}
