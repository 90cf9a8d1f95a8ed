/*
 * Shows one event by its id, and hands the same params to the details screen when the details
 * button is tapped.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { type EventParams, RelatedRoundEventCard } from './cards.layout';
import { showEvent } from './showEvent';

/** One card in the list of a table's events. */
export class RoundEventCardReflex extends RelatedRoundEventCard {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { detailBtn: () => veltro.gui.open(UIID.RoundEventCardDetails, this.params) });
  }
}
