/** The frames, ribbons and crowns of the entrance cards, and the small pictures of mode selection. */
import { CARD, schemaPicture, TIERS } from '@/hall/modes/modeArt';
import { posedPawn, RED } from '../board/figures';
import {
  type ArtTable,
  alone,
  apart,
  COLORS,
  cast,
  centred,
  crown,
  darken,
  each,
  emoji,
  emojiIcon,
  fade,
  gloss,
  group,
  halo,
  lighten,
  METALS,
  mirrored,
  type Picture,
  path,
  radial,
  rect,
  type Shades,
  shadow,
  sliced,
  soft,
  sparkle,
  star,
  svg,
  TONES,
  times,
  vertical,
  wings,
} from '../lib';

/**
 * Produces the parts from which entrance cards are put together, along with the icons of mode
 * selection. Colour sets go into a few builders for frames, ribbons, crowns, stars and buttons,
 * and the results are collected under short names that the export turns into full ones. Frames and
 * play buttons are sliced so that they can widen. Much of it is stored softer than usual, because
 * it is shown small or has little fine detail.
 */
const TEAL = { light: '#5FE6C8', base: '#12A08C', lip: '#0A5F5C' };
const PLUM = { light: '#C79BFF', base: '#8438DB', lip: '#4C1A94' };
/**
 * The keys are the modes that modeLook accepts, and RIBBONS needs an entry for each of them. The
 * best ribbon has no frame here; its card gets its colours directly in the table.
 */
const FRAMES = { blitz: TEAL, magic: PLUM, goldrush: TONES.orange };
const RIBBONS = { blitz: TONES.blue, magic: TONES.pink, goldrush: TONES.red, best: METALS.legend };
/**
 * The order is the rank: the first entry becomes type-hat-1 and goes with the one-star picture,
 * the fifth goes with five stars.
 */
const HATS: readonly (readonly [metal: Shades, stone: Shades])[] = [
  [METALS.bronze, TONES.green],
  [METALS.silver, TONES.blue],
  [METALS.gold, TONES.red],
  [METALS.legend, TONES.yellow],
  [METALS.diamond, TONES.pink],
];

/** Only its two ends are drawn; the middle stretches. */
function card({ light, base, lip }: Shades, rim = lighten(light, 0.5)) {
  // Slicing keeps 60 at either end, enough for the corner radius of 52, and leaves 4 units in the
  // middle to stretch.
  const w = 124;
  const { h } = CARD;
  // Painted from back to front. The coloured face stops 14 above the dark shape's bottom, which
  // shows as the card's thickness. The frame follows CARD.h, but the two inner panels have fixed
  // places, the lower one ending at 540 with its shade.
  const body = [
    rect(0, 12, w, h - 12, 52, lip),
    rect(0, 0, w, h - 14, 52, vertical(light, base, darken(base, 0.15))),
    rect(5, 5, w - 10, h - 24, 47, { stroke: fade(rim, 0.8), width: 4 }),
    rect(16, 16, w - 32, 338, 38, lip),
    rect(20, 366, w - 40, 174, 32, fade(lip, 0.6)),
    rect(20, 362, w - 40, 172, 32, vertical(COLORS.paper, lighten(light, 0.75))),
  ];
  // With 0 as the second border the card stretches in width only, so the panels keep their
  // heights.
  return sliced(svg(w, h, body), 60, 0);
}

/** Five cards come at once, and their trimmings look the same with fewer pixels. */
const trimming = (picture: Picture) => soft(picture, 1.25);

/**
 * The folded ends use shades one step darker than the band, which makes them lie behind it. They
 * are mirrored about 220, half the width of 440, and reach in to 92 while the band begins at 56,
 * so no gap opens.
 */
const ribbon = (tone: Shades) =>
  svg(
    440,
    124,
    shadow(
      4,
      mirrored(220, path('M76,34H12L34,66L12,98H92z', cast({ ...tone, light: tone.base, base: tone.lip }, 3))),
      path('M56,22Q220,-6 384,22V92Q220,70 56,92z', cast(tone, 4)),
    ),
    path('M66,29Q220,4 374,29V48Q220,26 66,48z', fade('#fff', 0.25)),
  );

/**
 * Only the third rank and up has wings; below that the condition yields false in place of a
 * drawing. Sizes grow with the rank: the third has wings of 56 and a crown of 98, the fifth 72 and
 * 108.
 */
