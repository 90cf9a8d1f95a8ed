/** Turns a highlight step into the holes that the overlay cuts. */
import { Button, find, type Graphics, type Node, type Size, type Vec2 } from '@/engine';
import { GuideHighlightShape, GuideInteractiveType, type GuideStepHighlight } from './GuideStep';

const { Rect, Circle, roundRect } = GuideHighlightShape;

/** A box about its centre, in the overlay's space. */
export interface Hole extends Vec2, Size {
  radius: number;
}

export interface Target {
  shape: GuideHighlightShape;
  /** What a tap on the target presses. */
  button?: Button | null;
  /** False while the target's screen waits in the wings. */
  isInSight(): boolean;
  /** Where the target is now. */
  locate(): Hole;
}

/** Undefined when one of them is missing. */
export function targetsOf(step: GuideStepHighlight, overlay: Node): Target[] | undefined {
  const presses = step.interactiveType === GuideInteractiveType.ButtonClick;
  if (!presses && step.customHLNum > 0) return freeAreas(step);
  const nodes = (presses ? step.buttonPath : step.highlightNodePath).map((path) => find(path));
  if (!nodes.every((node) => node !== null)) return undefined;
  return nodes.map((node, index) => ({
    shape: (step.resetNodeShape[index] ? step.resetNodeShapeValue[index] : undefined) ?? Rect,
    button: presses ? node.getComponentInChildren(Button) : null,
    isInSight: () => !node.isInWings,
    locate: () => holeOver(node, overlay, step.resetNodeSize[index] ? step.resetNodeSizeValue[index] : undefined),
  }));
}

export function cut(
  pen: Graphics,
  shape: GuideHighlightShape,
  { x, y, width, height, radius }: Hole,
  corner: number,
): void {
  if (shape === Circle) pen.circle(x, y, radius);
  else if (shape === roundRect) pen.roundRect(x - width / 2, y - height / 2, width, height, corner);
  else pen.rect(x - width / 2, y - height / 2, width, height);
}

/** A size that a step gives has the circle's radius as its width. */
const sized = (centre: Vec2, size: Size): Hole => ({ ...centre, ...size, radius: size.width });

function freeAreas({ customHLNum, customHLPosition, customHLShape, customHLSize }: GuideStepHighlight): Target[] {
  return customHLSize.slice(0, customHLNum).map((size, index) => ({
    shape: customHLShape[index] ?? Rect,
    isInSight: () => true,
    locate: () => sized(customHLPosition[index] ?? { x: 0, y: 0 }, size),
  }));
}

function holeOver(node: Node, overlay: Node, size?: Size): Hole {
  const { x, y, width, height } = node.worldBounds;
  const centre = overlay.toLocal({ x: x + width / 2, y: y + height / 2 });
  return size ? sized(centre, size) : { ...centre, width, height, radius: Math.max(width, height) / 2 };
}
