/*
 * Provides a string hash and a small generator whose sequence can be repeated from a text seed.
 * The hash of the seed becomes the state, and each draw moves the state on and scales it to a
 * fraction.
 */
import { Injectable, token } from '../frame/IOCContainer';
import { getRandomElement } from '../utils/chance';

const SEED_ALPHABET = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789'];
const SEED_LENGTH = 6;
const MULTIPLIER = 9301;
const INCREMENT = 49_297;
const MODULUS = 233_280;

export function hashString(text: string): number {
  let hash = 0;
  // `| 0` wraps to 32 bits at each step. "AB" gives 65 * 31 + 66 = 2081.
  for (let index = 0; index < text.length; index++) hash = (hash * 31 + text.charCodeAt(index)) | 0;
  return Math.abs(hash);
}

/** A linear congruential generator with a short seed that people can pass on. */
export class RandomMgr {
  readonly hashString = hashString;
  private seed = '';
  private state = 0;

  constructor() {
    this.init();
  }

  init(): void {
    this.setSeed(this.generateRandomSeed());
  }

  generateRandomSeed(): string {
    return Array.from({ length: SEED_LENGTH }, () => getRandomElement(SEED_ALPHABET)).join('');
  }

  /**
   * Setting the same seed again restarts its sequence.
   */
  setSeed(seed: string): void {
    this.seed = seed;
    this.state = hashString(seed);
  }

  getSeed(): string {
    return this.seed;
  }

  random(): number {
    // The remainder is below the modulus, so a draw is at least 0 and below 1. State 0 gives 49297
    // / 233280, about 0.211.
    this.state = (MULTIPLIER * this.state + INCREMENT) % MODULUS;
    return this.state / MODULUS;
  }
}

export const IRandomMgr = token<RandomMgr>('IRandomMgr');
Injectable(IRandomMgr)(RandomMgr);
