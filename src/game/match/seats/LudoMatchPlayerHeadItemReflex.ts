/*
 * Fills the waiting head with the player's own name, frame and portrait from the locator, using a
 * plain frame if none is set.
 */
import { ModelLocator } from '@/model/ModelLocator';
import { isOwnAvatar, ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { PLAIN_FRAME, RelatedLudoMatchPlayerHeadItem, seatName } from './heads.layout';

/** The player's own head, while they wait for the others. */
export class LudoMatchPlayerHeadItemReflex extends RelatedLudoMatchPlayerHeadItem {
  override initUI(): void {
    const { nickname, locally, frame, avatar } = ModelLocator.user;
    const catalog = ResCtrl.Ins;
    this.nickNameTxt.string = seatName(nickname);
    void showWhenLoaded(this.frameSpr, catalog.getPropsIconAsync(frame || PLAIN_FRAME));
    void catalog.showPortrait(this.avatarSpr, locally ? catalog.getAvatarPortraitAsync(locally) : null);
    // Without a `locally` value, an avatar that passes `isOwnAvatar` is probed and shown in the
    // same sprite.
    if (!locally && isOwnAvatar(avatar)) void catalog.showPortrait(this.avatarSpr, catalog.probeAvatar(avatar));
  }
}
