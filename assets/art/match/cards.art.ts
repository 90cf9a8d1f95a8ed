/** The event cards: their faces, their back, the card that turns over and the small ones on the board. */

import { CARD, CardSpine } from '@/game/match/cards/cardArt';
import { posedPawn, RED, thrownDie, WHITE_DIE } from '../board/figures';
import { GOLD, light, SPARK, scatter, sunburst } from '../board/sparks';
import { coin } from '../catalog/heaps';
import {
  type ArtTable,
  alone,
  around,
  COLORS,
  centred,
  circle,
  clip,
  darken,
  each,
  emoji,
  fade,
  gloss,
  group,
  halo,
  lighten,
  type Markup,
  mirrored,
  path,
  pulse,
  radial,
  rays,
  rect,
  shadow,
  skeleton,
  sparkle,
  spin,
  star,
  svg,
  TONES,
  type Tone,
  twinkle,
  vertical,
} from '../lib';
import { die, hop, lettering, rosette, track } from './props';

/**
 * Builds the picture table for the event cards. One gilt base, made by card, carries both the
 * painted faces and the violet back, while marker draws a much simpler card for the board. FACES
 * holds the arguments that front turns into finished faces. The turning card is a skeleton in
 * which the back gives way to a blank face, with separate places for name and words, so the
 * painted faces are not part of it. The moment EDGE_ON ties together the swap, the rays and the
 * sparks. W and H are 20 less than the picture, which leaves a margin of 10 on every side.
 */
const [W, H] = [CARD.w - 20, CARD.h - 20];
/**
 * The rim of the card and its corner stars share this style, so they read as one piece of metal.
 */
const GILT = { fill: vertical('#FFF3B0', GOLD.light, GOLD.base), stroke: GOLD.lip, width: 3 };
/**
 * A rounded rectangle lying a given distance inside the card's edge. Its corners tighten with the
 * distance: a radius of 34 at 0, 27.5 at 13 and 14 at 40. From 68 on, nothing would be left of the
 * radius.
 */
const inset = (by: number, style: Parameters<typeof rect>[5]) =>
  rect(by - W / 2, by - H / 2, W - 2 * by, H - 2 * by, 34 - by / 2, style);

/** Shapes are drawn about the card's centre. */
const card = (...shapes: Markup[]) =>
  svg(CARD.w, CARD.h, group({ x: CARD.w / 2, y: CARD.h / 2 }, shadow(4, inset(0, GILT)), shapes));

/**
 * One star is drawn, in the upper left. Mirroring gives its partner on the right, and the flip by
 * scaleY repeats the pair at the bottom.
 */
const corners = [1, -1].map((scaleY) =>
  group({ scaleY }, mirrored(0, star(-W / 2 + 20, -H / 2 + 20, 17, GILT, 4, 0.55))),
);

/** The ribbon is of the colour in which the card's name is written. */
function front(tone: Tone, scene: Markup, ribbon = tone) {
  // The pale shade gets another name here because light is already the imported drawing function.
  const { light: pale, base, lip } = TONES[tone];
  // The signs turn because y grows downwards in a drawing but upwards in a skeleton. The turning
  // card uses the same two CARD values unnegated, so its name and words land where this ribbon and
  // this paper are.
  const [nameY, wordsY] = [-CARD.nameY, -CARD.wordsY];
  // Order matters here. The scene is clipped to the inner panel, then the gold line is drawn over
  // the cut edge, and paper and ribbon come last so that they cover whatever of the scene hangs
  // low. The paper reaches from 74 above wordsY to 62 below it; the ribbon is 64 high, with nameY
  // at its middle.
  return card(
    clip(
      inset(13, '#fff'),
      inset(13, vertical(base, darken(lip, 0.35))),
      group({ y: -96 }, halo(0, 0, 210, lighten(pale, 0.3)), group({ opacity: 0.45 }, rays(0, 0, 250, '#fff', 14))),
      [sparkle(-128, -190, 15), sparkle(126, -160, 11), sparkle(-134, -30, 9), sparkle(132, -8, 14)],
      group({ y: -100 }, scene),
    ),
    inset(13, { stroke: GOLD.lip, width: 3 }),
    rect(-157, wordsY - 74, 314, 136, 20, { fill: COLORS.paper, stroke: GOLD.base, width: 3 }),
    shadow(
      3,
      path(`M-186,${nameY - 32}H186l-14,32l14,32H-186l14,-32z`, {
        fill: vertical(TONES[ribbon].base, TONES[ribbon].lip),
        stroke: GOLD.light,
        width: 4,
      }),
    ),
    gloss(-166, nameY - 28, 332, 26, 10, 0.3),
    corners,
  );
}

/**
 * Always drawn about 0,0; a scene that wants it off centre wraps it in a group.
 */
const big = (name: string, size = 210) => shadow(5, emoji(name, 0, 0, size));

/**
 * Keyed by the card's id, which also ends the picture's path. The values are the arguments of
 * front: tone, scene and, if it differs from the tone, the ribbon. Card 1002 is orange with a red
 * ribbon, while 1003 leaves the third out and gets a blue one. The scene's 0,0 lies 100 above the
 * card's centre.
 */
