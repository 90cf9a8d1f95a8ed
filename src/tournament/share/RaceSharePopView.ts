import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { tellFailure } from '@/net/tellFailure';
import { RelatedRaceSharePopView } from './RaceSharePopView.layout';
import { inviteBuddies, shareInPublicChat, shareOutside } from './shareWays';

const close = () => veltro.gui.remove(UIID.RaceSharePopView);

/** Invites others to the room that the player is in. */
export class RaceSharePopView extends RelatedRaceSharePopView {
  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      mask: close,
      publicBtn: this.onClickPublic,
      buddyBtn: this.onClickBuddy,
      friendBtn: () => shareOutside('translate_519', Apps.raceMainProxy.raceId),
    });
  }

  private onClickPublic(): void {
    if (shareInPublicChat()) veltro.gui.toast('translate_504', true);
    else tellFailure();
    close();
  }

  private onClickBuddy(): void {
    close();
    inviteBuddies();
  }
}
