/*
 * Builds the short animations that play over a board, from a shield to a burst of smoke. Small
 * still pictures are drawn once, then combined into skeletons whose motions are given by part
 * name. Flying bits come from scatter, which returns matching parts and motions, so a skeleton
 * needs both from the same call. The arrows and the obstacle are the board's own drawings, which
 * lets an effect take over from the still picture. The table at the end files the skeletons under
 * the names in BoardSpine.
 */
import { BoardSpine } from '@/game/board/boardArt';
import {
  type ArtTable,
  centred,
  circle,
  each,
  fade,
  glow,
  type Point,
  path,
  pulse,
  rect,
  skeleton,
  sphere,
  spin,
  star,
  TONES,
  vertical,
} from '../lib';
import { arrowPicture, OBSTACLE, STRAIGHT_ARROW, TURN_ARROW } from './boardSkins';
import { CAMP_LOOKS } from './camps';
import { MOVABLE_RING } from './pieceSkins';
import { CONFETTI, flourish, GOLD, light, RING, ripple, SPARK, scatter, sunburst } from './sparks';

/**
 * The fill is partly transparent, so what stands under the shield stays visible.
 */
const SHIELD = centred(
  72,
  glow(
    '#62BBFF',
    3,
    path('M0,-28Q11,-22 23,-22V-3Q23,17 0,28Q-23,17 -23,-3V-22Q-11,-22 0,-28z', {
      fill: vertical(fade('#BFE6FF', 0.75), fade('#2379E8', 0.6)),
      stroke: '#fff',
      width: 3,
    }),
  ),
  path('M-9,0L-2,7L10,-8', { stroke: '#fff', width: 5 }),
);
const PUFF = centred(36, circle(0, 0, 16, sphere('#fff', '#D9D2F2')));
const RUBBLE = centred(16, rect(-6, -6, 12, 12, 3, { fill: '#5A5190', stroke: '#fff', width: 1.5 }));
const BANG = centred(
  120,
  star(0, 0, 54, { fill: TONES.orange.base, stroke: '#fff', width: 3 }, 9, 0.58),
  star(0, 0, 36, GOLD.light, 9, 0.58),
);

/** The arrow lights up in a camp's colour while a comet runs along `route`. */
function teleport(shape: string, route: readonly Point[]) {
  // The ring opens where the comet stops, at the last point of the route; an empty route puts it
  // at (0, 0). Routes have y pointing up, unlike the arrow paths: the straight arrow runs from y =
  // 34 to -36 in SVG, and its route from -32 to 32.
  const [endX = 0, endY = 0] = route.at(-1) ?? [];
  // One animation for each camp, called by the camp's name. The arrow part has no picture of its
  // own because each animation supplies one in its colour. The ring starts at 0.6, just before the
  // comet finishes at 0.7, so the two run together.
  return skeleton({
    parts: { arrow: {}, ring: { picture: RING, x: endX, y: endY, alpha: 0 }, comet: { picture: SPARK, scale: 1.8 } },
    animations: each(CAMP_LOOKS, ({ name, base }) => [
      name,
      [
        0.7,
        {
          arrow: { picture: arrowPicture(shape, base), scale: [1, 1.35, 1.2, 1], alpha: { 0.8: 1, 1: 0 } },
          comet: {
            x: route.map(([x]) => x),
            y: route.map(([, y]) => y),
            angle: [0, 360],
            alpha: { 0.9: 1, 1: 0 },
            ease: 'linear',
            during: [0, 0.7],
          },
          ring: ripple(0.9, [0.6, 1]),
        },
      ],
    ]),
  });
}

const confetti = scatter('bit', [...CONFETTI, SPARK], 20, 170);
/**
 * The delay until 0.35 lets the block shake first; it is gone at 0.4, just after the rubble starts
 * to fly.
 */
const rubble = scatter('bit', [RUBBLE, SPARK], 8, 60, { during: [0.35, 1] });
/**
 * These bits shrink to half their size as they fly, while the puffs of the smoke below swell from
 * 0.7 to 1.3.
 */
const blast = scatter('bit', [SPARK, PUFF], 10, 80, { scale: [1, 0.5] });
const smoke = scatter('puff', [PUFF], 7, 48, { scale: [0.7, 1.3] });

