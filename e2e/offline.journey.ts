import type { Game } from './support/Game';
import { test } from './support/journey';

/** The stories have scripted the dice. A tap that comes too soon after the last is ignored, so each is repeated. */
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

test('two people take turns at Blitz with the server gone', async ({ game, server }) => {
  await game.story('game/offline/offline:passAndPlay');
  await server.stop();
  await game.tap('startBtn');
  // The four lands on an arrow, which earns the second throw.
  await playThrow(game, 0, 4, 101);
  await playThrow(game, 0, 1, 101);
  await playThrow(game, 2, 2, 301);
  await game.reach('seatPlayer0/throwBtn');

  await game.back();
  await game.tap('quitBtn');
  await game.expectToRead('Exiting midway');
});

test('a capture opens the way home, and Again starts the match anew', async ({ game }) => {
  await game.story('game/offline/offline:twoMovesFromVictory');
  await playThrow(game, 0, 3, 101);
  await playThrow(game, 0, 2, 102);
  await game.expectText('place-0/Name', 'Player1');
  await game.tap('againBtn');
  await game.expectClosed('LofSettle');
  await game.reach('seatPlayer0/throwBtn');
});

test('Pass N Play is reached from the hall, and leads back to it', async ({ game }) => {
  await game.signIn();
  const { width } = await game.reach('cardScroll');
  await game.drag('privacyBtn', -width * 0.65, 0);
  await game.drag('raceBtn', -width * 0.3, 0);
  await game.tap('offlineBtn');
  await game.tap('startBtn');
  await game.reach('seatPlayer0/throwBtn');
  await game.back();
  await game.tap('quitBtn');
  await game.tap('acceptBtn');
  await game.tap('closeBtn');
  await game.reach('quickBtn');
});
