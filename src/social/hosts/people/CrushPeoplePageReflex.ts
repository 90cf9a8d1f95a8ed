/*
 * Builds one card per row into the scrolling container and keeps the cards in row order. The
 * update methods hand their arguments on to each card unchanged, and the card decides by the
 * invited id whether it is the one meant. Until initUI has run the array is empty, so an update
 * that comes earlier is lost without an error.
 */
import type { ErrCode } from '@/model/wire/ludo';
import { addView } from '@/ui/view/addView';
import type { CrushMatchingState } from '../CrushMatchingState';
import { CrushPeopleItemReflex } from './CrushPeopleItemReflex';
import { RelatedCrushPeoplePage } from './people.layout';

/** A panel of hosts who are invited straight from their cards. Its owner tells it how an invitation goes. */
export class CrushPeoplePageReflex extends RelatedCrushPeoplePage {
  crushPeopleItemAry: CrushPeopleItemReflex[] = [];

  get cfg() {
    return this.params;
  }

  override initUI(): void {
    this.crushPeopleItemAry = this.cfg.data.map((row) => addView(this.container, CrushPeopleItemReflex, row));
  }

  updateInteractiveState(invitedId: number, isFree: boolean): void {
    for (const card of this.crushPeopleItemAry) card.updateInteractiveState(invitedId, isFree);
  }

  onUpdateMatchingState(invitedId: number, state: CrushMatchingState): void {
    for (const card of this.crushPeopleItemAry) card.updateCrushMatchingState(invitedId, state);
  }

  updateRespMatchingMsgNotify(invitedId: number, code: ErrCode): void {
    for (const card of this.crushPeopleItemAry) card.updateRespMatchingMsgNotify(invitedId, code);
  }
}
