/*
 * Offers three ways to invite others and passes each tap to its function in `shareWays`. The ways
 * differ in what becomes of the pop-up: the public chat closes it once the invitation is sent, the
 * buddies' dialog replaces it, and sharing outside leaves it open.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { dimmer, fullScreen } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { FRAME_HEADING, gilded, heading } from '../look/arena.layout';
import { shareChoices } from './shareChoices.layout';
import { inviteBuddies, shareInPublicChat, shareOutside } from './shareWays';

const layout = fullScreen(
  'RaceSharePopView',
  dimmer('mask'),
  gilded(
    { h: 320 },
    shareChoices(-14, 'publicBtn', 'buddyBtn', 'friendBtn'),
    heading({ text: 'translate_482', ...FRAME_HEADING }),
  ),
);

export class RelatedRaceSharePopView extends popUpOf(layout, 'container')<undefined> {}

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
    // Without a connection the pop-up stays, so that the player can try again.
    if (!shareInPublicChat(Apps.raceMainProxy)) return;
    veltro.gui.toast('translate_504', true);
    this.uiAniClose();
  }

  private onClickBuddy(): void {
    // Removed without the closing animation, before the dialog opens. No tournament is passed on.
    veltro.gui.remove(UIID.RaceSharePopView);
    inviteBuddies();
  }
}
