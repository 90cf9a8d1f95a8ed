/** A sound can take several frames' time to synthesise, so a thread of its own does it: a recipe in, its samples out. */
import type { SoundRecipe } from './recipe';
import { synthesise } from './synthesise';

addEventListener('message', ({ data }: MessageEvent<SoundRecipe>) => {
  const samples = synthesise(data);
  postMessage(samples, { transfer: [samples.buffer] });
});
