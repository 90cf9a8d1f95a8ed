/** The first matches, and the rewards that they promise, outlive whatever happens to the line and the phone. */
import type { InProcessStandIn } from '@standins/server/createStandIn';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, test } from 'vitest';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { tapPlay } from '@/hall/modes/modes.fixture';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { transports } from '@/net/transports';
import { ROBOTS } from '@/rooms/rooms.fixture';
import { openScreens, pressBack, run, runUntil, tapOn } from '@/ui/testing/startUi';
import { arriveAt, coldStart, isShown, relaunch } from '../testing/launchClient';

const TASK = '/task/receiveReward';

/** Won by the first throw, for which the player has time to come back. */
const PATIENT_WIN = { ...QUICK_WIN, turnSeconds: 60 };

/** At the login screen. */
async function meetNewcomer(): Promise<InProcessStandIn> {
  const server = await coldStart();
  // Queued before the first tap on play, since a match takes its plan from here. The longest test
  // plays three, so one plan stays over, and a series that stops after three has not merely run
  // out of plans.
  for (let match = 0; match < 4; match++) server.controls.planMatch(PATIENT_WIN);
  await arriveAt(UIID.Login);
  return server;
}

async function playMatch(server: InProcessStandIn): Promise<void> {
  await arriveAt(UIID.Ludo);
  // Built only once the board is open, because the user id it plays under comes from the login
  // that precedes the match.
  const player = new HeadlessPlayer({ ...server, userId: ModelLocator.userId });
  await player.playUntil(() => isShown(UIID.SettlementDialog));
  // The result stays open when this returns. Callers go on from it with `leadOn` or relaunch on
  // top of it.
  await run(4);
}

/**
 * Needs the result that `playMatch` leaves open. The first two taps pass its earlier steps, and
 * `button` picks the way out of the last one.
 */
async function leadOn(button: string): Promise<void> {
  await tapOn('blackBgBtn', 2);
  await tapOn('nextBtn', 0.5);
  await tapOn(button);
}

/**
 * Serves a running match as well as a search that has found nobody yet, as both offer the same
 * buttons.
 */
async function quitMatch(): Promise<void> {
  await tapOn('foldBtn', 1);
  await tapOn('quitBtn', 11);
  await tapOn('quitBtn');
}

/** The rewards that the server has given. */
const claimed = ({ controls }: InProcessStandIn) =>
  controls.requests(TASK).map(({ body }) => Reflect.get(Object(body), 'taskId'));

test('a restart within a match and after one leads on to the next, and every reward comes', async () => {
  const server = await meetNewcomer();
  await tapOn('playBtn');
  await runUntil(() => ModelLocator.battleId);
  await relaunch();
  await playMatch(server);
  await relaunch();
  await playMatch(server);
  await leadOn('opponentBtn');
  await playMatch(server);
  // The comparison is exact, so a reward that is claimed twice after a relaunch fails it just as a
  // missing one does.
  expect(claimed(server)).toEqual(['9001', '9002', '9003']);
  await relaunch();
  await arriveAt(UIID.Hall);
});

test('a start that fails within a match leads back into it all the same', async () => {
  const server = await meetNewcomer();
  await tapOn('playBtn');
  await runUntil(() => ModelLocator.battleId);
  // Cuts a request of the next start, which therefore ends at the login screen although the match
  // is still running.
  server.controls.failPath('/gift/listGiftConfig', { network: 'cut' });
  await relaunch();
  await arriveAt(UIID.Login);
  server.controls.restore();
  await tapOn('playBtn');
  await playMatch(server);
  // A single match request in the whole test shows that the second tap on play went back to the
  // running match through `returnIfPlaying` and did not search for another.
  expect([claimed(server), server.controls.requests('/game/match')]).toEqual([['9001'], [expect.anything()]]);
});

test('a reward that the server could not give comes after the next start', async () => {
  const server = await meetNewcomer();
  server.controls.failPath(TASK, { code: 500 });
  await tapOn('playBtn');
  await playMatch(server);
  server.controls.restore();
  // Read after the failed claim and before the relaunch, so the difference is the late reward
  // alone: a balance of 5000 here has to be 6000 at the end.
  const { coin } = server.controls.account(ModelLocator.userId);
  // With no entrance left in the series, the relaunch ends in the hall and no new match can change
  // the balance.
  server.controls.setConfig({ newPlayerEntranceIdList: [] });
  await relaunch();
  await arriveAt(UIID.Hall);
  await run(1);
  expect(server.controls.account(ModelLocator.userId).coin).toBe(coin + 1000);
});

