import { Emitter } from './Emitter';
import type { NodeEvents } from './events';
import {
  clamp,
  compose,
  DEGREE,
  type Matrix,
  multiply,
  type Rect,
  type Size,
  transform,
  transformRect,
  untransform,
  type Vec2,
} from './math';

/** What has changed about a node since it was last drawn. The renderer reads and clears these. */
export enum Dirty {
  None = 0,
  Transform = 1,
  /** Opacity, greyness or visibility. */
  Look = 2,
  /** Size, anchor, or whatever the node's graphic or mask shows. */
  Content = 4,
  Children = 8,
  /** Some node further down is dirty. */
  Descendant = 16,
  All = 31,
}

export const OPAQUE = 255;

/**
 * The geometric half of a node: a rectangle around an anchor point, placed in its parent's space.
 * y grows upward, and angles are degrees counter-clockwise.
 */
export abstract class Box extends Emitter<NodeEvents> {
  abstract readonly parent: Box | null;
  dirty: number = Dirty.All;

  private readonly place = { x: 0, y: 0, angle: 0, scaleX: 1, scaleY: 1 };
  private readonly frame = { width: 0, height: 0, anchorX: 0.5, anchorY: 0.5 };
  private ownOpacity = OPAQUE;
  private ownGrey = false;

  get x(): number {
    return this.place.x;
  }
  set x(x: number) {
    this.setPosition(x, this.place.y);
  }

  get y(): number {
    return this.place.y;
  }
  set y(y: number) {
    this.setPosition(this.place.x, y);
  }

  get position(): Readonly<Vec2> {
    return { x: this.place.x, y: this.place.y };
  }
  set position({ x, y }: Vec2) {
    this.setPosition(x, y);
  }

  setPosition(x: number, y: number): void {
    if (x === this.place.x && y === this.place.y) return;
    this.place.x = x;
    this.place.y = y;
    this.moved();
  }

  get angle(): number {
    return this.place.angle;
  }
  set angle(angle: number) {
    if (angle === this.place.angle) return;
    this.place.angle = angle;
    this.moved();
  }

  get scale_x(): number {
    return this.place.scaleX;
  }
  set scale_x(scale: number) {
    this.setScale(scale, this.place.scaleY);
  }

  get scale_y(): number {
    return this.place.scaleY;
  }
  set scale_y(scale: number) {
    this.setScale(this.place.scaleX, scale);
  }

  /** Both axes at once. Reads the vertical one, which mirroring leaves alone. */
  get scale(): number {
    return this.place.scaleY;
  }
  set scale(scale: number) {
    this.setScale(scale, scale);
  }

  setScale(x: number, y = x): void {
    if (x === this.place.scaleX && y === this.place.scaleY) return;
    this.place.scaleX = x;
    this.place.scaleY = y;
    this.moved();
  }

  get w(): number {
    return this.frame.width;
  }
  set w(width: number) {
    this.setSize(width, this.frame.height);
  }

  get h(): number {
    return this.frame.height;
  }
  set h(height: number) {
    this.setSize(this.frame.width, height);
  }

  get size(): Readonly<Size> {
    return { width: this.frame.width, height: this.frame.height };
  }
  set size({ width, height }: Size) {
    this.setSize(width, height);
  }

  setSize(width: number, height: number): void {
    if (width === this.frame.width && height === this.frame.height) return;
    this.frame.width = width;
    this.frame.height = height;
    this.markDirty(Dirty.Content);
    this.emit('size-changed');
  }

  get anchor_x(): number {
    return this.frame.anchorX;
  }
  set anchor_x(anchor: number) {
    this.setAnchor(anchor, this.frame.anchorY);
  }

  get anchor_y(): number {
    return this.frame.anchorY;
  }
  set anchor_y(anchor: number) {
    this.setAnchor(this.frame.anchorX, anchor);
  }

  setAnchor(x: number, y: number): void {
    if (x === this.frame.anchorX && y === this.frame.anchorY) return;
    this.frame.anchorX = x;
    this.frame.anchorY = y;
    this.markDirty(Dirty.Content);
    this.emit('anchor-changed');
  }

  /** 0 to 255; fades the whole subtree. */
  get opacity(): number {
    return this.ownOpacity;
  }
  set opacity(opacity: number) {
    const bounded = clamp(opacity, 0, OPAQUE);
    if (bounded === this.ownOpacity) return;
    this.ownOpacity = bounded;
    this.markDirty(Dirty.Look);
  }

  /** Draws the whole subtree without colour. */
  get grey(): boolean {
    return this.ownGrey;
  }
  set grey(grey: boolean) {
    if (grey === this.ownGrey) return;
    this.ownGrey = grey;
    this.markDirty(Dirty.Look);
  }

  /** The rectangle in the node's own space, where the anchor is the origin. */
  get bounds(): Rect {
    const { width, height, anchorX, anchorY } = this.frame;
    return { x: -anchorX * width, y: -anchorY * height, width, height };
  }

  get boundsInParent(): Rect {
    return transformRect(this.localMatrix, this.bounds);
  }

  get worldBounds(): Rect {
    return transformRect(this.worldMatrix, this.bounds);
  }

  get localMatrix(): Matrix {
    const { x, y, angle, scaleX, scaleY } = this.place;
    return compose(x, y, angle, scaleX, scaleY);
  }

  get worldMatrix(): Matrix {
    return this.parent ? multiply(this.parent.worldMatrix, this.localMatrix) : this.localMatrix;
  }

  get worldPosition(): Readonly<Vec2> {
    return this.parent?.toWorld(this.place) ?? this.position;
  }
  set worldPosition(point: Vec2) {
    this.position = this.parent?.toLocal(point) ?? point;
  }

  get worldAngle(): number {
    const { a, b } = this.worldMatrix;
    return Math.atan2(b, a) / DEGREE;
  }
  set worldAngle(angle: number) {
    this.angle = angle - (this.parent?.worldAngle ?? 0);
  }

  toWorld(local: Vec2): Vec2 {
    return transform(this.worldMatrix, local);
  }

  /** A node scaled to nothing maps every point to its anchor. */
  toLocal(world: Vec2): Vec2 {
    return untransform(this.worldMatrix, world) ?? { x: 0, y: 0 };
  }

  markDirty(change: Dirty): void {
    this.dirty |= change;
    for (let above = this.parent; above && !(above.dirty & Dirty.Descendant); above = above.parent) {
      above.dirty |= Dirty.Descendant;
    }
  }

  private moved(): void {
    this.markDirty(Dirty.Transform);
    if (this.hasListener('transform-changed')) this.emit('transform-changed');
  }
}
