/** From an empty cache to a hall that takes taps: what is fetched, and how long that takes on a slow phone. */
import type { Page } from '@playwright/test';
import { guestIdentity } from '@/platform/adapters/guestIdentities';
import { expect } from '../../e2e/support/Game';
import { type Benchmark, median, SLOW_LINE } from './Bench';
import { silenceConsole } from './census';
import type { Host } from './host';
import { untilAllIsFetched } from './tour';

/**
 * The first part counts what a launch through the login screen fetches, splitting the site's log
 * at the moment the hall is ready. The second part times launches on a slow line and a slow
 * processor, in pairs: one with the cache cleared, one with the cache that the first has just
 * filled. The counting comes first, at full speed, and waits for the background fetching to end. A
 * script installed before the first navigation reports readiness in each page load.
 */
const PLAYER = 'ana';
const SLOWDOWN = 4;
const RUNS = 5;

declare global {
  /** Milliseconds from the navigation's start to the end of the first frame in which the hall would take a tap. */
  var hallReady: Promise<number>;
}

/** Runs in the page, from its start. */
function watchForHall(): void {
  globalThis.hallReady = new Promise((resolve) => {
    const look = () =>
      globalThis.ludo?.find('quickBtn')?.reachable
        ? setTimeout(() => resolve(performance.now()))
        : requestAnimationFrame(look);
    look();
  });
}

async function secondsToHall(page: Page): Promise<number> {
  const address = page.url();
  await page.goto('about:blank');
  // Waiting only for the commit leaves the rest to the page's own promise, which the init script
  // has set by then.
  await page.goto(address, { waitUntil: 'commit' });
  return (await page.evaluate(() => hallReady)) / 1000;
}

const megabytesOf = (log: Host['log']) => log.reduce((sum, { bytes }) => sum + bytes, 0) / 1e6;

const start: Benchmark = (bench) =>
  bench.play(async (game, devTools) => {
    const { page, server } = game;
    await server.controls.createAccount(guestIdentity(PLAYER).deviceIDFA, { level: 6 });
    await silenceConsole(page);
    await page.addInitScript(watchForHall);
    await devTools.send('Network.enable');
    const { log } = await bench.gameSite();
    // Emptied in place, because the site goes on writing to this same array.
    log.length = 0;

    await game.goto(`/?user=${PLAYER}`, { RENDERER: 'webgl' });
    // Polled every 100 ms, this taps the login button whenever it can be tapped, and yields true
    // only once the hall's button can be.
    const enter = async () => {
      const button = await game.find('playBtn');
      if (button?.reachable) await page.mouse.click(button.x, button.y);
      return (await game.find('quickBtn'))?.reachable;
    };
    // At once: while a player lingers at the login screen, the skins are fetched.
    await expect.poll(enter, { intervals: [100], timeout: 120_000 }).toBe(true);
    // The promise counts from the navigation's start, while the log is compared by wall clock.
    // With an origin of 1,000,000 and a hall ready after 3000, requests stamped up to 1,003,000
    // count as needed.
    const readyAt = await page.evaluate(async () => performance.timeOrigin + (await hallReady));
    const needed = log.filter(({ at }) => at <= readyAt);
    await untilAllIsFetched(page);
    // Filtered only after the wait, or the background requests still to come would be missed.
    const later = log.filter(({ at }) => at > readyAt);

    await devTools.send('Network.emulateNetworkConditions', SLOW_LINE);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const [cold, cached]: [number[], number[]] = [[], []];
    for (let run = 0; run < RUNS; run++) {
      await devTools.send('Network.clearBrowserCache');
      cold.push(await secondsToHall(page));
      // No clearing in between: this run depends on the one before it having filled the cache.
      cached.push(await secondsToHall(page));
    }

    const slowly = `4 Mbit/s, 100 ms, processor slowed ${SLOWDOWN} times, median of ${RUNS}`;
    return [
      {
        measure: 'Cold start, through the login screen: compressed bytes',
        value: megabytesOf(needed),
        unit: 'MB',
        limit: 1.02,
      },
      { measure: 'Cold start, through the login screen: asset requests', value: needed.length, unit: '', limit: 37 },
      { measure: 'In the background, once the hall is up: compressed bytes', value: megabytesOf(later), unit: 'MB' },
      {
        measure: 'That start and the background together: requests',
        value: needed.length + later.length,
        unit: '',
        limit: 120,
      },
      { measure: `Cold start, signed in, ${slowly}`, value: median(cold), unit: 's', limit: 5 },
      { measure: `Start from the cache, ${slowly}`, value: median(cached), unit: 's', limit: 2.2 },
    ];
  });

export default start;
