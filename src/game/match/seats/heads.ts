import { clock } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { isOwnAvatar, ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import {
  PLAIN_FRAME,
  REEL,
  RelatedLudoMatchingPlayerHeadItem,
  RelatedLudoMatchPlayerHeadItem,
  seatName,
} from './heads.layout';

const SPEED = 512;
const BRAKING = 665.6;

/** A reel of portraits at a seat that is still to be filled. */
export class LudoMatchingPlayerHeadItemReflex extends RelatedLudoMatchingPlayerHeadItem {
  private speed = SPEED;
  private slowing = false;

  override initUI(): void {
    void showWhenLoaded(this.frameSpr, ResCtrl.Ins.getPropsIconAsync(PLAIN_FRAME));
    // So that no two reels show the same face.
    this.roll(clock.random() * REEL.length);
  }

  /** The reel stops and rolls back a little. */
  slowdown(): void {
    this.slowing = true;
  }

  override update(dt: number): void {
    if (this.slowing) this.speed -= BRAKING * dt;
    this.roll(this.speed * dt);
  }

  private roll(distance: number): void {
    for (const portrait of this.layout.children) {
      portrait.y += distance;
      if (portrait.y >= REEL.top) portrait.y -= REEL.length;
    }
  }
}

/** The player's own head, while they wait for the others. */
export class LudoMatchPlayerHeadItemReflex extends RelatedLudoMatchPlayerHeadItem {
  override initUI(): void {
    const { nickname, locally, frame, avatar } = ModelLocator.user;
    const catalog = ResCtrl.Ins;
    this.nickNameTxt.string = seatName(nickname);
    void showWhenLoaded(this.frameSpr, catalog.getPropsIconAsync(frame || PLAIN_FRAME));
    void catalog.showPortrait(this.avatarSpr, locally ? catalog.getAvatarPortraitAsync(locally) : null);
    if (!locally && isOwnAvatar(avatar)) void catalog.showPortrait(this.avatarSpr, catalog.probeAvatar(avatar));
  }
}
