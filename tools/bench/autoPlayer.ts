import type { Page } from '@playwright/test';
import type {} from '../handle/handle';

/** Runs in the page: taps, a few times a second, the first of these that can be tapped. */
function keepTapping(paths: string[]): void {
  setInterval(() => {
    const due = paths.find((path) => ludo.find(path)?.reachable);
    const box = due && ludo.node(due)?.worldBounds;
    if (!box) return;
    const centre = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    ludo.input.pointerDown(centre);
    ludo.input.pointerUp(centre);
  }, 200);
}

const IN_A_MATCH = ['markBtn', 'throwBtn', 'chooseDiceList/DiceView', 'EffectHalo'];
const BACK_TO_THE_HALL = ['blackBgBtn', 'notBtn', 'SettlementDialog/closeBtn', 'closeBtn'];

/** From now on the page plays its own turns, and leaves each result for the hall. */
export const playByItself = (page: Page) => page.evaluate(keepTapping, [...IN_A_MATCH, ...BACK_TO_THE_HALL]);
