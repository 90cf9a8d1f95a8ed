import { Asset } from '../assets/kinds';
import { Component } from '../Component';
import type { Easing } from '../easing';
import { guard, report } from '../report';
import { Playback } from './Playback';
import { sample } from './pose';
import type { Key } from './rig';

type ClipProperty = 'x' | 'y' | 'w' | 'h' | 'scale_x' | 'scale_y' | 'angle' | 'opacity';

export interface ClipTrack {
  /** The path of a node below the animated one; that node itself if left out. */
  path?: string;
  property: ClipProperty | 'scale';
  /** Seconds, the value then, and the easing on the way there (linear if left out). */
  keys: readonly (readonly [seconds: number, value: number, easing?: Easing])[];
}

/** Keyframes for the properties of nodes. It lasts until its last key. */
export class AnimationClip extends Asset {
  readonly duration: number;
  readonly tracks: readonly { path?: string; property: ClipProperty; keys: readonly Key[] }[];

  constructor(
    readonly name: string,
    tracks: readonly ClipTrack[],
    readonly loop = false,
  ) {
    super();
    this.duration = Math.max(0, ...tracks.flatMap(({ keys }) => keys.map(([seconds]) => seconds)));
    this.tracks = tracks.flatMap(({ path, property, keys }) =>
      (property === 'scale' ? (['scale_x', 'scale_y'] as const) : [property]).map((property) => ({
        path,
        property,
        keys: keys.map(([seconds, value, easing = 'linear']): Key => [seconds, value, easing]),
      })),
    );
  }
}

/** Plays clips on its node, one at a time. */
export class Animation extends Component {
  static override readonly cloned = ['clips', 'playOnLoad', 'speed'];

  /** The first is the default. */
  clips: AnimationClip[] = [];
  playOnLoad = false;
  speed = 1;
  /** Called each time a clip reaches its end. */
  onComplete: ((clip: string) => void) | null = null;
  private run: { clip: AnimationClip; playback: Playback } | null = null;

  get defaultClip(): AnimationClip | null {
    return this.clips[0] ?? null;
  }

  get playing(): boolean {
    return this.run?.playback.finished === false;
  }

  /** Resolves true at the clip's first end; false as soon as it is replaced, stopped, hidden or found missing. */
  play(wanted: AnimationClip | string | null = this.defaultClip): Promise<boolean> {
    this.stop();
    const clip = typeof wanted === 'string' ? this.clips.find(({ name }) => name === wanted) : wanted;
    if (!clip) {
      report('missing-asset', `"${this.node.path}" has no clip "${wanted}"`);
      return Promise.resolve(false);
    }
    this.run = { clip, playback: new Playback(clip.name) };
    this.apply(clip, 0);
    return this.run.playback.done;
  }

  /** Leaves the nodes as they are. */
  stop(): void {
    this.run?.playback.releaseWaiters();
    this.run = null;
  }

  override start(): void {
    if (this.playOnLoad && !this.run) void this.play();
  }

  override update(dt: number): void {
    if (!this.run || !this.playing || this.node.isInWings) return;
    const { clip, playback } = this.run;
    const ended = playback.advance(dt * this.speed, clip.duration, clip.loop);
    this.apply(clip, playback.progress * clip.duration);
    if (ended) guard(() => this.onComplete?.(clip.name));
  }

  override onDisable(): void {
    this.run?.playback.releaseWaiters();
  }

  override detach(): void {
    super.detach();
    this.stop();
  }

  private apply(clip: AnimationClip, seconds: number): void {
    for (const { path, property, keys } of clip.tracks) {
      const target = path ? this.node.child(path) : this.node;
      if (target) target[property] = sample(keys, seconds, target[property]);
    }
  }
}
