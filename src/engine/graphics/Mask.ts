import { Dirty } from '../Box';
import { Component } from '../Component';
import { contains, type Vec2 } from '../math';
import type { Node } from '../Node';
import { withSettings } from '../settings';
import { Graphics } from './Graphics';

/** The node's box (with corners of `radius`), the ellipse in it, or whatever is filled on the mask's `graphics`. */
export type MaskShape = 'rect' | 'ellipse' | 'drawn';

const SETTINGS = {
  shape: 'rect' as MaskShape,
  radius: 0,
  /** Shows what lies outside the shape instead. */
  inverted: false,
};

/**
 * Shows its node and all below it only inside a shape, and lets touches through only there.
 * Upright boxes nest freely; of other shapes the innermost cuts exactly and the outer ones to their boxes.
 */
export class Mask extends withSettings(Component, SETTINGS) {
  /** Where a drawn shape is drawn. It is not itself shown. */
  get graphics(): Graphics {
    return this.node.getOrAddComponent(Graphics);
  }

  /** The radii of the corners, across and up. */
  get cornerRadii(): Vec2 {
    const { w, h } = this.node;
    const radius = Math.min(this.radius, w / 2, h / 2);
    return this.shape === 'ellipse' ? { x: w / 2, y: h / 2 } : { x: radius, y: radius };
  }

  override attach(node: Node): void {
    super.attach(node);
    node.mask = this;
  }

  override detach(): void {
    super.detach();
    if (this.node.mask === this) this.node.mask = null;
    this.redraw();
  }

  override onEnable(): void {
    this.redraw();
  }

  override onDisable(): void {
    this.redraw();
  }

  override onSetting(): void {
    this.redraw();
  }

  override admitsTouch(world: Vec2): boolean {
    return this.covers(this.node.toLocal(world)) !== this.inverted;
  }

  private covers(point: Vec2): boolean {
    if (this.shape === 'drawn') return this.graphics.covers(point);
    const { bounds } = this.node;
    if (!contains(bounds, point)) return false;
    const radii = this.cornerRadii;
    const intoCornerX = Math.abs(point.x - bounds.x - bounds.width / 2) - (bounds.width / 2 - radii.x);
    const intoCornerY = Math.abs(point.y - bounds.y - bounds.height / 2) - (bounds.height / 2 - radii.y);
    return intoCornerX <= 0 || intoCornerY <= 0 || Math.hypot(intoCornerX / radii.x, intoCornerY / radii.y) <= 1;
  }

  private redraw(): void {
    this.node.markDirty(Dirty.Look);
  }
}
