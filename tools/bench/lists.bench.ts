import { join } from 'node:path';
import { type Benchmark, median } from './Bench';
import type { ListSamples } from './lists.page';

/** A fling through a very long list against one through a short list, for each family. */
const lists: Benchmark = async (bench) => {
  const samples = await bench.measureInPage<ListSamples>(join(import.meta.dirname, 'lists.page.ts'));
  return Object.entries(samples).flatMap(([name, { short, long }]) => {
    const ratio = median(long.scriptMs) / median(short.scriptMs);
    return [
      {
        measure: `${name}, 100,000 rows: script a frame against 100 rows, median laps`,
        value: ratio,
        unit: 'times',
        limit: 1.2,
      },
      { measure: `${name}, 100,000 rows: nodes`, value: long.nodes, unit: '', limit: short.nodes },
    ];
  });
};

export default lists;
