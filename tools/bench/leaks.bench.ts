/** What is left over after twenty matches, after twenty throws of the dice game, and after each screen was opened and closed twenty times. */

import type { CDPSession } from '@playwright/test';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, type Game } from '../../e2e/support/Game';
import { MatchPlayer } from '../../e2e/support/MatchPlayer';
import type { ScreenName } from '../handle/handle';
import { closeTopScreen, playByItself } from './autoPlayer';
import type { Bench, Benchmark, Figure } from './Bench';
import { type Census, COUNTS, silenceConsole, takeCensus } from './census';
import { findScreens, visitStories } from './screens';
import { backToTheHall, openStop, untilAllIsFetched } from './tour';

const ROUNDS = 20;
const HEAP_ALLOWANCE = 2;
const MATCH_SPEED = 4;
const THROW_SPEED = 3;
const BLITZ_FOR_TWO = 10001;
/** A sound has a listener until it ends, and plays in real time. */
const SOUNDS_END_MS = 3000;

const growth = (first: Census, last: Census, of: keyof Census) => last[of] - first[of];

function leftOver(title: string, first: Census, last: Census): Figure[] {
  return [
    ...COUNTS.map((of) => ({
      measure: `${title}: ${of} (${first[of]})`,
      value: growth(first, last, of),
      unit: '',
      limit: 0,
    })),
    { measure: `${title}: heap`, value: growth(first, last, 'heap'), unit: 'MB', limit: HEAP_ALLOWANCE },
  ];
}

/** Runs in the page: lets seconds of game time pass as fast as it can, and whatever is on its way arrive. */
async function hurry(seconds: number): Promise<void> {
  for (let left = seconds; left > 0 || ludo.isLoading(); left -= 0.25) {
    for (let frame = 0; frame < 5; frame++) ludo.director.tick(0.05);
    await new Promise((resolve) => setTimeout(resolve));
  }
}

/** From the hall, through mode selection, a won match and its result, back to the hall. */
async function playOneMatch(player: MatchPlayer): Promise<void> {
  const { game } = player;
  const patiently = { intervals: [100], timeout: 90_000 };
  const before = (await player.truth())?.battleId;
  await game.server.controls.planMatch(QUICK_WIN);
  await game.askForTable(BLITZ_FOR_TWO);
  const isOver = async () => {
    const match = await player.truth();
    return match?.battleId !== before && match?.result;
  };
  await expect.poll(isOver, patiently).toBeTruthy();

  const leave = async () => {
    await closeTopScreen(game.page);
    return game.screens();
  };
  await expect.poll(leave, patiently).toEqual(['Hall']);
}

async function matchLeaks(game: Game, devTools: CDPSession): Promise<Figure[]> {
  const { page, server } = game;
  await silenceConsole(page);
  // From the third match on, the hall would load the art of its suggestions.
  await server.controls.setConfig({ recommendGamePlayMap: {} });
  const player = await MatchPlayer.signIn(game, { account: { level: 30, coin: 1000 } });
  await untilAllIsFetched(page);
  // Whoever plays this fast is gone before the tables' pictures have come.
  await openStop(game, { name: 'Schema', params: undefined });
  await backToTheHall(game);
  await server.controls.setSearchTime(0);
  await game.setSpeed(MATCH_SPEED);
  await playByItself(page);

  async function censusAfter(matches: number): Promise<Census> {
    for (let played = 0; played < matches; played++) {
      // A richer player would be sent on to a dearer table.
      await server.controls.setAccount(player.userId, { coin: 1000 });
      // The same opponent each time: a new one's portrait and skins are kept on purpose.
      await server.controls.seed(1);
      await playOneMatch(player);
    }
    await page.evaluate(hurry, 10);
    await page.waitForTimeout(SOUNDS_END_MS);
    return takeCensus(page, devTools);
  }

  return leftOver(`After ${ROUNDS} matches, beyond the first`, await censusAfter(1), await censusAfter(ROUNDS - 1));
}

