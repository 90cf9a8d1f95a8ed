/*
 * Fills the kick dialog from its parameters and sends the removal when the owner confirms.
 */
import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { GameMatchingType } from '@/model/EnumLocator';
import { waitFor } from '@/ui/notify/waitFor';
import type { KickParams } from '../prefabs';
import { commonPicture, ROOM_LOOKS } from '../roomArt';
import { RelatedKickPopUp } from './KickPopUp.layout';

/** Asks the room's owner to confirm a player's removal. */
export class KickPopUp extends RelatedKickPopUp {
  override initUI({ gameType, playerNickName }: KickParams): void {
    // Any type other than VIP gets the private look. Title, ribbon, panel and icon come from the
    // same look and have to change together.
    const look = gameType === GameMatchingType.VIP ? ROOM_LOOKS.vip : ROOM_LOOKS.private;
    this.kickTxt.string = playerNickName;
    this.titleTxt.string = LanguageData.getLangByID(look.title);
    this.typeTitleSpr.picture = commonPicture(look.titleBg);
    this.typeBgSpr.picture = commonPicture(look.panel);
    this.typeRoomSpr.picture = commonPicture(look.icon);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { confirmBtn: this.kick, cancelBtn: this.uiAniClose });
  }

  /** A refusal shows nothing, and leaves the dialog open. */
  private async kick(): Promise<void> {
    const { playerUserId, roomId } = this.params;
    const kicked = Apps.httpProxy.kickOut(playerUserId, roomId);
    // The dialog may have been closed during the request, hence the isValid check before the
    // closing animation. A refusal goes to the console as the second handler, so it never reaches
    // the close.
    await waitFor(kicked).then(() => this.isValid && this.uiAniClose(), console.log);
  }
}
