import { type Node, OPAQUE, Sprite, tween } from '@/engine';

const FLOAT_SECONDS = { fadeIn: 0.2, hold: 0.5, fadeOut: 0.5 };

/** Two small visual effects. */
export class Trick {
  /** Shows a node for a moment. */
  static showNodeFloatAnim(node: Node): void {
    node.active = true;
    tween(node)
      .to(FLOAT_SECONDS.fadeIn, { opacity: OPAQUE })
      .delay(FLOAT_SECONDS.hold)
      .to(FLOAT_SECONDS.fadeOut, { opacity: 0 })
      .call(() => {
        node.active = false;
      })
      .start();
  }

  /** Takes the colour from a node's pictures, or gives it back. Texts keep theirs. */
  static grays(node: Node, grey: boolean, recursive = true): void {
    const sprites = recursive ? node.getComponentsInChildren(Sprite) : node.getComponents(Sprite);
    for (const sprite of sprites) sprite.grey = grey;
  }
}
