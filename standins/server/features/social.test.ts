import { describe, expect, test } from 'vitest';
import { type ImMessage, MsgId } from '@/model/wire/ludo';
import { playUntil, sitDown } from '../testing/playing';
import { type TestPlayer, testServer } from '../testing/TestPlayer';

const ROBOT = '9000001';

describe('conversations', () => {
  const textOf = (message?: ImMessage) => new TextDecoder().decode(message?.content);
  const missed = (player: TestPlayer) =>
    player.last(MsgId.PullOfflineMessagesNotify)?.offlineMessage?.flatMap((one) => one.offlineMessage?.map(textOf));

  test('a private message reaches its two parties alone, whatever sender and channel it claims', () => {
    const { join } = testServer();
    const [ana, bo, cy] = [join('ana'), join('bo'), join('cy')];
    const claims = { conversationId: '0', senderId: +cy.userId, receiverId: +bo.userId, messageType: 1 };
    ana.send(MsgId.Chat, { ...claims, chatType: 0, content: new TextEncoder().encode('hi') });
    ana.send(MsgId.Chat, { ...claims, chatType: 2, content: new TextEncoder().encode('Official news') });
    const imMessage = { conversationId: bo.userId + ana.userId, sender: { userId: ana.userId } };
    expect(bo.received(MsgId.ChatNotify)).toMatchObject([{ imMessage }]);
    expect(ana.received(MsgId.ChatNotify)).toMatchObject([{ imMessage }, { respCode: { errCode: 'FAIL' } }]);
    expect(cy.received(MsgId.ChatNotify)).toEqual([]);
  });

  test('missed messages come from the time asked for, and whole to a device that has no time to name', () => {
    const { join, controls } = testServer();
    const ana = join();
    controls.sayTo(ROBOT, ana.userId, 'seen');
    const clientLatestMessageTimestamp = ana.last(MsgId.ChatNotify)?.imMessage?.sendTime;
    ana.disconnect();
    controls.announceTo(ana.userId, 'missed');
    for (const text of ['one', 'two', 'three']) controls.sayInHall(ROBOT, text);

    ana.connect().send(MsgId.PullOfflineMessages, { clientLatestMessageTimestamp });
    ana.send(MsgId.GetHallRecentMessages, { limit: 2 });
    expect(missed(ana)).toEqual(['missed']);
    expect(ana.last(MsgId.GetHallRecentMessagesNotify)?.messages?.map(textOf)).toEqual(['two', 'three']);
    ana.connect().send(MsgId.GetHallRecentMessages, { limit: 2 });
    expect(missed(ana)).toEqual(['seen', 'missed']);
  });
});

test('a ranked match moves both players on the ladder, and brings the winner a chest', () => {
  const { join, clock, controls } = testServer();
  const rank = { rankCode: 2, subRank: 1, currentPoints: 5 };
  const [ana, bo] = [join('ana', { rank }), join('bo', { rank })];
  controls.planMatch({ seats: [0, 2], first: 0, obstacles: [], pieces: { 101: [0, -5] }, dice: [1] });
  playUntil(clock, sitDown(clock, 50001, ana, bo), [ana, bo]);

  expect(ana.last(MsgId.GameResultNotify)?.gamePlayerResult?.map((row) => row.playerRankSettle)).toMatchObject([
    { preRankCode: 2, rankCode: 3, subRank: 5, currentPoints: 1, chestRewards: [3] },
    { preCurrentPoints: 5, rankCode: 2, subRank: 1, currentPoints: 4 },
  ]);
  expect(ana.call('/rank/userRank')).toMatchObject({ rankCode: 3, totalCount: 1, winCount: 1, winStreakCount: 1 });
  expect(ana.call('/chest/listUserChests').map((list) => list?.length)).toEqual([0, 0, 1, 0, 0, 0]);
  expect(bo.call('/chest/listUserChests').flat()).toEqual([]);
});
