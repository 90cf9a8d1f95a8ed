/*
 * Draws a card's marker on a board cell and lets others ask whether it stands for a given card.
 */
import { clock, Skeleton } from '@/engine';
import type { Card } from '@/model/wire/ludo';
import { prefab, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { CardSpine } from './cardArt';
import { isSameCell } from './LudoRoundEventMgr';

const layout = prefab(
  'RoundEventCardLit',
  { w: 44, h: 44 },
  skeleton('ske1', { src: CardSpine.violetMarker, active: false }),
  skeleton('ske2', { src: CardSpine.pinkMarker, active: false }),
);

export class RelatedRoundEventCardLit extends bindingOf(layout)<Card> {}

/** A card that lies face down on a board cell. */
export class RoundEventCardLitReflex extends RelatedRoundEventCardLit {
  get data(): Card {
    return this.params;
  }

  override initUI(): void {
    // Both skeletons start inactive, so exactly one of the two looks is shown, picked at random.
    const shown = clock.random() > 0.5 ? this.ske1 : this.ske2;
    shown.active = true;
    void shown.getComponent(Skeleton)?.play('animation', true);
  }

  /**
   * The same event can lie on several cells, so the cell must match as well.
   */
  equals(card: Card): boolean {
    return card.eventId === this.data.eventId && isSameCell(card, this.data);
  }
}
