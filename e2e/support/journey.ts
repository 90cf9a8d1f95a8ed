import { test as base, expect } from '@playwright/test';
import { ServerProcess } from '@standins/server/testing/ServerProcess';
import { Game } from './Game';

interface Fixtures {
  server: ServerProcess;
  game: Game;
  /** A second player's window, on the same server. */
  otherGame: Game;
}

async function play(game: Game, journey: (game: Game) => Promise<void>): Promise<void> {
  await journey(game);
  expect(await game.takeFaults()).toEqual([]);
}

export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads a fixture's needs from this pattern.
  async server({}, journey) {
    const server = new ServerProcess();
    await server.start();
    await journey(server);
    await server.dispose();
  },
  game: ({ page, server }, journey) => play(new Game(page, server), journey),
  async otherGame({ browser, viewport, server }, journey) {
    const page = await browser.newPage({ viewport });
    await play(new Game(page, server), journey).finally(() => page.close());
  },
});

export { expect };
