import { SkeletonData, SpriteFrame, type Texture } from '@/engine';
import { mapPictures, type Rig } from '@/engine/animation/rig';

/**
 * Joins a rig that names its pictures to an atlas text with one picture a line, as "name x y width height".
 * Throws when the two do not fit together.
 */
export function skeletonFrom(rig: Rig<string>, atlas: string, texture: Texture): SkeletonData {
  const lines = atlas.split('\n').map((line) => line.trim().split(/\s+/));
  const frameOf = (name: string) => {
    const line = lines.find(([first]) => first === name);
    if (!line) throw new Error(`The atlas has no picture "${name}"`);
    const [x = 0, y = 0, width = 0, height = 0] = line.slice(1).map(Number);
    return new SpriteFrame(texture, { x, y, width, height });
  };
  return new SkeletonData(mapPictures(rig, frameOf));
}
