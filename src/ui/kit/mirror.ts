import { type Component, Layout, Node, ProgressBar, TextGraphic, Widget } from '@/engine';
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
    if (turns === 'flip' || turns === 'about') flip(language, node);
    if (turns === 'self' || turns === 'both' || turns === 'about') mirror(language, node);
    if (turns === 'children' || turns === 'both') mirror(language, ...node.children);
  }
}

/** Turns for a language all that the layout has marked, in place of the one in force. */
export function turnMarked(root: Node, language: string): void {
  for (const marked of root.getComponentsInChildren(Facing)) marked.language(language);
}

/** Applies `turn` to each target that does not already face the way of the language. */
function face(
  language: string,
  targets: readonly (Node | Component)[],
  turned: 'mirrored' | 'flipped',
  turn: (node: Node) => void,
): void {
  const rightToLeft = Utils.Tool.isMirrorLayoutByLanguage(language);
  for (const target of targets) {
    const node = target instanceof Node ? target : target.node;
    if ((node.getComponent(Facing)?.[turned] ?? false) === rightToLeft) continue;
    node.getOrAddComponent(Facing)[turned] = rightToLeft;
    turn(node);
  }
}

function turnLayout(layout: Layout): void {
  layout.horizontalDirection = OPPOSITE[layout.horizontalDirection];
  [layout.paddingLeft, layout.paddingRight] = [layout.paddingRight, layout.paddingLeft];
}

function turnPins(widget: Widget): void {
  [widget.left, widget.right] = [widget.right, widget.left];
  widget.centerX &&= -widget.centerX;
}

/** One node's part of `mirror`, for a widget that is turned by its place on the screen and not by the language. */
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

/**
 * Layouts are drawn left to right. For Arabic and Urdu this moves each node to the other side
 * of its parent and turns its anchor, alignment, row direction, bar and pinned edges; for any other language it turns
 * them back. Calling it again changes nothing, and children are left alone.
 */
function mirror(language: string, ...targets: readonly (Node | Component)[]): void {
  face(language, targets, 'mirrored', swapSides);
}

/** Likewise turns pictures that point somewhere: arrows, speech bubbles' tails. */
function flip(language: string, ...targets: readonly (Node | Component)[]): void {
  face(language, targets, 'flipped', (node) => {
    node.scale_x = -node.scale_x;
  });
}
