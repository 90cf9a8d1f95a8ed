import type { SpriteFrame } from '../assets/kinds';
import { Dirty } from '../Box';
import { Component } from '../Component';
import type { Color, Matrix } from '../math';
import type { Node } from '../Node';
import { withSettings } from '../settings';

export type Blend = 'normal' | 'add';

const LOOKS = {
  /** Multiplies a picture's colours; fills a text. */
  color: '#FFFFFF' as Color,
  /** 0 to 1. Unlike the node's opacity, it leaves the children alone. */
  alpha: 1,
  grey: false,
  blend: 'normal' as Blend,
};

/** A component that draws. A node has one at most. */
export abstract class Graphic extends withSettings(Component, LOOKS) {
  override attach(node: Node): void {
    super.attach(node);
    node.graphic = this;
    this.redraw();
  }

  override detach(): void {
    super.detach();
    if (this.node.graphic === this) this.node.graphic = null;
    this.redraw();
  }

  override onEnable(): void {
    this.redraw();
  }

  override onDisable(): void {
    this.redraw();
  }

  /** Asks the renderer to look at this graphic again. */
  redraw(): void {
    this.node.markDirty(Dirty.Content);
  }

  override onSetting(_name: string): void {
    this.redraw();
  }
}

/** One picture at its natural size, centred on the origin of `matrix`, in the node's space. */
export interface PlacedPicture {
  frame: SpriteFrame;
  matrix: Matrix;
  alpha: number;
  color: Color;
  blend: Blend;
}

/** A graphic made of many moving pictures, such as a skeleton or a cloud of particles. */
export abstract class QuadGraphic extends Graphic {
  /** Back to front. Call `redraw` after changing them. */
  abstract readonly quads: readonly PlacedPicture[];
}
