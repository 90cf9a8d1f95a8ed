/** Every board is the same drawing in other colours, with other things lying about. */

import { BOARD_SIZE } from '@/game/board/boardArt';
import { ResOfGrid } from '@/game/board/boardPictures';
import { NestGridQuadrantOfCamp, NestQuadrant, PosOfGrid, RotationOfGrid } from '@/game/rules/geometry';
import { ALL_GRIDS, isNestGrid, ofCamp } from '@/game/rules/LudoHelper';
import {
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
  lighten,
  type Markup,
  METALS,
  mix,
  outline,
  type Picture,
  path,
  place,
  polygon,
  radial,
  rect,
  type Shades,
  shadow,
  soft,
  sparkle,
  star,
  svg,
  TONES,
  times,
  vertical,
} from '../lib';
import { CAMP_LOOKS, type CampLook, CELL } from './camps';
import { gameHall } from './gameHall';
import { GOLD } from './sparks';

/**
 * One row holds the differences between boards; the geometry stays fixed in the functions below.
 * boardParts hands the row to them and gets back pictures by name. A setting replaces the room's
 * gradient and diamonds, ornate adds studs and gilt lines, and without a wash the camps keep their
 * usual colours.
 */
export interface BoardSkin {
  /** The room, from its centre to its edge. */
  room: readonly [string, string];
  /** Drawn over the whole room. */
  setting?: Markup;
  /**
   * The lip is the outermost edge and also the thin line round the cells, the base is the face of
   * the frame, and the light is a stripe set into it. The light also rims the centre medal, and on
   * ornate boards the yards.
   */
  frame: Shades;
  /** Plain cells, and what shows between them. */
  tile: string;
  /**
   * It does more than fill the gaps: a quarter of it is mixed into the edge of plain tiles, and on
   * boards that are not ornate a darker shade of it colours the safe star.
   */
  grout: string;
  /** Emoji: the first lies on the centre, the others in the yards. */
  motifs: readonly [string, ...string[]];
  /** Studs on the frame and a gilt line round the yards. */
  ornate?: boolean;
  /** Mixed into the four camp colours. */
  wash?: readonly [color: string, amount: number];
}

