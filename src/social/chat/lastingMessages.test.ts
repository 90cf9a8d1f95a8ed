/*
 * Drives a launched client through a page reload, stalled profile requests and a lost socket.
 * After each, it compares the channel's texts with the two unread counts. The steps build on one
 * another, so the expected values grow with the messages sent before.
 */
import { expect, test } from 'vitest';
import { director } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType, pairChannelId, WireMsgType } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { launchClient, relaunch } from '@/startup/testing/launchClient';
import { run, runUntil } from '@/ui/testing/startUi';
import { ChatUtility } from './ChatUtility';

test('private messages and their count survive a reload, a failed request and a reconnection', async () => {
  const { controls, userId } = await launchClient();
  const bo = controls.createAccount('bo').userId;
  const channel = pairChannelId(userId, bo);
  const words = () => ChatUtility.Instance.ChatDatas.get(channel)?.map(({ Content }) => Content);
  // The private count comes first, the public one second.
  const unread = () => [PromptRed.Ins.RedChatMessage, PromptRed.Ins.RedChatPublic];

  controls.sayTo(bo, userId, 'Good game!');
  controls.sayInHall(bo, 'Anyone for Blitz?');
  ChatUtility.SendChatReqString(channel, ChatType.PrivateChat, 'Thanks', +userId, +bo, WireMsgType.Text);
  await run(0.5);
  // Two lines give a private count of 2, so the player's own line counts as well.
  expect([words(), unread()]).toEqual([
    ['Good game!', 'Thanks'],
    [2, 1],
  ]);

  // The page is reloaded before the periodic save, and the partners' profiles time out at the next login.
  director.emit('hide');
  controls.failPath('/friend/listByUserIds', { network: 'stall', times: 2 });
  await relaunch();
  await run();
  expect([words(), unread()]).toEqual([
    ['Good game!', 'Thanks'],
    [2, 0],
  ]);

  controls.sayTo(bo, userId, 'Still there?');
  await runUntil(() => ChatUtility.Instance.chatUsersMap.has(+userId));
  expect(controls.requests('/friend/listByUserIds')).toHaveLength(5);
  expect([words(), unread()]).toEqual([
    ['Good game!', 'Thanks', 'Still there?'],
    [3, 1],
  ]);

  controls.dropSocket(userId);
  // The loss must be seen first: the flag is still true just after the drop, and the next wait
  // would pass at once.
  await runUntil(() => !ModelLocator.isConnectedServer);
  await runUntil(() => ModelLocator.isConnectedServer);
  await run(0.5);
  // Lines delivered twice would make the length exceed 3.
  expect([words()?.length, unread()]).toEqual([3, [3, 1]]);
});