async function throwLeaks(game: Game, devTools: CDPSession): Promise<Figure[]> {
  const { page, server } = game;
  await silenceConsole(page);
  await game.signIn({ account: { level: 5, coin: 50_000 } });
  await untilAllIsFetched(page);

  async function censusAfter(throws: number): Promise<Census> {
    await game.tap('luckySevenBtn');
    for (let thrown = 0; thrown < throws; thrown++) {
      await server.controls.planBets(thrown % 2 === 0);
      await game.tap('DiceGameView/startBtn');
      await game.expectOpen('DiceGameResultView');
      await game.expectClosed('DiceGameResultView');
    }
    await game.tap('DiceGameView/closeBtn');
    await page.evaluate(hurry, 10);
    await page.waitForTimeout(SOUNDS_END_MS);
    return takeCensus(page, devTools);
  }

  await game.setSpeed(THROW_SPEED);
  return leftOver(`After ${ROUNDS} throws, beyond a win and a loss`, await censusAfter(2), await censusAfter(ROUNDS));
}

type Censuses = Map<ScreenName, [first: Census, last: Census] | undefined>;

/** Takes the screens that a story has left open, and that are not yet counted, through their rounds. */
async function countOpenScreens(game: Game, devTools: CDPSession, censuses: Censuses): Promise<void> {
  const { page } = game;
  const names = (await game.screens()).filter((name) => !censuses.has(name));
  if (names.length === 0) return;
  for (const name of names) censuses.set(name, undefined);
  const params = await page.evaluateHandle((all) => new Map(all.map((name) => [name, ludo.paramsOf(name)])), names);
  await page.evaluate(`globalThis.hurry = ${hurry}; ludo.host.drawing = false; ludo.director.resume()`);

  async function censusAfter(name: ScreenName, rounds: number): Promise<Census> {
    await params.evaluate(
      async (paramsOf, [screen, times]) => {
        for (let round = 0; round < times; round++) {
          for (const open of [screen, ...ludo.screens()]) ludo.close(open);
          await hurry(0.5);
          ludo.open(screen, paramsOf.get(screen));
          await hurry(0.5);
        }
        // What each opening has left to be shown comes up once the screen before it goes.
        do {
          for (const open of [screen, ...ludo.screens()]) ludo.close(open);
          await hurry(10);
        } while (ludo.screens().length > 0);
        // It remembers for a moment what lay under the finger.
        ludo.input.forgetPast();
      },
      [name, rounds] as const,
    );
    return takeCensus(page, devTools);
  }

  for (const name of names) censuses.set(name, [await censusAfter(name, 1), await censusAfter(name, ROUNDS - 1)]);
}

async function screenLeaks(bench: Bench): Promise<Figure[]> {
  const censuses: Censuses = new Map();
  const stories = new Set([...(await findScreens(bench)).values()].map(({ story }) => story));
  await visitStories(bench, stories, (game, devTools) => countOpenScreens(game, devTools, censuses));

  function worst(of: keyof Census, unit: string, limit: number): Figure {
    const growths = [...censuses].flatMap(([name, pair]) => (pair ? [{ name, value: growth(...pair, of) }] : []));
    const leaking = growths.filter(({ value }) => value > limit).map(({ name }) => ` ${name}`);
    const measure = `Worst of ${growths.length} screens opened ${ROUNDS} times, beyond the first: ${of}${leaking.join('')}`;
    return { measure, value: Math.max(...growths.map(({ value }) => value)), unit, limit };
  }
  return [...COUNTS.map((of) => worst(of, '', 0)), worst('heap', 'MB', HEAP_ALLOWANCE)];
}

/** Counts do not depend on the machine's load, so these run side by side. */
const leaks: Benchmark = async (bench) => {
  const parts = [bench.play(matchLeaks, { serverSpeed: MATCH_SPEED }), bench.play(throwLeaks), screenLeaks(bench)];
  return (await Promise.all(parts)).flat();
};

export default leaks;
