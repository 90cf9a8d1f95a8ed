import type { SpriteFrame } from '../assets/kinds';
import { pictures } from '../assets/pictures';
import { withSettings } from '../settings';
import { Graphic } from './Graphic';
import type { Material } from './Material';

/**
 * How the picture meets the node's box. "stretch" keeps the borders of a picture that has them;
 * "contain" and "cover" keep its shape; "natural" gives the node the picture's size.
 */
export type SpriteFit = 'stretch' | 'contain' | 'cover' | 'tile' | 'natural';
export type SpriteFill = 'none' | 'horizontal' | 'vertical' | 'radial';

const SETTINGS = {
  fit: 'stretch' as SpriteFit,
  /** The space between tiles. Unlike a clear margin in the picture, it costs nothing to paint. */
  tileGap: 0,
  /** Shows only a part: from the left, from the bottom, or a sector counter-clockwise from three o'clock. */
  fill: 'none' as SpriteFill,
  /** Where the shown part begins, 0 to 1. */
  fillStart: 0,
  /** How much is shown, up to 1; negative runs the other way. */
  fillRange: 1,
  /** Cuts the picture to the ellipse in the node's box, far more cheaply than a mask. */
  round: false,
  /** Blurs the picture. */
  material: null as Material | null,
};

/** Draws a picture. A node without a size takes that of its first picture. */
export class Sprite extends withSettings(Graphic, SETTINGS) {
  static override readonly cloned = ['shown'];

  static assetsOf({ picture }: Partial<Sprite>): (string | undefined)[] {
    return [picture];
  }

  private frame: SpriteFrame | null = null;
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
    return this.frame;
  }
  set spriteFrame(frame: SpriteFrame | null | undefined) {
    this.turn++;
    this.wanted = '';
    this.show(frame ?? null);
  }

  /** Whichever of the two was set last. */
  get shown(): string | SpriteFrame | null {
    return this.wanted || this.frame;
  }
  set shown(shown: string | SpriteFrame | null) {
    if (typeof shown === 'string') this.picture = shown;
    else this.spriteFrame = shown;
  }

  /** For a picture that is on its way. The answer holds until the sprite is given, or reserved for, another. */
  reserve(): () => boolean {
    const turn = ++this.turn;
    return () => this.isValid && this.turn === turn;
  }

  override onSetting(name: string): void {
    super.onSetting(name);
    if (name === 'fit') this.show(this.frame);
  }

  private show(frame: SpriteFrame | null): void {
    if (frame !== this.frame) this.redraw();
    this.frame = frame;
    const sizeless = this.node.w === 0 && this.node.h === 0;
    if (frame && (sizeless || this.fit === 'natural')) this.node.setSize(frame.width, frame.height);
  }
}
