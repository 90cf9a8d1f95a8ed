/*
 * Checks who receives a chat message and which messages a returning player is sent. Players talk
 * through the test sockets, controls speak for the robot and the house, and the assertions read
 * what arrived in each inbox.
 */
import { describe, expect, test } from 'vitest';
import { type ImMessage, MsgId } from '@/model/wire/ludo';
import { type TestPlayer, testServer } from '../testing/TestPlayer';

const ROBOT = '9000001';

describe('conversations', () => {
  const textOf = (message?: ImMessage) => new TextDecoder().decode(message?.content);
  const missed = (player: TestPlayer) =>
    player.last(MsgId.PullOfflineMessagesNotify)?.offlineMessage?.flatMap((one) => one.offlineMessage?.map(textOf));

  test('a private message reaches its two parties alone, whatever sender and channel it claims', () => {
    const { join } = testServer();
    const [ana, bo, cy] = [join('ana'), join('bo'), join('cy')];
    // Ana names cy as the sender, yet the expected message below carries her own id and a
    // conversation id made of the receiver's id followed by hers.
    const claims = { conversationId: '0', senderId: +cy.userId, receiverId: +bo.userId, messageType: 1 };
    ana.send(MsgId.Chat, { ...claims, chatType: 0, content: new TextEncoder().encode('hi') });
    ana.send(MsgId.Chat, { ...claims, chatType: 2, content: new TextEncoder().encode('Official news') });
    const imMessage = { conversationId: bo.userId + ana.userId, sender: { userId: ana.userId } };
    expect(bo.received(MsgId.ChatNotify)).toMatchObject([{ imMessage }]);
    // Ana gets her private message back as well as bo, then a failure for the one sent with
    // chatType 2, which nobody else sees.
    expect(ana.received(MsgId.ChatNotify)).toMatchObject([{ imMessage }, { respCode: { errCode: 'FAIL' } }]);
    expect(cy.received(MsgId.ChatNotify)).toEqual([]);
  });

  test('missed messages come from the time asked for, and whole to a device that has no time to name', () => {
    const { join, controls } = testServer();
    const ana = join();
    controls.sayTo(ROBOT, ana.userId, 'seen');
    // Taken before the disconnect, this time separates what she has seen from what she misses.
    const clientLatestMessageTimestamp = ana.last(MsgId.ChatNotify)?.imMessage?.sendTime;
    ana.disconnect();
    controls.announceTo(ana.userId, 'missed');
    for (const text of ['one', 'two', 'three']) controls.sayInHall(ROBOT, text);

    ana.connect().send(MsgId.PullOfflineMessages, { clientLatestMessageTimestamp });
    ana.send(MsgId.GetHallRecentMessages, { limit: 2 });
    expect(missed(ana)).toEqual(['missed']);
    // A limit of 2 keeps the newest two of three hall messages, the older one first.
    expect(ana.last(MsgId.GetHallRecentMessagesNotify)?.messages?.map(textOf)).toEqual(['two', 'three']);
    ana.connect().send(MsgId.GetHallRecentMessages, { limit: 2 });
    // This connection named no time, so the message already seen comes again along with the missed
    // one.
    expect(missed(ana)).toEqual(['seen', 'missed']);
  });
});
