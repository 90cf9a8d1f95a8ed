import { Component } from '../Component';
import { director } from '../director';
import type { Node } from '../Node';
import { screen } from '../screen';
import { withSettings } from '../settings';

type Margin = number | null;

/**
 * The margin of a ground or a veil whose parent ends where the frame does: it runs on to the edge of the glass, also
 * behind a phone's notch and its home indicator.
 */
export const TO_GLASS = Number.NEGATIVE_INFINITY;

const MARGINS = {
  top: null as Margin,
  right: null as Margin,
  bottom: null as Margin,
  left: null as Margin,
  /** From the parent's middle, on an axis where no edge is held. */
  centerX: null as Margin,
  centerY: null as Margin,
};

/** One axis of a node's box: where its low edge lies, and its length. */
interface Stretch {
  from: number;
  length: number;
}

function pin(room: Stretch, length: number, low: Margin, high: Margin, centre: Margin): Stretch | null {
  if (low !== null && high !== null) return { from: room.from + low, length: Math.max(room.length - low - high, 0) };
  if (low !== null) return { from: room.from + low, length };
  if (high !== null) return { from: room.from + room.length - high - length, length };
  return centre === null ? null : { from: room.from + (room.length - length) / 2 + centre, length };
}

/**
 * Holds its node at set distances from the edges of its parent; two opposite edges stretch it, and null lets go.
 * It acts only when a size or a margin changes, so the node may be moved and scaled in between.
 */
export class Widget extends withSettings(Component, MARGINS) {
  /** Early, so that other components load with their final sizes. */
  override readonly executionOrder: number = -100;

  private followed: Node | null = null;
  private resizing = false;
  private readonly job = () => this.enabledInHierarchy && this.updateAlignment();

  override onLoad(): void {
    if (this.enabled) this.updateAlignment();
  }

  override onEnable(): void {
    this.node.on('parent-changed', this.followParent, this);
    this.node.on('size-changed', this.updateAlignment, this);
    this.node.on('anchor-changed', this.alignSoon, this);
    // The glass may change alone, as when a browser's bar covers the home indicator.
    if (this.bottom === TO_GLASS || this.top === TO_GLASS) screen.on('resize', this.updateAlignment, this);
    this.followParent();
  }

  override onDisable(): void {
    this.node.offOwner(this);
    screen.offOwner(this);
    this.followed?.offOwner(this);
    this.followed = null;
  }

  override onSetting(): void {
    if (this.stage.loaded) this.alignSoon();
  }

  /** Aligns at once. A changed margin does so by itself before the frame is drawn. */
  updateAlignment(): void {
    const { node } = this;
    if (!node.parent) return;
    const room = node.parent.bounds;
    const across = pin({ from: room.x, length: room.width }, node.w, this.left, this.right, this.centerX);
    const bottom = this.bottom === TO_GLASS ? -screen.beyond.bottom : this.bottom;
    const top = this.top === TO_GLASS ? -screen.beyond.top : this.top;
    const upward = pin({ from: room.y, length: room.height }, node.h, bottom, top, this.centerY);
    if (across) node.x = across.from + across.length * node.anchor_x;
    if (upward) node.y = upward.from + upward.length * node.anchor_y;
    // A listener may answer the new size with another; insisting would never end.
    if (this.resizing) return;
    this.resizing = true;
    node.setSize(across?.length ?? node.w, upward?.length ?? node.h);
    this.resizing = false;
  }

  private alignSoon(): void {
    director.requestLayout(this.job);
  }

  private followParent(): void {
    this.followed?.offOwner(this);
    this.followed = this.node.parent;
    this.followed?.on('size-changed', this.updateAlignment, this);
    this.followed?.on('anchor-changed', this.updateAlignment, this);
    this.updateAlignment();
  }
}
