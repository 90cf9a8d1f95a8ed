import { ListeningGraph, LOUDEST, peakOf, swingOf } from './bars';

const CLIP_CHECK_SECONDS = 0.1;
/** Speech seldom swings far. */
const WAVE_GAIN = 3;

/** Plays its source's clip, and sets the bars' heights by the wave or by the bands. */
export class HybridAudioAnalyser extends ListeningGraph {
  maxBarHeightShowPercent = 1;
  useFrequencyData = false;
  isAnalysing = false;
  override updateInterval = 0;

  protected readonly analysis = { size: 512, smoothing: 0.8 };
  protected override readonly measure = 'h';

  /** It waits for a clip that has yet to come. */
  startAnalysis(): void {
    const source = this.audioSource;
    if (!source) {
      console.warn('There is no audio source to analyse');
      return;
    }
    this.enabled = true;
    this.isAnalysing = source.clip !== null;
    if (this.isAnalysing) source.play();
    else this.scheduleOnce(this.startAnalysis, CLIP_CHECK_SECONDS);
  }

  stopAnalysis(): void {
    this.unschedule(this.startAnalysis);
    this.isAnalysing = false;
    this.rest();
  }

  protected targets(): number[] | undefined {
    const { tap, useFrequencyData } = this;
    if (!tap || !this.isAnalysing) return undefined;
    const bytes = useFrequencyData ? tap.frequencies() : tap.wave();
    const level = useFrequencyData ? (byte: number) => byte / LOUDEST : (byte: number) => WAVE_GAIN * swingOf(byte);
    const fullScale = this.maxBarHeight * this.maxBarHeightShowPercent;
    return this.eachBar((index, count) => peakOf(bytes, index, count, level) * fullScale);
  }
}
