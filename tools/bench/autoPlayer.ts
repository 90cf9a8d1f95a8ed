/** Plays from inside the page, where nothing can move between the look and the tap. */
import type { Page } from '@playwright/test';
import type {} from '../handle/handle';

const IN_A_MATCH = ['markBtn', 'throwBtn', 'chooseDiceList/DiceView', 'EffectHalo'];
const WAYS_OUT = ['blackBgBtn', 'notBtn', 'closeBtn'];
const LOOK_MS = 200;

/** Runs in the page: taps the first of these that can be tapped. */
function tapFirst(paths: string[]): void {
  const due = paths.find((path) => ludo.find(path)?.reachable);
  const box = due && ludo.node(due)?.worldBounds;
  if (!box) return;
  const centre = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  ludo.input.pointerDown(centre);
  ludo.input.pointerUp(centre);
}

/** From now on the page plays its own turns. */
export const playByItself = (page: Page) =>
  page.evaluate(`setInterval(${tapFirst}, ${LOOK_MS}, ${JSON.stringify(IN_A_MATCH)})`);

export const closeTopScreen = (page: Page) => page.evaluate(tapFirst, WAYS_OUT);
