import type { SpriteFrame } from '../assets/kinds';
import { pictures } from '../assets/pictures';
import { Graphic } from './Graphic';
import type { Material } from './Material';

/**
 * How the picture meets the node's box. "stretch" keeps the borders of a picture that has them;
 * "contain" and "cover" keep its shape; "natural" gives the node the picture's size.
 */
export type SpriteFit = 'stretch' | 'contain' | 'cover' | 'tile' | 'natural';
export type SpriteFill = 'none' | 'horizontal' | 'vertical' | 'radial';

interface SpriteState {
  frame: SpriteFrame | null;
  fit: SpriteFit;
  tileGap: number;
  fill: SpriteFill;
  fillStart: number;
  fillRange: number;
  round: boolean;
  material: Material | null;
}

/** Draws a picture. A node without a size takes that of its first picture. */
export class Sprite extends Graphic {
  static override readonly cloned = [
    ...Graphic.cloned,
    'fit',
    'tileGap',
    'fill',
    'fillStart',
    'fillRange',
    'round',
    'material',
    'shown',
  ];

  static assetsOf({ picture }: Partial<Sprite>): (string | undefined)[] {
    return [picture];
  }

  private readonly state: SpriteState = {
    frame: null,
    fit: 'stretch',
    tileGap: 0,
    fill: 'none',
    fillStart: 0,
    fillRange: 1,
    round: false,
    material: null,
  };
  private wanted = '';
  private turn = 0;

  /** The picture by address. It shows at once when loaded, else as soon as it is; the last one asked for wins. */
  get picture(): string {
    return this.wanted;
  }
  set picture(address: string) {
    this.turn++;
    this.wanted = address;
    const loaded = address ? pictures.source.get(address) : null;
    this.show(loaded);
    if (loaded || !address) return;
    void pictures.source.load(address).then((frame) => {
      if (this.isValid && this.wanted === address) this.show(frame);
    });
  }

  get spriteFrame(): SpriteFrame | null {
    return this.state.frame;
  }
  set spriteFrame(frame: SpriteFrame | null | undefined) {
    this.turn++;
    this.wanted = '';
    this.show(frame ?? null);
  }

  /** Whichever of the two was set last. */
  get shown(): string | SpriteFrame | null {
    return this.wanted || this.state.frame;
  }
  set shown(shown: string | SpriteFrame | null) {
    if (typeof shown === 'string') this.picture = shown;
    else this.spriteFrame = shown;
  }

  get fit(): SpriteFit {
    return this.state.fit;
  }
  set fit(fit: SpriteFit) {
    if (this.change(this.state, 'fit', fit)) this.show(this.state.frame);
  }

  /** The space between tiles. Unlike a clear margin in the picture, it costs nothing to paint. */
  get tileGap(): number {
    return this.state.tileGap;
  }
  set tileGap(gap: number) {
    this.change(this.state, 'tileGap', gap);
  }

  /** Shows only a part: from the left, from the bottom, or a sector counter-clockwise from three o'clock. */
  get fill(): SpriteFill {
    return this.state.fill;
  }
  set fill(fill: SpriteFill) {
    this.change(this.state, 'fill', fill);
  }

  /** Where the shown part begins, 0 to 1. */
  get fillStart(): number {
    return this.state.fillStart;
  }
  set fillStart(start: number) {
    this.change(this.state, 'fillStart', start);
  }

  /** How much is shown, up to 1; negative runs the other way. */
  get fillRange(): number {
    return this.state.fillRange;
  }
  set fillRange(range: number) {
    this.change(this.state, 'fillRange', range);
  }

  /** Cuts the picture to the ellipse in the node's box, far more cheaply than a mask. */
  get round(): boolean {
    return this.state.round;
  }
  set round(round: boolean) {
    this.change(this.state, 'round', round);
  }

  /** Blurs the picture. */
  get material(): Material | null {
    return this.state.material;
  }
  set material(material: Material | null) {
    this.change(this.state, 'material', material);
  }

  /** For a picture that is on its way. The answer holds until the sprite is given, or reserved for, another. */
  reserve(): () => boolean {
    const turn = ++this.turn;
    return () => this.isValid && this.turn === turn;
  }

  private show(frame: SpriteFrame | null): void {
    this.change(this.state, 'frame', frame);
    const sizeless = this.node.w === 0 && this.node.h === 0;
    if (frame && (sizeless || this.fit === 'natural')) this.node.setSize(frame.width, frame.height);
  }
}
