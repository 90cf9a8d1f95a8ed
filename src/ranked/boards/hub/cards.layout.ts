import { glyph, group, label, prefab, tapArea } from '@/ui/kit';
import { type BoardId, boardPicture, CARD, CARD_PICTURES, CARD_SEATS } from '../boardArt';

/** The names of each card's button and seats, and how it looks. */
export const FACES = {
  rich: { button: 'rankBillionaireBtn', seats: 'bestSeatNodes1', title: 'rank_billionaire', tone: 'orange' },
  charm: { button: 'rankLuxuryBtn', seats: 'bestSeatNodes2', title: 'rank_luxury', tone: 'pink' },
  rookie: { button: 'rankRookieBtn', seats: 'bestSeatNodes3', title: 'rank_rising_star', tone: 'green' },
  rank: { button: 'rankRankMatchBtn', seats: 'bestSeatNodes4', title: 'rank_rank', tone: 'blue' },
} as const;

/** The card's picture is its button. The seats lie on it, so that they sink with it. */
export function cardLayout(name: string, board: BoardId) {
  const { button, seats, title, tone } = FACES[board];
  return prefab(
    name,
    CARD,
    tapArea(
      button,
      { ...CARD, src: boardPicture(CARD_PICTURES[board]), zoomScale: 0.97 },
      label('Title', { text: title, x: -130, y: 92, w: 360, size: 36, align: 'left', outline: tone, turns: 'self' }),
      glyph('Onward', 'forward', { x: 296, y: 92, size: 40, turns: 'about' }),
      group(seats, {}, ...CARD_SEATS.map((place) => group('Seat', place))),
    ),
  );
}
