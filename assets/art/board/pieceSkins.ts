/** Every piece is a pawn in its camp's colour; a skin changes its head and its trim. */
import {
  type Animation,
  around,
  blur,
  COLORS,
  centred,
  circle,
  each,
  ellipse,
  emoji,
  fade,
  group,
  halo,
  horizontal,
  type Markup,
  type Motion,
  mix,
  type Picture,
  path,
  type SkeletonArt,
  type Style,
  skeleton,
  sparkle,
  sphere,
  spin,
  star,
  svg,
  TONES,
} from '../lib';
import { CAMP_LOOKS, type CampLook } from './camps';

/**
 * Draws a pawn from a skin and a camp's look, and turns a skin into an animated skeleton.
 * `pieceSkeleton` draws the pawn once per camp and hands each picture to `animationsOf`, so a
 * piece's colour is chosen by the animation that plays, not by its parts. The drawings measure y
 * downwards, the skeleton's positions upwards.
 */
const HEADS = {
  ball: (style: Style) => circle(0, -1, 12.5, style),
  disc: (style: Style) => circle(0, -2, 16, style),
  // Three points with an inner ratio of 1 put six corners at the same distance, which makes a
  // hexagon.
  gem: (style: Style) => star(0, -2, 17.5, style, 3, 1),
  rosette: (style: Style) => star(0, -2, 18.5, style, 10, 0.84),
  shield: (style: Style) => path('M0,-20Q8,-16 16,-16V-3Q16,10 0,17Q-16,10 -16,-3V-16Q-8,-16 0,-20z', style),
};

export interface PieceSkin {
  head: keyof typeof HEADS;
  /**
   * Name of the emoji on the head. Without one the head gets a small highlight instead.
   */
  motif?: string;
  /**
   * Gives the piece a yellow outline in place of the white one.
   */
  gilt?: boolean;
}

/**
 * The ids also name the pictures made from these entries: an entry added here gets both a skeleton
 * and a collection icon.
 */
export const PIECE_SKINS: Record<number, PieceSkin> = {
  105000: { head: 'ball' },
  105001: { head: 'disc', motif: 'star' },
  105002: { head: 'disc', motif: 'sparkling-heart' },
  105003: { head: 'disc', motif: 'four-leaf-clover' },
  105004: { head: 'disc', motif: 'soccer-ball' },
  105005: { head: 'gem', motif: 'crescent-moon' },
  105006: { head: 'gem', motif: 'fire' },
  105007: { head: 'gem', motif: 'snowflake' },
  105008: { head: 'gem', motif: 'high-voltage' },
  105009: { head: 'rosette', motif: 'cherry-blossom' },
  105010: { head: 'rosette', motif: 'crown', gilt: true },
  105011: { head: 'gem', motif: 'gem-stone', gilt: true },
  105012: { head: 'shield', motif: 'crossed-swords', gilt: true },
  105013: { head: 'rosette', motif: 'sun-with-face' },
  105014: { head: 'disc', motif: 'anchor', gilt: true },
  105015: { head: 'shield', motif: 'dragon-face', gilt: true },
  105016: { head: 'shield', motif: 'lion', gilt: true },
  105017: { head: 'shield', motif: 'eagle', gilt: true },
};

/**
 * The lower edge from (-17,-8) to (17,-8) is repeated in the shading inside `pawn`, so change the
 * two together.
 */
const BODY = 'M-6,-30C-7,-21 -17,-17 -17,-8C-17,2 17,2 17,-8C17,-17 7,-21 6,-30z';
const PLINTH = 'M-20,-8V-2C-20,10 20,10 20,-2V-8z';
/**
 * Heads are drawn about their own centre and lifted here, onto the neck of the body.
 */
const HEAD_Y = -37;

/** A pawn that stands on (0, 0). */
export function pawn({ head, motif, gilt }: PieceSkin, look: CampLook): Markup {
  const { light, base, lip } = look;
  // Body and head are stroked together before either is filled, so the outline runs round the
  // whole piece and not across the neck. Half of each stroke lies outside the shape: 2.8 dark
  // under 1.8 light leaves 1 unit of dark rim showing.
  const silhouette = (style: Style) => [path(BODY, style), group({ y: HEAD_Y }, HEADS[head](style))];
  const face = motif
    ? [circle(0, -2, 11, fade('#fff', 0.92)), emoji(motif, 0, -2, 19)]
    : group({ x: -4, y: -5, angle: -35 }, ellipse(0, 0, 4, 2.5, fade('#fff', 0.8)));
  // Painted from back to front: the plinth, both outlines, the body with its shading and the
  // camp's mark, and last the head with its face, which overlaps the neck.
  return [
    // The plinth is all that shows of a piece under another, so it carries the colour.
    path(PLINTH, { fill: horizontal([0, base], [0.3, light], [1, base]), stroke: lip, width: 1.2 }),
    // The dark rim keeps a piece visible on white cells, the light one on its own colour.
    silhouette({ stroke: fade(lip, 0.85), width: 5.6 }),
    silhouette({ stroke: gilt ? TONES.yellow.light : '#fff', width: 3.6 }),
    path(BODY, horizontal([0, base], [0.3, light], [0.7, base], [1, mix(base, lip, 0.6)])),
    path('M-17,-8C-17,2 17,2 17,-8C12,-2 -12,-2 -17,-8z', fade(lip, 0.7)),
    ellipse(0, -27, 7.5, 3.5, fade(lip, 0.6)),
    group({ y: -13 }, look.mark(4.6, '#fff')),
    group({ y: HEAD_Y }, HEADS[head](sphere(light, [0.6, base], [1, mix(base, lip, 0.7)])), face),
  ];
}

