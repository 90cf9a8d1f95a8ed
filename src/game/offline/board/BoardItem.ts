import { Skeleton, Sprite, stopTweens } from '@/engine';
import { CampIndex } from '../../rules/LudoDefine';
import { RelatedBoardItem } from './items.layout';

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
