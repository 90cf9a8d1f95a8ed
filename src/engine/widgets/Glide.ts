import { easings } from '../easing';
import { TIME_TOLERANCE, type Vec2 } from '../math';
import { perAxis } from './axes';

/** A timed scroll, told as a way to go rather than a place, so that the content may change its shape under it. */
export class Glide {
  private elapsed = 0;
  private progress = 0;

  constructor(
    private readonly way: Vec2,
    private readonly seconds: number,
  ) {}

  get arrived(): boolean {
    return this.progress === 1;
  }

  get remaining(): Vec2 {
    return perAxis((axis) => this.way[axis] * (1 - this.progress));
  }

  /** Answers with the part of the way that falls into this step. */
  advance(dt: number): Vec2 {
    const before = this.progress;
    this.elapsed += dt;
    this.progress = this.elapsed < this.seconds - TIME_TOLERANCE ? easings.cubicOut(this.elapsed / this.seconds) : 1;
    return perAxis((axis) => this.way[axis] * (this.progress - before));
  }
}
