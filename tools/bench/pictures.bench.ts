/** The memory of decoded pictures, at four bytes a pixel: in a first match, on a tour of every screen, and after it. */
import type { Game } from '../../e2e/support/Game';
import { MatchPlayer } from '../../e2e/support/MatchPlayer';
import { playMatchOfFour } from './autoPlayer';
import { type Benchmark, REAL_PHONE } from './Bench';
import { silenceConsole } from './census';
import { backToTheHall, openStop, type Stop, stopsOf, untilAllIsFetched, VETERAN } from './tour';

const SECONDS_OF_PLAY = 10;

declare global {
  /** In megabytes. */
  var decodedPictures: { now(): number; most: number };
}

/** Runs in the page, from its start. It counts what the browser has decoded, and takes no word of the engine's for it. */
function watchDecoding(): void {
  const bitmaps: WeakRef<ImageBitmap>[] = [];
  const pixelsOf = (bitmap?: ImageBitmap) => (bitmap ? bitmap.width * bitmap.height : 0);
  const now = () => bitmaps.reduce((sum, bitmap) => sum + 4 * pixelsOf(bitmap.deref()), 0) / 1e6;
  globalThis.decodedPictures = { now, most: 0 };
  globalThis.createImageBitmap = new Proxy(createImageBitmap, {
    async apply(decode, _, args) {
      const bitmap = await Reflect.apply(decode, globalThis, args);
      bitmaps.push(new WeakRef(bitmap));
      decodedPictures.most = Math.max(decodedPictures.most, now());
      return bitmap;
    },
  });
}

async function tourAndMatch(game: Game, stops: readonly Stop[]) {
  const { page } = game;
  await silenceConsole(page);
  await page.addInitScript(watchDecoding);
  const player = await MatchPlayer.signIn(game, { account: VETERAN, settings: { RENDERER: '' } });
  await untilAllIsFetched(page);
  const unsound: string[] = [];
  for (const stop of stops) {
    if (!(await openStop(game, stop)).isSound) unsound.push(stop.name);
    await backToTheHall(game);
  }
  if (unsound.length > 0) console.error(`Loaded, but not as their stories show them: ${unsound.join(', ')}`);
  // Closing a screen may fail for want of what its story gave it, too.
  await game.takeFaults();

  await playMatchOfFour(player);
  await page.waitForTimeout(SECONDS_OF_PLAY * 1000);
  await game.expectOpen('Ludo');
  return page.evaluate(() => ({ inMatch: decodedPictures.now(), most: decodedPictures.most }));
}

const pictures: Benchmark = async (bench) => {
  const stops = await stopsOf(bench);
  const play = (route: Stop[]) => bench.play((game) => tourAndMatch(game, route), { phone: REAL_PHONE });
  const [first, toured] = await Promise.all([play([]), play(stops)]);
  const tour = `a tour of ${stops.length} screens and pages`;
  return [
    { measure: 'Decoded pictures in a match of four', value: first.inMatch, unit: 'MB', limit: 64 },
    { measure: `Decoded pictures in a match after ${tour}`, value: toured.inMatch, unit: 'MB', limit: 64 },
    { measure: 'Decoded pictures, the most at any moment of that tour', value: toured.most, unit: 'MB', limit: 128 },
  ];
};

export default pictures;
