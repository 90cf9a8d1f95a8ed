/*
 * Drives the chat store, the message list and the banner through a scripted client. Messages go in
 * at the socket as the server would push them, and the results are read from the chat instance,
 * from the device's store and from the requests sent. Most cases follow one path: said builds a
 * message, arrive delivers it, a save or a passage of time writes it, and restart reads it back.
 * Time moves only when a test moves it, so a case that waits for a save must advance the clock
 * first.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { localStore } from '@/engine/localStore';
import { Mediator } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { ChatType, WireMsgType } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { type ImMessage, MsgId } from '@/model/wire/ludo';
import type { FriendRecord } from '@/net/api/friends';
import { netPorts } from '@/net/netPorts';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { hearNotices } from '@/net/testing/spies';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { run, settle, testClock } from '@/ui/testing/startUi';
import { MessageItemType } from './ChatProxy';
import { ChatUtility } from './ChatUtility';
import { ChatKey, readUsers, writePacked } from './chatStorage';

const { PrivateChat, PublicChat, official, CrushChat } = ChatType;
const red = PromptRed.Ins;
let net: Scripted;
let chat: ChatUtility;
/**
 * Not reset between tests, so ids and send times keep rising through the file and a message built
 * later is also the newer one.
 */
let lastId = 0;

/** A new process on the same device. */
function restart(): void {
  chat = ChatUtility.Instance;
  netPorts.chat = chat;
  chat.Init();
}

beforeEach(async () => {
  net = await startScripted('7');
  usePlainScreens(UIID.PopupMsgNotify);
  restart();
  chat.chatUsersMap.clear();
  chat.checkChatUsersDataInit();
});

/**
 * By default player 12 writes to player 7, which is why their conversation is "127". Whatever is
 * passed in more comes last in the spread and replaces any of these fields.
 */
function said(conversationId: string, chatType: ChatType, text = 'hi', more: ImMessage = {}): ImMessage {
  const identity = { messageId: String(++lastId), sendTime: 1000 + lastId };
  const parties = { sender: { userId: '12' }, receiver: { userId: '7' } };
  const content = new TextEncoder().encode(text);
  return { ...identity, ...parties, conversationId, chatType, messageType: WireMsgType.Text, content, ...more };
}

async function arrive(...messages: ImMessage[]): Promise<void> {
  for (const imMessage of messages) net.socket.push(MsgId.ChatNotify, { imMessage });
  // The wait grows with the batch: 33 messages get 33 / 60 + 0.1 = 0.65.
  await run(messages.length / 60 + 0.1);
}

async function pass(ms: number): Promise<void> {
  testClock.advance(ms);
  await settle();
}

/**
 * In the order public, private, hosts. The middle total includes the hosts' messages, so 31
 * private ones and one from a host make 32.
 */
const totals = () => [red.RedChatPublic, red.RedChatMessage, red.RedChatCrushMessage];
/**
 * Undefined means that the channel is not held at all, which differs from an empty list.
 */
const wordsIn = (channelId: string) => chat.ChatDatas.get(channelId)?.map(({ Content }) => Content);

