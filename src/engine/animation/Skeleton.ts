import { assets } from '../assets/assets';
import { SkeletonData, type SpriteFrame } from '../assets/kinds';
import { OPAQUE } from '../Box';
import { Component } from '../Component';
import { type PlacedPicture, QuadGraphic } from '../graphics/Graphic';
import { DEGREE } from '../math';
import type { Node } from '../Node';
import { guard, report } from '../report';
import { withSettings } from '../settings';
import { Playback } from './Playback';
import { type Bone, type Posed, poseRig } from './pose';
import type { RigAnimation } from './rig';

/**
 * Plays keyframed parts about its node's origin, one animation at a time, and holds the last frame.
 * Time passes with or without a renderer. Nothing waits in vain: a missing animation ends on the next frame.
 */
export class Skeleton extends withSettings(QuadGraphic, { skin: '' }) {
  static override readonly cloned = ['shown', 'loop', 'animation', 'timeScale'];

  static assetsOf({ source }: Partial<Skeleton>): (string | undefined)[] {
    return [source];
  }

  loop = true;
  timeScale = 1;
  /** Called each time an animation reaches its end, or turns out to be missing. Not when it is replaced. */
  onComplete: ((animation: string) => void) | null = null;

  private data: SkeletonData | null = null;
  private address = '';
  private loading = false;
  private playback: Playback | null = null;
  private posed: (Posed<SpriteFrame> & { quads: PlacedPicture[] }) | null = null;

  /** The data by address. An animation asked for meanwhile starts when it has arrived. */
  get source(): string {
    return this.address;
  }
  set source(address: string) {
    this.skeletonData = address ? assets.get(address, SkeletonData) : null;
    this.address = address;
    this.loading = address !== '' && !this.data;
    if (!this.loading) return;
    const isWanted = () => this.isValid && this.address === address;
    // Nobody waits for an animation that the line has lost. It is shown once it has come.
    const onLost = () => {
      if (isWanted()) this.loading = false;
    };
    void assets.obtain(address, SkeletonData, onLost).then((data) => {
      if (!isWanted()) return;
      this.skeletonData = data;
      this.address = address;
    });
  }

  /** New data takes up the current animation from its start, if it has one of that name. */
  get skeletonData(): SkeletonData | null {
    return this.data;
  }
  set skeletonData(data: SkeletonData | null | undefined) {
    this.address = '';
    this.loading = false;
    if (this.data === (data ?? null)) return;
    this.data = data ?? null;
    this.redraw();
    if (!this.playback) return;
    if (this.playback.finished && this.loop && this.current) this.playback = new Playback(this.playback.name);
    if (!this.playback.finished) this.playback.progress = 0;
  }

  /** Whichever of the two was set last. */
  get shown(): string | SkeletonData | null {
    return this.address || this.data;
  }
  set shown(shown: string | SkeletonData | null) {
    if (typeof shown === 'string') this.source = shown;
    else this.skeletonData = shown;
  }

  /** The name of the current animation. Setting it plays one, looping as `loop` says. */
  get animation(): string {
    return this.playback?.name ?? '';
  }
  set animation(name: string) {
    if (name) void this.play(name, this.loop);
    else this.clear();
  }

  get animationNames(): string[] {
    return Object.keys(this.data?.rig.animations ?? {});
  }

  get playing(): boolean {
    return this.playback?.finished === false;
  }

  get quads(): readonly PlacedPicture[] {
    return this.pose()?.quads ?? [];
  }

  /** In seconds at normal speed; 0 for an animation that the data lacks. */
  durationOf(name = this.animation): number {
    return this.data?.rig.animations[name]?.seconds ?? 0;
  }

  /** Resolves true at its first end; false as soon as it is replaced, cleared, hidden or found missing. */
  play(name: string, loop = false): Promise<boolean> {
    // Whoever draws a view again asks for what goes on already.
    if (loop && this.loop && this.playing && this.playback?.name === name) return this.playback.done;
    this.clear();
    this.loop = loop;
    this.playback = new Playback(name);
    return this.playback.done;
  }

  /** Stops and goes back to the pose at rest. */
  clear(): void {
    this.playback?.releaseWaiters();
    this.playback = null;
    this.redraw();
  }

  /** A part by its name, or by a path that ends in its name. */
  bone(path: string): Bone | null {
    const name = path.slice(path.lastIndexOf('/') + 1);
    const index = this.data?.rig.parts.findIndex((part) => part.name === name) ?? -1;
    return this.pose()?.bones[index] ?? null;
  }

  /** Makes a node a child that follows a part. */
  attachTo(bone: string, node: Node): void {
    node.getOrAddComponent(Socket).bone = bone;
    this.node.addChild(node);
  }

  override update(dt: number): void {
    const { playback, current } = this;
    if (!playback || playback.finished || this.loading || this.node.isInWings) return;
    if (current) {
      if (current.motions.length > 0) this.redraw();
      if (!playback.advance(dt * this.timeScale, current.seconds, this.loop)) return;
    } else {
      const { data } = this;
      if (data) report('missing-asset', `"${data.address}" has no animation "${playback.name}"`);
      playback.finished = true;
      playback.releaseWaiters();
    }
    guard(() => this.onComplete?.(playback.name));
  }

  override redraw(): void {
    this.posed = null;
    super.redraw();
  }

  override onDisable(): void {
    super.onDisable();
    this.playback?.releaseWaiters();
  }

  override detach(): void {
    super.detach();
    this.clear();
  }

  private get current(): RigAnimation<SpriteFrame> | null {
    return this.data?.rig.animations[this.animation] ?? null;
  }

  /** Worked out only when somebody looks. */
  private pose(): typeof this.posed {
    const { data, skin } = this;
    if (this.posed || !data) return this.posed;
    const posed = poseRig(data.rig, this.current, this.playback?.progress ?? 0, skin);
    const quads = posed.placed.map(
      ({ picture, matrix, alpha, additive }): PlacedPicture => ({
        frame: picture,
        matrix,
        alpha,
        color: '#FFFFFF',
        blend: additive ? 'add' : this.blend,
      }),
    );
    this.posed = { ...posed, quads };
    return this.posed;
  }
}

/** On a child of a skeleton's node: gives the child the place, turn, scale and opacity of one part. */
export class Socket extends Component {
  static override readonly cloned = ['bone'];

  bone = '';

  override lateUpdate(): void {
    const { node } = this;
    const bone = node.parent?.getComponent(Skeleton)?.bone(this.bone);
    if (!bone) return;
    const { a, b, c, d, tx, ty } = bone.matrix;
    node.setPosition(tx, ty);
    node.angle = Math.atan2(b, a) / DEGREE;
    node.scale_x = Math.hypot(a, b);
    node.scale_y = Math.hypot(c, d) * Math.sign(a * d - b * c);
    node.opacity = bone.alpha * OPAQUE;
  }
}
