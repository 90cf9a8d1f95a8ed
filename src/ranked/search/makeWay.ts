import { BlockInput, hitTest, intersects, type Node, type Rect, screen, TextGraphic, tween } from '@/engine';
import { veltro } from '@/framework/veltro';

/** From the edges of the screen. */
const MARGIN = 4;
/** Less than half of what a finger needs, so that no control lies unnoticed between two points. */
const STEP = 30;
const SLIDE_SECONDS = 0.2;

/** Whether a tap would reach a control of the screens beneath. What covers the whole width only closes or keeps off. */
function isTaken(x: number, y: number): boolean {
  const { ui, popup, dialog } = veltro.gui;
  const hit = hitTest({ x, y }, dialog) ?? hitTest({ x, y }, popup) ?? hitTest({ x, y }, ui);
  return !!hit?.hasListener('touch-end') && !hit.getComponent(BlockInput) && hit.w < screen.size.width;
}

/** Where there are words on the uppermost of the screens beneath. */
function wordsBeneath(): Rect[] {
  const { ui, popup, dialog } = veltro.gui;
  const screens = [ui, popup, dialog].flatMap(({ children }) => children);
  const texts = screens.findLast((one) => one.activeInHierarchy)?.getComponentsInChildren(TextGraphic) ?? [];
  return texts.filter(({ node, string }) => string && node.activeInHierarchy).map(({ node }) => node.worldBounds);
}

/**
 * Slides a card that floats over all screens off the controls beneath it, if possible up or down its own side, and off
 * the words too where a screen has room for that.
 */
export function makeWay(card: Node): void {
  if (!findWay(card, wordsBeneath())) findWay(card, []);
}

function findWay(card: Node, words: readonly Rect[]): boolean {
  const { x, y, width, height } = card.worldBounds;
  const { size } = screen;
  const far = size.width - width - MARGIN;
  for (const left of [x, x < far / 2 ? far : MARGIN, far / 2]) {
    const rows = new Map<number, boolean>();
    const isRowFree = (at: number) => {
      for (let across = 0; across <= width; across += STEP) if (isTaken(left + across, at)) return false;
      return true;
    };
    const isFree = (bottom: number) => {
      if (words.some((box) => intersects(box, { x: left, y: bottom, width, height }))) return false;
      for (let at = bottom; at <= bottom + height; at += STEP) {
        if (!rows.has(at)) rows.set(at, isRowFree(at));
        if (!rows.get(at)) return false;
      }
      return bottom >= MARGIN && bottom + height <= size.height - MARGIN;
    };
    for (let away = 0; away < size.height; away += STEP) {
      const bottom = [y + away, y - away].find(isFree);
      if (bottom === undefined) continue;
      if (left !== x || bottom !== y)
        tween(card)
          .to(SLIDE_SECONDS, { x: card.x + left - x, y: card.y + bottom - y })
          .start();
      return true;
    }
  }
  return false;
}
