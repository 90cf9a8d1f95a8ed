/** What the analysers share: how a row of bars is read from a sound, and how it moves. */
import { type AnalyserOptions, type AudioSource, Component, type Node, SoundTap, WAVE_CENTRE } from '@/engine';

export const RESTING = 0.1;
export const LOUDEST = 255;

/** How far a sample of a wave lies from silence, 0 to 1. */
export const swingOf = (sample: number) => Math.abs(sample - WAVE_CENTRE) / WAVE_CENTRE;

/** The largest measure in one of `count` equal runs of the bytes. */
export function peakOf(bytes: Uint8Array, index: number, count: number, measure = (byte: number) => byte): number {
  const length = Math.floor(bytes.length / count);
  return bytes.subarray(index * length, (index + 1) * length).reduce((peak, byte) => Math.max(peak, measure(byte)), 0);
}

/** Moves a row of bars toward their targets, a share of the way at each update. */
export abstract class BarGraph extends Component {
  /** From left to right. */
  waveBars: Node[] = [];
  maxBarHeight = 100;
  /** In seconds; 0 for every frame. */
  updateInterval = 0.05;

  protected readonly share: number = 0.3;
  protected readonly measure: 'scale_y' | 'h' = 'scale_y';
  private updateTimer = 0;

  /** One for each bar, or nothing while there is no sound to show. */
  protected abstract targets(): number[] | undefined;

  override update(dt: number): void {
    this.updateTimer += dt;
    if (this.updateTimer < this.updateInterval) return;
    this.updateTimer = 0;
    for (const [index, target] of this.targets()?.entries() ?? []) {
      const bar = this.waveBars[index];
      if (bar) bar[this.measure] += (Math.max(RESTING, target) - bar[this.measure]) * this.share;
    }
  }

  protected eachBar(target: (index: number, count: number) => number): number[] {
    return this.waveBars.map((_, index, bars) => target(index, bars.length));
  }

  protected rest(): void {
    this.enabled = false;
    for (const bar of this.waveBars) bar[this.measure] = RESTING;
  }
}

/** Bars that follow what a source plays. Without a source they lie still. */
export abstract class ListeningGraph extends BarGraph {
  audioSource: AudioSource | null = null;

  protected abstract readonly analysis: AnalyserOptions;
  private ownTap?: SoundTap;

  protected get tap(): SoundTap | undefined {
    if (this.audioSource) this.ownTap ??= new SoundTap(this.audioSource, this.analysis);
    return this.ownTap;
  }

  override onDisable(): void {
    this.ownTap?.close();
  }
}
