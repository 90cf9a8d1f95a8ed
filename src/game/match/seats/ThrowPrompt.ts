/*
 * Switches the cues for a throw on and off as a set: the pulsing die, the bobbing arrow, the
 * light, the throw buttons and the hint text. show turns them on and hideArrowAnim puts them back,
 * while showButtons and hint also work alone for callers that need just one cue. The hint belongs
 * to the view, the rest to the seat.
 */
import { type Node, stopTweens } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { ModelLocator } from '@/model/ModelLocator';
import { bobPointer, pulseDie } from '../../board/motions';
import type { RelatedPlayerView } from './PlayerView.layout';
import type { Seat } from './Seat';

const HINTS = { throw: 'match_hint_throw', choose: 'match_hint_choose' };

/** All that tells the player what to tap at their own seat. */
export class ThrowPrompt {
  readonly buttons: readonly Node[];
  private readonly arrow: Node;
  private readonly startY: number;

  constructor(
    private readonly view: RelatedPlayerView,
    private readonly seat: Seat,
  ) {
    this.buttons = ['throwBtn', 'throw2Btn'].map((name) => seat.part(`node-touzi/${name}`));
    this.arrow = seat.part('spine-arrow');
    // Read before any bobbing begins, because the arrow's y moves while it is animated.
    this.startY = this.arrow.y;
  }

  show(): void {
    this.playDiceZoom();
    this.playDiceArrow();
    this.showTouziBackground(true);
    this.showButtons(true);
    this.hint('throw');
  }

  hideArrowAnim(): void {
    this.stopDiceZoom();
    this.stopDiceArrow();
    this.showTouziBackground(false);
    this.showButtons(false);
    this.hint();
  }

  showButtons(shown: boolean): void {
    // Someone who only watches gets no buttons, whatever shown asks for.
    for (const button of this.buttons) button.active = shown && ModelLocator.isPlayer;
  }

  /** Says in words what is due, or nothing. */
  hint(due?: keyof typeof HINTS): void {
    this.view.turnHint.active = due !== undefined && ModelLocator.isPlayer;
    if (due) this.view.turnHintTxt.string = LanguageData.getLangByID(HINTS[due]);
  }

  private playDiceZoom(): void {
    pulseDie(this.seat.die.skeleton.node);
  }

  private stopDiceZoom(): void {
    const { node } = this.seat.die.skeleton;
    // The tween has to stop first, or it would go on writing the scale after the reset.
    stopTweens(node);
    node.scale = 1;
  }

  private playDiceArrow(): void {
    this.seat.die.setTouziActive(true);
    this.arrow.active = true;
    bobPointer(this.arrow, this.startY);
  }

  private stopDiceArrow(): void {
    stopTweens(this.arrow);
    this.arrow.y = this.startY;
    this.arrow.active = false;
  }

  private showTouziBackground(visible: boolean): void {
    this.seat.part('node-touzi/touziLightSpine').active = visible;
  }
}
