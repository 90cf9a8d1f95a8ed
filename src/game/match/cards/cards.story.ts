/*
 * Shows the event cards in the gallery: two stories open screens by their UIID, and two build
 * views straight onto the stage.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { grid } from '@/ui/kit';
import { RoundEventBubbleCardReflex, RoundEventCardDialogReflex } from './eventCards';

export default {
  list: (stage) => stage.open(UIID.RoundEvent, { pid: 12001 }),
  details: (stage) => stage.open(UIID.RoundEventCardDetails, { eventId: 1006 }),
  /** Built outside the layers, where it stays face up. */
  async triggered(stage) {
    await stage.node.addReflex(RoundEventCardDialogReflex, { eventId: 1005, eventVariableValue: 4 });
  },
  async everyEvent(stage) {
    const deck = stage.show(grid('Deck', { columns: 3 }));
    // Each card is awaited before the next is added, which keeps them in order of id: rows of 3, 3
    // and 1.
    for (let eventId = 1001; eventId <= 1007; eventId++) await deck.addReflex(RoundEventBubbleCardReflex, { eventId });
  },
} satisfies Stories;
