/** Avatar frames: 140 units square, round a portrait 100 across. */
import props from '../../config/game/PropsList.json';
import {
  type ArtTable,
  alone,
  around,
  blur,
  COLORS,
  cast,
  centred,
  circle,
  crown,
  diagonal,
  each,
  ellipse,
  emoji,
  fade,
  glint,
  group,
  jewel,
  type Markup,
  METALS,
  type Motion,
  mirrored,
  path,
  pearl,
  polar,
  pulse,
  RANKS,
  type Shades,
  type SkeletonArt,
  shadow,
  skeleton,
  soft,
  spin,
  star,
  TONES,
  times,
  twinkle,
  wings,
} from '../lib';

const SIZE = 140;
/**
 * The middle line of the band. Its outer stroke is 11 wide and so covers 47.5 to 58.5, which hides
 * the portrait's edge at 50.
 */
const RADIUS = 53;
/**
 * The ranks take the ids from here upwards in FRAMES. Six fit before 102019; a seventh would be
 * replaced by the entry written there after the spread.
 */
const FIRST_CREST = 102013;

/**
 * Behind is drawn before the band and front after it; both may be left out.
 */
interface Frame {
  band: Shades;
  behind?: Markup;
  front?: Markup;
  /** What makes it an animated frame: its light, and how that light moves. */
  aura?: readonly [shapes: Markup, motion: Motion];
}

/**
 * The lighter stroke of 7.5 lies on the darker one of 11, which leaves a rim of 1.75 on either
 * side. The white arc, from -70 to -25 degrees, is a highlight at the upper left.
 */
const ring = ({ light, base, lip }: Shades) => [
  circle(0, 0, RADIUS, { stroke: lip, width: 11 }),
  circle(0, 0, RADIUS, { stroke: diagonal(light, base, light, base), width: 7.5 }),
  path(`M${polar(0, 0, RADIUS, -70)}A${RADIUS},${RADIUS} 0 0 1 ${polar(0, 0, RADIUS, -25)}`, {
    stroke: '#fff',
    width: 2.5,
    opacity: 0.75,
  }),
];

/** An emoji that sits on the band; 0 degrees is the top. */
const charm = (name: string, degrees: number, size: number, distance = RADIUS) =>
  emoji(name, ...polar(0, 0, distance, degrees), size);

/**
 * One pearl at the top of the band is repeated round the centre, so 12 of them stand 30 degrees
 * apart.
 */
const studs = (count: number, metal: Shades) => around(0, 0, count, pearl(0, -RADIUS, 3, metal));

/**
 * Only one half is drawn, and mirrored about x 0 makes the other. The star at the bottom covers
 * the place where the halves meet.
 */
function laurel(metal: Shades): Markup {
  const leaf = (angle: number) =>
    group({ x: RADIUS + 1, angle }, path('M0,0Q-8,-10 0,-21Q8,-10 0,0z', cast(metal, 1.3)));
  // Seven pairs of leaves, 18 degrees apart, climb from -28 to 80 degrees. The two leaves of a
  // pair lean apart by 52 degrees.
  const sprigs = times(7, (index) => group({ angle: index * 18 - 28 }, leaf(-18), leaf(34)));
  return [mirrored(0, sprigs), star(0, 55, 13, cast(metal))];
}

/** Grander with each rank. */
const crest = ([metal, stone]: (typeof RANKS)[number], rank: number): Frame => ({
  band: metal,
  behind: rank > 0 && wings(45, 24, 31, Math.min(rank + 1, 4), metal, 16),
  front: [
    studs(rank > 2 ? 12 : 4, metal),
    mirrored(0, path('M0,46L30,44L24,53L28,60L0,63z', cast(metal))),
    jewel(0, 54, 11, stone),
    rank > 3 ? crown(-45, 33, rank > 4 ? METALS.gold : metal, stone) : rank > 1 && star(0, -55, 12, cast(metal)),
  ],
});

/**
 * The stroke reaches from 56.5 to 63.5, past the band's outer edge at 58.5, so light shows round a
 * frame drawn over it.
 */
