/** What filling a real phone's pixels costs, with the painter that the game chooses by itself. */
import type { Page } from '@playwright/test';
import { MatchPlayer } from '../../e2e/support/MatchPlayer';
import { playMatchOfFour } from './autoPlayer';
import { type Benchmark, type Figure, median, REAL_PHONE } from './Bench';
import { silenceConsole } from './census';
import { untilLoaded } from './tour';

/**
 * Frame rate and overdraw are sampled in three scenes of one session on an emulated phone: the
 * hall, the settings opened over it, and a match of four. Each scene first waits until loading has
 * ended, then is watched inside the page, and its samples become three figures. The pop-up must be
 * closed again before the match starts, as it would otherwise lie over what follows.
 */
const SECONDS = { hall: 5, warmUp: 6, match: 11 };
const LEAST_FRAME_RATE = 50;
const MOST_OVERDRAW = 3.5;

/** Runs in the page. */
async function watchFrames(seconds: number) {
  const { host } = ludo;
  if (!host) throw new Error('The game is not running');
  const seen = { rates: [] as number[], overdraws: [] as number[] };
  // One entry a frame, so the length of this list also serves as the frame counter.
  host.onFrame = () => seen.overdraws.push(host.stats.overdraw);
  while (seen.rates.length < seconds) {
    const [began, before] = [performance.now(), seen.overdraws.length];
    await new Promise((resolve) => setTimeout(resolve, 1000));
    // A timeout may fire late, so the frames are divided by the time that really passed: 55 frames
    // in 1100 ms make 1000 * 55 / 1100 = 50 a second.
    seen.rates.push((1000 * (seen.overdraws.length - before)) / (performance.now() - began));
  }
  host.onFrame = undefined;
  // A canvas that already has a WebGL context answers null when asked for a 2d one, which tells
  // the two painters apart.
  return { ...seen, painter: host.canvas.getContext('2d') ? 'canvas' : 'WebGL' };
}

async function figuresOf(page: Page, scene: string, seconds: number, limit?: number): Promise<Figure[]> {
  await untilLoaded(page);
  const { rates, overdraws, painter } = await page.evaluate(watchFrames, seconds);
  return [
    {
      measure: `${scene}: frames a second with no setting (${painter}), median of ${seconds}`,
      value: median(rates),
      unit: '',
      least: LEAST_FRAME_RATE,
    },
    { measure: `${scene}: overdraw, median`, value: median(overdraws), unit: 'screens', limit },
    { measure: `${scene}: overdraw, most in a frame`, value: Math.max(...overdraws), unit: 'screens' },
  ];
}

const painting: Benchmark = (bench) =>
  bench.play(
    async (game) => {
      const { page } = game;
      await silenceConsole(page);
      const player = await MatchPlayer.signIn(game, { settings: { RENDERER: '' } });
      await game.reach('quickBtn');
      const hall = await figuresOf(page, 'Hall', SECONDS.hall, MOST_OVERDRAW);

      await page.evaluate(() => ludo.open('Setting'));
      await game.expectOpen('Setting');
      // Without a limit the overdraw here is only reported, though the least frame rate still
      // applies.
      const popUp = await figuresOf(page, 'Settings over the hall', SECONDS.hall);
      await page.evaluate(() => ludo.close('Setting'));

      await playMatchOfFour(player);
      await page.waitForTimeout(SECONDS.warmUp * 1000);
      return [...hall, ...popUp, ...(await figuresOf(page, 'Match of four', SECONDS.match, MOST_OVERDRAW))];
    },
    { phone: REAL_PHONE },
  );

export default painting;
