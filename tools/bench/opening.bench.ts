/** What it costs to open a screen for the first time, straight from the hall. */
import type { CDPSession } from '@playwright/test';
import type { Game } from '../../e2e/support/Game';
import { type Bench, type Benchmark, median, SLOW_LINE } from './Bench';
import { silenceConsole } from './census';
import type { Host } from './host';
import { PAGES_AT_ONCE } from './screens';
import { openStop, type Stop, stopsOf, untilAllIsFetched, untilLoaded, VETERAN } from './tour';

const MOST_KILOBYTES = 300;
const FILES_NAMED = 8;
/** So many of the heaviest are timed, and the slowest of those several times. The lighter ones have opened sooner. */
const TIMED = 10;
const RUNS = 3;

interface Opening {
  stop: Stop;
  kilobytes: number;
}

async function enterHall(game: Game): Promise<void> {
  await silenceConsole(game.page);
  await game.signIn({ account: VETERAN });
  await untilAllIsFetched(game.page);
}

/** Tells what makes a screen too heavy, if it is. */
async function kilobytesOf(site: Host, files: string[], { name }: Stop): Promise<number> {
  const sizes = await Promise.all(files.map(async (path) => ({ path, size: (await site.bytesOf(path)) / 1000 })));
  const total = sizes.reduce((sum, { size }) => sum + size, 0);
  const largest = sizes.sort((a, b) => b.size - a.size).slice(0, FILES_NAMED);
  if (total > MOST_KILOBYTES) console.error(`${name}:`, ...largest.map(({ path, size }) => `\n  ${size} kB ${path}`));
  return total;
}

/** The page is loaded anew for each, so that none has the good of what another has fetched. */
async function weigh(bench: Bench, stops: Stop[]): Promise<Opening[]> {
  const site = await bench.gameSite();
  const queue = [...stops];
  const openings: Opening[] = [];
  async function weighSome(game: Game): Promise<void> {
    const { page } = game;
    const asked = new Set<string>();
    page.on('request', (request) => asked.add(new URL(request.url()).pathname));
    await enterHall(game);
    const atHand = new Set(asked);
    for (let stop = queue.shift(); stop; stop = queue.shift()) {
      await page.evaluate('ludo.host.drawing = false');
      asked.clear();
      await openStop(game, stop);
      const files = [...asked].filter((path) => !atHand.has(path));
      openings.push({ stop, kilobytes: await kilobytesOf(site, files, stop) });
      await page.reload();
      // The skins are in the cache by now, and going through them all again would take longer than all the rest.
      await page.evaluate(() => void Object.assign(ludo.classes.Bundle.prototype, { preloadDir: async () => {} }));
      await game.expectOpen('Hall');
      await untilLoaded(page);
    }
  }
  await Promise.all(Array.from({ length: PAGES_AT_ONCE }, () => bench.play(weighSome)));
  return openings.sort((a, b) => b.kilobytes - a.kilobytes);
}

const time = (bench: Bench, stop: Stop) =>
  bench.play(async (game: Game, devTools: CDPSession) => {
    await enterHall(game);
    await devTools.send('Network.enable');
    await devTools.send('Network.emulateNetworkConditions', SLOW_LINE);
    return (await openStop(game, stop)).seconds;
  });

async function slowestOf(bench: Bench, openings: Opening[]): Promise<{ name: string; seconds: number }> {
  const timings = [];
  for (const { stop } of openings) timings.push({ stop, runs: [await time(bench, stop)] });
  const { stop, runs } = timings.reduce((one, other) => (median(other.runs) > median(one.runs) ? other : one));
  while (runs.length < RUNS) runs.push(await time(bench, stop));
  return { name: stop.name, seconds: median(runs) };
}

const opening: Benchmark = async (bench) => {
  const openings = await weigh(bench, await stopsOf(bench));
  const shown = openings.filter(({ kilobytes }, place) => place === 0 || kilobytes > MOST_KILOBYTES);
  const slowest = await slowestOf(bench, openings.slice(0, TIMED));
  const title = `First opening, of ${openings.length} screens and pages`;
  return [
    { measure: `${title}: the median`, value: median(openings.map(({ kilobytes }) => kilobytes)), unit: 'kB' },
    ...shown.map(({ stop, kilobytes }) => ({
      measure: `${title}: the heaviest, ${stop.name}`,
      value: kilobytes,
      unit: 'kB',
      limit: MOST_KILOBYTES,
    })),
    {
      measure: `First opening, 4 Mbit/s, 100 ms, median of ${RUNS}: the slowest, ${slowest.name}`,
      value: slowest.seconds,
      unit: 's',
      limit: 1.5,
    },
  ];
};

export default opening;