// biome-ignore format: one row per board
export const BOARD_SKINS: Record<number, BoardSkin> = {
  104000: { room: [COLORS.glow, COLORS.night], frame: GOLD, tile: COLORS.paper, grout: '#CFC5EC', motifs: ['crown'], setting: gameHall },
  104001: { room: ['#3E9B55', '#0F3D2A'], frame: METALS.wood, tile: '#FBFFEF', grout: '#B4DC96', motifs: ['sunflower', 'tulip', 'lady-beetle', 'blossom', 'butterfly'] },
  104002: { room: ['#C9772E', '#4A1E1B'], frame: { light: '#FFDFA0', base: '#DDA04E', lip: '#8F5A1E' }, tile: '#FFF5DC', grout: '#E0B878', motifs: ['sun', 'cactus', 'amphora', 'palm-tree', 'scorpion'], wash: ['#C98A3C', 0.12] },
  104003: { room: ['#1686C4', '#06224F'], frame: { light: '#8FF0F0', base: '#1FB4CC', lip: '#0C6584' }, tile: '#F2FDFF', grout: '#94D6EA', motifs: ['spiral-shell', 'tropical-fish', 'octopus', 'crab', 'dolphin'] },
  104004: { room: ['#5C8FD6', '#182659'], frame: { light: '#FFFFFF', base: '#A9DBFA', lip: '#5A8FC7' }, tile: '#FFFFFF', grout: '#B5D4F2', motifs: ['snowflake', 'snowman', 'penguin', 'evergreen-tree', 'gloves'], wash: ['#DFF1FF', 0.14] },
  104005: { room: ['#D9579F', '#4F1259'], frame: TONES.pink, tile: '#FFF7FB', grout: '#FFBEDD', motifs: ['doughnut', 'lollipop', 'candy', 'cupcake', 'soft-ice-cream'], wash: ['#FFE3F1', 0.16] },
  104006: { room: ['#1F7A4A', '#06251F'], frame: { light: '#A9D65C', base: '#5B9427', lip: '#2F5714' }, tile: '#FAF6DC', grout: '#A3B56B', motifs: ['hibiscus', 'parrot', 'monkey-face', 'banana', 'tiger-face'], wash: ['#1F4D1A', 0.1] },
  104007: { room: ['#B8501F', '#3A1208'], frame: METALS.wood, tile: '#FFF6E8', grout: '#EDBE8C', motifs: ['maple-leaf', 'chestnut', 'fallen-leaf', 'hedgehog', 'red-apple'], wash: ['#B8501F', 0.08] },
  104101: { room: ['#8A2C8F', '#270A3A'], frame: { light: '#F0B98A', base: '#B86F3C', lip: '#6E3A18' }, tile: '#FFF7F2', grout: '#D6B3D9', motifs: ['rosette', 'musical-notes', 'rose'], ornate: true },
  104102: { room: ['#128A6A', '#04281F'], frame: METALS.silver, tile: '#F5FFF9', grout: '#9BD1B8', motifs: ['four-leaf-clover', 'green-heart', 'herb'], ornate: true },
  104103: { room: ['#2450C9', '#090F45'], frame: METALS.silver, tile: '#F5F9FF', grout: '#A5B9EE', motifs: ['gem-stone', 'ring', 'sparkles'], ornate: true },
  104104: { room: ['#B01F3F', '#35061C'], frame: GOLD, tile: '#FFF8F0', grout: '#EBB2A8', motifs: ['fleur-de-lis', 'rose', 'castle'], ornate: true },
  104105: { room: ['#A06C12', '#261303'], frame: { light: '#FFF6B8', base: '#F5BE2E', lip: '#96600A' }, tile: '#FFFAE3', grout: '#E3BD5B', motifs: ['crown', 'trophy', 'coin'], ornate: true, wash: ['#3A2200', 0.1] },
  104106: { room: ['#127C8C', '#04222E'], frame: GOLD, tile: '#F3FFFD', grout: '#8FD0CF', motifs: ['trident-emblem', 'anchor', 'compass'], ornate: true },
  104107: { room: ['#4A4763', '#0C0B17'], frame: TONES.red, tile: '#FFF9F4', grout: '#BDB5C9', motifs: ['dragon-face', 'fire', 'crossed-swords'], ornate: true },
  104201: { room: ['#3A1C8F', '#05031C'], frame: { light: '#7DF3FF', base: '#8A5CFF', lip: '#35198F' }, tile: '#40357F', grout: COLORS.well, motifs: ['ringed-planet', 'rocket', 'comet', 'flying-saucer', 'glowing-star'], ornate: true },
};

/**
 * 45.5 - 2.5 = 43, so neighbouring tiles leave a gap of 2.5 units in which the grout of the plate
 * shows.
 */
const TILE = CELL - 2.5;
/**
 * Six cells less a margin: 45.5 * 6 - 5 = 268.
 */
const YARD = CELL * 6 - 5;
const PLATE = 168;
const ROOM = { width: 720, height: 1680 };

/**
 * Tints a camp's three shades with the skin's wash and keeps its number, name and mark. The result
 * is a new object, because CAMP_LOOKS is shared by all the boards and must not take on the tint of
 * one of them.
 */
function washed(look: CampLook, { wash }: BoardSkin): CampLook {
  if (!wash) return look;
  return { ...look, light: mix(look.light, ...wash), base: mix(look.base, ...wash), lip: mix(look.lip, ...wash) };
}

/**
 * Centred on (0, 0), so squares of falling size drawn one after another become nested borders. The
 * order matters: a later, smaller square covers the middle of the one before.
 */
const square = (side: number, radius: number, style: Parameters<typeof rect>[5]) =>
  rect(-side / 2, -side / 2, side, side, radius, style);

/** Lit evenly from all sides, because the board turns. */
const tile = (centre: string, edge: string, ...marks: Markup[]) =>
  centred(46, square(TILE, 7, edge), square(TILE - 3, 6, radial([0.5, centre], [1, mix(centre, edge, 0.35)])), marks);

