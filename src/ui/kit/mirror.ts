import { Layout, type Node, ProgressBar, TextGraphic, Widget } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Multilingual } from '@/framework/language/Localized';
import { Utils } from '@/framework/utils/Utils';

const OPPOSITE = { left: 'right', center: 'center', right: 'left', ltr: 'rtl', rtl: 'ltr' } as const;

/**
 * What a layout marks to turn where the language runs from right to left: the node changes sides, or each of its children
 * does, or both; or it is a picture that points somewhere, and is flipped in its place, or "about": on the other side.
 */
export type Turning = 'self' | 'children' | 'both' | 'flip' | 'about';

/**
 * Turns its node as the layout says, after the view has set itself up and whenever the language changes, and knows how the
 * node has been turned. Being a component, it goes along into the node's copies.
 */
export class Facing extends Multilingual {
  static override readonly cloned = ['turns', 'mirrored', 'flipped'];

  turns?: Turning;
  mirrored = false;
  flipped = false;

  override start(): void {
    this.language();
  }

  /** A node that sat in a pool meanwhile catches up. */
  override onEnable(): void {
    if (this.stage.started) this.language();
  }

  language(language = LanguageData.current): void {
    const { node, turns } = this;
    const rightToLeft = Utils.Tool.isMirrorLayoutByLanguage(language);
    if (turns === 'flip' || turns === 'about') face(node, 'flipped', rightToLeft);
    if (turns === 'self' || turns === 'both' || turns === 'about') face(node, 'mirrored', rightToLeft);
    if (turns === 'children' || turns === 'both')
      for (const child of node.children) face(child, 'mirrored', rightToLeft);
  }
}

/** Turns for a language all that the layout has marked, in place of the one in force. */
export function turnMarked(root: Node, language: string): void {
  for (const marked of root.getComponentsInChildren(Facing)) marked.language(language);
}

/** Turns a node, unless it faces the way of the language already. */
function face(node: Node, turned: 'mirrored' | 'flipped', rightToLeft: boolean): void {
  if ((node.getComponent(Facing)?.[turned] ?? false) === rightToLeft) return;
  node.getOrAddComponent(Facing)[turned] = rightToLeft;
  if (turned === 'mirrored') swapSides(node);
  else node.scale_x = -node.scale_x;
}

function turnLayout(layout: Layout): void {
  layout.horizontalDirection = OPPOSITE[layout.horizontalDirection];
  [layout.paddingLeft, layout.paddingRight] = [layout.paddingRight, layout.paddingLeft];
}

function turnPins(widget: Widget): void {
  [widget.left, widget.right] = [widget.right, widget.left];
  widget.centerX &&= -widget.centerX;
}

/**
 * Layouts are drawn left to right. This moves a node to the other side of its parent, and turns its anchor, alignment, row
 * direction, bar and pinned edges. Its children are left alone.
 */
export function swapSides(node: Node): void {
  node.x = 0 - node.x;
  node.anchor_x = 1 - node.anchor_x;
  for (const component of node.components) {
    if (component instanceof TextGraphic) component.align = OPPOSITE[component.align];
    if (component instanceof Layout) turnLayout(component);
    if (component instanceof ProgressBar) component.reverse = !component.reverse;
    if (component instanceof Widget) turnPins(component);
  }
}
