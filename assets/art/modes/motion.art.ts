/** What moves in mode selection: the figures on the cards, and the sky behind them. */
import { heroSpine, type ModeLook, skySpine, TIERS } from '@/hall/modes/modeArt';
import { BLUE_DIE, GREEN_DIE, RED_DIE, STARRY_DIE, standingPawn, thrownDie, WHITE_DIE } from '../board/figures';
import {
  centred,
  each,
  emojiIcon,
  glint,
  hop,
  type Motion,
  type Picture,
  radial,
  rays,
  rect,
  skeleton,
  soft,
  spin,
  svg,
  times,
  twinkle,
} from '../lib';

const GLINT = glint(36);
/**
 * Indexed by tier from 0, while the skins are named from 1: skin '1' shows the white die. A tier
 * past the end of the list falls back to white.
 */
const TIER_DICE = [WHITE_DIE, GREEN_DIE, BLUE_DIE, RED_DIE, STARRY_DIE];

/**
 * Canvas and die grow by the same factor, so the margin round the die keeps its proportion.
 */
const die = (tier: number, scale: number) =>
  centred(140 * scale, thrownDie(TIER_DICE[tier] ?? WHITE_DIE, 0, 0, 1.05 * scale));
const piece = (camp: number) => svg(110, 136, standingPawn(camp, 55, 112, 2));
/**
 * Both the resting height of the pieces and the base of their hops. If the two differed, a piece
 * would jump when idle starts.
 */
const FLOOR = -88;

/** Two pieces take turns to hop beside the mode's emblem, while the tier's die floats before it. */
function hero(
  emblem: Picture,
  camps: readonly [number, number],
  emblemMotion: Motion,
  dieAt: { y: number; scale: number },
) {
  const { y, scale } = dieAt;
  // A skin swaps just the picture of the die; its place and motion stay those of the part, so the
  // tiers share one animation. The right piece's hop is offset by half a loop, which makes the two
  // alternate.
  return skeleton({
    parts: {
      emblem: { picture: emblem, y: 34 },
      left: { picture: piece(camps[0]), anchor: [0.5, 0.1], x: -104, y: FLOOR },
      right: { picture: piece(camps[1]), anchor: [0.5, 0.1], x: 104, y: FLOOR },
      die: { picture: die(0, scale), y },
      glintA: { picture: GLINT, x: -84, y: 84 },
      glintB: { picture: GLINT, x: 86, y: 56 },
    },
    skins: each(
      times(TIERS, (tier) => die(tier, scale)),
      (picture, tier) => [`${tier + 1}`, { die: picture }],
    ),
    animations: {
      idle: [
        2.4,
        {
          emblem: emblemMotion,
          left: hop(FLOOR, 22),
          right: hop(FLOOR, 22, 0.5),
          die: { y: [y, y + 10, y], angle: [-8, 8, -8] },
          glintA: twinkle(),
          glintB: twinkle(0.55),
        },
      ],
    },
  });
}

const DRIFTERS = 12;

/** Coloured light, and small things that drift through it: upward, or with a negative `way` down. */
function sky([color, edge]: readonly [string, string], motifs: readonly string[], way: 1 | -1) {
  // One picture per motif, shared by the drifters in turn. A motif listed twice appears twice as
  // often: coin, coin, gem-stone gives 8 coins and 4 gems among 12. The list must not be empty, or
  // the remainder below has no valid index.
  const pictures = motifs.map((name) => soft(emojiIcon(name, 72), 1));
  const drifters = times(DRIFTERS, (index) => `drifter${index}`);
  // The shifts keep neighbours a twelfth of the loop apart, 150 of the 1800 units travelled, so
  // the stream has no gap. The glow, 400 scaled by 4.6, reaches 920 each way, just beyond the
  // drifters' 900. For index 3, x is 831 % 680 - 340 = -189 and the scale 0.98.
  return skeleton<string>({
    parts: {
      glow: {
        picture: soft(centred(400, rect(-200, -200, 400, 400, 0, radial(color, edge)))),
        scale: 4.6,
        alpha: 0.92,
      },
      beams: { picture: soft(centred(500, rays(0, 0, 250, color))), scale: 4.4, alpha: 0.2, additive: true },
      ...each(drifters, (name, index) => [
        name,
        { picture: pictures[index % pictures.length], x: ((index * 277) % 680) - 340, scale: 0.5 + (index % 4) * 0.16 },
      ]),
    },
    animations: {
      idle: [
        24,
        {
          beams: spin(-120),
          ...each(drifters, (name, index): [string, Motion] => [
            name,
            {
              y: [-900 * way, 900 * way],
              angle: [-25, 25, -25, 25, -25],
              alpha: 0.55,
              ease: 'linear',
              shift: index / DRIFTERS,
            },
          ]),
        },
      ],
    },
  });
}

const LOW_DIE = { y: -58, scale: 0.78 };

/**
 * An emblem's y list replaces the resting 34, so the crown rides higher, from 58. The blitz emblem
 * beats twice in the first 0.3 of the loop and then rests at 1.
 */
const HEROES: Record<ModeLook, ReturnType<typeof hero>> = {
  classic: hero(emojiIcon('crown', 130), [1, 3], { y: [58, 68, 58] }, { y: -42, scale: 1 }),
  blitz: hero(
    emojiIcon('high-voltage', 190),
    [0, 2],
    { scale: { 0: 1, 0.06: 1.14, 0.14: 1, 0.2: 1.08, 0.3: 1 } },
    LOW_DIE,
  ),
  magic: hero(emojiIcon('crystal-ball', 160), [3, 0], { y: [34, 46, 34] }, LOW_DIE),
  goldrush: hero(emojiIcon('money-bag', 176), [1, 0], { angle: [-5, 5, -5], scale: [1, 1.05, 1] }, LOW_DIE),
};

/**
 * Object.entries widens the keys to string, hence the cast. Classic gets a hero but no sky here.
 */
export default {
  ...each(Object.entries(HEROES), ([look, art]) => [heroSpine(look as ModeLook), { ...art, sheet: look }]),
  [skySpine('blitz')]: sky(['#1FB5E0', '#12308F'], ['high-voltage', 'stopwatch', 'star'], 1),
  [skySpine('magic')]: sky(['#B53FE8', '#2F1080'], ['sparkles', 'crescent-moon', 'magic-wand'], 1),
  [skySpine('goldrush')]: sky(['#D93A2B', '#3F0A3F'], ['coin', 'coin', 'gem-stone'], -1),
};
