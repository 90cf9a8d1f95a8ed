/**
 * A skeleton that is served as three loose files: an image, the rig as JSON with its pictures given by name,
 * and an atlas text that names the image and then one picture a line, as "name x y width height".
 */
import { type Asset, JsonAsset, type SkeletonData, TextAsset, Texture } from '@/engine';
import type { Rig } from '@/engine/animation/rig';
import { skeletonFrom } from '@/ui/res/remoteSkeleton';

export const GetAtlasName = (atlas: string) => /[\w-]+\.png/.exec(atlas)?.[0] ?? '';

/** Nothing when a file is missing or they do not fit together. */
export function skeletonFromFiles(image: Asset | null, atlas: Asset | null, rig: Asset | null): SkeletonData | null {
  if (!(image instanceof Texture && atlas instanceof TextAsset && rig instanceof JsonAsset)) return null;
  try {
    const data = skeletonFrom(rig.json as Rig<string>, atlas.text, image);
    data.address = GetAtlasName(atlas.text);
    return data;
  } catch (error) {
    console.warn('A remote skeleton is malformed', error);
    return null;
  }
}