const hat = ([metal, stone]: (typeof HATS)[number], index: number) =>
  svg(
    240,
    100,
    group(
      { x: 120, y: 86 },
      shadow(3, index > 1 && wings(38, -22, 40 + index * 8, index, metal), crown(0, 88 + index * 5, metal, stone)),
    ),
  );

/**
 * All the places are drawn, and those from tier on stay faint: stars(3) gilds indices 0 to 2. With
 * five tiers the last star is at 31 + 4 * 37 = 179, as far from the right edge as the first from
 * the left.
 */
const stars = (tier: number) =>
  svg(
    210,
    48,
    rect(0, 2, 210, 44, 22, fade(COLORS.well, 0.72)),
    times(TIERS, (index) => star(31 + index * 37, 25, 15, index < tier ? cast(METALS.gold, 2.5) : fade('#fff', 0.22))),
  );

/**
 * The face ends at 95 and the dark shape at 104, so 9 units of it show as the button's depth.
 */
const playButton = ({ light, base, lip }: Shades) =>
  sliced(
    svg(
      120,
      108,
      rect(0, 0, 120, 108, 40, fade('#fff', 0.9)),
      rect(4, 12, 112, 92, 36, lip),
      rect(4, 4, 112, 91, 36, vertical(light, base)),
      gloss(16, 9, 88, 36, 22),
    ),
    46,
    0,
  );

/** A switch shows it at 48 units. */
const onSwitch = (picture: Picture) => soft(picture, 1.125);

/**
 * Spaces the pawns evenly about the middle: two with a spread of 22 stand at -11 and 11, four with
 * 11 at -16.5, -5.5, 5.5 and 16.5. Their y grows with the scale, which keeps larger pawns centred
 * too.
 */
const pawns = (camps: number[], spread: number, scale: number) =>
  centred(
    64,
    camps.map((camp, index) => posedPawn(camp, (index - (camps.length - 1) / 2) * spread, 22 * scale, scale)),
  );

/** One mode's cards are seen at a time. */
const modeLook = (mode: keyof typeof FRAMES) =>
  apart(mode, { [`bg-game-${mode}`]: card(FRAMES[mode]), [`bg-title-${mode}`]: trimming(ribbon(RIBBONS[mode])) });

/**
 * The background is a smooth gradient without edges, so it bears the lowest density here, 0.25.
 */
const pictures: ArtTable = {
  bg: soft(svg(720, 1280, rect(0, 0, 720, 1280, 0, radial('#6B4FE0', '#2A1770'))), 0.25),
  ...modeLook('blitz'),
  ...modeLook('magic'),
  ...modeLook('goldrush'),
  'bg-game-best-diamond': card({ light: '#7FD4FF', base: '#3559D9', lip: '#1B2585' }, '#FFF0A0'),
  'bg-title-best': trimming(ribbon(RIBBONS.best)),
  ...each(HATS, (look, index) => [`type-hat-${index + 1}`, trimming(hat(look, index))]),
  ...each(HATS, (_, index) => [`type-game-${index + 1}`, trimming(stars(index + 1))]),
  'btn-play-green': playButton({ light: '#9BF06A', base: '#2DB33F', lip: TONES.green.lip }),
  'btn-play-diamond': playButton({ light: '#FFB3F0', base: '#B43FE8', lip: METALS.legend.lip }),
  'icon-blitz': onSwitch(emojiIcon('high-voltage', 64)),
  'icon-magic': onSwitch(emojiIcon('crystal-ball', 64)),
  'icon-two': onSwitch(pawns([0, 2], 22, 0.9)),
  'icon-four': onSwitch(pawns([0, 1, 2, 3], 11, 0.7)),
  'icon-rank-point': trimming(emojiIcon('trophy', 96)),
  'icon-ad': emojiIcon('clapper-board', 68),
  'no-match': alone(
    centred(
      240,
      halo(0, 0, 110, '#D9CCFF'),
      posedPawn(RED, -44, 62, 2.3),
      shadow(3, emoji('magnifying-glass-tilted-left', 44, 8, 130)),
      sparkle(84, -66, 14, TONES.yellow.base),
    ),
  ),
};

/**
 * The short names above become full picture names only at this point, so a name is changed there
 * and its path in schemaPicture.
 */
export default each(Object.entries(pictures), ([name, art]) => [schemaPicture(name), art]);
