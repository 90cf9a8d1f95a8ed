/** A lucky egg wobbles, cracks and bursts, to the knocks and the bells of "audios/hall/open_egg". */
import {
  type Animation,
  burst,
  centred,
  clip,
  each,
  emojiIcon,
  glint,
  group,
  halo,
  type Markup,
  METALS,
  path,
  rays,
  skeleton,
  soft,
  spin,
  svg,
  times,
} from '../lib';
import { LUCKY_EGGS } from './luckyEggs';

/**
 * Shares multiply by this: the burst at 0.38 comes 0.57 seconds in.
 */
const SECONDS = 1.5;
/** The sound's moments, as shares of the animation. */
const KNOCKS = [0.01, 0.12, 0.24, 0.3] as const;
/**
 * Must stay later than the last knock at 0.3, since the flash grows from that knock to this
 * moment.
 */
const BURSTS = 0.38;

/**
 * Left open on purpose: each half of the shell closes it on its own side.
 */
const ZIGZAG = 'M-90,-6L-54,10L-32,-18L-6,12L20,-18L46,10L90,-14';
const SPARKS = times(12, (index) => `spark${index}`);

/**
 * Moves the origin to the middle of the picture, so eggs, cracks and halves share coordinates and
 * line up when stacked.
 */
const shell = (...shapes: Markup[]) => svg(240, 300, group({ x: 120, y: 150, scale: 1.36 }, shapes));
/**
 * Keeps the part of the egg between the zigzag and `edge`: -120 gives the top, 120 the bottom.
 * Both use the same line, so together they make the whole egg.
 */
const half = (drawing: Markup, edge: number) => shell(clip(path(`${ZIGZAG}V${edge}H-90z`, '#fff'), drawing));
const crack = (line: string) => shell(path(line, { stroke: METALS.midnight.base, width: 5 }));

/**
 * Follows points of the zigzag, so the egg later parts where it cracked.
 */
const SHORT_CRACK = crack('M-6,12L20,-18L46,10L75,-6');
/**
 * Extends the short crack to both sides and adds two branches.
 */
const LONG_CRACK = crack('M-77,0L-54,10L-32,-18L-6,12L20,-18L46,10L75,-6M20,-18L12,-44M-6,12L-14,36');
/**
 * The top stays opaque until 0.7 and is gone by 0.95, before the animation ends.
 */
const fading = { 0.7: 1, 0.95: 0 };

/**
 * Builds one egg's animation. At the burst the whole egg and the crack become null while both
 * halves appear at the same height of 140, so the exchange isn't noticeable. The stand swings to
 * alternate sides with each knock, then squashes and recovers. Sparks leave at -132 to 132 degrees
 * in steps of 24, which keeps the lowest part of the circle free.
 */
function breaking(drawing: Markup): Animation {
  const [first, second, third, fourth] = KNOCKS;
  return [
    SECONDS,
    {
      rays: { ...spin(-40), alpha: { [BURSTS]: 0, 0.5: 1 }, scale: { [BURSTS]: 0.3, 0.6: [1.3, 'backOut'] } },
      flash: { alpha: { [fourth]: 0, [BURSTS]: 1 }, scale: { [fourth]: 0.5, 0.5: 1.5, 1: 1.1 } },
      stand: {
        angle: { [first]: 9, 0.08: -4, [second]: -11, 0.19: 5, [third]: 13, [fourth]: -13, 0.35: 0 },
        scaleY: { [fourth]: 1, 0.35: 0.86, 0.42: 1.08, 0.5: 1 },
        scaleX: { [fourth]: 1, 0.35: 1.1, 0.42: 0.96, 0.5: 1 },
      },
      whole: { picture: { 0: shell(drawing), [BURSTS]: null } },
      crack: { picture: { [second]: SHORT_CRACK, [third]: LONG_CRACK, [BURSTS]: null } },
      top: {
        picture: { [BURSTS]: half(drawing, -120) },
        x: { [BURSTS]: 0, 1: [110, 'quadOut'] },
        y: { [BURSTS]: 140, 0.8: [330, 'cubicOut'] },
        angle: { [BURSTS]: 0, 1: [-50, 'quadOut'] },
        alpha: fading,
      },
      bottom: { picture: { [BURSTS]: half(drawing, 120) }, y: { [BURSTS]: 140, 0.6: [104, 'quadOut'] } },
      ...each(SPARKS, (name, index) => [name, burst(index * 24 - 132, 190 + (index % 3) * 36, [BURSTS, 1])]),
    },
  ];
}

/**
 * Twelve sparks take these in turn, four of each.
 */
const FLYING = [emojiIcon('coin', 52), glint(44, METALS.gold.light), emojiIcon('gem-stone', 48)];

/**
 * The stand sits 140 below the centre and its children 140 above it, which puts the egg back in
 * the middle but turns it about its foot. Those four parts have no picture of their own: the
 * chosen animation supplies it, so one skeleton serves every lucky egg. Sparks start at alpha 0
 * and stay hidden until the burst.
 */
export default {
  'ui/gui/shop/spine/egg': skeleton({
    parts: {
      rays: { picture: soft(centred(480, rays(0, 0, 240, METALS.gold.light, 14))), alpha: 0 },
      flash: { picture: soft(centred(260, halo(0, 0, 130, '#fff'))), alpha: 0, additive: true },
      ...each(SPARKS, (name, index) => [name, { picture: FLYING[index % FLYING.length], alpha: 0 }]),
      // The egg rocks on its foot.
      stand: { y: -140 },
      ...each(['whole', 'crack', 'bottom', 'top'], (name) => [name, { parent: 'stand', y: 140 }]),
    },
    animations: each(LUCKY_EGGS, ({ animation, drawing }) => [animation, breaking(drawing)]),
  }),
};
