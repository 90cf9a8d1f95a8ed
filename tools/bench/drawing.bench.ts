import { join } from 'node:path';
import { type Benchmark, type Figure, median, percentile } from './Bench';
import type { DrawingSamples, Sample } from './drawing.page';

function figuresOf(scene: string, { scriptMs, drawCalls }: Sample, mostMs: number, mostCalls: number): Figure[] {
  return [
    { measure: `${scene}: script a frame, median`, value: median(scriptMs), unit: 'ms', limit: mostMs },
    {
      measure: `${scene}: script a frame, 95th percentile`,
      value: percentile(scriptMs, 0.95),
      unit: 'ms',
      limit: mostMs,
    },
    { measure: `${scene}: draw calls`, value: drawCalls, unit: '', limit: mostCalls },
  ];
}

/** The engine alone, on WebGL: a crowd of sprites, a screen full of text, and a screen at rest. */
const drawing: Benchmark = async (bench) => {
  const { sprites, screen, still } = await bench.measureInPage<DrawingSamples>(
    join(import.meta.dirname, 'drawing.page.ts'),
  );
  return [
    ...figuresOf('1,000 sprites, 50 moving', sprites, 1, 5),
    ...figuresOf('60 labels, 60 masks, 8 portraits', screen, 2, 20),
    { measure: 'At rest: frames painted', value: still.paintedFrames, unit: '', limit: 0 },
    { measure: 'At rest: textures uploaded', value: still.uploads, unit: '', limit: 0 },
  ];
};

export default drawing;
