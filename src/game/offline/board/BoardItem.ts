import { Skeleton, Sprite, stopTweens } from '@/engine';
import { picture, prefab, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardPicture } from '../../board/boardArt';
import { CampIndex } from '../../rules/LudoDefine';

const parts = [picture('skin', { fit: 'natural' }), skeleton('animation')] as const;

export class RelatedBoardItem extends bindingOf(prefab('LudoBoardItem', {}, ...parts)) {}

export class RelatedLudoNestItem extends bindingOf(
  prefab('LudoNestItem', {}, ...parts, picture('light', { src: BoardPicture.nestLight, opacity: 0 })),
) {}

/** Something on the offline board: a picture, an animation, and the camp that it belongs to. */
export class BoardItem extends RelatedBoardItem {
  camp = CampIndex.Min;

  protected get sprite(): Sprite {
    return this.skin.getOrAddComponent(Sprite);
  }

  protected get skeleton(): Skeleton {
    return this.animation.getOrAddComponent(Skeleton);
  }

  /** Empties and hides it, as the board does with every item before it builds. */
  reset(): void {
    this.camp = CampIndex.Min;
    this.unscheduleAllCallbacks();
    stopTweens(this.node);
    this.sprite.spriteFrame = null;
    this.skeleton.clear();
    this.node.angle = 0;
    this.node.active = false;
  }

  protected show(camp: CampIndex): void {
    this.camp = camp;
    this.node.active = true;
  }
}
