/** Small things that several ranked screens show alike. */
import { BlockInput, type Node } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { picture, use } from '@/ui/kit';
import { BACKDROP, rankedPicture } from './rankedArt';

/** A painted backdrop, a little wider than the screen. It keeps touches from what lies beneath. */
export const scenery = <Name extends string>(name: Name, scene: 'arena' | 'heights' | 'vault') =>
  picture(name, {
    src: rankedPicture(scene),
    ...BACKDROP,
    fit: 'stretch',
    pin: { right: -10, left: -10 },
    with: [use(BlockInput)],
  });

export function showOwnAvatar(holder: Node): void {
  const { userId, avatar, locally, frame } = ModelLocator.user;
  showAvatar(holder, { userId, avatar, locally, frame, interactive: true });
}
