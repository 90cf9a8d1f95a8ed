import { join } from 'node:path';
import type { Benchmark } from './Bench';
import type { DrawingSample } from './drawing.page';

/** The engine alone, on WebGL: a screen at rest, which none of the game's own ever quite is. */
const drawing: Benchmark = async (bench) => {
  const still = await bench.measureInPage<DrawingSample>(join(import.meta.dirname, 'drawing.page.ts'));
  return [
    { measure: 'At rest: frames painted', value: still.paintedFrames, unit: '', limit: 0 },
    { measure: 'At rest: textures uploaded', value: still.uploads, unit: '', limit: 0 },
  ];
};

export default drawing;
