/** The pages of the level packs: a coloured panel, a ribbon for the title, and a treasure on top of it. */
import { thrownDie, WHITE_DIE } from '../board/figures';
import { brimming, coin, gem, heap, stack } from '../catalog/heaps';
import {
  alone,
  cast,
  clip,
  darken,
  each,
  emoji,
  fade,
  gloss,
  group,
  halo,
  type Markup,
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
  tiltedEmoji,
  under,
  vertical,
} from '../lib';

/**
 * Only the canvas takes this size. The panel, ribbon and sparkles use fixed coordinates made for
 * 640, so changing it alone would crop or shift the page.
 */
const SIZE = 640;

const hero = (name: string, size = 170) => emoji(name, 0, 0, size);
/**
 * Moves the same shapes to either side without mirroring them, so an offset inside them keeps its
 * direction: in fewCoins the loose coin at 30 lands at -82 and at 142.
 */
const onBothSides = (x: number, shapes: Markup) => [-x, x].map((side) => group({ x: side }, shapes));

const fewCoins = onBothSides(112, [stack(0, 62, 4), coin(30, 58, 46)]);
/**
 * The taller inner stacks come second and so are painted over the outer ones.
 */
const manyCoins = [onBothSides(150, stack(0, 66, 4)), onBothSides(104, stack(0, 64, 8))];
const goldHills = onBothSides(116, heap('coin', 4, 62, 48));
const gems = onBothSides(112, heap('gem-stone', 2, 56, 60));
/**
 * The grade goes straight to the heap drawing; the pages below use 2, 4 and 5.
 */
const chest = (grade: number) => group({ y: 6, scale: 1.3 }, brimming(grade, 'coin'));

/** The panel's colours, the ribbon's, and the treasure, drawn about its middle. */
const PAGES: [panel: Shades, ribbon: Shades, treasure: Markup][] = [
  [TONES.blue, TONES.orange, [fewCoins, hero('wrapped-gift')]],
  [TONES.green, TONES.red, [fewCoins, hero('package'), tiltedEmoji('four-leaf-clover', 56, -30, 96, 14)]],
  [
    TONES.pink,
    TONES.violet,
    [tiltedEmoji('balloon', -104, -8, 124, -14), thrownDie(WHITE_DIE, 112, 34, 0.74, 12), hero('party-popper')],
  ],
  [TONES.violet, TONES.pink, [gems, hero('confetti-ball', 176)]],
  [TONES.orange, TONES.red, [fewCoins, hero('money-bag')]],
  [METALS.platinum, TONES.orange, [fewCoins, chest(2)]],
  [TONES.red, TONES.violet, [goldHills, hero('trophy')]],
  [TONES.violet, TONES.red, [manyCoins, hero('crown', 180)]],
  [TONES.blue, TONES.red, [goldHills, chest(4)]],
  [METALS.midnight, TONES.pink, [goldHills, chest(5), emoji('crown', 0, -50, 76), gem(-164, 58), gem(164, 58)]],
  [
    TONES.pink,
    TONES.blue,
    [tiltedEmoji('balloon', -108, -4, 124, -16), tiltedEmoji('balloon', 108, -4, 124, 16), hero('wrapped-gift')],
  ],
];

/**
 * Page coordinates and a size. The last three lie below the inset field, which ends at y 524, and
 * above the panel's foot at 624.
 */
const TWINKLES = [
  [176, 70, 13],
  [462, 52, 16],
  [506, 120, 9],
  [60, 566, 11],
  [584, 580, 14],
  [116, 596, 7],
] as const;

/**
 * Paints from back to front: the gold lip reaches 14 units below the face, the rays are clipped to
 * the face, and the gold outline follows them so that no ray crosses it. The dark inset comes
 * last.
 */
function panel({ light, base, lip }: Shades): Markup {
  const face = (style: Parameters<typeof rect>[5]) => rect(10, 96, 620, 528, 44, style);
  return [
    rect(7, 110, 626, 528, 46, METALS.gold.lip),
    face(vertical(light, [0.35, base], darken(base, 0.2))),
    clip(face('#fff'), group({ opacity: 0.35 }, rays(320, 130, 620, '#fff', 18))),
    face({ stroke: vertical(METALS.gold.light, METALS.gold.base), width: 7 }),
    rect(24, 232, 592, 292, 30, fade(lip, 0.55)),
  ];
}

/**
 * Only the left tail is drawn; the mirror at 320, half the page width, supplies the right one. The
 * band starts at x 102 and so hides the tails' inner ends, which reach 130.
 */
const ribbon = (tone: Shades): Markup =>
  shadow(
    3,
    mirrored(
      320,
      path('M130,174H52L76,202L52,230H130z', { fill: darken(tone.base, 0.22), stroke: tone.lip, width: 3 }),
    ),
    rect(102, 158, 436, 68, 16, cast(tone, 3)),
    gloss(110, 163, 420, 26, 11, 0.35),
  );

export default under(
  'ui/gui/shop/texture/giftGrade',
  each(PAGES, ([colours, band, treasure], index) => {
    // The order matters: the ribbon follows the treasure and covers its foot. A treasure is
    // centred at y 90, so a hero of size 170 reaches about 175, while the band begins at 158.
    const page = svg(
      SIZE,
      SIZE,
      panel(colours),
      halo(320, 100, 100, '#FFF3B0'),
      group({ x: 320, y: 90 }, shadow(4, treasure)),
      ribbon(band),
      TWINKLES.map(([x, y, r]) => sparkle(x, y, r)),
    );
    // Names count from one, so the place in PAGES decides the name: the first entry becomes
    // gift-grade-1 and the eleventh gift-grade-11. Inserting a page in the middle renames those
    // after it.
    return [`gift-grade-${index + 1}`, alone(soft(page, 1.25))];
  }),
);
