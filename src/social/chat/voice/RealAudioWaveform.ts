/*
 * Loads and decodes a file, then plays it on a source whose wave the bars follow until the clip's
 * duration has passed. Each request begins with a stop, which silences the last clip and outdates
 * a load still under way. Failures are logged, so the promise does not reject.
 */
import { AudioClip, AudioSource, assetFiles } from '@/engine';
import { ListeningGraph, peakOf, swingOf } from './bars';

/** Fetches a sound file, plays it and shows its wave. */
export class RealAudioWaveform extends ListeningGraph {
  audioClipUrl = '';
  isPlaying = false;

  protected readonly analysis = { size: 256, smoothing: 0.8 };
  /** Counts the stops, so that a file which comes after one stays silent. */
  private turn = 0;

  async playAudioWithAnalysis(url = this.audioClipUrl): Promise<void> {
    if (!url) {
      console.error('There is no sound file to play');
      return;
    }
    this.stopAudio();
    const { turn } = this;
    try {
      const clip = await AudioClip.decode(await assetFiles.bytes(url));
      // During the awaits the component may have been destroyed, or a stop or newer request may
      // have raised `turn`.
      if (this.isValid && turn === this.turn) this.play(clip);
    } catch (error) {
      console.error(`${url} could not be played`, error);
    }
  }

  stopAudio(): void {
    this.turn++;
    // Otherwise the timer of a clip stopped early would cut off the next one.
    this.unschedule(this.stopAudio);
    this.audioSource?.stop();
    this.isPlaying = false;
    this.rest();
  }

  override onDestroy(): void {
    this.audioSource?.stop();
  }

  protected targets(): number[] | undefined {
    const wave = this.isPlaying ? this.tap?.wave() : undefined;
    return wave && this.eachBar((index, count) => peakOf(wave, index, count, swingOf) * this.maxBarHeight);
  }

  private play(clip: AudioClip): void {
    this.audioSource ??= this.node.addComponent(AudioSource);
    this.audioSource.clip = clip;
    this.audioSource.play();
    this.isPlaying = true;
    this.enabled = true;
    this.scheduleOnce(this.stopAudio, clip.duration);
  }
}
