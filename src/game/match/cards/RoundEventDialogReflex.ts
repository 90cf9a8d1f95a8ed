import { tween } from '@/engine';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { RelatedRoundEventDialog } from './cards.layout';
import { RoundEventCardReflex } from './RoundEventCardReflex';

const DEAL = { gap: 0.08, seconds: 0.2 };

/** The events that can turn up at a table. */
export class RoundEventDialogReflex extends RelatedRoundEventDialog {
  override initUI(): void {
    const { event = [] } = entranceOf(this.params.pid);
    for (const eventId of event) this.content.addReflexSync(RoundEventCardReflex, { eventId });
  }

  /** The cards turn face up one after another. */
  override uiAniOpen(): void {
    for (const [index, card] of this.content.children.entries()) {
      card.scale_x = 0;
      tween(card)
        .delay(index * DEAL.gap)
        .to(DEAL.seconds, { scale_x: 1 }, { easing: 'backOut' })
        .start();
    }
  }

  override destroying(): void {
    Apps.facade.sendNotification(Notices.RoundEvent.APP_ROUND_EVENT_SHOW);
  }

  onClose(): void {
    this.closeScreen();
  }
}
