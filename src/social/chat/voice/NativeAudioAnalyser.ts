import { type AudioClip, type AudioSource, clock } from '@/engine';
import { BarGraph } from './bars';

const TALLEST = 5;
/** From each bar to the next, in radians. */
const PHASE_STEP = 0.1;

/** Plays a clip under a slow swell of bars, which does not follow the sound. */
export class NativeAudioAnalyser extends BarGraph {
  audioSource: AudioSource | null = null;
  audioClip: AudioClip | null = null;
  isPlaying = false;

  startAudioAnalysis(): void {
    const { audioSource, audioClip } = this;
    if (!audioSource || !audioClip) {
      console.error('There is no audio source or no clip to play');
      return;
    }
    audioSource.clip = audioClip;
    audioSource.play();
    this.isPlaying = true;
    this.enabled = true;
  }

  stopAudioAnalysis(): void {
    this.audioSource?.stop();
    this.isPlaying = false;
    this.rest();
  }

  protected targets(): number[] | undefined {
    if (!this.isPlaying) return undefined;
    const swell = (index: number) => 0.5 * Math.sin(clock.now() / 1000 + PHASE_STEP * index) + 0.5;
    return this.eachBar((index) => Math.min(swell(index) * this.maxBarHeight, TALLEST));
  }
}
