/*
 * Shows the invited host above running dots and offers the cancel button once a countdown of three
 * seconds is over. A tap on that button only sends the cancel notice; the screen closes when
 * whenNoMatchComes reports a state without a search or a failed answer. The countdown and the
 * stage event both end in showStage, which shows the button for waitingEnd and hides it for start.
 */
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { DotsTextAni } from '@/ui/buttons/DotsTextAni';
import { Countdown } from '@/ui/view/Countdown';
import { showPortrait } from '../look/hostLook';
import { RelatedCrushMatching } from './connecting.layout';
import { cancelInvitation, crushPlayWaitTime, type WaitStage, whenNoMatchComes } from './invitationNews';

/** Covers a conversation while its host is asked for a match. It waits for as long as the server takes. */
export class CrushMatching extends RelatedCrushMatching {
  /**
   * Turns false when the wait ends, after which a tap sends no cancel. A refused cancel leaves it
   * true, so the player can try again.
   */
  isMatching = true;

  private readonly crushPlayWaitTimer = new Countdown(this, {
    end: () => this.showStage({ state: 'waitingEnd' }),
    runs: 'always',
  });

  get cfg(): CrushAnchor {
    return this.params;
  }

  override initUI(): void {
    this.matchingTxt.getComponent(DotsTextAni)?.startDotAnimation();
    void showPortrait(this.matchingImgSpr, this.cfg);
    this.crushPlayWaitTimer.start(crushPlayWaitTime);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { matchingCloseBtn: this.onClickMatchingClose });
    this.wireEvents(on, {
      [GameEvent.CrushUIUpdateMatchingState]: this.showStage,
      ...whenNoMatchComes(() => this.endWait()),
    });
  }

  /** The pop-up stays until the server has confirmed. */
  onClickMatchingClose(): void {
    if (!this.isMatching) return;
    FirebaseAnalysis.analytics('home_crush_play_cancel');
    cancelInvitation();
  }

  private showStage({ state }: Pick<WaitStage, 'state'>): void {
    if (state === 'start') this.isMatching = true;
    this.matchingCloseBtn.node.active = state === 'waitingEnd';
  }

  private endWait(): void {
    this.isMatching = false;
    veltro.gui.remove(UIID.CrushMatching);
  }
}