/**
 * The stroke has the colour of the fill and so widens the star by 2 units on every side.
 */
const softStar = (r: number, color: string) => star(0, 1, r, { fill: color, stroke: color, width: 4 });

/**
 * A skin with a setting returns early, so its two room colours are not used here; boardParts still
 * takes them for the centre medal.
 */
function room({ room: [centre, edge], setting }: BoardSkin): Picture {
  const { width, height } = ROOM;
  if (setting) return soft(svg(width, height, setting), 0.75);
  // Fifteen rows of seven diamonds, 120 units apart, with odd rows shifted by half a step. Index 8
  // is row 1, column 1, and lands on x = 120 + 60 = 180, y = 120. Rows 0 to 14 reach from y = 0 to
  // 1680, the full height.
  const diamonds = times(15 * 7, (index) => {
    const row = Math.floor(index / 7);
    return group(
      { x: (index % 7) * 120 + (row % 2) * 60, y: row * 120, angle: 45 },
      square(46, 8, fade('#fff', 0.035)),
    );
  });
  // Twice as wide as the room and centred on it, from x = -360 to 1080, so the picture shows only
  // the middle half of the gradient's width.
  const light = rect(-width / 2, 0, width * 2, height, 0, radial(centre, edge));
  return soft(svg(width, height, light, diamonds), 0.75);
}

/**
 * Paints from the outside in: lip, base, light stripe, then a thin lip and the grout round the
 * cells. Fifteen cells measure 682.5, so the grout square of 685.5 shows 1.5 units beyond them on
 * every side, and the lip another 1.5.
 */
function plate({ frame, grout, ornate }: BoardSkin): Picture {
  const edge = BOARD_SIZE / 2 - 7.5;
  // One row of nine studs along the top, from x = -304 to 304; around repeats it for the other
  // sides.
  const studs = times(9, (index) => circle((index - 4) * 76, -edge, 3, { fill: '#fff', stroke: frame.lip, width: 1 }));
  return centred(
    BOARD_SIZE,
    square(BOARD_SIZE, 30, frame.lip),
    square(BOARD_SIZE - 3, 29, frame.base),
    square(BOARD_SIZE - 12, 25, { stroke: frame.light, width: 5 }),
    square(CELL * 15 + 6, 19, frame.lip),
    square(CELL * 15 + 3, 18, grout),
    ornate && around(0, 0, 4, studs),
  );
}

/**
 * Expects a look that has already been washed. Only the motifs after the first are used, since the
 * first belongs to the centre.
 */
function yard(look: CampLook, skin: BoardSkin): Picture {
  const { light, base, lip, camp } = look;
  const [, ...things] = skin.motifs;
  const corner = YARD / 2 - 27;
  // The offset of 4.25 centres the set: the stripes run from x = -187 to 187. That width of 374
  // and the length of 400 both exceed the diagonal of the 264-unit yard, about 373, so the stripes
  // still cover it when turned by 45 degrees.
  const stripes = times(9, (index) => rect((index - 4.25) * 44, -200, 22, 400, 0, fade('#fff', 0.06)));
  const corners = NestQuadrant.map(([x, y], index) => {
    // Camp plus corner index makes the yards start at different motifs: with four things, camp 1
    // at corner 2 takes things[3]. A skin with a single motif leaves the list empty; the remainder
    // is then NaN, thing is undefined, and the corner falls back to the camp's mark.
    const thing = things[(camp + index) % things.length];
    // Emoji go only on the diagonal where x equals y. The other two corners keep the camp's mark,
    // so the yard can be told by shape as well as by colour.
    const shape = thing && x === y ? outline('#fff', 2, emoji(thing, 0, 0, 38)) : look.mark(10, fade('#fff', 0.55));
    return group({ x: x * corner, y: y * corner }, shape);
  });
  // The stripes are clipped to the same square as the coloured ground, or their long ends would
  // run over the rim. The pale plate comes after them and hides them where the pieces stand.
  return centred(
    YARD,
    square(YARD, 16, mix(base, lip, 0.35)),
    square(YARD - 4, 14, radial([0.45, light], [1, mix(light, base, 0.85)])),
    clip(square(YARD - 4, 14, '#fff'), group({ angle: 45 }, stripes), group({ angle: -45 }, stripes)),
    skin.ornate && square(YARD - 16, 10, { stroke: skin.frame.light, width: 2 }),
    square(PLATE + 12, 40, fade(lip, 0.35)),
    square(PLATE, 34, { fill: skin.tile, stroke: skin.ornate ? skin.frame.light : '#fff', width: 3 }),
    corners,
  );
}

