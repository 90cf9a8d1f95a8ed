/** What cheers a place: the cup, the notice's loop, and falling streamers. */
import { BoardSpine, boardPicture } from '@/ranked/boards/boardArt';
import {
  alone,
  CUP,
  centred,
  each,
  emojiIcon,
  glint,
  group,
  hop,
  path,
  rays,
  rect,
  shadow,
  skeleton,
  soft,
  spin,
  svg,
  TONES,
  times,
  twinkle,
} from '../lib';

/**
 * Defines two looping skeletons and the still picture of the cup. The streamers are generated from
 * one list, which supplies both their parts and their motions, so the names on the two sides
 * agree.
 */
const climb = skeleton({
  parts: {
    light: { picture: soft(centred(150, rays(0, 0, 75, '#FFE066'))), additive: true },
    cup: { picture: emojiIcon('trophy', 108), anchor: [0.5, 0], y: -54 },
    left: { picture: glint(28), x: -50, y: 40 },
    right: { picture: glint(22), x: 52, y: -18 },
  },
  animations: { animation: [1.5, { light: spin(-30), cup: hop(-54, 12), left: twinkle(), right: twinkle(0.5) }] },
});

/**
 * Streamers and flat confetti alternate, two for each of five colours. As the list has an even
 * length, odd-numbered pieces are always confetti, and those are the ones that turn twice.
 */
const SHAPES = [TONES.yellow, TONES.pink, TONES.green, TONES.blue, TONES.orange].flatMap(({ light }) => [
  svg(28, 72, path('M14,5C32,16 -4,26 14,36S-4,56 14,67', { stroke: light, width: 7 })),
  centred(22, rect(-9, -5, 18, 10, 2, light)),
]);
/** From above the tallest screen to below it. */
const FALL = 900;
/**
 * Steps of 0.618 spread the pieces without visible columns: the first three stand at about -350,
 * 83 and -185.
 */
const STREAMERS = times(30, (index) => ({ name: `streamer${index}`, index, x: ((index * 0.618) % 1) * 700 - 350 }));

/**
 * Sway and turns end where they began, so only the height jumps at the restart, out of sight.
 */
const streamers = skeleton({
  parts: each(STREAMERS, ({ name, index, x }) => [name, { picture: SHAPES[index % SHAPES.length], x }]),
  animations: {
    animation: [
      7,
      each(STREAMERS, ({ name, index, x }) => [
        name,
        {
          y: [FALL, [-FALL, 'linear']],
          x: [x, x + 30, x - 30, x + 30, x],
          angle: [0, [index % 2 ? 720 : -360, 'linear']],
          shift: (index * 0.37) % 1,
        } as const,
      ]),
    ],
  },
});

export default {
  [boardPicture('cup')]: alone(centred(320, shadow(5, group({ scale: 1.12 }, CUP)))),
  [BoardSpine.climb]: climb,
  [BoardSpine.streamers]: streamers,
};