const FACES: Record<number, Parameters<typeof front>> = {
  1001: ['red', [emoji('four-leaf-clover', -92, 58, 110), die(6, 6, -4, 2.3, 12), emoji('sparkles', 100, -80, 70)]],
  1002: [
    'orange',
    [coin(-108, -62, 58), coin(106, -78, 48), big('money-bag'), coin(-88, 76, 78), coin(96, 66, 88)],
    'red',
  ],
  1003: ['blue', [big('sleeping-face', 200), emoji('hot-beverage', -100, 76, 96)]],
  1004: ['pink', [group({ x: 36, y: -22 }, big('bullseye', 200)), thrownDie(WHITE_DIE, -62, 52, 1.15)]],
  1005: [
    'green',
    [
      track(84, [undefined, undefined, undefined, GOLD.light], 72),
      hop(-64, -30, 108, 34, 120, '#fff', 9),
      posedPawn(RED, -104, 92, 2.5, -6),
      star(111, 84, 24, { fill: '#fff', stroke: GOLD.lip }),
    ],
    'red',
  ],
  1006: ['blue', [group({ x: -34, y: -6 }, big('high-voltage', 230)), rosette('×?', 78, 52, 66)]],
  1007: ['violet', [emoji('construction', -86, 72, 110), group({ x: 20, y: -12 }, big('rocket'))]],
};

/**
 * The twelve sparkles ring the middle at a distance of 118, clear of the disc, whose stroke ends
 * at 92 + 3.5 = 95.5.
 */
const back = (tone: Tone) =>
  card(
    inset(18, { fill: radial(TONES[tone].light, TONES[tone].lip), stroke: GOLD.lip, width: 3 }),
    inset(40, { stroke: fade('#fff', 0.35), width: 3, dash: '2 12' }),
    around(0, 0, 12, sparkle(0, -118, 12, GOLD.light)),
    circle(0, 0, 92, { fill: darken(TONES[tone].lip, 0.2), stroke: GOLD.light, width: 7 }),
    lettering('?', 0, 0, 150),
    corners,
  );

/** At a cell's size the ornaments would be mud, so this back has only its question mark. */
const marker = (tone: Tone, lean: number) =>
  skeleton({
    parts: {
      glow: light(66, GOLD.light),
      card: centred(
        48,
        shadow(
          1,
          rect(-14, -19, 28, 38, 6, {
            fill: vertical(TONES[tone].light, TONES[tone].base),
            stroke: GOLD.light,
            width: 3,
          }),
        ),
        lettering('?', 0, 0, 27, TONES[tone].lip),
      ),
      glint: { picture: SPARK, x: 13, y: 16 },
    },
    animations: {
      animation: [
        1.8,
        { glow: pulse(1.15, 0.9), card: { y: [0, 3, 0], angle: [lean, -lean / 2, lean] }, glint: twinkle() },
      ],
    },
  });

/** The moment at which the turning card is seen edge on. */
const EDGE_ON = 0.17;
/**
 * The sparks start at the very moment of the swap, so they seem to burst from the turn.
 */
const sparks = scatter('spark', [SPARK], 16, 400, { scale: 2, during: [EDGE_ON, 0.65] });
/**
 * Two keys only 0.001 apart make a switch instead of a fade. The back has the opposite pair, and
 * as the card's scaleX is 0 at that moment, the exchange isn't seen.
 */
const afterTheTurn = { alpha: { [EDGE_ON]: 0, [EDGE_ON + 0.001]: 1 } };

/**
 * Back, face, name and words hang from the pictureless card part, so scaling that one part turns
 * them all together. Its width falls to 0 at EDGE_ON and springs back by 0.27, while the height
 * swells to 1.08. The rays need their alpha of 0 after the spread, and stay hidden until the turn.
 * The parts and the motions of the sparks must both be spread in, since the motions refer to those
 * parts.
 */
const brand = skeleton<string>({
  parts: {
    rays: { ...sunburst(760), alpha: 0 },
    ...sparks.parts,
    card: {},
    back: { picture: alone({ ...back('violet'), density: 0.75 }), parent: 'card' },
    face: { picture: { ...card(inset(13, COLORS.paper)), density: 0.25 }, parent: 'card' },
    name: { parent: 'card', y: CARD.nameY },
    words: { parent: 'card', y: CARD.wordsY },
  },
  animations: {
    animation: [
      2.85,
      {
        rays: { ...spin(-40), alpha: { [EDGE_ON]: 0, 0.26: 0.9 } },
        card: {
          scaleX: { 0: 0.2, 0.09: [1, 'backOut'], [EDGE_ON]: [0, 'quadIn'], 0.27: [1, 'backOut'] },
          scaleY: { 0: 0.2, 0.09: [1, 'backOut'], [EDGE_ON]: 1.08, 0.27: 1 },
        },
        back: { alpha: { [EDGE_ON]: 1, [EDGE_ON + 0.001]: 0 } },
        face: afterTheTurn,
        name: afterTheTurn,
        words: afterTheTurn,
        ...sparks.motions,
      },
    ],
  },
});

/**
 * The two markers rock in opposite directions: violet goes through 10, -5, 10 degrees and pink
 * through -10, 5, -10. A new entry in FACES gets its picture here without further change.
 */
export default {
  ...each(Object.entries(FACES), ([id, face]) => [
    `ui/gui/ludoNew/texture/card/event-card-${id}`,
    alone(front(...face)),
  ]),
  [CardSpine.brand]: brand,
  [CardSpine.violetMarker]: marker('violet', 10),
  [CardSpine.pinkMarker]: marker('pink', -10),
} satisfies ArtTable;
