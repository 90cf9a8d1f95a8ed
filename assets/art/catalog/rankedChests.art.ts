/*
 * Draws the ranked chests in halves and assembles them into one animated skeleton, with a banner
 * for each chest beside it. Each chest becomes a skin whose keys match the part names, so one set
 * of animations serves every grade. The opening swaps the closed lid for the open one at a shared
 * moment, from which the coins and rays also start.
 */
import {
  apart,
  burst,
  COLORS,
  cast,
  centred,
  each,
  ellipse,
  emojiIcon,
  fade,
  glint,
  gloss,
  group,
  halo,
  type Markup,
  METALS,
  type Motion,
  path,
  radial,
  rays,
  shadow,
  skeleton,
  soft,
  spin,
  star,
  svg,
  times,
  twinkle,
  under,
} from '../lib';
import { CHESTS, type Chest, chestBox, chestLid, openLid } from './chests';

const [WIDTH, HEIGHT] = [232, 120];
/**
 * The chest part stands here and its halves are raised by the same amount, so the seam lies at 0
 * while squashing and tilting pivot on the floor.
 */
const FLOOR = -84;
/**
 * These names serve as both part names and animation tracks, so the two must agree. In the burst,
 * index * 13 - 52 fans the coins from -52 to 52.
 */
const COINS = times(9, (index) => `coin${index}`);

/**
 * The seam lies `above` units below the top of a 156-unit canvas. The hinge needs the same number:
 * for the box, 36 gives an anchor of 1 - 36 / 156, about 0.77.
 */
const half = (above: number, shapes: Markup) => svg(WIDTH, HEIGHT + 36, group({ x: WIDTH / 2, y: above }, shapes));

const wardrobe = (chest: Chest) => ({
  box: half(36, chestBox(chest)),
  lid: half(HEIGHT - 4, chestLid(chest)),
  back: half(HEIGHT - 4, openLid(chest)),
});

/**
 * Keyed by grade, not by place in the list; the skeleton takes its starting pictures from key 1.
 */
const skins = each(CHESTS, (chest) => [String(chest.grade), wardrobe(chest)]);
/** Each half hangs from the line where they meet. */
const hinge = (above: number) => ({ parent: 'chest', y: -FLOOR, anchor: [0.5, 1 - above / (HEIGHT + 36)] as const });
const coin = emojiIcon('coin', 44);

const OPENS_AT = 0.42;
/**
 * Lid and back use this with opposite values, so one gives way to the other at the same key.
 */
const onOpening = (from: number, to: number): Motion => ({ alpha: { 0: from, [OPENS_AT]: [to, 'constant'] } });

const chest = skeleton<string>({
  parts: {
    rays: {
      picture: soft(centred(420, rays(0, 0, 210, COLORS.gold), halo(0, 0, 170, '#FFD75E'))),
      alpha: 0,
      additive: true,
    },
    ground: {
      picture: soft(centred(220, ellipse(0, 0, 110, 20, radial(fade(COLORS.well, 0.6), fade(COLORS.well, 0))))),
      y: FLOOR,
    },
    chest: { y: FLOOR },
    back: { picture: skins[1]?.back, ...hinge(HEIGHT - 4), alpha: 0 },
    ...each(COINS, (name) => [name, { picture: coin, alpha: 0 }]),
    box: { picture: skins[1]?.box, ...hinge(36) },
    lid: { picture: skins[1]?.lid, ...hinge(HEIGHT - 4) },
    first: { picture: glint(44), x: 70, y: 56, scale: 0 },
    second: { picture: glint(44), x: -74, y: -30, scale: 0 },
  },
  skins,
  animations: {
    default: [1],
    idle: [2.2, { chest: { scaleY: [1, 1.035, 1], scaleX: [1, 0.985, 1] }, first: twinkle(), second: twinkle(0.5) }],
    'To be opened': [
      1.4,
      {
        rays: { ...spin(-30), alpha: 0.7 },
        chest: {
          y: { 0.12: FLOOR, 0.28: [FLOOR + 26, 'quadOut'], 0.44: [FLOOR, 'quadIn'] },
          scaleY: { 0: 1, 0.12: 0.9, 0.24: 1.06, 0.46: 0.94, 0.6: 1 },
          angle: { 0.16: 0, 0.26: 5, 0.36: -5, 0.46: 0 },
        },
        first: twinkle(0.5),
        second: twinkle(0.2),
      },
    ],
    open: [
      1.5,
      {
        rays: { ...spin(-45), alpha: { [OPENS_AT]: 0, 0.55: 1 }, scale: { [OPENS_AT]: 0.3, 0.65: [1.15, 'backOut'] } },
        chest: {
          angle: { 0: 0, 0.06: 4, 0.12: -5, 0.18: 6, 0.24: -7, 0.3: 0 },
          scaleY: { 0.25: 1, 0.38: 0.82, 0.46: 1.14, 0.62: [1, 'backOut'] },
          scaleX: { 0.25: 1, 0.38: 1.1, 0.46: 0.94, 0.62: 1 },
        },
        lid: onOpening(1, 0),
        back: { ...onOpening(0, 1), scaleY: { [OPENS_AT]: 0.4, 0.55: [1, 'backOut'] } },
        ...each(COINS, (name, index) => [name, burst(index * 13 - 52, 150 + (index % 3) * 36, [OPENS_AT, 1])]),
      },
    ],
  },
});

/** A swallow-tailed banner in the chest's colours, to carry its name. */
const banner = ({ body, trim }: Chest) =>
  svg(
    200,
    64,
    shadow(2, path('M6,8H194L180,31L194,54H6L20,31z', { ...cast(body, 3.5), stroke: trim.base })),
    gloss(22, 12, 156, 16, 8, 0.3),
    [34, 166].map((x) => star(x, 31, 7, METALS.gold.light)),
  );

export default under('ui/gui/rankMatch', {
  'spine/chest': chest,
  ...apart(
    'banners',
    each(CHESTS, (kind) => [`texture/chest/rm-flag-${kind.grade}`, banner(kind)]),
  ),
});
