import { AudioClip } from '@/engine';
import { veltro } from '../veltro';
import { ProgressSource } from './ProgressSource';

/** A clip, or its path in the default bundle. */
export type Sound = string | AudioClip;

/** Plays short clips over each other, and keeps them until they are released. */
export class AudioEffect extends ProgressSource {
  private readonly effects = new Map<Sound, AudioClip>();

  /** `callback` runs as the sound starts; never for one that cannot be loaded. */
  load(sound: Sound, callback?: () => void): void {
    const play = (clip: AudioClip) => {
      this.effects.set(sound, clip);
      this.playOneShot(clip);
      callback?.();
    };
    const known = this.effects.get(sound);
    if (typeof sound !== 'string') play(sound);
    else if (known) play(known);
    else veltro.res.load(sound, AudioClip, (error, clip) => (clip ? play(clip) : console.error(error)));
  }

  release(sound: Sound): void {
    if (!this.effects.delete(sound)) return;
    if (typeof sound === 'string') veltro.res.release(sound);
    else sound.decRef();
  }

  releaseAll(): void {
    for (const sound of this.effects.keys()) this.release(sound);
  }
}
