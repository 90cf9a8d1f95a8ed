/** What the pieces of an offline and an online board have in common. */
import { distance, type Node, type Vec2 } from '@/engine';
import { ResCtrl } from '@/ui/res/ResCtrl';

export const ARRIVED_SCALE = 0.5;
export const LEAP = { secondsPerCell: 0.1, shortest: 0.2 };
/** How far to either side of a piece a tap still means it. */
const REACH = 50;

/** How long a piece takes to leap to the goal. */
export const leapSeconds = (cells: number) => Math.max(LEAP.shortest, LEAP.secondsPerCell * cells);

/** The nearest piece within reach of a tap. The point is in the space of the pieces' parent. */
export function tappedPiece<Piece extends { node: Node }>(pieces: readonly Piece[], point: Vec2): Piece | undefined {
  return pieces
    .filter(({ node }) => Math.abs(node.x - point.x) <= REACH && Math.abs(node.y - point.y) <= REACH)
    .sort((a, b) => distance(a.node.position, point) - distance(b.node.position, point))[0];
}

export async function puffSmoke(piece: Node): Promise<void> {
  const smoke = await ResCtrl.Ins.getEffectObjectAsync('EffectSmoke');
  if (smoke && piece.isValid) piece.addChild(smoke);
}
