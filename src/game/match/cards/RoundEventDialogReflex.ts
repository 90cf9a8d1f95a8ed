/*
 * Lists the events of one table entrance and lets each be looked up. The dialog reads the event
 * ids from the entrance's row and adds one card per id, then the opening animation deals those
 * cards. A card's button opens the details screen with the card's own params, from which the
 * details dialog takes its text key.
 */
import { tween } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import {
  type EventParams,
  RelatedRoundEventCard,
  RelatedRoundEventCardDetailsDialog,
  RelatedRoundEventDialog,
} from './cards.layout';
import { showEvent } from './showEvent';

const DEAL = { gap: 0.08, seconds: 0.2 };

/** One card in the list of a table's events. */
export class RoundEventCardReflex extends RelatedRoundEventCard {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { detailBtn: () => veltro.gui.open(UIID.RoundEventCardDetails, this.params) });
  }
}

/** The events that can turn up at a table. */
export class RoundEventDialogReflex extends RelatedRoundEventDialog {
  override initUI(): void {
    // An entrance without events gives an empty list, and the dialog opens with no cards.
    const { event = [] } = entranceOf(this.params.pid);
    for (const eventId of event) this.content.addReflexSync(RoundEventCardReflex, { eventId });
  }

  /** The cards turn face up one after another. */
  override uiAniOpen(): void {
    for (const [index, card] of this.content.children.entries()) {
      // Each card is folded flat before its delay starts, or it would be seen before its turn. The
      // third card waits 2 × 0.08 = 0.16 s and is open at 0.36 s.
      card.scale_x = 0;
      tween(card)
        .delay(index * DEAL.gap)
        .to(DEAL.seconds, { scale_x: 1 }, { easing: 'backOut' })
        .start();
    }
  }

  override destroying(): void {
    // Sent on destruction and not in `onClose`, so it does not depend on which way the dialog was
    // closed.
    Apps.facade.sendNotification(Notices.RoundEvent.APP_ROUND_EVENT_SHOW);
  }

  onClose(): void {
    this.closeScreen();
  }
}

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
