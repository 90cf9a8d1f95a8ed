import { matches } from '@standins/server/match/matches';
import { expect, it } from 'vitest';
import { director, ScrollView } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { launchClient } from '@/startup/testing/launchClient';
import { findNode, isVisible, openScreens, pressBack, run, runUntil, tapOn, testClock } from '@/ui/testing/startUi';
import { GameMode, PlayMode } from '../rules/LudoDefine';
import { LudoAgent } from './client/LudoAgent';
import { enterMatch } from './offline.fixture';
import { dice } from './server/dice';

/**
 * The die is scripted before the wait, so the value is ready when this seat's button appears. One
 * value is scripted for each call, and later throws are random again.
 */
async function throwAndMove(seat: number, die: number, pid: number): Promise<void> {
  dice.script(die);
  await runUntil(() => isVisible(`seatPlayer${seat}/touzi/throwBtn`));
  await tapOn('throwBtn', 1.1);
  await tapOn(`piece-${pid}`, 0.05);
}

it('plays from the hall with the server gone, through a spell in the background, and quits in mid-move', async () => {
  const { network } = await launchClient();
  network.setReachable(false);
  findNode('cardScroll').getComponent(ScrollView)?.scrollToPercentHorizontal(1);
  await run(1);
  await tapOn('offlineBtn');
  await tapOn('startBtn');
  expect(openScreens()).toEqual(['LofRoom', 'NetInvalidTips']);

  await throwAndMove(0, 5, 101);
  director.emit('hide');
  testClock.advance(5000);
  director.emit('show');
  await throwAndMove(2, 3, 301);
  // Five steps from the start cell, 2, end on cell 7. The hidden seconds and the other seat's move
  // must not have changed that.
  expect(LudoAgent.inst.board?.pieceOf(101).grid?.gid).toBe(7);

  await pressBack(0.05);
  await tapOn('quitBtn');
  await tapOn('acceptBtn', 1);
  expect(openScreens()).toEqual(['Hall', 'LofMatch', 'NetInvalidTips']);
  await tapOn('closeBtn');
  expect(openScreens()).toEqual(['Hall', 'NetInvalidTips']);
});

it('gives way to a match that began on the server while the line was down', async () => {
  const { network, server, userId } = await launchClient();
  network.setReachable(false);
  enterMatch(GameMode.Blitz, PlayMode.Single2);
  await run(1);
  // If no robot account exists, expect.unreachable fails the test with a clear message at the
  // point of use.
  const robot = server.accounts.all().find((account) => account.robot);
  const { battleId } = server.use(matches).start({
    entranceId: '10001',
    players: [server.accounts.get(userId), robot ?? expect.unreachable('There are no robots')],
  });
  network.setReachable(true);
  // Both conditions are needed: the server's match must be on screen and the offline room gone.
  await runUntil(() => isVisible('LudoView') && !isVisible('LofRoomView'));
  expect(ModelLocator.battleId).toBe(battleId);
});
