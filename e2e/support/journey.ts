import { test as base, expect } from '@playwright/test';
import { ServerProcess } from '@standins/server/testing/ServerProcess';
import { Game, SITE_URL } from './Game';

interface Fixtures {
  /** How many times faster than life the game and its server run. A journey about time itself, or about pictures, takes 1. */
  speed: number;
  server: ServerProcess;
  game: Game;
  /** A second player's window, on the same server. */
  otherGame: Game;
}

const settingsOf = ({ pace }: ServerProcess) => ({ ...pace, REMEMBERS_SIGHTS: '1' });

async function play(game: Game, journey: (game: Game) => Promise<void>): Promise<void> {
  await journey(game);
  expect(await game.takeFaults()).toEqual([]);
}

export const test = base.extend<Fixtures>({
  speed: [3, { option: true }],
  async server({ speed }, journey) {
    const server = new ServerProcess(speed);
    await server.start();
    await journey(server);
    await server.dispose();
  },
  game: ({ page, server }, journey) => play(new Game(page, server, SITE_URL, settingsOf(server)), journey),
  async otherGame({ browser, viewport, server }, journey) {
    const page = await browser.newPage({ viewport });
    await play(new Game(page, server, SITE_URL, settingsOf(server)), journey).finally(() => page.close());
  },
});

export { expect };
