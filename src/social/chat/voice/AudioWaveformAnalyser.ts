/*
 * At each due update one reading of the wave gives both the bars' targets and the swings kept in
 * `lastFrame`, from which the peak and the mean level are worked out on request.
 */
import { ListeningGraph, peakOf, swingOf } from './bars';

/** Bars for the crests of a sound's wave. */
export class AudioWaveformAnalyser extends ListeningGraph {
  protected readonly analysis = { size: 256, smoothing: 0.8 };
  private lastFrame: number[] = [];

  startAnalysis(): void {
    this.enabled = true;
  }

  stopAnalysis(): void {
    this.rest();
  }

  /** Of the last update, 0 to 1. */
  getPeakValue(): number {
    return Math.max(0, ...this.lastFrame);
  }

  getRMSValue(): number {
    // Dividing by 1 keeps an empty frame at 0 instead of NaN.
    return Math.hypot(...this.lastFrame) / Math.sqrt(this.lastFrame.length || 1);
  }

  protected targets(): number[] | undefined {
    const wave = this.tap?.wave();
    if (!wave) return undefined;
    this.lastFrame = Array.from(wave, swingOf);
    return this.eachBar((index, count) => swingOf(peakOf(wave, index, count)) * this.maxBarHeight);
  }
}
