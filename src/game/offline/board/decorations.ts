/** The items of the offline board that no piece stands on. */
import { Sprite, stopTweens, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { BoardSpine } from '../../board/boardArt';
import { flashArrow, raiseObstacle, toppleObstacle } from '../../board/motions';
import type { CampIndex } from '../../rules/LudoDefine';
import { nextCamp } from '../../rules/LudoHelper';
import { LudoAgent } from '../client/LudoAgent';
import { BoardItem, RelatedLudoNestItem } from './BoardItem';

const OBSTACLE_DELAY = 0.5;

/** A camp's yard, with a light that never stops blinking. */
export class LudoNestItemReflex extends RelatedLudoNestItem {
  reset(): void {
    stopTweens(this.light);
    this.node.active = false;
  }

  init(camp: CampIndex): void {
    this.node.active = true;
    LudoAgent.inst.skin.loadNest(this.skin.getOrAddComponent(Sprite), camp);
    this.light.opacity = 0;
    tween(this.light).to(0.5, { opacity: 255 }).delay(0.25).to(0.5, { opacity: 0 }).delay(0.25).repeatForever().start();
  }
}

/** The place of a skin's animated decoration. It stays hidden; no offline skin has one. */
export class LudoInteractItemReflex extends BoardItem {
  init(camp: CampIndex): void {
    this.camp = camp;
    LudoAgent.inst.skin.loadInteract(this.skeleton, camp);
  }
}

/** What bars a Blitz home stretch until its camp has captured. */
export class LudoObstacleItemReflex extends BoardItem {
  standing = false;

  override reset(): void {
    super.reset();
    this.standing = false;
  }

  init(camp: CampIndex): void {
    this.show(camp);
    this.standing = true;
    this.skeleton.source = BoardSpine.obstacle;
    this.animation.opacity = 0;
    this.scheduleOnce(() => this.appear(), OBSTACLE_DELAY);
  }

  async disappear(): Promise<void> {
    if (!this.standing) return;
    this.standing = false;
    await toppleObstacle(this.skeleton);
    if (this.isValid) this.reset();
  }

  private appear(): void {
    this.animation.opacity = 255;
    void raiseObstacle(this.skeleton);
  }
}

/** The arrow across a corner, which serves every camp. */
export class LudoStraightTeleportItemReflex extends BoardItem {
  init(camp: CampIndex): void {
    this.show(camp);
    LudoAgent.inst.skin.loadDecorStraightTeleport(this.sprite);
    this.skeleton.source = BoardSpine.straightTeleport;
    this.animation.opacity = 0;
  }

  showTeleport(rider: CampIndex): void {
    veltro.audio.playEffect('audios/enter-teleport');
    void flashArrow(this.skeleton, rider);
  }
}

/** The arrow into the next camp's home stretch. */
export class LudoTurnTeleportItemReflex extends BoardItem {
  init(camp: CampIndex): void {
    this.show(camp);
    LudoAgent.inst.skin.loadDecorTurnTeleport(this.sprite);
    this.skeleton.source = BoardSpine.turnTeleport;
    this.animation.opacity = 0;
  }

  showTeleport(): void {
    void flashArrow(this.skeleton, nextCamp(this.camp));
  }
}
