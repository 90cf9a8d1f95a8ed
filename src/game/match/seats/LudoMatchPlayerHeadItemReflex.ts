import { Utils } from '@/framework/utils/Utils';
import { ModelLocator } from '@/model/ModelLocator';
import { isOwnAvatar, ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { RelatedLudoMatchPlayerHeadItem } from './heads.layout';
import { PLAIN_FRAME } from './LudoMatchingPlayerHeadItemReflex';

const LONGEST_NAME = 12;

export const seatName = (nickname: string) => Utils.Tool.exceed(nickname, LONGEST_NAME);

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