/** Pale in the middle, like a yard, so that the small pieces that have come home stand out from their own colour. */
function goal({ light, base }: CampLook): Picture {
  // The width is twice the height, 136.5 by 68.25, so the two sloping sides run at 45 degrees and
  // four goals can meet round the centre. The constants in inset depend on that angle.
  const [width, height] = [CELL * 3, CELL * 1.5];
  // Moves all three sides inwards by the same distance. For 2, the tip drops by 2 * 1.414 = 2.83,
  // while the lower corners move in by 2 * 2.414 = 4.83 and up by 2. Shrinking by a plain scale
  // would not keep the border even.
  const inset = (by: number): [number, number][] => [
    [width / 2, by * Math.SQRT2],
    [width - by * (1 + Math.SQRT2), height - by],
    [by * (1 + Math.SQRT2), height - by],
  ];
  return svg(
    width,
    height,
    polygon(inset(2), { fill: base, stroke: '#fff', width: 2 }),
    polygon(inset(8), { fill: vertical(lighten(light, 0.75), lighten(light, 0.5)) }),
  );
}

/** A stroke with a white edge, so that it reads on any cell. */
const edged = (d: string, color: string, width: number) => [
  path(d, { stroke: '#fff', width: width + 4 }),
  path(d, { stroke: color, width }),
];

/** Both are drawn between the centres of the two cells that they join. */
export const STRAIGHT_ARROW = 'M0,34V-36M-10,-25L0,-37L10,-25';
/**
 * The first subpath is the bend from right to left, the second the open head at its left end. The
 * route given to the matching effect follows the same bend, so change them together.
 */
export const TURN_ARROW = 'M25,-22C20,6 -18,6 -24,-26M-31,-14L-24,-28L-12,-19';

/**
 * Takes the colour as an argument because the board shows the arrows in violet, while the teleport
 * effects redraw them in the colour of a camp.
 */
export const arrowPicture = (d: string, color: string) => centred(96, shadow(1, edged(d, color, 6)));

/**
 * Shared with the obstacle effect, so the block on the board and the animated one look alike. The
 * dark back block reaches down to y = 23 and the front one to 17, which leaves a 6-unit lip that
 * gives it thickness.
 */
export const OBSTACLE = centred(
  56,
  shadow(
    1.5,
    rect(-21, -17, 42, 40, 9, '#231A4D'),
    rect(-21, -21, 42, 38, 9, { fill: vertical('#6F66A3', '#3D3470'), stroke: '#fff', width: 2 }),
  ),
  path('M-6,-4V-9a6,6 0 0 1 12,0V-4', { stroke: '#E9E4FF', width: 3.5 }),
  rect(-11, -5, 22, 17, 4, vertical(GOLD.light, GOLD.base)),
  gloss(-9, -4, 18, 6, 3),
  path('M0,1V6', { stroke: '#6B4300', width: 3.5 }),
);

/**
 * Returns name and picture pairs for one camp. The camp number ends each name, and wholeBoard
 * builds some of the same names to find the pictures again.
 */
