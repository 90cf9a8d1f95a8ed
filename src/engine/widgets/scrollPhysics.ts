import { clamp } from '../math';

/**
 * How scrolled content moves along one axis. Everything is told in steps and in overscroll (the signed
 * distance by which the content lies beyond its range), never in absolute positions, so a list may
 * reshape its content in the middle of a drag or a fling.
 */

/** The share of a finger's travel that the content follows at the very start of an overscroll. */
const GIVE = 0.55;
/** Slower than this, in units a second, content counts as still. */
const REST_SPEED = 12;
const REST_DISTANCE = 0.5;
/** A critically damped spring is within a hundredth of home after this many of its time constants. */
const SPRING_SETTLES_AFTER = 6.6;
/** The hardest that a fling may hit an end, so that the bounce stays a hint and never bares the view. */
const MAX_IMPACT_SPEED = 3200;
const MAX_FLING_SPEED = 9000;
/** A release takes its speed from the travel of this many last milliseconds. */
const SPEED_WINDOW_MS = 100;
const SHORTEST_FLICK_MS = 8;

/** The overscroll shown for a finger's pull past the end. It approaches the view's length and never gets there. */
export function stretch(pull: number, viewLength: number): number {
  if (viewLength <= 0) return 0;
  return (pull * GIVE * viewLength) / (viewLength + GIVE * Math.abs(pull));
}

/** The pull that holds an overscroll: the inverse of `stretch`. */
export function pullFor(overscroll: number, viewLength: number): number {
  return (overscroll * viewLength) / (GIVE * Math.max(viewLength - Math.abs(overscroll), 1));
}

export interface Motion {
  /** How far the content moves in this step. */
  travel: number;
  /** Its speed afterwards. */
  speed: number;
}

/** One step of free travel. `deceleration` is the share of its speed that the content loses each second. */
export function coast(speed: number, deceleration: number, dt: number): Motion {
  const rate = -Math.log(1 - clamp(deceleration, 0.01, 0.9999));
  const next = speed * Math.exp(-rate * dt);
  return { travel: (speed - next) / rate, speed: Math.abs(next) < REST_SPEED ? 0 : next };
}

/** One step of the spring that brings overscrolled content home in about `duration` seconds. */
export function springBack(overscroll: number, speed: number, duration: number, dt: number): Motion {
  const stiffness = SPRING_SETTLES_AFTER / Math.max(duration, 0.01);
  const impact = clamp(speed, -MAX_IMPACT_SPEED, MAX_IMPACT_SPEED);
  const drift = impact + stiffness * overscroll;
  const decay = Math.exp(-stiffness * dt);
  const next = (overscroll + drift * dt) * decay;
  const nextSpeed = (impact - stiffness * drift * dt) * decay;
  const home = Math.abs(next) < REST_DISTANCE && Math.abs(nextSpeed) < REST_SPEED;
  return home ? { travel: -overscroll, speed: 0 } : { travel: next - overscroll, speed: nextSpeed };
}

/** Remembers a finger's last moments along one axis, to tell how fast it left the glass. */
export class FlickMeter {
  private samples: { at: number; place: number }[] = [];

  reset(now: number): void {
    this.samples = [{ at: now, place: 0 }];
  }

  add(travel: number, now: number): void {
    const place = (this.samples.at(-1)?.place ?? 0) + travel;
    this.samples.push({ at: now, place });
    // One sample from before the window stays, as the point to measure from.
    while (now - (this.samples[1]?.at ?? now) > SPEED_WINDOW_MS) this.samples.shift();
  }

  /** Units a second; 0 for a finger that rested before it lifted. */
  speed(now: number): number {
    const first = this.samples[0];
    const last = this.samples.at(-1);
    if (!first || !last || now - last.at > SPEED_WINDOW_MS) return 0;
    const ms = now - first.at;
    if (ms < SHORTEST_FLICK_MS) return 0;
    return clamp(((last.place - first.place) / ms) * 1000, -MAX_FLING_SPEED, MAX_FLING_SPEED);
  }
}
