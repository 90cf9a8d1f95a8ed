/*
 * Turns two prefabs into classes with typed parts; both have a skin and an animation, and the nest
 * adds a light that starts transparent.
 */
import { picture, prefab, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardPicture } from '../../board/boardArt';

const parts = [picture('skin', { fit: 'natural' }), skeleton('animation')] as const;

export class RelatedBoardItem extends bindingOf(prefab('LudoBoardItem', {}, ...parts)) {}

export class RelatedLudoNestItem extends bindingOf(
  prefab('LudoNestItem', {}, ...parts, picture('light', { src: BoardPicture.nestLight, opacity: 0 })),
) {}
