import type { Game } from './support/Game';
import { expect, test } from './support/journey';

/** The dice are scripted. A tap that comes too soon after the last is ignored, so each is repeated. */
async function playThrow(game: Game, seat: number, die: number, piece: number): Promise<void> {
  const thrown = `seatPlayer${seat}/diceList/die-${die}`;
  await game.reach(`seatPlayer${seat}/throwBtn`);
  while (!(await game.find(thrown))) await tapIfThere(game, `seatPlayer${seat}/throwBtn`);
  while (await game.find(thrown)) await tapIfThere(game, `piece-${piece}`);
}

async function tapIfThere(game: Game, path: string): Promise<void> {
  const sighting = await game.find(path);
  if (sighting) await game.page.mouse.click(sighting.x, sighting.y);
}

test('with the server gone, two people go from the hall to a Blitz match and back', async ({ game, server }) => {
  await game.signIn();
  await game.page.evaluate(() => ludo.offlineDice.script(4, 1));
  const { width } = await game.reach('cardScroll');
  await game.drag('privacyBtn', -width * 0.65, 0);
  await game.drag('raceBtn', -width * 0.3, 0);
  await game.reach('offlineBtn');
  await server.stop();
  await game.expectOpen('NetInvalidTips');
  await game.tap('offlineBtn');
  await game.tap('startBtn');
  // The four lands on an arrow, which earns the second throw.
  await playThrow(game, 0, 4, 101);
  await playThrow(game, 0, 1, 101);
  await game.reach('seatPlayer2/throwBtn');

  await game.back();
  await game.tap('quitBtn');
  await game.expectToRead('Exiting midway');
  await game.tap('acceptBtn');
  await game.expectOpen('LofMatch');
  await game.tap('closeBtn');
  await game.reach('quickBtn');
});

/** A page's line, which can be cut. What has once been fetched stays in the browser's cache, as the host's headers ask. */
async function holdLine({ page }: Game) {
  const line = { isCut: false, fetched: new Set<string>(), lost: new Set<string>() };
  await page.context().route('**/*', (route) => {
    const url = route.request().url();
    const isLost = line.isCut && !line.fetched.has(url);
    (isLost ? line.lost : line.fetched).add(url);
    return isLost ? route.abort('internetdisconnected') : route.continue();
  });
  return line;
}

test('a line that is cut before the first board leaves an offline match whole', async ({ game, server }) => {
  const line = await holdLine(game);
  await game.signIn();
  await game.page.evaluate(() => ludo.offlineDice.script(4, 1));
  const basics = [/sp104000-board/, /board-boards/, /board-pieces.*webp/, /board-dice.*webp/, /sounds-board/];
  await expect.poll(() => basics.filter((file) => ![...line.fetched].some((url) => file.test(url)))).toEqual([]);
  line.isCut = true;
  await server.stop();
  await game.page.evaluate(() => ludo.open('RobotMatch'));
  await game.tap('startBtn');
  await playThrow(game, 0, 4, 101);
  await playThrow(game, 0, 1, 101);
  await game.reach('seatPlayer2/throwBtn');
  expect([...line.lost].filter((url) => /bundles.*(board-|sp104000)/.test(url))).toEqual([]);
});

test('a capture opens the way home, and Again starts the match anew', async ({ game }) => {
  await game.story('game/offline/offline:twoMovesFromVictory');
  await playThrow(game, 0, 3, 101);
  await playThrow(game, 0, 2, 102);
  await game.expectText('place-1/Name', 'Player1');
  // The result takes no tap while it opens, and its overshoot can look like rest; a second later it is open for sure.
  await game.expectText('countdownTxt', /^\d\ds$/);
  await game.tap('againBtn');
  await game.expectClosed('LofSettle');
  await game.reach('seatPlayer0/throwBtn');
});
