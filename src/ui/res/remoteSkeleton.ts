import { SkeletonData, SpriteFrame, type Texture } from '@/engine';
import { mapPictures, type Rig } from '@/engine/animation/rig';

/** Joins a rig that names its pictures to an atlas with one line for each: name, x, y, width and height. */
export function skeletonFrom(rig: Rig<string>, atlas: string, texture: Texture): SkeletonData {
  const frames = new Map<string, SpriteFrame>();
  for (const line of atlas.trim().split('\n')) {
    const [name = '', ...figures] = line.trim().split(/\s+/);
    const [x = 0, y = 0, width = 0, height = 0] = figures.map(Number);
    frames.set(name, new SpriteFrame(texture, { x, y, width, height }));
  }
  const frameOf = (name: string) => {
    const frame = frames.get(name);
    if (!frame) throw new Error(`The atlas lacks "${name}"`);
    return frame;
  };
  return new SkeletonData(mapPictures(rig, frameOf));
}
