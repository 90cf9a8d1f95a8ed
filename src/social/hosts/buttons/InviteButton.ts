/*
 * Turns taps on one host's invite button into an invitation or its cancelling. The face on show
 * decides which: the play face invites, the cancel face cancels, and a tap does nothing while
 * neither is active. A flag blocks further taps once either has begun, and the countdown's end or
 * `reset` lifts it. `invite` does not switch the faces itself; it sends its stage out as an event,
 * and `crushPlayBtnState` sets the faces for whoever calls it.
 */
import { type Component, setSubject } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import type { CrushAnchor } from '@/net/api/chat';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import type { Fields } from '@/ui/view/bindingOf';
import { Countdown } from '@/ui/view/Countdown';
import { cancelInvitation, crushPlayWaitTime, inviteHost, type WaitStage } from '../waiting/invitationNews';

type Faces = Component & Fields<'crushPlayBtn' | 'crushPlay' | 'crushPlayWaiting' | 'crushPlayCancel'>;

/** The button that invites one host, and the guard against a second tap. */
export class InviteButton {
  canClickCrushPlay = true;
  private readonly crushPlayWaitTimer: Countdown;

  constructor(
    private readonly faces: Faces,
    private readonly host: CrushAnchor,
    private readonly onShortOfDiamonds?: () => void,
  ) {
    this.crushPlayWaitTimer = new Countdown(faces, { end: () => this.allowCancel(), runs: 'always' });
  }

  tap(): void {
    if (!this.canClickCrushPlay) return;
    if (this.faces.crushPlay.active) this.invite();
    else if (this.faces.crushPlayCancel.active) this.cancel();
  }

  crushPlayBtnState(play: boolean, waiting: boolean, cancel: boolean, interactable: boolean): void {
    const { faces } = this;
    setSubject(faces.crushPlayBtn.node, play);
    faces.crushPlay.active = play;
    faces.crushPlayWaiting.active = waiting;
    faces.crushPlayCancel.active = cancel;
    faces.crushPlayBtn.interactable = interactable;
  }

  /** Ready for a new invitation. */
  reset(): void {
    // Stopped first, so that the end of an old wait cannot announce `waitingEnd` over a fresh
    // button.
    this.crushPlayWaitTimer.stop();
    this.canClickCrushPlay = true;
    this.crushPlayBtnState(true, false, false, true);
  }

  private invite(): void {
    // A refusal leaves before the flag is touched, so the player can tap again at once.
    if (!inviteHost(this.host.userId)) {
      this.onShortOfDiamonds?.();
      return;
    }
    this.canClickCrushPlay = false;
    this.crushPlayWaitTimer.start(crushPlayWaitTime);
    this.announce('start');
  }

  private cancel(): void {
    FirebaseAnalysis.analytics('home_crush_play_cancel');
    this.canClickCrushPlay = false;
    this.faces.crushPlayBtn.interactable = false;
    cancelInvitation();
  }

  private allowCancel(): void {
    this.canClickCrushPlay = true;
    this.announce('waitingEnd');
  }

  private announce(state: WaitStage['state']): void {
    const { userId, avatar, presetAvatar } = this.host;
    // The host's id is a string, but the event carries it as a number.
    const stage = { userId: Number(userId), avatar, presetAvatar, state };
    veltro.message.dispatchEvent(GameEvent.CrushUIUpdateMatchingState, stage);
  }
}
