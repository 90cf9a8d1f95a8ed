/** How soon the player's own throw and move begin, on a line so slow that the server cannot have answered. */
import type { Page } from '@playwright/test';
import { MatchPlayer } from '../../e2e/support/MatchPlayer';
import type { Benchmark } from './Bench';

/**
 * Both directions of the socket are delayed, so an answer takes at least 600 ms, or some 36 frames
 * at 60 a second. A limit of one frame can therefore be met only by motion that starts without the
 * server. Each turn measures the throw and then the move of one piece, and the worst turn counts.
 */
const DELAY_MS = 300;
const TURNS = 4;
const CLASSIC_FOR_TWO = 10006;

declare global {
  var framesToMotion: Promise<number>;
}

/** Holds every socket message back, both ways. */
async function slowDown(page: Page): Promise<void> {
  // The route covers only sockets opened after it is set, so this has to run before sign-in.
  await page.routeWebSocket(/./, (client) => {
    const server = client.connectToServer();
    // The delay is the same for each message, so they keep their order.
    client.onMessage((message) => setTimeout(() => server.send(message), DELAY_MS));
    server.onMessage((message) => setTimeout(() => client.send(message), DELAY_MS));
  });
}

/** Counts the frames from a tap's end to the first one in which a node has moved or taken up another animation. */
async function framesUntilItStirs(page: Page, path: string, tap: () => Promise<void>): Promise<number> {
  await page.evaluate((watched) => {
    const node = ludo.node(watched);
    // Position and animation are frozen as text, since the node's own objects may change in place
    // and would then equal themselves.
    const atRest = JSON.stringify([node?.position, Reflect.get(node?.graphic ?? {}, 'animation')]);
    // The promise is parked in a global, because returning it from here would make the page call
    // wait for motion before the tap was made. If nothing ever stirs, it never resolves.
    globalThis.framesToMotion = new Promise((resolve) => {
      let frames = 0;
      // Caught on the window in the capture phase, the tap's end is seen before handlers further
      // down. Motion within the very next update thus counts as 1.
      addEventListener('pointerup', () => ludo.director.on('after-update', look), { once: true, capture: true });
      function look() {
        frames++;
        if (JSON.stringify([node?.position, Reflect.get(node?.graphic ?? {}, 'animation')]) === atRest) return;
        ludo.director.off('after-update', look);
        resolve(frames);
      }
    });
  }, path);
  await tap();
  return page.evaluate(() => framesToMotion);
}

const benchmark: Benchmark = (bench) =>
  bench.play(async (game) => {
    const { page } = game;
    await slowDown(page);
    const player = await MatchPlayer.signIn(game);
    const ones = Array<number>(TURNS).fill(1);
    await player.search(CLASSIC_FOR_TWO, {
      seats: [0, 2],
      first: 0,
      pieces: { 101: [0, 2] },
      dice: { 0: ones, 2: ones },
    });

    const [throws, moves]: [number[], number[]] = [[], []];
    for (let turn = 0; turn < TURNS; turn++) {
      await game.reach('throwBtn');
      throws.push(await framesUntilItStirs(page, 'seatPlayer_0/spine-touzi', () => player.throwDie()));
      moves.push(await framesUntilItStirs(page, 'PieceItem_101', () => player.tapPiece(101)));
    }
    return [
      {
        measure: `Tap to own throw, ${DELAY_MS} ms each way, worst of ${TURNS}`,
        value: Math.max(...throws),
        unit: 'frames',
        limit: 1,
      },
      {
        measure: `Tap to own move, ${DELAY_MS} ms each way, worst of ${TURNS}`,
        value: Math.max(...moves),
        unit: 'frames',
        limit: 1,
      },
    ];
  });

export default benchmark;
