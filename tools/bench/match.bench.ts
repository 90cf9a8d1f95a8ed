/** The hall, and a match of four with every piece on the track, on WebGL. */
import type { Page } from '@playwright/test';
import { MatchPlayer } from '../../e2e/support/MatchPlayer';
import { playMatchOfFour } from './autoPlayer';
import { type Benchmark, percentile } from './Bench';
import { heapOf, silenceConsole } from './census';

/**
 * One page goes from sign-in to a running match of four, and the frame callback is sampled in the
 * hall, in the match at full speed, and in the same match with the processor slowed. Each sample
 * returns from the page as plain data and ends up in the figures. The warm-up is watched too, but
 * its samples are dropped, so the start of the match does not count.
 */
const SLOWDOWN = 4;
const SECONDS = { hall: 2, warmUp: 6, match: 10 };

function watchFrames(page: Page, seconds: number) {
  return page.evaluate(async (ms) => {
    const { host } = ludo;
    if (!host) throw new Error('The game is not running');
    const seen = { scriptMs: [] as number[], drawCalls: 0 };
    // There is one callback slot, cleared when the time is up, so two watches must not overlap.
    host.onFrame = (scriptMs) => {
      seen.scriptMs.push(scriptMs);
      // Script times are all kept, for a percentile needs the whole list, while of the draw calls
      // the peak is enough.
      seen.drawCalls = Math.max(seen.drawCalls, host.stats.drawCalls);
    };
    await new Promise((resolve) => setTimeout(resolve, ms));
    host.onFrame = undefined;
    return seen;
  }, seconds * 1000);
}

const match: Benchmark = (bench) =>
  bench.play(async (game, devTools) => {
    const { page } = game;
    await silenceConsole(page);
    const player = await MatchPlayer.signIn(game, { settings: { RENDERER: 'webgl' } });
    await game.reach('quickBtn');
    const hall = await watchFrames(page, SECONDS.hall);

    await playMatchOfFour(player);
    await watchFrames(page, SECONDS.warmUp);
    const plain = await watchFrames(page, SECONDS.match);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
    const slowed = await watchFrames(page, SECONDS.match);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    await game.expectOpen('Ludo');

    const script = ({ scriptMs }: typeof plain, how: string, limit: number) => ({
      measure: `Match of four${how}: script a frame, 95th percentile of ${scriptMs.length}`,
      value: percentile(scriptMs, 0.95),
      unit: 'ms',
      limit,
    });
    // Throttling stretches script time, not the number of draw calls, so the higher peak of the
    // two stands for the match.
    const matchCalls = Math.max(plain.drawCalls, slowed.drawCalls);
    return [
      script(plain, '', 2),
      script(slowed, `, slowed ${SLOWDOWN} times`, 8),
      { measure: 'Hall: draw calls, most in a frame', value: hall.drawCalls, unit: '', limit: 20 },
      { measure: 'Match of four: draw calls, most in a frame', value: matchCalls, unit: '', limit: 20 },
      { measure: 'Match of four: heap, with its buffers', value: await heapOf(devTools), unit: 'MB', limit: 40 },
    ];
  });

export default match;
