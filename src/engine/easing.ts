/**
 * Curves that turn the elapsed share of a movement into the share covered, from 0 at the start to
 * 1 at the end. A few basic curves start slowly; `out` mirrors one to end slowly, and `inOut`
 * joins both halves.
 */
export type EasingFunction = (t: number) => number;

const OVERSHOOT = 1.70158;

const power = (exponent: number) => (t: number) => t ** exponent;
/**
 * Stays below 0 until t passes overshoot / (overshoot + 1), about 0.63 for 1.70158.
 */
const back = (overshoot: number) => (t: number) => t * t * ((overshoot + 1) * t - overshoot);
const sine = (t: number) => 1 - Math.cos((t * Math.PI) / 2);
const circle = (t: number) => 1 - Math.sqrt(1 - t * t);
const out = (ease: EasingFunction) => (t: number) => 1 - ease(1 - t);
const inOut = (ease: EasingFunction) => (t: number) => (t < 0.5 ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2);

/** A fall, then three hops, each a quarter as high as the last. */
function bounceOut(t: number): number {
  const time = t * 2.75;
  // Neighbouring parabolas meet at 1: at time 1, both 0 + 1 and 3/4 + 1/4.
  const [apex, height] = time < 1 ? [0, 1] : time < 2 ? [1.5, 1 / 4] : time < 2.5 ? [2.25, 1 / 16] : [2.625, 1 / 64];
  return 1 - height + (time - apex) ** 2;
}

export const easings = {
  linear: (t) => t,
  /** Holds the start value to the very end. */
  constant: (t) => (t < 1 ? 0 : 1),
  smooth: (t) => t * t * (3 - 2 * t),
  sineIn: sine,
  sineOut: out(sine),
  sineInOut: inOut(sine),
  quadIn: power(2),
  quadOut: out(power(2)),
  cubicOut: out(power(3)),
  quartOut: out(power(4)),
  quintIn: power(5),
  quintOut: out(power(5)),
  circIn: circle,
  backIn: back(OVERSHOOT),
  backOut: out(back(OVERSHOOT)),
  backInOut: inOut(back(OVERSHOOT * 1.525)),
  // At t = 1 the formula alone gives about 1.0005, so the end is set exactly.
  elasticOut: (t) => (t >= 1 ? 1 : 1 - 2 ** (-10 * t) * Math.cos((t * 2 * Math.PI) / 0.3)),
  bounceOut,
} satisfies Record<string, EasingFunction>;

export type Easing = keyof typeof easings;
