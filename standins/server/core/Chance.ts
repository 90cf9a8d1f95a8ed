import { seededRandom } from '@/engine/random';

/** The server's luck, repeatable from a seed. */
export class Chance {
  next: () => number;

  constructor(seed: number) {
    this.next = seededRandom(seed);
  }

  reseed(seed: number): void {
    this.next = seededRandom(seed);
  }

  /** A whole number, both ends included. */
  between(least: number, most: number): number {
    return least + Math.floor(this.next() * (most - least + 1));
  }

  happens(probability: number): boolean {
    return this.next() < probability;
  }

  /** Evenly, or by the weight at each item's index. */
  pick<T>(items: readonly T[], weights: readonly number[] = items.map(() => 1)): T {
    let left = this.next() * weights.reduce((sum, weight) => sum + weight, 0);
    for (const [index, item] of items.entries()) {
      left -= weights[index] ?? 0;
      if (left < 0) return item;
    }
    throw new RangeError('There is nothing to pick');
  }

  shuffled<T>(items: readonly T[]): T[] {
    return items
      .map((item) => ({ item, order: this.next() }))
      .sort((a, b) => a.order - b.order)
      .map(({ item }) => item);
  }
}
