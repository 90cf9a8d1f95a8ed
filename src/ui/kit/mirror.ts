import { Component, Layout, Node, ProgressBar, TextGraphic, Widget } from '@/engine';
import { Utils } from '@/framework/utils/Utils';

const OPPOSITE = { left: 'right', center: 'center', right: 'left', ltr: 'rtl', rtl: 'ltr' } as const;

/** Remembers how its node has been turned. Being a component, it goes along into the node's copies. */
class Facing extends Component {
  static override readonly cloned = ['mirrored', 'flipped'];

  mirrored = false;
  flipped = false;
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
 * Layouts are drawn left to right. For Arabic and Urdu this moves each node to the other side of its parent and turns
 * its anchor, alignment, row direction, bar and pinned edges; for any other language it turns them back.
 * Calling it again changes nothing. Children are left alone: name them too, as in `...row.children`.
 */
export function mirror(language: string, ...targets: readonly (Node | Component)[]): void {
  face(language, targets, 'mirrored', swapSides);
}

/** Likewise turns pictures that point somewhere: arrows, speech bubbles' tails. */
export function flip(language: string, ...targets: readonly (Node | Component)[]): void {
  face(language, targets, 'flipped', (node) => {
    node.scale_x = -node.scale_x;
  });
}
