import { Emitter } from './Emitter';
import { lifecycle } from './lifecycle';
import { Node } from './Node';
import { guard } from './report';
import { scheduler } from './scheduler';
import { screen } from './screen';
import { advanceTweens } from './tween';

interface DirectorEvents {
  /** Before anything else in a frame; also while paused. */
  'before-frame': [];
  /** After every component's late update, with the frame's seconds. */
  'after-update': [dt: number];
  /** The app went to the background, or came back. */
  hide: [];
  show: [];
  /** The app asks its host to launch it anew, or to close it. */
  restart: [];
  end: [];
}

/** Layouts that keep undoing each other get the rest of their turns in the next frame. */
const MAX_LAYOUT_PASSES = 12;

/** Owns the scene and runs its frames. Whoever hosts the game calls `tick`. */
class Director extends Emitter<DirectorEvents> {
  /** As large as the screen, with its origin in the middle. */
  readonly scene = Node.scene('Scene');
  /** Multiplies the frame time of updates, schedules and tweens. */
  timeScale = 1;
  /** The most frames a second that the host should run. */
  frameRate = 60;
  paused = false;
  /** While true, frames run, but the last picture stays on the screen. */
  keepsPicture = false;
  frameCount = 0;
  private layoutJobs = new Set<() => void>();

  constructor() {
    super();
    screen.on('resize', this.fitScene, this);
    this.fitScene();
  }

  /** Runs one frame of `seconds`. */
  tick(seconds: number): void {
    this.emit('before-frame');
    if (this.paused) return;
    const dt = seconds * this.timeScale;
    const runSchedules = scheduler.prepare();
    this.frameCount++;

    lifecycle.runStarts();
    lifecycle.updates.run(dt);
    runSchedules(dt);
    advanceTweens(dt);
    lifecycle.runStarts();
    lifecycle.lateUpdates.run(dt);
    this.emit('after-update', dt);
    lifecycle.runFrameEnd();
    // Nothing is drawn before its start has set it up.
    lifecycle.runStarts();
    this.flushLayout();
  }

  /** Runs a job once before the next drawing, however often it is asked for. */
  requestLayout(job: () => void): void {
    this.layoutJobs.add(job);
  }

  flushLayout(): void {
    for (let pass = 0; pass < MAX_LAYOUT_PASSES && this.layoutJobs.size > 0; pass++) {
      const jobs = this.layoutJobs;
      this.layoutJobs = new Set();
      for (const job of jobs) guard(job);
    }
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  restart(): void {
    this.emit('restart');
  }

  end(): void {
    this.emit('end');
  }

  private fitScene(): void {
    const { width, height } = screen.size;
    this.scene.setPosition(width / 2, height / 2);
    this.scene.setSize(width, height);
  }
}

export const director = new Director();

/** A node by its path from the top of the scene, such as "root/gui/LayerUI". */
export function find(path: string): Node | null {
  return director.scene.child(path);
}