describe('the store', () => {
  test('keeps the last 30 of a conversation and its count over a restart, and never the public channel', async () => {
    // One more than KEPT_MESSAGES, with the texts "0" to "30". Memory holds all 31, and the stored
    // copy loses "0".
    const many = Array.from({ length: 31 }, (_, index) => said('127', PrivateChat, `${index}`));
    await arrive(...many, said('0', PublicChat), said('137', CrushChat, 'مرحبا 🎲'));
    expect([wordsIn('127')?.length, totals()]).toEqual([31, [1, 32, 1]]);
    // Nothing here asks for a save, so the store has to write by itself within these ten seconds.
    await pass(10_000);
    restart();
    expect([wordsIn('127')?.[0], wordsIn('137'), wordsIn('0')]).toEqual(['1', ['مرحبا 🎲'], undefined]);
    // The unread count is stored apart from the messages, so it stays 32 although only 30 texts of
    // the long conversation came back.
    expect(totals()).toEqual([0, 32, 1]);
    chat.clearRedPrivate('137');
    expect(totals()).toEqual([0, 31, 0]);
  });

  // The three values fail in different ways: one is no base64, one is base64 without a usable
  // record, and one is JSON that was never deflated.
  test.each(['not base64 !', 'AAAA', btoa('{}')])('starts empty when the device holds %j', async (damaged) => {
    for (const key of Object.values(ChatKey)) veltro.storage.set(key, damaged);
    restart();
    await arrive(said('127', PrivateChat));
    expect([chat.chatUsersData, totals()]).toEqual([[], [0, 1, 0]]);
  });

  test('drops stored records that are no messages', () => {
    // Only the first entry has both a Sender record and a numeric Time. The others lack one of
    // them or are no record.
    const Data = [{ Sender: { userId: '12' }, Time: 5, Content: 'kept' }, { Time: 6 }, { Sender: {} }, null];
    writePacked(ChatKey.Private, { ChatDatas: { 127: { Data } } });
    restart();
    expect(wordsIn('127')).toEqual(['kept']);
  });

  test("keeps 60 conversations, and a friend's before any stranger's", async () => {
    const Friend = { userId: '12', nickname: 'Bo', avatar: '', presetAvatar: 0, frameId: 0 };
    net.http.reply('/friend/list', { friends: [Friend as FriendRecord], friendsLimit: 30 });
    // The friend's message is the oldest of the 61 conversations, so by time alone it would be the
    // one to go.
    await arrive(said('127', PrivateChat, 'hello'));
    // Sixty strangers, 101 to 160, each with a channel of their own. With the friend's that is one
    // too many, and stranger 101, silent for the longest, loses "1017".
    for (let stranger = 101; stranger <= 160; stranger++)
      await arrive(said(`${stranger}7`, PrivateChat, 'spam', { sender: { userId: `${stranger}` } }));
    await pass(10_000);
    restart();
    expect([wordsIn('127'), wordsIn('1017'), wordsIn('1027'), chat.ChatDatas.size]).toEqual([
      ['hello'],
      undefined,
      ['spam'],
      60,
    ]);
  });

  test('stores the time of the newest message only when the device has taken the message', async () => {
    onTestFinished(() => void vi.restoreAllMocks());
    await arrive(said('127', PrivateChat));
    chat.SaveChatData();
    const time = veltro.storage.get(ChatKey.LastTime);
    await arrive(said('127', PrivateChat));
    // Refuses one write only. The save after it must leave the old time in place, and the next
    // save, which succeeds, moves it on.
    vi.spyOn(localStore, 'setItem').mockReturnValueOnce(false);
    chat.SaveChatData();
    expect(veltro.storage.get(ChatKey.LastTime)).toBe(time);
    chat.SaveChatData();
    expect(veltro.storage.get(ChatKey.LastTime)).not.toBe(time);
  });

  test('tells apart channels whose ids round to one number', async () => {
    // At this size neighbouring doubles are 128 apart, so as numbers both ids would become
    // 987654321100000000. They must stay strings in memory, in the store and on the wire.
    const [one, other] = [100000001, 100000002].map((partner) => chat.GetFriendChatChannelID(partner, 987654321));
    expect([one, other]).toEqual(['987654321100000001', '987654321100000002']);
    await arrive(said(`${one}`, PrivateChat, 'one'), said(`${other}`, PrivateChat, 'other'));
    chat.SaveChatData();
    restart();
    expect([wordsIn(`${one}`), wordsIn(`${other}`)]).toEqual([['one'], ['other']]);
    ChatUtility.SendChatReqInvite(`${one}`, PrivateChat, '17', 7, 12);
    const [sent] = net.socket.sent(MsgId.Chat);
    expect(sent).toMatchObject({ conversationId: one, messageType: 2, senderId: 7, receiverId: 12 });
    expect(new TextDecoder().decode(sent?.content)).toBe('{"battleId":"17"}');
  });

  test('skips what a batch repeats: in the lists, the kept copy, the counts and the news', async () => {
    // Built in this order, so early has the lowest send time and other the highest, whatever order
    // they arrive in.
    const [early, late, other] = [
      said('0', PublicChat, 'early'),
      said('0', PublicChat, 'late'),
      said('127', PrivateChat),
    ];
    await arrive(late, other);
    // Listening starts after the first delivery, so the first notice heard belongs to the batch.
    const notices = hearNotices();
    net.socket.push(MsgId.GetHallRecentMessagesNotify, { messages: [early, late] });
    net.socket.push(MsgId.PullOfflineMessagesNotify, {
      offlineMessage: [{ conversationId: '127', offlineMessage: [other] }],
    });
    await run(0.1);
    expect(wordsIn('0')).toEqual(['early', 'late']);
    expect([chat.publicCheckData.ChatData.Data.length, chat.privateCheckData.ChatDatas[127]?.Data.length]).toEqual([
      2, 1,
    ]);
    expect(totals()).toEqual([2, 1, 0]);
    // The repeated message is left out of the news, and only "early" is announced.
    expect(notices[0]).toMatchObject([Notices.Hall.APP_HALL_ON_CHAT_MSG, [{ Content: 'early' }]]);
    chat.CheckSendOfflineMessage();
    expect(net.socket.sent(MsgId.PullOfflineMessages)).toEqual([{ clientLatestMessageTimestamp: other.sendTime }]);
  });

  test('outlives a sign-out for the same account, and is erased for another', async () => {
    await arrive(said('127', PrivateChat));
    chat.SaveChatData();
    // Signing out alone must not erase anything, because the same player may come back. The
    // erasing waits until a different id is checked against the stored owner.
    forgetAccount();
    chat.checkChatUsersDataInit();
    expect(totals()).toEqual([0, 1, 0]);

    ModelLocator.userId = '8';
    chat.checkChatUsersDataInit();
    expect(totals()).toEqual([0, 0, 0]);
    restart();
    chat.CheckSendOfflineMessage();
    // The new owner's own id is the only one in the list. The newest time is back at NONE, and no
    // offline messages are asked for.
    expect([chat.ChatDatas.size, chat.chatUsersData, net.socket.sent(MsgId.PullOfflineMessages)]).toEqual([0, [8], []]);
  });

  test('asks for all missing profiles in one request, one at a time, and keeps the last 50 ids', async () => {
    const held = net.http.hold('/friend/listByUserIds');
    for (let userId = 101; userId <= 150; userId++) expect(chat.GetChatUserInfo(userId)).toBeNull();
    await pass(5000);
    // The first request is still held open, so this call must not send a second one.
    chat.updateUserInfo();
    // The list held one id before the loop added its fifty, which makes 51. The stored copy drops
    // that first one to stay at 50.
    expect(net.http.sentTo('/friend/listByUserIds')).toMatchObject([{ userIds: { length: 51 } }]);
    expect(readUsers()).toEqual(chat.chatUsersData.slice(1));

    const notices = hearNotices();
    // Answers for 101 alone, so the other ids are still missing and a second request follows.
    held[0]?.({ userInfos: [{ userId: '101', nickname: 'Ana', avatar: '', presetAvatar: 0, frameId: 0 }] });
    await settle();
    expect(chat.GetChatUserInfo(101)?.nickname).toBe('Ana');
    expect(notices).toEqual([[Notices.Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST]]);
    await pass(5000);
    held[1]?.();
    expect(held).toHaveLength(2);
  });

  test('a tap on the hall bubble keeps it away for three minutes', async () => {
    chat.enableHallChatCd();
    await pass(179_000);
    expect(chat.CanShowHallChatMini).toBe(false);
    // 179,000 + 1,000 ms is exactly three minutes, and the bubble is allowed again at that moment,
    // not after it.
    await pass(1000);
    expect(chat.CanShowHallChatMini).toBe(true);
  });

  // In a private room the target is the party that is not player 7, whichever side that is, and
  // its id keeps the type it came with. The rooms without parties have fixed targets.
  test.each([
    [{ ChatType: PrivateChat, Sender: { userId: 7 }, Receiver: { userId: 12 } }, 12],
    [{ ChatType: PrivateChat, Sender: { userId: '12' }, Receiver: { userId: '7' } }, '12'],
    [{ ChatType: official }, '-11111111'],
    [{ ChatType: PublicChat }, '-1'],
  ])('the room %j posts to %j', (room, userId) => {
    chat.ChatRoomInfo = { ChatChannelID: '127', ...room };
    expect(chat.GetTargetInfo()).toEqual({ userId });
  });
});