function campParts(look: CampLook, skin: BoardSkin): [string, Picture][] {
  const { camp, light, base, lip } = look;
  const [fill, edge] = [mix(light, base, 0.6), mix(base, lip, 0.2)];
  const arrow = path('M0,11V-11M-9,-2L0,-11L9,-2', { stroke: base, width: 5 });
  // The camp's colour is mixed into the skin's own tile colour, so the spots also suit a board
  // with dark tiles.
  const spot = centred(60, circle(0, 0, 27, mix(skin.tile, base, 0.42)), circle(0, 0, 24, mix(skin.tile, light, 0.42)));
  return [
    [`sp-camp-${camp}`, yard(look, skin)],
    [`sp-spot-${camp}`, spot],
    [`sp-end-${camp}`, goal(look)],
    [`sp-mini-grid-${camp}`, tile(fill, edge, look.mark(5, fade('#fff', 0.3)))],
    [`sp-exit-${camp}`, tile(fill, edge, softStar(13, '#fff'))],
    [`sp-arrow-${camp}`, plainTile(skin, arrow)],
  ];
}

/**
 * A const declared below campParts, which is fine as long as campParts is first called after this
 * module has loaded.
 */
const plainTile = (skin: BoardSkin, ...marks: Markup[]) => tile(skin.tile, mix(skin.tile, skin.grout, 0.25), marks);

/** A board's pictures by name. */
export function boardParts(skin: BoardSkin): Record<string, Picture> {
  const { frame, motifs } = skin;
  // Built from the room colours, so the centre matches the background even where a setting covers
  // the room.
  const medal = circle(0, 0, 19, {
    fill: radial(lighten(skin.room[0], 0.1), skin.room[1]),
    stroke: frame.light,
    width: 3,
  });
  // The keys are a contract: wholeBoard looks pictures up by them, and boards.art.ts files them
  // under the skin's folder. The camps are numbered 0 to 3, so the ending 4 in sp-mini-grid-4 is
  // free for the tile without a camp.
  return {
    room: room(skin),
    board: plate(skin),
    'sp-centre': centred(52, shadow(1, medal), emoji(motifs[0], 0, -1, 27), sparkle(13, -13, 5)),
    'sp-mini-grid-4': plainTile(skin),
    'sp-grid-safe': plainTile(skin, softStar(13, skin.ornate ? frame.base : darken(skin.grout, 0.16))),
    'sp-straight-teleport': arrowPicture(STRAIGHT_ARROW, TONES.violet.base),
    'sp-turn-teleport': arrowPicture(TURN_ARROW, TONES.violet.base),
    'sp-obstacle': OBSTACLE,
    ...each(
      CAMP_LOOKS.flatMap((look) => campParts(washed(look, skin), skin)),
      (entry) => entry,
    ),
  };
}

/** The parts put together as the match screens do it. */
export function wholeBoard(skin: BoardSkin): Picture {
  const parts = boardParts(skin);
  // Positions come with y pointing up and SVG has y pointing down, so both y and the angle change
  // sign: (206, 206) is drawn at (206, -206). A missing or unknown name draws nothing instead of
  // failing.
  const put = (name: string | undefined, x: number, y: number, angle = 0) => {
    const picture = name && parts[name];
    return picture && group({ x, y: -y, angle: -angle }, place(picture, 0, 0));
  };
  // At 206 from the centre a yard of 268 spans 72 to 340. That fits between the arm of the cross,
  // which ends at 68.25, and the edge of the cells at 341.25.
  const yards = CAMP_LOOKS.map(({ camp }) => {
    const [x, y] = ofCamp(NestQuadrant, camp);
    const spots = ofCamp(NestGridQuadrantOfCamp, camp).map((spot) => put(`sp-spot-${camp}`, ...spot));
    return [put(`sp-camp-${camp}`, x * 206, y * 206), spots];
  });
  // Nest cells are left out because the yards above already draw them as spots. Mind the argument
  // order: ResOfGrid takes gid before camp, the two helpers after it take camp first.
  const cells = ALL_GRIDS.filter(({ gid }) => !isNestGrid(gid)).map(({ camp, gid }) =>
    put(ResOfGrid(gid, camp), ...PosOfGrid({ center: [0, 0], gridSize: CELL }, camp, gid), RotationOfGrid(camp, gid)),
  );
  // Later pictures cover earlier ones, so the board must come first and the medal last, over the
  // point where the goals meet.
  return centred(BOARD_SIZE, put('board', 0, 0), yards, cells, put('sp-centre', 0, 0));
}
