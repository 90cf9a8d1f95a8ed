import { glyph, group, label, prefab, type Tone, tapArea } from '@/ui/kit';
import { type BoardId, boardPicture, CARD, CARD_PICTURES, CARD_SEATS } from '../boardArt';

/** The card's picture is its button. The seats lie on it, so that they sink with it. */
const card = <Button extends string, Seats extends string>(
  name: string,
  board: BoardId,
  { button, seats, title, tone }: { button: Button; seats: Seats; title: string; tone: Tone },
) =>
  prefab(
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

export const richCard = card('RankRich', 'rich', {
  button: 'rankBillionaireBtn',
  seats: 'bestSeatNodes1',
  title: 'rank_billionaire',
  tone: 'orange',
});

export const charmCard = card('RankCharm', 'charm', {
  button: 'rankLuxuryBtn',
  seats: 'bestSeatNodes2',
  title: 'rank_luxury',
  tone: 'pink',
});

export const rookieCard = card('RankRookie', 'rookie', {
  button: 'rankRookieBtn',
  seats: 'bestSeatNodes3',
  title: 'rank_rising_star',
  tone: 'green',
});

export const ladderCard = card('RankRankMatch', 'rank', {
  button: 'rankRankMatchBtn',
  seats: 'bestSeatNodes4',
  title: 'rank_rank',
  tone: 'blue',
});
