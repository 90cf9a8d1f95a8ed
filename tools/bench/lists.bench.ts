import { join } from 'node:path';
import type { Benchmark } from './Bench';
import type { ListSamples } from './lists.page';

/** A fling through a very long list against one through a short list, for each family. */
const lists: Benchmark = async (bench) => {
  const samples = await bench.measureInPage<ListSamples>(join(import.meta.dirname, 'lists.page.ts'));
  return Object.entries(samples).flatMap(([name, { short, long }]) => {
    // The best lap of each: whatever else the machine does can only add time.
    const longMs = Math.min(...long.scriptMs);
    const ratio = longMs / Math.min(...short.scriptMs);
    return [
      { measure: `${name}, 100,000 rows: script a frame, best lap`, value: longMs, unit: 'ms' },
      { measure: `${name}, 100,000 rows: against 100 rows`, value: ratio, unit: 'times', limit: 1.2 },
      { measure: `${name}, 100,000 rows: nodes`, value: long.nodes, unit: '', limit: short.nodes },
    ];
  });
};

export default lists;
