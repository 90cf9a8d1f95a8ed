/** One leaderboard: its header and podium, the marks of its rows, and its info panel. */
import {
  ABOVE_HEADER,
  type BoardId,
  boardPicture,
  HEADER,
  PODIUM_SEATS,
  PRIZES,
  STEP_BELOW_SEAT,
} from '@/ranked/boards/boardArt';
import { medalFace } from '../catalog/signs';
import {
  alone,
  cast,
  centred,
  circle,
  clip,
  darken,
  each,
  fade,
  gloss,
  glyph,
  group,
  halo,
  METALS,
  mirrored,
  path,
  rays,
  rect,
  type Shades,
  shadow,
  soft,
  sparkle,
  svg,
  TONES,
  text,
  tiltedEmoji,
  vertical,
} from '../lib';
import { beam, stars } from '../ranked/stonework';
import { PLACE_METALS, seatRing, THEMES } from './themes';

/**
 * Draws the pictures of a leaderboard page and exports them by path. Headers are made once per
 * board from its theme, whereas podium, medals, ribbon and prize panel are common to all boards.
 * Sizes and seat positions come from the game's `boardArt`, so the art follows the layout that the
 * page uses.
 */
const { w, h } = HEADER;
const PODIUM_HEIGHT = 380;
const STEP_WIDTH = 216;

/**
 * The background also fills the strip of ABOVE_HEADER on top, and the group moves the decorations
 * down by as much, so their coordinates count from the header proper.
 */
function header(board: BoardId) {
  const { tone, trinkets } = THEMES[board];
  // The first trinket is drawn at size 44 nearer the middle, the second at 62 nearer the edge.
  const [small, large] = trinkets;
  return svg(
    w,
    h + ABOVE_HEADER,
    rect(0, 0, w, h + ABOVE_HEADER, 0, vertical(darken(tone.lip, 0.35), [0.6, tone.base], tone.lip)),
    mirrored(w / 2, beam(30, 150, 420 + ABOVE_HEADER, 110, '#fff')),
    group(
      { y: ABOVE_HEADER },
      rays(w / 2, 230, 520, fade(tone.light, 0.55), 16),
      stars(36, w, 300),
      halo(w / 2, 220, 200, tone.light),
      mirrored(w / 2, shadow(3, tiltedEmoji(large, 48, 150, 62, -16), tiltedEmoji(small, 232, 150, 44, 14))),
    ),
  );
}

/** Its foot is the header's. The first place comes last, since its step stands before the others. */
const podium = svg(
  w,
  PODIUM_HEIGHT,
  PODIUM_SEATS.map((seat, index) => {
    // Seats are measured from the header's centre with y upwards. Since both pictures share a
    // foot, that centre lies h / 2 above the podium's bottom, and y is subtracted to point it
    // downwards.
    const [x, y] = [w / 2 + seat.x, PODIUM_HEIGHT - h / 2 - seat.y];
    const [left, top] = [x - STEP_WIDTH / 2, y + STEP_BELOW_SEAT];
    const metal = PLACE_METALS[index] ?? METALS.bronze;
    // The step is as tall as the whole picture, so it runs past the bottom edge and leaves no gap
    // there. Its face is 208 wide under a slab of 220, which overhangs by 6 on each side. The
    // numerals shrink with the place: 64, 53, 42.
    return [
      shadow(4, rect(left + 4, top, STEP_WIDTH - 8, PODIUM_HEIGHT, 0, vertical('#5B3FD0', [0.4, '#271A63']))),
      rect(left - 2, top - 6, STEP_WIDTH + 4, 20, 8, cast(metal)),
      text(String(index + 1), x, (top + 58 + PODIUM_HEIGHT) / 2, 64 - index * 11, vertical(metal.light, metal.base)),
      seatRing(index, x, y, 63),
    ];
  }).reverse(),
);

/** Blank, since a row writes its place on it. */
const medal = (metal: Shades, ribbon: Shades) =>
  centred(88, shadow(2, mirrored(0, path('M2,14L20,8L29,36L18,32L12,40z', cast(ribbon))), medalFace(-7, 33, metal)));

const emptySeat = centred(100, circle(0, 0, 50, cast(METALS.midnight, 0)), glyph('user-3-fill', 0, 0, 60, '#7668AD'));

/** Folded round the left edge of a panel. */
const ribbon = svg(
  456,
  84,
  path('M0,66L16,84V66z', TONES.red.lip),
  path('M0,4H452L428,36L452,68H0z', cast(TONES.red)),
  path('M2,11H436M2,61H436', { stroke: METALS.gold.light, width: 2, dash: '8 7', opacity: 0.7 }),
);

/**
 * Used twice, as the painted panel and as the mask that holds the rays within its rounded corners.
 * White serves the mask, where only the shape matters.
 */
const prizesFace = (fill: string) => rect(0, 0, PRIZES.w, PRIZES.h, 24, fill);
const prizes = svg(
  PRIZES.w,
  PRIZES.h,
  prizesFace(vertical(TONES.violet.light, TONES.violet.base)),
  clip(prizesFace('#fff'), rays(PRIZES.w / 2, PRIZES.h / 2, 340, fade('#fff', 0.3), 16)),
  gloss(8, 5, PRIZES.w - 16, 36, 18, 0.2),
  shadow(2, tiltedEmoji('trophy', 66, 56, 92, -10), tiltedEmoji('crown', PRIZES.w - 66, 56, 88, 10)),
  mirrored(PRIZES.w / 2, sparkle(120, 24, 9), sparkle(20, 90, 7)),
);

/**
 * In the order of `PLACE_METALS`; a metal without a ribbon here would get one of its own colour.
 */
const RIBBONS = [TONES.red, TONES.blue, TONES.green];

export default {
  ...each(Object.keys(THEMES) as BoardId[], (board) => [
    boardPicture(`rank-bg-${board}`),
    alone(soft(header(board), 1)),
  ]),
  ...each(PLACE_METALS, (metal, index) => [boardPicture(`medal-${index + 1}`), medal(metal, RIBBONS[index] ?? metal)]),
  [boardPicture('podium')]: alone(podium),
  [boardPicture('empty-seat')]: emptySeat,
  [boardPicture('ribbon')]: ribbon,
  [boardPicture('prizes')]: alone(prizes),
};
