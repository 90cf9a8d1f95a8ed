import { clock, seededRandom } from '@/engine';
import { hashString } from './RandomMgr';

export enum Interval {
  HalfOpen = 1,
  Closed = 2,
  Open = 3,
}

/** `veltro.random`: draws from the ordinary generator or, once seeded, from a repeatable one. */
export class RandomManager {
  static readonly instance = new RandomManager();

  isClient = true;
  /** Draw from, and seed, the generator that the whole game shares. */
  isGlobal = false;
  private random = () => clock.random();

  getRandom(): number {
    return this.isGlobal ? clock.random() : this.random();
  }

  setSeed(seed: string | number): void {
    const generator = seededRandom(hashString(String(seed)));
    if (this.isGlobal) clock.source.random = generator;
    else this.random = generator;
  }

  getRandomFloat(min = 0, max = 1): number {
    return this.getRandom() * (max - min) + min;
  }

  getRandomInt(min: number, max: number, interval = Interval.Closed): number {
    if (!(interval in Interval)) return 0;
    const first = Math.ceil(min) + (interval === Interval.Open ? 1 : 0);
    const beyond = Math.floor(max) + (interval === Interval.Closed ? 1 : 0);
    return Math.floor(this.getRandom() * (beyond - first)) + first;
  }

  getRandomByMinMaxList(min: number, max: number, n: number): number[] {
    return Array.from({ length: n }, () => this.getRandomInt(min, max));
  }

  /** `n` elements, none twice. */
  getRandomByObjectList<T>(list: readonly T[], n: number): T[] {
    const left = [...list];
    return Array.from({ length: n }).flatMap(() =>
      left.splice(this.getRandomInt(0, left.length, Interval.HalfOpen), 1),
    );
  }

  /** `n` whole numbers that add up to `total`. */
  getRandomBySumList(n: number, total: number): number[] {
    let left = total;
    return Array.from({ length: n }, (_, index) => {
      const part = index === n - 1 ? left : Math.min(this.getRandomInt(0, left, Interval.Open), left);
      left -= part;
      return part;
    });
  }
}
