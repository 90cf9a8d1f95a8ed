/*
 * Builds the burst that a tap leaves: a ring with gold sparkles around it, all under one node.
 * `Affect` animates that parent alone, so its children grow, turn and fade with it.
 */
import { Component, node, prefab, Sprite, tween, use } from '@/engine';
import { COLORS } from '../kit/palette';
import { kitPicture } from '../kit/pictures';

const SECONDS = 0.35;
const SPARKS = 5;
const SPARK_DISTANCE = 46;

/** The ripple under a finger. It plays once and takes its node with it. */
export class Affect extends Component {
  override onLoad(): void {
    this.node.scale = 0.3;
    tween(this.node)
      .to(SECONDS, { scale: 1.15, opacity: 0, angle: -25 }, { easing: 'sineOut' })
      .call((node) => node.destroy())
      .start();
  }
}

/**
 * Spreads the sparks evenly, 72 degrees apart. Index 0 lands at (0, 46), index 1 at about (44,
 * 14).
 */
function spark(index: number) {
  const turn = (index / SPARKS) * 2 * Math.PI;
  const [x, y] = [Math.sin(turn) * SPARK_DISTANCE, Math.cos(turn) * SPARK_DISTANCE];
  return node('Spark', {
    x,
    y,
    w: 28,
    h: 28,
    with: [use(Sprite, { picture: kitPicture('sparkle'), color: COLORS.gold })],
  });
}

export const affectLayout = prefab(
  'affect',
  { with: [use(Affect)] },
  node('Ring', { w: 64, h: 64, with: [use(Sprite, { picture: kitPicture('ring') })] }),
  ...Array.from({ length: SPARKS }, (_, index) => spark(index)),
);
