/*
 * Fills the details dialog from an event id: `showEvent` draws the event, the id also picks the
 * description's text key, and a tap on the shade closes it.
 */
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { type EventParams, RelatedRoundEventCardDetailsDialog } from './cards.layout';
import { showEvent } from './showEvent';

/** What an event does, with the range of its value. */
export class RoundEventCardDetailsDialog extends RelatedRoundEventCardDetailsDialog {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
    this.descTxt.node.getOrAddComponent(LanguageLabel).dataID = `round_event_fix_desc_${eventId}`;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { shade: this.uiAniClose });
  }
}
