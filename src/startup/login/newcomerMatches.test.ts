/** The first matches, and the rewards that they promise, outlive whatever happens to the line and the phone. */
import type { InProcessStandIn } from '@standins/server/createStandIn';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, test } from 'vitest';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { tapPlay } from '@/hall/modes/modes.fixture';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { openScreens, run, runUntil, tapOn } from '@/ui/testing/startUi';
import { arriveAt, coldStart, isShown, relaunch } from '../testing/launchClient';

const TASK = '/task/receiveReward';

/** Won by the first throw, for which the player has time to come back. */
const PATIENT_WIN = { ...QUICK_WIN, turnSeconds: 60 };

/** At the login screen. */
async function meetNewcomer(): Promise<InProcessStandIn> {
  const server = await coldStart();
  for (let match = 0; match < 4; match++) server.controls.planMatch(PATIENT_WIN);
  await arriveAt(UIID.Login);
  return server;
}

async function playMatch(server: InProcessStandIn): Promise<void> {
  await arriveAt(UIID.Ludo);
  const player = new HeadlessPlayer({ ...server, userId: ModelLocator.userId });
  await player.playUntil(() => isShown(UIID.SettlementDialog));
  await run(4);
}

async function leadOn(button: string): Promise<void> {
  await tapOn('blackBgBtn', 2);
  await tapOn('nextBtn', 0.5);
  await tapOn(button);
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
  expect(claimed(server)).toEqual(['9001', '9002', '9003']);
  await relaunch();
  await arriveAt(UIID.Hall);
});

test('a start that fails within a match leads back into it all the same', async () => {
  const server = await meetNewcomer();
  await tapOn('playBtn');
  await runUntil(() => ModelLocator.battleId);
  server.controls.failPath('/gift/listGiftConfig', { network: 'cut' });
  await relaunch();
  await arriveAt(UIID.Login);
  server.controls.restore();
  await tapOn('playBtn');
  await playMatch(server);
  expect([claimed(server), server.controls.requests('/game/match')]).toEqual([['9001'], [expect.anything()]]);
});

test('a reward that the server could not give comes after the next start', async () => {
  const server = await meetNewcomer();
  server.controls.failPath(TASK, { code: 500 });
  await tapOn('playBtn');
  await playMatch(server);
  server.controls.restore();
  const { coin } = server.controls.account(ModelLocator.userId);
  server.controls.setConfig({ newPlayerEntranceIdList: [] });
  await relaunch();
  await arriveAt(UIID.Hall);
  await run(1);
  expect(server.controls.account(ModelLocator.userId).coin).toBe(coin + 1000);
});

test('whoever goes home after a match has left the series', async () => {
  const server = await meetNewcomer();
  await tapOn('playBtn');
  await playMatch(server);
  await leadOn('homeBtn');
  await relaunch();
  await arriveAt(UIID.Hall);
  await run(3);
  expect(openScreens()[0]).toBe('Hall');
});

test.each(['/authz/login/guestLogin', '/game/match'] as const)(
  'a newcomer whose first %s is done, but not answered, plays on',
  async (path) => {
    const server = await meetNewcomer();
    server.controls.failPath(path, { delayMs: 11_000, times: 1 });
    await tapOn('playBtn', 12);
    if (isShown(UIID.Login)) await tapOn('playBtn');
    await playMatch(server);
    await runUntil(() => claimed(server).length > 0);
  },
);

test('a first search that is lost costs no tap', async () => {
  const server = await meetNewcomer();
  server.controls.failPath('/game/match', { network: 'cut', times: 1 });
  await tapOn('playBtn');
  await runUntil(() => ModelLocator.battleId);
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
  expect(claimed(server)).toEqual(['9001']);
});
