import { Component, type Sprite } from '@/engine';

export enum WaveType {
  Sine = 0,
  Square = 1,
  Triangle = 2,
  Sawtooth = 3,
}

const sine = (cycles: number) => Math.sin(2 * Math.PI * cycles);
const sawtooth = (cycles: number) => 2 * (cycles - Math.floor(cycles + 0.5));

const WAVES: Record<WaveType, (cycles: number) => number> = {
  [WaveType.Sine]: sine,
  [WaveType.Square]: (cycles) => (sine(cycles) > 0 ? 1 : -1),
  [WaveType.Triangle]: (cycles) => 2 * Math.abs(sawtooth(cycles)) - 1,
  [WaveType.Sawtooth]: sawtooth,
};

/** Moves the fill of a voice button's sprite while a clip plays. It follows the time, not the sound. */
export class AudioWaveController extends Component {
  /** A sprite with a `fill`. */
  uiSpr: Sprite | null = null;
  /** The oscillating wave's extremes. Only their ratio counts. */
  minWidth = 50;
  maxWidth = 200;
  /** In cycles a second. */
  waveFrequency = 10;
  waveType = WaveType.Sine;
  useAudioData = false;

  private run: { oscillates: boolean; seconds: number; elapsed: number } | null = null;

  /** Fills the sprite evenly over this time, then empties it. */
  playAudioWave2(seconds: number): void {
    this.begin(seconds, false);
  }

  /** Swings the fill to and fro for this time. */
  playAudioWave(seconds: number): void {
    this.begin(seconds, true);
  }

  stopAudioWave(): void {
    this.run = null;
    this.fill(0);
  }

  /** From -1 to 1. */
  calculateWaveValue(seconds: number): number {
    return (WAVES[this.waveType] ?? sine)(seconds * this.waveFrequency);
  }

  override update(dt: number): void {
    const { run } = this;
    if (!run) return;
    run.elapsed += dt;
    if (run.elapsed >= run.seconds) this.stopAudioWave();
    else this.fill(run.oscillates ? this.swingAt(run.elapsed) : run.elapsed / run.seconds);
  }

  private begin(seconds: number, oscillates: boolean): void {
    this.run = { oscillates, seconds, elapsed: 0 };
    this.fill(0);
  }

  private swingAt(seconds: number): number {
    const { minWidth, maxWidth } = this;
    const share = (this.calculateWaveValue(seconds) + 1) / 2;
    return (minWidth + share * (maxWidth - minWidth)) / maxWidth;
  }

  private fill(range: number): void {
    if (this.uiSpr) this.uiSpr.fillRange = range;
  }
}