const glowing = (color: string) => blur(3.5, circle(0, 0, RADIUS + 7, { stroke: color, width: 7 }));
const comets = (color: string) => [glowing(fade(color, 0.5)), blur(2, around(0, 0, 3, ellipse(0, -60, 17, 5, color)))];
/**
 * The flames grow from the middle of the band, and scale shrinks them towards that root. A second
 * layer at 0.68 therefore sits inside the first as its brighter core.
 */
const flames = (color: string, scale: number) =>
  around(
    0,
    0,
    14,
    group({ y: -RADIUS, scale }, path('M-11,0Q-12,-9 -3,-12Q-3,-15 3,-17Q2,-11 8,-9Q13,-5 11,0z', color)),
  );
/**
 * Five zigzags, 72 degrees apart, with gaps between them.
 */
const bolts = around(
  0,
  0,
  5,
  path('M-26,-56L-15,-65L-9,-57L1,-68L8,-58L17,-64L25,-56', { stroke: '#C9F4FF', width: 2.5 }),
);

/**
 * Keys that are whole numbers are walked in ascending order, wherever they are written, and the
 * numbering of the plain frames below rests on that. A spin should end on a picture like the one
 * it began with: nine stars stand 40 degrees apart, so -80 moves them on by two places, and 14
 * flames do the same with -360 / 7.
 */
const FRAMES: Record<number, Frame> = {
  102000: { band: TONES.yellow },
  102001: {
    band: TONES.green,
    front: [
      mirrored(0, charm('herb', 122, 38), charm('four-leaf-clover', 158, 22)),
      charm('seedling', 0, 28, 56),
      charm('lady-beetle', -52, 22),
    ],
  },
  102002: {
    band: TONES.blue,
    front: [
      charm('spouting-whale', -132, 40),
      charm('tropical-fish', 130, 34),
      charm('spiral-shell', 178, 24),
      charm('bubbles', 45, 30, 58),
    ],
  },
  102003: {
    band: { ...TONES.orange, base: TONES.pink.base },
    front: [
      charm('sun', 42, 40, 58),
      charm('palm-tree', -122, 46),
      charm('cloud', 66, 26),
      charm('hibiscus', -158, 22),
    ],
  },
  102004: {
    band: TONES.pink,
    front: [
      [-62, 22],
      [-38, 34],
      [-14, 20],
      [112, 22],
      [138, 36],
      [166, 24],
    ].map(([degrees = 0, size = 0]) => charm('cherry-blossom', degrees, size)),
  },
  102005: {
    band: METALS.diamond,
    behind: around(
      0,
      0,
      16,
      path('M-7,-54L0,-68L7,-54z', cast({ ...METALS.diamond, light: '#fff', base: '#BFE9FF' }, 1)),
    ),
    front: [charm('snowflake', -45, 32), charm('snowman-without-snow', 135, 40)],
  },
  102006: {
    band: TONES.red,
    front: [studs(16, METALS.gold), crown(-43, 38, METALS.gold, TONES.red), jewel(0, 54, 11, TONES.blue)],
    aura: [comets('#FFD75E'), spin()],
  },
  102007: {
    band: METALS.gold,
    behind: wings(45, 24, 31, 4, METALS.silver, 16),
    front: [
      charm('trophy', 180, 36, 50),
      [-22, 0, 22].map((degrees) => star(...polar(0, 0, 55, degrees), degrees ? 8 : 12, cast(METALS.gold))),
    ],
    aura: [glowing(COLORS.gold), { alpha: [0.3, 1, 0.3] }],
  },
  102008: { band: METALS.bronze, front: laurel(METALS.bronze) },
  102009: { band: METALS.silver, front: laurel(METALS.silver) },
  102010: {
    band: METALS.gold,
    front: [laurel(METALS.gold), jewel(0, -54, 9, TONES.red)],
    aura: [comets('#FFF3B0'), spin(360)],
  },
  102011: {
    band: TONES.violet,
    front: [charm('crescent-moon', -42, 36), charm('star', 136, 34)],
    aura: [[glowing('#B48CFF'), around(0, 0, 9, star(0, -63, 6, '#FFF3B0'))], spin(-80)],
  },
  102012: {
    band: TONES.pink,
    front: [
      circle(0, 0, RADIUS, { stroke: '#fff', width: 6.5, dash: '5 15.8' }),
      charm('lollipop', -130, 40),
      charm('candy', 45, 32),
      charm('cupcake', 140, 32),
    ],
  },
  ...each(RANKS, (rank, index) => [String(FIRST_CREST + index), crest(rank, index)]),
  102019: {
    band: { light: '#8FE0FF', base: '#2F49D6', lip: '#18206E' },
    front: [mirrored(0, charm('high-voltage', 128, 38)), charm('cloud', 0, 34, 57)],
    aura: [
      [glowing('#3FA9FF'), bolts],
      { angle: [0, 40, 15, 62, 25, 50, 0], alpha: [1, 0.5, 1, 0.7, 1, 0.4, 1], ease: 'constant' },
    ],
  },
  102020: {
    band: { light: '#FFB85C', base: '#D6281E', lip: '#6E0F12' },
    front: charm('fire', 180, 36, 50),
    aura: [
      [flames('#F5541A', 1), flames('#FFD23E', 0.68)],
      { ...spin(-360 / 7), scale: [1, 0.94, 1, 0.95, 1, 0.93, 1] },
    ],
  },
};