/**
 * Animation names such as start, idle, trigger, diguang and light_b are what a player asks for, so
 * renaming one here breaks its callers. In the obstacle the rubble and ring begin with alpha 0,
 * otherwise they would lie on the block during start and idle. Skeletons with scattered bits are
 * typed with string, since those part names are made at run time.
 */
export default {
  [BoardSpine.safeShield]: skeleton({
    parts: { ring: RING, shield: { picture: SHIELD, y: 8 } },
    animations: { animation: [0.7, { ring: ripple(0.9, [0, 0.7]), shield: flourish() }] },
  }),
  [BoardSpine.enterFinal]: skeleton<string>({
    parts: { rays: sunburst(340), ring: RING, ...confetti.parts },
    animations: {
      animation: [1, { rays: { ...flourish(), angle: [0, -40] }, ring: ripple(2.6, [0, 0.6]), ...confetti.motions }],
    },
  }),
  [BoardSpine.obstacle]: skeleton<string>({
    parts: {
      ring: { picture: RING, alpha: 0 },
      block: OBSTACLE,
      ...each(Object.entries(rubble.parts), ([name, picture]) => [name, { picture, alpha: 0 }]),
    },
    animations: {
      start: [
        0.45,
        {
          block: {
            y: { 0: 90, 0.5: [0, 'quadIn'] },
            alpha: { 0: 0, 0.2: 1 },
            scaleX: { 0.5: 1, 0.65: 1.25, 1: 1 },
            scaleY: { 0.5: 1, 0.65: 0.75, 1: 1 },
          },
          ring: ripple(0.9, [0.5, 1]),
        },
      ],
      idle: [2, { block: pulse(1.05) }],
      trigger: [
        0.7,
        {
          block: { angle: [0, 12, -12, 12, -12, 0], scale: [1, 1.4], alpha: { 0.85: 1, 1: 0 }, during: [0, 0.4] },
          ring: ripple(1.3, [0.35, 1]),
          ...rubble.motions,
        },
      ],
    },
  }),
  [BoardSpine.straightTeleport]: teleport(STRAIGHT_ARROW, [
    [0, -32],
    [0, 32],
  ]),
  [BoardSpine.turnTeleport]: teleport(TURN_ARROW, [
    [23, 23],
    [14, 6],
    [0, 1],
    [-14, 6],
    [-23, 23],
  ]),
  [BoardSpine.floorLight]: skeleton({
    parts: {
      tile: { picture: centred(56, glow(GOLD.light, 3, rect(-21, -21, 42, 42, 7, fade(GOLD.light, 0.7)))), alpha: 0 },
    },
    animations: { diguang: [0.5, { tile: { alpha: [1, 0], scale: [1.1, 0.9] } }] },
  }),
  [BoardSpine.halo]: skeleton({
    parts: { ring: { picture: MOVABLE_RING, y: -3 } },
    animations: { light_b: [0.7, { ring: { ...spin(-90), scale: [1, 1.12, 1] } }] },
  }),
  [BoardSpine.bomb]: skeleton<string>({
    parts: { ring: RING, ...blast.parts, bang: BANG },
    animations: {
      animation: [
        0.55,
        {
          ring: ripple(1.8),
          bang: { scale: [0.3, 1.1], alpha: { 0.5: 1, 1: 0 }, ease: 'backOut', during: [0, 0.8] },
          ...blast.motions,
        },
      ],
    },
  }),
  [BoardSpine.smoke]: skeleton({ parts: smoke.parts, animations: { animation: [0.6, smoke.motions] } }),
  [BoardSpine.diceLight]: skeleton({
    parts: {
      glow: light(170, GOLD.base),
      edge: centred(120, glow(GOLD.light, 3, rect(-50, -50, 100, 100, 25, { stroke: GOLD.light, width: 4 }))),
    },
    animations: {
      animation: [0.9, { glow: { alpha: [0.3, 0.8, 0.3] }, edge: { ...pulse(1.05), alpha: [0.6, 1, 0.6] } }],
    },
  }),
} satisfies ArtTable;
