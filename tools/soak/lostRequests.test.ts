/**
 * Players get things done on a good line, and then once for every request on that way with just that one lost: it costs
 * no more than a second tap. Everybody ends in the same account and the same place, with no less in their purse.
 */
import { seating } from '@standins/server/features/seating';
import { expect } from 'vitest';
import { seededRandom } from '@/engine/random';
import { device, run, runUntil, testClock } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { isShown, relaunch } from '@/startup/testing/launchClient';
import { type Fate, isTrade } from './BadLine';
import { controlsInReach } from './Monkey';
import { rounds } from './rounds';
import { MATCHES } from './ways/matches';
import type { Way } from './ways/moves';
import type { Player } from './ways/players';
import { REWARDS } from './ways/rewards';
import { ROOMS } from './ways/rooms';
import { SOCIAL } from './ways/social';
import { STARTS } from './ways/starts';
import { Walker } from './ways/Walker';

const WAYS = Object.entries({ ...STARTS, ...MATCHES, ...ROOMS, ...REWARDS, ...SOCIAL });
const FATES: Fate[] = ['lost on its way', 'left hanging', 'carried out unanswered'];
const CASES = FATES.flatMap((fate) => WAYS.map((way) => ({ way, fate })));
const NOON = Date.UTC(2026, 0, 7, 12);
/** These may be lost. */
const SPARED = [
  // Another follows three seconds later.
  'HeartBeat',
  // Nothing tells whether it has arrived. Who is not there can be invited again.
  'InviteGame',
];
/** Of requests that are repeated, such as those for a page of a list. */
const MOST_OF_A_KIND = 2;
const A_MINUTE = 60;
/** While nobody does anything. */
const SLOW_FRAME = 0.2;
const FIRST_SCREENS = [UIID.Login, UIID.Hall, UIID.Ludo, UIID.RoomView, UIID.RaceMain];

function whoIsWhere({ server, controls }: Player): string {
  const { userId } = ModelLocator;
  const account = server.accounts.find(userId);
  if (!account) return 'nobody is signed in';
  const { gameStatus = 0, tournamentRoom } = server.use(seating).whereIs(account);
  const place = tournamentRoom ? 'a tournament' : gameStatus > 0 ? 'a match' : gameStatus < 0 ? 'a room' : 'no seat';
  return `${userId} has ${place}, last played at table ${controls.match(userId)?.entranceId}`;
}

/** Walks once, and tells what has come of it a minute later, and after another start. */
async function walk(seed: number, way: Way, fateOf: (request: string) => Fate | undefined) {
  testClock.setDate(NOON);
  testClock.random = seededRandom(seed);
  const player = await way.from();
  const walker = new Walker(player);
  player.line.fateOf = (request) => {
    // What a chest holds must not depend on how often the player has asked for it.
    if (isTrade(request)) player.controls.seed(seed);
    return fateOf(request);
  };
  const hasArrived = await walker.walk(way);
  player.line.fateOf = undefined;
  const { frame } = device;
  device.frame = SLOW_FRAME;
  await walker.pass(A_MINUTE);
  device.frame = frame;
  walker.rest();
  await runUntil(() => controlsInReach().length > 0, 3).catch(() => {});
  const end = [
    hasArrived ? 'done' : 'given up',
    controlsInReach().length > 0 ? 'taps work' : 'nothing takes a tap',
    whoIsWhere(player),
  ];
  const account = player.server.accounts.find(ModelLocator.userId);
  const { coin = 0, diamond = 0 } = account ?? {};
  await relaunch();
  await runUntil(() => FIRST_SCREENS.some(isShown) && !veltro.gui.has(UIID.Loading));
  await run(1);
  const screen = FIRST_SCREENS.findLast(isShown);
  end.push(`a new start leads ${ModelLocator.userId} to ${screen && UIID[screen]}`);
  return { end: end.join('; '), coin, diamond, taps: walker.taps };
}

rounds({ full: CASES.length, sample: 3 }, async (round) => {
  const {
    way: [name, way],
    fate,
  } = round.inTurn(CASES);
  const asked: string[] = [];
  const good = await walk(round.seed, way, (request) => {
    if (!SPARED.includes(request)) asked.push(request);
    return undefined;
  });
  expect(good.end, `${name}, on a good line`).toMatch(/^done; taps work/);
  // By its name, and by how many of its kind came before.
  const requests = asked.map((request, place) => ({
    request,
    earlier: asked.slice(0, place).filter((one) => one === request).length,
  }));
  for (const { request, earlier } of round.allOrSome(requests.filter((one) => one.earlier < MOST_OF_A_KIND))) {
    let seen = 0;
    const isLost = (one: string) => one === request && seen++ === earlier;
    const { end, coin, diamond, taps } = await walk(round.seed, way, (one) => (isLost(one) ? fate : undefined));
    const story = `${name}, with ${request}${earlier > 0 ? ' again' : ''} ${fate}, by taps on ${taps.join(', ')}`;
    expect.soft(end, story).toBe(good.end);
    expect.soft(coin, `the gold after ${story}`).toBeGreaterThanOrEqual(good.coin);
    expect.soft(diamond, `the diamonds after ${story}`).toBeGreaterThanOrEqual(good.diamond);
    round.count('requests lost');
  }
});
