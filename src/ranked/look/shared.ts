/** Small things that several ranked screens show alike. */
import { BlockInput, type Node } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { picture, use } from '@/ui/kit';
import { BACKDROP, rankedPicture } from './rankedArt';

/** A painted backdrop. It keeps touches from what lies beneath. */
export const scenery = <Name extends string>(name: Name, scene: 'arena' | 'heights' | 'vault') =>
  picture(name, { src: rankedPicture(scene), ...BACKDROP, with: [use(BlockInput)] });

export function showOwnAvatar(holder: Node): void {
  const { userId, avatar, locally, frame } = ModelLocator.user;
  showAvatar(holder, { userId, avatar, locally, frame, interactive: true });
}
