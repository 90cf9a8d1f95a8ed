/** All that can be opened from the hall of the real game: the screens, and the hall's own pages. */
import type { Page } from '@playwright/test';
import { ALL_SCREENS, UIID } from '@/model/UIID';
import { HEAD_START_MS } from '@/startup/loading/headStart';
import type { Game } from '../../e2e/support/Game';
import type { ScreenName } from '../handle/handle';
import type { Bench } from './Bench';
import { findScreens } from './screens';

export type Stop = { name: ScreenName; params: unknown } | { name: string; button: string };

/** These take the hall's place, or lead away from it by themselves. The start has fetched them already. */
const NOT_FROM_THE_HALL: readonly ScreenName[] = ['Loading', 'Login', 'Hall', 'Ludo', 'LofRoom'];
const HALL_PAGES = ['Friend', 'Cap', 'Collect', 'Shop', 'Home'];
/** Longer than a request to the server, whose answer may call for more pictures. */
const QUIET_MS = 400;

/** Has reached every feature. */
export const VETERAN = { level: 30, coin: 200_000, diamond: 500 };

/** A screen that no story leaves open is opened without parameters, which still brings its code and its layout's art. */
export async function stopsOf(bench: Bench): Promise<Stop[]> {
  const found = await findScreens(bench);
  const names = ALL_SCREENS.map((id) => UIID[id] as ScreenName).filter((name) => !NOT_FROM_THE_HALL.includes(name));
  return [
    ...HALL_PAGES.map((page) => ({ name: `the hall's ${page} page`, button: `menu${page}` })),
    ...names.map((name) => ({ name, params: found.get(name)?.params })),
  ];
}

/** Runs in the page: opens a screen, if given one. Answers with the milliseconds until the last load had ended. */
async function load([quietMs, stop]: readonly [number, Stop?]): Promise<number> {
  const began = performance.now();
  if (stop && 'params' in stop) ludo.open(stop.name, stop.params);
  let busyAt = began;
  for (let wasBusy = true; wasBusy || performance.now() - busyAt < quietMs; wasBusy = ludo.isLoading()) {
    await new Promise(requestAnimationFrame);
    if (wasBusy) busyAt = performance.now();
  }
  return busyAt - began;
}

export const untilLoaded = (page: Page, quietMs = QUIET_MS) => page.evaluate(load, [quietMs] as const);

/** With the hall just opened: until the game has also fetched what nobody waits for, which it puts off for a while. */
export const untilAllIsFetched = (page: Page) => untilLoaded(page, HEAD_START_MS + QUIET_MS);

/** Answers with the seconds until all of it had come, and whether it opened soundly with what its story gave it. */
export async function openStop(game: Game, stop: Stop): Promise<{ seconds: number; isSound: boolean }> {
  if ('button' in stop) await game.tap(stop.button);
  const ms = await game.page.evaluate(load, [QUIET_MS, stop] as const);
  const isOpen = 'button' in stop || (await game.screens()).includes(stop.name);
  return { seconds: ms / 1000, isSound: (await game.takeFaults()).length === 0 && isOpen };
}

export async function backToTheHall(game: Game): Promise<void> {
  await game.page.evaluate(() => {
    for (const name of ludo.screens()) if (name !== 'Hall') ludo.close(name);
    if (!ludo.screens().includes('Hall')) ludo.open('Hall');
  });
  await game.expectOpen('Hall');
}
