/** The ways in which a die flies in, bounces and comes to rest. Places are from its own place in the bowl. */
import { DEGREE, lerp } from '@/engine';
import { combine, turnAbout, UP, type Vec3 } from './space';
import type { ThrowClip } from './ThrowAnimation';

/** An arc that ends at a moment and a place, and how high it rises. `out` leads away from the other die. */
type Hop = readonly [until: number, out: number, z: number, height: number];

interface Throw {
  hops: readonly Hop[];
  /** The die rolls about this level axis, by so many degrees in all, and spins about the vertical meanwhile. */
  axis: Vec3;
  roll: number;
  spin: number;
}

/** From the player's hand, beyond the bottom of the tallest screen. */
const HAND = { out: 1.2, z: 13, height: 2.4 };
const ROCK = { seconds: 0.24, degrees: 7 };

// biome-ignore format: one throw a line
const THROWS: readonly Throw[] = [
  { axis: [-1, 0, 0.3], roll: 990, spin: 200, hops: [[0.46, 0.35, 0.4, 1.8], [0.84, 0.3, -1, 1.5], [1.08, 0.12, -0.5, 0.6], [1.3, 0, 0, 0.1]] },
  { axis: [-1, 0, -0.5], roll: 810, spin: -260, hops: [[0.5, 0.1, -1, 1.9], [0.86, 0.8, 0, 1.3], [1.1, 0.35, 0.45, 0.5], [1.28, 0, 0, 0]] },
  { axis: [-0.7, 0, 1], roll: 1080, spin: 120, hops: [[0.42, 0.2, 0.5, 1.7], [0.76, 0.75, 0.1, 1.2], [1.02, 0.3, -0.7, 0.7], [1.34, 0, 0, 0.15]] },
];

/** How far a tilted cube's centre must rise so that no corner, whichever is lowest, sinks into the ground. */
function clearance(tilt: number): number {
  return (Math.abs(Math.cos(tilt * DEGREE)) + Math.SQRT2 * Math.abs(Math.sin(tilt * DEGREE)) - 1) / 2;
}

function placeAt(hops: readonly Hop[], seconds: number): Vec3 {
  const index = hops.findIndex(([until]) => seconds < until);
  const hop = hops[index];
  if (!hop) return [0, 0, 0];
  const [start, fromOut, fromZ] = hops[index - 1] ?? [0, HAND.out, HAND.z];
  const [until, out, z, height] = hop;
  const share = (seconds - start) / (until - start);
  const fall = index === 0 ? HAND.height * (1 - share) : 0;
  return [lerp(fromOut, out, share), fall + 4 * height * share * (1 - share), lerp(fromZ, z, share)];
}

function clipOf({ hops, axis, roll, spin }: Throw, side: number): ThrowClip {
  const impacts = hops.map(([until]) => until);
  const landing = Math.max(...impacts);
  return {
    seconds: landing + ROCK.seconds,
    impacts,
    poseAt(seconds) {
      const left = Math.max(1 - seconds / landing, 0);
      // It overshoots as it lands, and rocks back.
      const rocked = Math.max(seconds - landing, 0) / ROCK.seconds;
      const tilt = ROCK.degrees * Math.sin(rocked * 2 * Math.PI) * (1 - rocked) - roll * left ** 1.35;
      const [out, height, z] = placeAt(hops, seconds);
      return {
        position: [out * side, Math.max(height, clearance(tilt)), z],
        rotation: combine(turnAbout(axis, tilt), turnAbout(UP, spin * side * left ** 2)),
      };
    },
  };
}

/** For the die on the left (-1) or on the right (1). Each keeps to its own half of the bowl, so the two never meet. */
export const throwClips = (side: -1 | 1): ThrowClip[] => THROWS.map((one) => clipOf(one, side));
