/** The row of dots under a pager. */
import { instantiate, type Node } from '@/engine';
import { COLORS, kitPicture, picture, row } from '@/ui/kit';

interface Dots {
  readonly pageLabel: Node;
  readonly taskSwitch: Node;
}

/** The row, and the hidden dot that it is filled with. */
export const pageDots = (y: number) =>
  [
    row('pageLabel', { y, gap: 14, turns: 'self' }),
    picture(
      'taskSwitch',
      { src: kitPicture('disc'), size: 16, color: COLORS.softInk, active: false },
      picture('taskSwitchOn', { src: kitPicture('disc'), size: 22, color: COLORS.gold, active: false }),
    ),
  ] as const;

export function addDot({ pageLabel, taskSwitch }: Dots): void {
  const dot = instantiate(taskSwitch);
  dot.active = true;
  pageLabel.addChild(dot);
}

/** One dot for each page, none of them lit. */
export function rebuildDots(dots: Dots, pages: number): void {
  dots.pageLabel.destroyAllChildren();
  for (let page = 0; page < pages; page++) addDot(dots);
}

export function lightDot({ pageLabel }: Dots, index: number): void {
  for (const [place, dot] of pageLabel.children.entries()) {
    const light = dot.child('taskSwitchOn');
    if (light) light.active = place === index;
  }
}
