/** The ring of an item's quality, the lock that bursts from the unlock button, and the light behind a new item. */
import {
  around,
  burst,
  COLORS,
  cast,
  centred,
  circle,
  each,
  glint,
  halo,
  METALS,
  type Motion,
  path,
  polar,
  pulse,
  rays,
  rect,
  skeleton,
  soft,
  sparkle,
  spin,
  times,
  twinkle,
  under,
} from '../lib';
import { GRADES, type Grade } from './grades';

const { gold } = METALS;

/**
 * Spreads the glints evenly on a circle, starting at 25 degrees; a radius of 0 stacks them on one
 * point, ready to burst. They start at scale 0, so they stay hidden until animated, unless `part`,
 * which is spread last, overrides that.
 */
const glints = (count: number, radius: number, part: object = {}) =>
  each(
    times(count, (index) => polar(0, 0, radius, 25 + (index * 360) / count)),
    ([x, y], index) => [`glint${index}`, { picture: glint(32), x, y, scale: 0, ...part }],
  );

/**
 * Builds the same names as `glints`, which is how motion finds its part. The count may be lower
 * than the number of parts, whose remainder then stays as it started.
 */
const forGlints = (count: number, motion: (index: number) => Motion) =>
  each(times(count, motion), (moves, index) => [`glint${index}`, moves]);

/** The icon view shows the ring at under a quarter of its size. */
const RING_ZOOM = 4.2;
/**
 * Must cover the finest grade, which moves (3 - 1) * 3 = 6 glints.
 */
const RING_GLINTS = 6;

/**
 * A radius of 76 gives a circumference of about 477.5, and 34 + 13.75 = 47.75 goes into it ten
 * times, so the dashes close without a seam.
 */
const ring = ({ grade, light }: Grade) =>
  centred(
    180,
    circle(0, 0, 76, { stroke: light, width: 2, dash: grade === 1 ? '2 10' : '34 13.75', opacity: 0.8 }),
    grade > 1 && around(0, 0, grade * 2, sparkle(0, -76, 3 + grade * 2, light)),
    grade > 2 && circle(0, 0, 68, { stroke: gold.light, width: 2, dash: '2 8', opacity: 0.9 }),
  );

/**
 * The ring has no picture of its own: each animation brings the one for its grade. Higher grades
 * turn faster, in 10, 8 and 6, and twinkle with 0, 3 and 6 glints. The step of 0.37 keeps these
 * out of phase.
 */
const quality = skeleton<string>({
  parts: { root: { scale: RING_ZOOM }, ring: { parent: 'root' }, ...glints(RING_GLINTS, 64, { parent: 'root' }) },
  animations: each(GRADES, (look) => [
    `quality-${look.grade}`,
    [
      12 - look.grade * 2,
      {
        ring: { ...spin(), picture: ring(look) },
        ...forGlints((look.grade - 1) * 3, (index) => twinkle((index * 0.37) % 1)),
      },
    ],
  ]),
});

/**
 * Both the resting place and the first key of the unlocking, so the lock doesn't jump when that
 * starts.
 */
const LOCK = { x: -140, y: 30 };
/**
 * Sparks fly 36 degrees apart, by turns 170 and 240 units far.
 */
const SPARKS = 10;

/**
 * Shackle and body hang from the lock, so they follow its path and scale. The order of keys tells
 * the story: the lock arrives by 0.3, the shackle springs from 0.34, sparks leave at 0.38 and the
 * lock has shrunk away by 0.9.
 */
const unlock = skeleton<string>({
  parts: {
    flash: { picture: soft(centred(200, halo(0, 0, 100, COLORS.gold))), additive: true, alpha: 0, scaleX: 2 },
    lock: LOCK,
    shackle: {
      picture: centred(
        56,
        [gold.lip, METALS.silver.light].map((stroke, index) =>
          path('M-14,18V-4a14,14 0 0 1 28,0V18', { stroke, width: 11 - index * 4 }),
        ),
      ),
      parent: 'lock',
      y: 22,
    },
    body: {
      picture: centred(
        64,
        rect(-26, -21, 52, 42, 10, cast(gold, 3)),
        circle(0, -4, 6, gold.lip),
        rect(-2.5, -2, 5, 14, 2, gold.lip),
      ),
      parent: 'lock',
    },
    ...glints(SPARKS, 0, { scale: 1.4, alpha: 0 }),
  },
  animations: {
    action: [1.4, { lock: { angle: { 0: 0, 0.1: 14, 0.2: -12, 0.3: 8, 0.4: 0 } }, flash: { alpha: [0, 0.35, 0] } }],
    Unlock: [
      1.1,
      {
        lock: {
          x: { 0: LOCK.x, 0.3: 0 },
          y: { 0: LOCK.y, 0.3: 20 },
          scale: { 0: 1, 0.3: 1.7, 0.7: 1.7, 0.9: [0, 'backIn'] },
        },
        shackle: { y: { 0.34: 22, 0.46: [38, 'backOut'] }, angle: { 0.38: 0, 0.5: -24 } },
        flash: { alpha: { 0.34: 0, 0.44: 1, 1: 0 }, scaleY: { 0.34: 1, 1: 2.4 } },
        ...forGlints(SPARKS, (index) => burst((index * 360) / SPARKS, index % 2 ? 240 : 170, [0.38, 1])),
      },
    ],
  },
});

const NEW_GLINTS = 7;

const newItem = skeleton<string>({
  parts: {
    light: { picture: soft(centred(480, rays(0, 0, 238, COLORS.gold), halo(0, 0, 200, COLORS.gold))), additive: true },
    ...glints(NEW_GLINTS, 180),
  },
  animations: {
    loop: [
      3,
      { light: { ...pulse(1.06), ...spin(-30) }, ...forGlints(NEW_GLINTS, (index) => twinkle((index * 0.43) % 1)) },
    ],
  },
});

/**
 * The constants' names become file names, so renaming one moves its file.
 */
export default under('ui/gui/collect/spine', { quality, unlock, newItem });
