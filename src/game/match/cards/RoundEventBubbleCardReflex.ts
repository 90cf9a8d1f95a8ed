import { type EventParams, RelatedRoundEventBubbleCard } from './cards.layout';
import { showEvent } from './showEvent';

/** A small card that only names its event. */
export class RoundEventBubbleCardReflex extends RelatedRoundEventBubbleCard {
  override initUI({ eventId }: EventParams): void {
    showEvent(this, eventId);
  }
}
