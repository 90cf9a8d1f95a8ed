export type PainterKind = 'webgl' | 'canvas';

/** A phone that saves its battery shows 30 frames a second, and is not slow. */
const SLOW_FRAME_MS = 45;
/** A verdict takes this long and this many frames, so that no single stall decides it. */
const LAP_MS = 3000;
const LAP_FRAMES = 12;
/** The canvas stays only if its frames take no more than this share of WebGL's time. */
const CLEARLY_FASTER = 0.75;

/**
 * Finds out by the frames themselves whether WebGL is too slow here. If it is, the canvas gets one trial: a slow
 * processor slows both, and then the graphics card is still the better painter.
 */
export class PainterTrial {
  private lap: number[] = [];
  private lapMs = 0;
  private timeToBeat: number | undefined;
  private isOver = false;

  /** Hears how long a painted frame kept the next one waiting. Answers with a painter when it is time to change. */
  note(frameMs: number): PainterKind | undefined {
    const median = this.isOver ? undefined : this.medianAfter(frameMs);
    if (median === undefined) return undefined;
    if (this.timeToBeat !== undefined) {
      this.isOver = true;
      return median > this.timeToBeat ? 'webgl' : undefined;
    }
    if (median <= SLOW_FRAME_MS) return undefined;
    this.timeToBeat = median * CLEARLY_FASTER;
    return 'canvas';
  }

  /** The median of the lap that this frame completes, if it does. */
  private medianAfter(frameMs: number): number | undefined {
    const { lap } = this;
    lap.push(frameMs);
    this.lapMs += frameMs;
    if (this.lapMs < LAP_MS || lap.length < LAP_FRAMES) return undefined;
    this.lap = [];
    this.lapMs = 0;
    return lap.sort((a, b) => a - b)[lap.length >> 1];
  }
}