/**
 * `foot` is where the pawn's (0, 0) falls, measured from the top. The 9 units below it hold the
 * plinth, which dips to 7, and its stroke.
 */
const PICTURE = { width: 48, height: 72, foot: 63 };
/** The foot stands this far below the cell's centre. */
const FOOT = -13;
/**
 * Keyframes are shares of this length, so the landing at 0.85 comes after about 0.11 seconds.
 */
const HOP_SECONDS = 0.13;

const pawnPicture = (skin: PieceSkin, look: CampLook): Picture => ({
  ...svg(PICTURE.width, PICTURE.height, group({ x: PICTURE.width / 2, y: PICTURE.foot }, pawn(skin, look))),
  density: 2,
});

const SHADE = svg(52, 26, blur(2, ellipse(26, 13, 21, 6, fade(COLORS.well, 0.25))));

/** Marks a piece that can be tapped. */
export const MOVABLE_RING = centred(
  72,
  halo(0, 0, 36, '#FFF3A0'),
  circle(0, 0, 28, { stroke: '#fff', width: 9 }),
  circle(0, 0, 28, { stroke: TONES.yellow.light, width: 6 }),
  circle(0, 0, 28, { stroke: TONES.orange.base, width: 6, dash: '9 13' }),
);

const STARS = centred(
  64,
  around(0, 0, 5, sparkle(0, -24, 7, { fill: TONES.yellow.light, stroke: TONES.yellow.lip, width: 1 })),
);

type PartName = 'ring' | 'shade' | 'body' | 'stars';

/**
 * The picture travels in the body's motion because the body part has none of its own. Each
 * animation therefore has to include `body(...)`, even `qizi`, in which nothing moves; otherwise
 * it would not set the camp's picture.
 */
function animationsOf(picture: Picture): Record<string, Animation<PartName>> {
  // The picture is spread last, so a motion cannot replace it.
  const body = (motion: Motion = {}): Motion => ({ ...motion, picture });
  // Turns heights above the resting foot into positions: lift(0, 7, 0) gives -13, -6, -13.
  const lift = (...heights: number[]) => heights.map((height) => FOOT + height);
  // Width and height change in opposite directions, so the pawn seems to keep its bulk when it
  // squashes or stretches. In `jump` the squash peaks at 0.85, the moment the foot touches down,
  // and both scales are back at 1 by the end.
  return {
    qizi: [1, { body: body() }],
    jump: [
      HOP_SECONDS,
      {
        body: body({
          y: { 0: FOOT, 0.45: [FOOT + 22, 'quadOut'], 0.85: [FOOT, 'quadIn'] },
          scaleX: { 0: 1, 0.3: 0.92, 0.85: 1.16, 1: 1 },
          scaleY: { 0: 1, 0.3: 1.14, 0.85: 0.84, 1: 1 },
        }),
        shade: { scale: [1, 0.7, 1] },
      },
    ],
    light: [
      0.7,
      {
        body: body({ y: lift(0, 7, 0), scaleX: [1.1, 1.04, 1.1], scaleY: [1, 1.14, 1] }),
        ring: { ...spin(-90), alpha: 1 },
      },
    ],
    kill: [
      0.4,
      {
        body: body({
          scaleX: { 0: 1, 0.12: 1.5, 0.4: 0.9, 1: 1 },
          scaleY: { 0: 1, 0.12: 0.35, 0.4: 1.15, 1: 1 },
          y: { 0.12: FOOT, 0.5: FOOT + 26, 1: FOOT },
          angle: [0, 0, 28, -22, 12, 0],
        }),
        stars: { scale: [0.3, 1.5], angle: [0, 140], alpha: { 0: 1, 0.7: 1, 1: 0 }, ease: 'quadOut' },
      },
    ],
    fuhuo: [
      0.4,
      {
        body: body({ scaleX: [1.35, 0.88, 1.06, 1], scaleY: [0.6, 1.2, 0.95, 1] }),
        stars: { y: 0, scale: [0.4, 1.1], alpha: [1, 0] },
      },
    ],
  };
}

/**
 * Animation names join the motion and the camp's letter, as in `jump_` plus the letter. The
 * letters must differ between camps, or a later camp would overwrite an earlier one.
 */
export function pieceSkeleton(skin: PieceSkin): SkeletonArt {
  const animations = CAMP_LOOKS.flatMap((look) =>
    Object.entries(animationsOf(pawnPicture(skin, look))).map(
      ([name, animation]) => [`${name}_${look.letter}`, animation] as const,
    ),
  );
  // The body's anchor is 1 - 63 / 72 = 0.125 up from the bottom of its picture, exactly at the
  // foot, so scaling and tilting leave the foot in place. The ring and the stars start invisible
  // and show only in animations that raise their alpha.
  return skeleton<PartName>({
    parts: {
      ring: { picture: MOVABLE_RING, y: -3, alpha: 0 },
      shade: { picture: SHADE, y: FOOT - 3 },
      body: { anchor: [0.5, 1 - PICTURE.foot / PICTURE.height], y: FOOT },
      stars: { picture: STARS, y: 14, alpha: 0 },
    },
    animations: each(animations, (entry) => entry),
  });
}
