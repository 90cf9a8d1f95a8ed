import type { SpriteFrame } from '../assets/kinds';
import { pictures } from '../assets/pictures';
import { withSettings } from '../settings';
import { flowText, type TextBlock } from './layout';
import { parseMarkup } from './markup';
import { type FontWeight, textOf } from './spans';
import { TextGraphic } from './TextGraphic';

/** The pictures that a text may show, by the name in their tag: each a picture or its address. */
export type InlinePictures = Readonly<Record<string, string | SpriteFrame>>;

const SETTINGS = {
  weight: 'regular' as FontWeight,
  /** The width of the node, at which the text wraps. At 0 it does not wrap, and the node is as wide as the text. */
  maxWidth: 0,
  /** What follows this many lines gives way to an ellipsis. At 0 there is no limit. */
  maxLines: 0,
  pictures: {} as InlinePictures,
};

/**
 * Text with markup: `<color=#FFE066>`, `<b>`, `<s>`, `<size=32>`, `<outline color=#000000 width=2>`, `<br/>` and
 * `<img src='7' offset=5/>`. A player's or a server's words go in through `escapeMarkup`. The node takes its size.
 */
export class RichText extends withSettings(TextGraphic, SETTINGS) {
  static assetsOf(settings: Partial<RichText>): string[] {
    return Object.values(settings.pictures ?? {}).filter((picture) => typeof picture === 'string');
  }

  private readonly requested = new Set<string>();

  /** The words alone, without their markup. */
  get plainText(): string {
    const spans = parseMarkup(this.string, this.style, 0, () => undefined);
    return spans.map(textOf).join('');
  }

  /** The picture of a name. One that is not loaded yet is fetched, and the text is laid out again with it. */
  pictureNamed(name: string): SpriteFrame | undefined {
    const picture = Object.hasOwn(this.pictures, name) ? this.pictures[name] : undefined;
    if (typeof picture !== 'string') return picture;
    const loaded = pictures.source.get(picture);
    if (!loaded && !this.requested.has(picture)) {
      this.requested.add(picture);
      void pictures.source.load(picture).then(() => this.isValid && this.reflow());
    }
    return loaded ?? undefined;
  }

  protected layOut(): TextBlock {
    const spans = parseMarkup(this.string, this.style, this.flow.lineHeight, (name) => this.pictureNamed(name));
    return flowText(spans, this.flow, this.maxWidth || Infinity, this.maxLines || Infinity);
  }

  protected fitNode(): void {
    this.node.setSize(this.maxWidth || Math.ceil(this.block.width), this.block.height);
  }
}
