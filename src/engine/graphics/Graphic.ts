import type { SpriteFrame } from '../assets/kinds';
import { Dirty } from '../Box';
import { Component } from '../Component';
import type { Color, Matrix } from '../math';
import type { Node } from '../Node';

export type Blend = 'normal' | 'add';

/** A component that draws. A node has one at most. */
export abstract class Graphic extends Component {
  static override readonly cloned: readonly string[] = ['color', 'alpha', 'grey', 'blend'];

  private readonly paint = { color: '#FFFFFF', alpha: 1, grey: false, blend: 'normal' as Blend };

  /** Multiplies a picture's colours; fills a text. */
  get color(): Color {
    return this.paint.color;
  }
  set color(color: Color) {
    this.change(this.paint, 'color', color);
  }

  /** 0 to 1. Unlike the node's opacity, it leaves the children alone. */
  get alpha(): number {
    return this.paint.alpha;
  }
  set alpha(alpha: number) {
    this.change(this.paint, 'alpha', alpha);
  }

  get grey(): boolean {
    return this.paint.grey;
  }
  set grey(grey: boolean) {
    this.change(this.paint, 'grey', grey);
  }

  get blend(): Blend {
    return this.paint.blend;
  }
  set blend(blend: Blend) {
    this.change(this.paint, 'blend', blend);
  }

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

  /** Writes one value of a state record and redraws; answers whether it was new. */
  protected change<State, Key extends keyof State>(state: State, key: Key, value: State[Key]): boolean {
    if (state[key] === value) return false;
    state[key] = value;
    this.redraw();
    return true;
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
