import { Component } from '@/engine';
import { AT_REST, type Pose } from './space';

/** A motion in position and rotation. It ends at rest. */
export interface ThrowClip {
  seconds: number;
  /** When it strikes the ground. */
  impacts: readonly number[];
  poseAt(seconds: number): Pose;
}

/** Plays clips of a pose, one at a time, on frame time. */
export class ThrowAnimation extends Component {
  onImpact?: () => void;
  clips: readonly ThrowClip[] = [];
  pose = AT_REST;
  private run?: { clip: ThrowClip; seconds: number };

  play(clip: ThrowClip): void {
    this.run = { clip, seconds: 0 };
    this.pose = clip.poseAt(0);
  }

  override update(dt: number): void {
    const { run } = this;
    if (!run) return;
    const before = run.seconds;
    run.seconds = Math.min(before + dt, run.clip.seconds);
    this.pose = run.clip.poseAt(run.seconds);
    if (run.clip.impacts.some((moment) => moment > before && moment <= run.seconds)) this.onImpact?.();
    if (run.seconds === run.clip.seconds) this.run = undefined;
  }
}
