import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { ModelLocator } from '@/model/ModelLocator';
import { seatPriceOf } from '@/model/tables/seatPrice';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { showPrice } from '@/ui/widgets/price';
import { CompoundEffect, EffectCompound } from '../../board/CompoundEffect';
import { LudoMatchingPlayerHeadItemReflex } from './heads';
import type { RelatedPlayerView } from './PlayerView.layout';

const STOPPING_SECONDS = 1.33;
const PATIENCE_SECONDS = 2;

/** The player's head and the reels, from the start of a search until the table is full. */
export class Placeholders {
  constructor(private readonly view: RelatedPlayerView) {}

  renderMatchPlayer(): void {
    const { matching0, matching1, matching2, matching3, searching } = this.view;
    const entrance = entranceOf(ModelLocator.entranceId);
    // Seats 1 and 3 take part only at a table of four; otherwise the player faces seat 2 alone.
    const sides = entrance.entranceNum === 4 ? [matching1, matching3] : [];
    // A newcomer comes here straight from the login.
    showPrice(this.view.stakeTxt, seatPriceOf(entrance).fee);
    for (const node of [matching0, matching2, searching, ...sides]) node.active = true;
  }

  /** The table is full, but somebody's screen may not be there yet. */
  awaitStart(): void {
    this.view.scheduleOnce(this.tellOfWait, PATIENCE_SECONDS);
  }

  noteStart(): void {
    this.view.unschedule(this.tellOfWait);
    this.view.searching.active = false;
  }

  /**
   * An arrow function in a field keeps one identity, so `unschedule` is given the very function
   * that `scheduleOnce` received.
   */
  private readonly tellOfWait = (): void => {
    this.view.searchingTxt.node.getOrAddComponent(LanguageLabel).dataID = 'room_waiting';
    showPrice(this.view.stakeTxt);
    this.view.searching.active = true;
  };

  removeMatchPlayer(): void {
    const { matching0, matching1, matching2, matching3, searching } = this.view;
    matching0.active = false;
    searching.active = false;
    // Reels that were never shown are skipped, so a smaller table blinks no empty seats. Each one
    // shown slows down, blinks and goes dark after 1.33 seconds.
    for (const reel of [matching1, matching2, matching3].filter(({ active }) => active)) {
      const view = reel.getOrAddComponent(LudoMatchingPlayerHeadItemReflex);
      view.slowdown();
      void new CompoundEffect(EffectCompound.FrameBlink, reel).inc();
      view.scheduleOnce(() => {
        reel.active = false;
      }, STOPPING_SECONDS);
    }
  }
}
