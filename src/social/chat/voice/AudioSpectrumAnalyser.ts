import type { Node } from '@/engine';
import { ListeningGraph, LOUDEST } from './bars';

/** Bars for the bands of a sound, from the lowest to the highest. */
export class AudioSpectrumAnalyser extends ListeningGraph {
  override maxBarHeight = 200;
  override updateInterval = 0.1;

  protected readonly analysis = { size: 512, smoothing: 0.7 };
  protected override readonly share = 0.2;

  get frequencyBars(): Node[] {
    return this.waveBars;
  }
  set frequencyBars(bars: Node[]) {
    this.waveBars = bars;
  }

  protected targets(): number[] | undefined {
    const bins = this.tap?.frequencies();
    if (!bins) return undefined;
    return this.eachBar((index, count) => {
      // A single bar has no scale to lie on, and takes the lowest band.
      const place = count > 1 ? Math.log2(index + 1) / Math.log2(count) : 0;
      const bin = Math.min(Math.floor(place * bins.length), bins.length - 1);
      return ((bins[bin] ?? 0) / LOUDEST) * this.maxBarHeight;
    });
  }
}