/**
 * The aura is left out, because the still icon puts it underneath while the animation moves it as
 * a part of its own.
 */
const body = ({ band, behind, front }: Frame) => [behind, shadow(1.5, ring(band)), front && shadow(1.5, front)];

/**
 * The light and the frame are separate parts, so the aura can turn or flicker while the frame only
 * pulses. The three glints lie about 53 from the centre, on the band, and twinkle a third of the
 * cycle apart. The aura's canvas is 10 wider than the frame's to give the glow room.
 */
function animated(frame: Frame, [light, motion]: NonNullable<Frame['aura']>): SkeletonArt {
  return skeleton({
    parts: {
      aura: soft(centred(SIZE + 10, light), 1.25),
      frame: centred(SIZE, body(frame)),
      first: { picture: glint(28), x: -38, y: 38 },
      second: { picture: glint(28), x: 50, y: 16 },
      third: { picture: glint(28), x: -24, y: -48 },
    },
    animations: {
      animation: [
        2.4,
        { aura: motion, frame: pulse(1.01), first: twinkle(), second: twinkle(0.33), third: twinkle(0.66) },
      ],
    },
  });
}

const table: ArtTable = {};
// Each id needs a row in PropsList.json: the lookup of getWay below throws for one that has none.
for (const [id, frame] of Object.entries(FRAMES)) {
  // A still icon shows the aura too, beneath the frame; without one, the undefined is passed on as
  // an empty layer.
  const icon = centred(SIZE, frame.aura?.[0], body(frame));
  // Every player comes by these, so that they are seen the most.
  const comesByLevel = props[id as keyof typeof props].getWay.startsWith('Reach level');
  table[`ui/gui/common/texture/props/icon-prop-${id}`] = comesByLevel ? { ...icon, sheet: 'levels' } : alone(icon);
  // Only frames with an aura get a skeleton, under the address that the catalog's test builds for
  // rows that name an animation.
  if (frame.aura) table[`prop/sp-prop-${id}`] = animated(frame, frame.aura);
}

// The plain frames also go by their number, from 0.
for (const [index, frame] of Object.values(FRAMES)
  .filter(({ aura }) => !aura)
  .entries()) {
  // The number is the place among the plain frames, not part of the id: 102005 is 5, but 102008 is
  // 6, since 102006 and 102007 have auras. Giving a plain frame an aura, or adding one between
  // others, renumbers those that follow.
  table[`ui/gui/ludo/texture/panel/main/sp-frame-${index}`] = centred(SIZE, body(frame));
}

export default table;
