import type { Blueprint, Component, ComponentType, Node, ScrollView } from '@/engine';
import { mount, step } from '@/engine/testing/stage';

export function mountList<List extends Component>(type: ComponentType<List>, blueprint: Blueprint): List {
  const list = mount(blueprint).getComponentInChildren(type);
  if (!list) throw new Error(`There is no ${type.name}`);
  return list;
}

/** Render callbacks in tests name each node for the item that it shows. */
export function nameFor(item: Node, index: number): void {
  item.name = String(index);
}

/** The items that can be seen, from the top left. */
export function inView({ content, view }: ScrollView): number[] {
  const { x, y, width, height } = view.worldBounds;
  return (content?.children ?? [])
    .filter((item) => item.active)
    .map((item) => ({ index: Number(item.name), box: item.worldBounds }))
    .filter(({ box }) => box.y < y + height && box.y + box.height > y && box.x < x + width && box.x + box.width > x)
    .sort((a, b) => b.box.y - a.box.y || a.box.x - b.box.x)
    .map(({ index }) => index);
}

/** The widest stretch of a vertical view that lies within its content and shows no item. */
export function blankBand({ content, view }: ScrollView): number {
  if (!content) return 0;
  const [outer, inner] = [view.worldBounds, content.worldBounds];
  const top = Math.min(outer.y + outer.height, inner.y + inner.height);
  const boxes = content.children.filter((item) => item.active).map((item) => item.worldBounds);
  let line = Math.max(outer.y, inner.y);
  let widest = 0;
  for (const box of boxes.sort((a, b) => a.y - b.y)) {
    widest = Math.max(widest, Math.min(box.y, top) - line);
    line = Math.max(line, box.y + box.height);
  }
  return Math.max(widest, top - line);
}

/** Runs frames until the view rests, and looks at it after each. */
export function watchUntilRest(view: ScrollView, look: () => void): void {
  for (let frames = 0; view.isScrolling; frames++) {
    if (frames > 600) throw new Error('The view never comes to rest');
    step();
    look();
  }
}

export const upTo = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);
