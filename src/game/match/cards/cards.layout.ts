/*
 * Builds the node trees of the event card at several sizes and of the dialogs that hold it, and
 * turns each tree into a base class that a view extends. The full-size measures come from CARD,
 * and face and name multiply them by a zoom, so the same builders serve the list, the bubble and
 * both large cards. Node names such as nameTxt and cardSpr tie the trees to the views, which read
 * them as fields.
 */
import { BlockInput, Socket } from '@/engine';
import type { Card } from '@/model/wire/ludo';
import {
  banner,
  button,
  COLORS,
  dimmer,
  fullScreen,
  group,
  iconButton,
  label,
  type Placement,
  paragraph,
  picture,
  prefab,
  rays,
  row,
  skeleton,
  use,
} from '@/ui/kit';
import { bindingOf, popUpOf } from '@/ui/view/bindingOf';
import { CARD, CardSpine } from './cardArt';

export interface EventParams {
  eventId: number;
}

const sizeAt = (zoom: number) => ({ w: CARD.w * zoom, h: CARD.h * zoom });
/**
 * The builders spread this last, so its opacity of 0 and its Socket are added to the plain
 * placement; the Socket ties the part to the named bone of the turning card.
 */
const follows = (bone: string): Placement => ({ opacity: 0, with: [use(Socket, { bone })] });

const face = (zoom: number, more?: Placement) => picture('cardSpr', { ...sizeAt(zoom), ...more });

/**
 * The type shrinks with the card but stops at 21: a zoom of 0.57 gives 23.94, rounded to 24, while
 * 0.48 gives 20, which is raised to 21.
 */
const name = (zoom: number, more?: Placement) =>
  label('nameTxt', {
    y: CARD.nameY * zoom,
    w: 320 * zoom,
    size: Math.max(Math.round(42 * zoom), 21),
    outline: 'night',
    ...more,
  });

const words = (more?: Placement) => paragraph('descTxt', { y: CARD.wordsY, w: 296, h: 116, size: 27, ...more });

const LIST_ZOOM = 0.57;
const BUBBLE_ZOOM = 0.48;

const listCard = prefab(
  'RoundEventCard',
  sizeAt(LIST_ZOOM),
  face(LIST_ZOOM),
  name(LIST_ZOOM),
  button('detailBtn', { text: 'translate_383', tone: 'blue', y: CARD.wordsY * LIST_ZOOM, w: 160, h: 56, size: 26 }),
);

const bubbleCard = prefab('RoundEventBubbleCard', sizeAt(BUBBLE_ZOOM), face(BUBBLE_ZOOM), name(BUBBLE_ZOOM));

const listDialog = fullScreen(
  'RoundEventDialog',
  group(
    'Panel',
    {},
    rays('glow', { size: 860, alpha: 0.45 }),
    banner('Heading', { text: 'round_event_title', tone: 'pink', y: 250 }),
    row('content', { h: CARD.h * LIST_ZOOM, gap: 8, turns: 'self', with: [use(BlockInput)] }),
    label('Hint', { text: 'translate_362', y: -230, w: 600, size: 32, color: COLORS.mist, motion: 'pulse' }),
  ),
);

const cardDialog = fullScreen(
  'RoundEventCardDialog',
  group(
    'Panel',
    { ...sizeAt(1), scale: 1.15, with: [use(BlockInput)] },
    skeleton(
      'brand',
      { src: CardSpine.brand },
      face(1, follows('face')),
      name(1, follows('name')),
      words(follows('words')),
    ),
  ),
);

/**
 * The close button's centre at 204, 294 lies just inside the corner of the enlarged card, whose
 * half size is 190 × 1.15 = 218.5 by 270 × 1.15 = 310.5.
 */
const detailsDialog = fullScreen(
  'RoundEventCardDetailsDialog',
  // The layer's own veil lies beneath the list that this dialog covers.
  dimmer('shade', 0.8),
  group(
    'panel',
    { ...sizeAt(1), with: [use(BlockInput)] },
    rays('Glow', { size: 820, alpha: 0.5 }),
    group('Card', { scale: 1.15 }, face(1), name(1), words()),
    iconButton('closeBtn', 'close', { x: 204, y: 294, turns: 'self' }),
  ),
);

export class RelatedRoundEventCard extends bindingOf(listCard)<EventParams> {}
export class RelatedRoundEventBubbleCard extends bindingOf(bubbleCard)<EventParams> {}
export class RelatedRoundEventDialog extends bindingOf(listDialog)<{ pid: number | string }> {}
export class RelatedRoundEventCardDialog extends bindingOf(cardDialog)<Card> {}
export class RelatedRoundEventCardDetailsDialog extends popUpOf(detailsDialog)<EventParams> {}
export class RelatedLudoRoundEventItem extends bindingOf(prefab('LudoRoundEventItem', {}, picture('skinSpr'))) {}