test('the message list has the official row, the way to the hosts, the unread, then the newest', async () => {
  const summary = (rows = Apps.chatProxy.getMessageListData()) =>
    rows.map(({ data }) => [MessageItemType[data.itemType], data.chatChannelID, data.content, data.redNum].join());
  // These two rows are there before any message has come.
  expect(summary()).toEqual(['Official,1,,0', 'CrushMessageOpen,-1,,0']);

  await arrive(
    said('107', PrivateChat, 'old'),
    said('117', PrivateChat, '', { messageType: WireMsgType.RoomInvite }),
    said('127', PrivateChat, 'new'),
    said('137', CrushChat, 'play?'),
    said('1', official, 'Welcome'),
  );
  for (const read of ['107', '127']) chat.clearRedPrivate(read);
  // The invitation in 117 is older than "new" but unread, so it stands above it. The host's
  // message gets no row here and shows only as the count on the way to the hosts.
  expect(summary()).toEqual([
    'Private,1,Welcome,1',
    'CrushMessageOpen,-1,,1',
    'Private,117,[Game invitation],1',
    'Private,127,new,0',
    'Private,107,old,0',
  ]);
  expect(summary(Apps.chatProxy.getMessageCrushListData2())).toEqual(['CrushMessageClose,-1,,0', 'Crush,137,play?,1']);
  expect(summary(Apps.chatProxy.getCrushMessageListData())).toEqual(['Crush,137,play?,1']);
});

class LudoViewMediator extends Mediator<undefined> {
  protected readonly handlers = {};
}

// The table is built while the file loads, so these messages take the first ids, before any test
// has run.
test.each([
  ['a private message', true, said('127', PrivateChat)],
  ['a tournament invitation', true, said('127', CrushChat, '', { messageType: WireMsgType.RaceInvite })],
  ['a room invitation', false, said('127', PrivateChat, '', { messageType: WireMsgType.RoomInvite })],
  ['an echo', false, said('127', PrivateChat, '', { sender: { userId: '7' } })],
  ['a public message', false, said('0', PublicChat)],
  ['a message in a match', false, said('127', PrivateChat)],
])('%s raises the banner: %s', async (name, raised, message) => {
  const match = new LudoViewMediator(undefined);
  // The last row sends the same kind of message as the first, and only the registered mediator
  // makes the difference. The row's name decides this, so renaming it changes the setup.
  if (name.endsWith('in a match')) Apps.facade.registerMediator(match);
  onTestFinished(() => Apps.facade.removeMediator(match));
  await arrive(message);
  expect(veltro.gui.has(UIID.PopupMsgNotify)).toBe(raised);
});
