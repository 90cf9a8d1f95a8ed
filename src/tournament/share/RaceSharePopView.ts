import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { RelatedRaceSharePopView } from './RaceSharePopView.layout';
import { inviteBuddies, shareInPublicChat, shareOutside } from './shareWays';

/** Invites others to the room that the player is in. */
export class RaceSharePopView extends RelatedRaceSharePopView {
  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      mask: this.uiAniClose,
      publicBtn: this.onClickPublic,
      buddyBtn: this.onClickBuddy,
      friendBtn: () => shareOutside('translate_519', Apps.raceMainProxy.raceId),
    });
  }

  private onClickPublic(): void {
    if (!shareInPublicChat(Apps.raceMainProxy)) return;
    veltro.gui.toast('translate_504', true);
    this.uiAniClose();
  }

  private onClickBuddy(): void {
    veltro.gui.remove(UIID.RaceSharePopView);
    inviteBuddies();
  }
}
