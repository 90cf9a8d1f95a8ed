import { Asset } from '../assets/kinds';
import type { SoundRecipe } from './recipe';
import { type Recording, speaker } from './speaker';

/** A sound: a recipe, synthesised when it is first heard, or a recording. */
export class AudioClip extends Asset {
  constructor(
    readonly sound: SoundRecipe | Recording,
    /** In seconds. */
    readonly duration: number,
  ) {
    super();
  }

  static fromRecipe(recipe: SoundRecipe): AudioClip {
    return new AudioClip(recipe, recipe.seconds);
  }

  static async decode(file: Uint8Array<ArrayBuffer>): Promise<AudioClip> {
    const recording = await speaker.device.decode(file);
    return new AudioClip(recording, recording.duration);
  }
}
