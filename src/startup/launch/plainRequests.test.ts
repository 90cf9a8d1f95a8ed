/*
 * Runs a table of proxy calls through a scripted client, with the server refusing each one. A row
 * names the path, the call, the body that must be sent, and whether the player sees the refusal.
 * The refusal is set up before the call, and the toasts are read only after everything has
 * settled, since a message may come later than the rejection.
 */
import { expect, test } from 'vitest';
import { Apps } from '@/model/Apps';
import type { ApiPath } from '@/net/api/Api';
import { settle, toasts } from '@/ui/testing/startUi';
import { startScripted } from '../testing/scriptedClient';

/**
 * The time of sending differs from run to run, so any number will do, though not a string.
 */
const time = expect.any(Number);
/**
 * What `tournamentCreate(30, 1002, 'Cup', 2)` must send: its arguments go by position, so two
 * swapped numbers would show up here.
 */
const NEW_CUP = { recruitmentTime: 30, tournamentId: 1002, tournamentRoomName: 'Cup', type: 2, time };

/** The proxies' operations that only pass a request on: its path, its body, and whether a refusal is shown. */
const REQUESTS: [ApiPath, () => Promise<unknown>, object, 'shown' | 'silent'][] = [
  ['/friend/getAvailableFreeCoin', () => Apps.friendsProxy.getAvailableFreeCoin(), {}, 'shown'],
  ['/friend/receiveFreeCoin', () => Apps.friendsProxy.receiveFreeCoin(), {}, 'shown'],
  ['/chest/unlockChest', () => Apps.rankMatchProxy.unlockChest(5), { userChestId: 5 }, 'shown'],
  ['/chest/forceFinishTask', () => Apps.rankMatchProxy.forceFinishTask(5), { userChestId: 5 }, 'shown'],
  ['/chest/openChest', () => Apps.rankMatchProxy.openChest(5), { userChestId: 5, openMethod: 0 }, 'shown'],
  ['/user/backpack/synthesis', () => Apps.collectsProxy.HonorSynthesis(103001), { propId: 103001 }, 'shown'],
  ['/newUser/finishBattlePass', () => Apps.passesHttpProxy.getPassesRewards(), {}, 'silent'],
  ['/tournament/search', () => Apps.raceRoomListProxy.tournamentSearch('42'), { tournamentRoomId: 42, time }, 'shown'],
  [
    '/tournament/join',
    () => Apps.raceRoomListProxy.tournamentJoin('42', '7'),
    { tournamentRoomId: 42, userId: 7, time },
    'shown',
  ],
  ['/tournament/create', () => Apps.raceRoomCreateProxy.tournamentCreate(30, 1002, 'Cup', 2), NEW_CUP, 'silent'],
];

// Comparing with `[body]` also proves that the request went out exactly once, without a retry.
test.each(REQUESTS)('%s gets its body, and its refusal rejects', async (path, request, body, refusal) => {
  const { http } = await startScripted();
  http.refuse(path, 409, 'Not now');
  await expect(request()).rejects.toBeDefined();
  await settle();
  expect([http.sentTo(path), toasts()]).toEqual([[body], refusal === 'shown' ? ['Not now'] : []]);
});
