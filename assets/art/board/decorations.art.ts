/** Things beside some boards that answer a tap. */
import { decorationSpine } from '@/game/board/boardArt';
import {
  type ArtTable,
  around,
  centred,
  circle,
  emojiIcon,
  group,
  path,
  polygon,
  skeleton,
  spin,
  TONES,
  times,
} from '../lib';
import { CAMP_LOOKS } from './camps';
import { CONFETTI, GOLD, RING, ripple, SPARK, scatter } from './sparks';

/**
 * The anchor lies near the feet, so scaleY stretches the animal upwards from the ground. Running
 * is two hops, 26 units and then 20 high, which end at the starting height.
 */
const animal = (name: string) =>
  skeleton({
    parts: { body: { picture: emojiIcon(name, 96), anchor: [0.5, 0.05], y: -44 } },
    animations: {
      standby: [2.4, { body: { scaleY: [1, 1.04, 1] } }],
      running: [
        1,
        { body: { y: [-44, -18, -44, -24, -44], angle: [0, 10, 0, -8, 0], scaleY: [0.85, 1.1, 0.88, 1.06, 1] } },
      ],
    },
  });

/**
 * Eight slices of 45 degrees; 29.7 is 42 * sin 45. The remainder by 4 gives opposite slices the
 * same camp colour.
 */
const sectors = times(8, (index) =>
  group({ angle: index * 45 }, path('M0,0L0,-42A42,42 0 0 1 29.7,-29.7z', CAMP_LOOKS[index % 4]?.light ?? '#fff')),
);
const wheel = centred(
  96,
  circle(0, 0, 46, GOLD.base),
  sectors,
  around(0, 0, 8, circle(0, -43, 2.5, '#fff')),
  circle(0, 0, 8, '#fff'),
);
// biome-ignore format: corners
const needle = centred(24, polygon([[-8, -9], [8, -9], [0, 10]], { fill: TONES.red.base, stroke: '#fff', width: 2 }));
/**
 * The parts and motions share generated names, so the skeleton below must take both from this one
 * call.
 */
const sparks = scatter('spark', [SPARK, ...CONFETTI], 25, 220, { scale: 1.4 });

/**
 * The needle stays still above the turning wheel. Running turns it by -1080 degrees, three full
 * rounds, so it stops at the angle it started from.
 */
export default {
  [decorationSpine('sp-cat')]: animal('cat'),
  [decorationSpine('sp-camel')]: animal('camel'),
  [decorationSpine('sp-turntable')]: skeleton({
    parts: { wheel, needle: { picture: needle, y: 44 } },
    animations: {
      standby: [14, { wheel: spin() }],
      running: [1.6, { wheel: { angle: [0, -1080], ease: 'cubicOut' } }],
    },
  }),
  [decorationSpine('sp-fireworks')]: skeleton<string>({
    parts: { ring: RING, ...sparks.parts },
    animations: { action: [1.2, { ring: ripple(3.5, [0, 0.6]), ...sparks.motions }] },
  }),
} satisfies ArtTable;