test.each<[string, (server: InProcessStandIn) => Promise<void>]>([
  [
    'goes home after a match',
    async (server) => {
      await playMatch(server);
      await leadOn('homeBtn');
    },
  ],
  [
    'closes its result',
    async (server) => {
      await playMatch(server);
      await leadOn('closeBtn');
    },
  ],
  [
    'quits it',
    async (server) => {
      // Without this wait the taps could land in the search, which is the case of the next row.
      await runUntil(() => server.controls.match(ModelLocator.userId)?.stage === 'playing');
      await quitMatch();
    },
  ],
  ['calls off its search', quitMatch],
  [
    'has followed a link to a room meanwhile, and leaves that',
    async (server) => {
      await playMatch(server);
      server.controls.restore();
      // Not awaited, because the taps below have to answer what comes up before the room opens.
      void Apps.pageProxy.interRoom(server.controls.openRoom(ROBOTS.omar, '40001'));
      await tapOn('blackBgBtn', 2);
      await tapOn('acceptBtn');
      await arriveAt(UIID.RoomView);
      await tapOn('foldBtn', 1);
      await tapOn('quitBtn');
    },
  ],
  [
    'has gone on to a tournament, which is over by now,',
    async (server) => {
      await playMatch(server);
      Apps.facade.sendNotification(Notices.Race.APP_RACE_REQ_ENTER_ROOM, { battleId: 'over', roomId: '1' });
    },
  ],
])('whoever %s has left the series, though the game ends before the server hears of it', async (_, goHome) => {
  const server = await meetNewcomer();
  for (const path of ['/game/room/leave', '/game/cancelMatch'] as const)
    server.controls.failPath(path, { network: 'stall' });
  // Compares the function itself, so it holds only for the row that passes `quitMatch` directly.
  // The row that wraps it needs its match to be found quickly, while this one must still be
  // searching when it quits.
  if (goHome === quitMatch) server.controls.setSearchTime(60_000);
  await tapOn('playBtn');
  await goHome(server);
  await relaunch();
  await arriveAt(UIID.Hall);
  // Leaves time for a late return to the match, which would replace the hall checked below.
  await run(3);
  expect(openScreens()[0]).toBe('Hall');
});

test.each(['/authz/login/guestLogin', '/game/match'] as const)(
  'a newcomer whose first %s is done, but not answered, plays on',
  async (path) => {
    const server = await meetNewcomer();
    server.controls.failPath(path, { delayMs: 11_000, times: 1 });
    await tapOn('playBtn', 12);
    // A login that took too long may have left the player here, who then has to tap again.
    // Otherwise the game has gone on and there is no such button.
    if (isShown(UIID.Login)) await tapOn('playBtn');
    await playMatch(server);
    await runUntil(() => claimed(server).length > 0);
  },
);

test('a first search that is lost costs no tap', async () => {
  const server = await meetNewcomer();
  // Fails once only, and nothing is tapped afterwards, so a battle id can come only from a
  // repeated request.
  server.controls.failPath('/game/match', { network: 'cut', times: 1 });
  await tapOn('playBtn');
  await runUntil(() => ModelLocator.battleId);
});

test('a match that was found before its search could be called off brings its reward all the same', async () => {
  const server = await meetNewcomer();
  server.controls.setSearchTime(16_000);
  // The server answers the request but declines to call off the search, so the match still arrives
  // after `quitMatch`.
  server.controls.failPath('/game/cancelMatch', { code: 200, data: false, times: 1 });
  await tapOn('playBtn');
  await quitMatch();
  await playMatch(server);
  expect(claimed(server)).toEqual(['9001']);
});

test('a search that fails leads on from the tables', async () => {
  const server = await meetNewcomer();
  server.controls.failPath('/game/match', { code: 409 });
  await tapOn('playBtn', 1);
  expect(openScreens().slice(0, 2)).toEqual(['Hall', 'Schema']);
  server.controls.restore();
  await run(1);
  await tapPlay();
  await playMatch(server);
  // A match begun from the tables still counts as the first of the series.
  expect(claimed(server)).toEqual(['9001']);
});

test('who has waited for the first connection in the hall, and looked around there, plays the first matches yet', async () => {
  const server = await meetNewcomer();
  const { socket } = transports;
  transports.socket = () => {
    throw new Error('Blocked');
  };
  await tapOn('playBtn', 11);
  // The first tap is still waiting in `whenSocketWorks`. This one ends that wait, and
  // `enterSeries` opens the hall instead.
  await tapOn('playBtn', 1);
  transports.socket = socket;
  await runUntil(() => ModelLocator.isConnectedServer);
  // Opening and closing these screens must not use up the first match.
  for (const door of ['crushBtn', 'vipRoomBtn', 'quickBtn']) {
    await tapOn(door, 1);
    await pressBack();
  }
  await tapOn('quickBtn', 1);
  await tapPlay();
  await playMatch(server);
  expect(claimed(server)).toEqual(['9001']);
});
