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
    this.startY = this.arrow.y;
  }

  show(): void {
    this.seat.die.setTouziActive(true);
    pulseDie(this.seat.die.skeleton.node);
    bobPointer(this.arrow, this.startY);
    this.setShown(true);
    this.hint('throw');
  }

  hideArrowAnim(): void {
    const die = this.seat.die.skeleton.node;
    stopTweens(die);
    stopTweens(this.arrow);
    die.scale = 1;
    this.arrow.y = this.startY;
    this.setShown(false);
    this.hint();
  }

  /** Says in words what is due, or nothing. */
  hint(due?: keyof typeof HINTS): void {
    this.view.turnHint.active = due !== undefined && ModelLocator.isPlayer;
    if (due) this.view.turnHintTxt.string = LanguageData.getLangByID(HINTS[due]);
  }

  private setShown(shown: boolean): void {
    this.arrow.active = shown;
    this.seat.part('node-touzi/touziLightSpine').active = shown;
    for (const button of this.buttons) button.active = shown && ModelLocator.isPlayer;
  }
}
