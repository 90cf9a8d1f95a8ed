/*
 * Checks the chat from the client's side: what the server accepts, how fast a player may write,
 * how room cards stay current, and what robots say unasked. Messages go out as the client would
 * send them, and the tests read the notifies that come back. Senders hear their own lines too, so
 * counts and orders include them. The robots' lines depend on time, which passes only as far as a
 * test advances the clock.
 */
import { expect, test } from 'vitest';
import { ChatType, WireMsgType } from '@/model/records/chatRecords';
import { MsgId } from '@/model/wire/ludo';
import { emojiTag } from '@/ui/chat/chatMarkup';
import { DAY, HOUR, MINUTE } from '../../core/time';
import { type TestPlayer, testServer } from '../../testing/TestPlayer';

const ROBOT = '9000001';
const { Text, RoomInvite, Play } = WireMsgType;

const heard = (player: TestPlayer) => player.received(MsgId.ChatNotify).flatMap(({ imMessage }) => imMessage ?? []);

/** Whether the server took it. */
function write(
  from: TestPlayer,
  to: string,
  text: string,
  messageType = Text,
  chatType = ChatType.PrivateChat,
): boolean {
  from.send(MsgId.Chat, { receiverId: +to, chatType, messageType, content: new TextEncoder().encode(text) });
  // Reads the newest notify alone. A refusal is expected to send one without a message; if it sent
  // none, the success before it would be taken for this answer.
  return from.last(MsgId.ChatNotify)?.imMessage !== undefined;
}

test('a player may send 500 characters with each emoji as one, no play card, and host lines only with a host', () => {
  const { join } = testServer();
  const [ana, bo, host] = [join('ana'), join('bo'), join('host', { host: true })];
  // 400 letters and 100 emoji tags make exactly 500 when each tag counts as one, so a single
  // letter more is refused. The raw text is far longer.
  const longest = 'a'.repeat(400) + emojiTag(15).repeat(100);
  expect([longest, `${longest}a`, ' ', ''].map((text) => write(ana, bo.userId, text))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect(write(ana, bo.userId, 'play', Play)).toBe(false);
  // One host among the two is enough, whichever of them writes.
  const asHostLine = (from: TestPlayer, to: TestPlayer) => write(from, to.userId, 'hi', Text, ChatType.CrushChat);
  expect([asHostLine(ana, bo), asHostLine(ana, host), asHostLine(host, ana)]).toEqual([false, true, true]);
});

test('nobody can flood the chat', () => {
  const { join, clock } = testServer();
  const [ana, bo] = [join('ana'), join('bo')];
  const flood = () => {
    for (let i = 0; i < 1500; i++) write(ana, bo.userId, 'x', Text, ChatType.PublicChat);
    return heard(bo).length;
  };
  // The clock stands still during the loop, so 15 of the 1500 lines get through. The list keeps
  // growing, so the 30 below means 15 more after eleven seconds.
  expect(flood()).toBe(15);
  clock.advance(11_000);
  expect(flood()).toBe(30);
});

test('only one who sits in a room shares it, and its card is current until the room closes', () => {
  const { join, controls } = testServer();
  const [ana, bo] = [join('ana'), join('bo')];
  const roomId = controls.openRoom(ana.userId, '40003');
  const battleId = JSON.stringify({ battleId: controls.roomOf(ana.userId)?.playNo });
  // Bo is refused for not sitting in the room, and ana for content that can't be parsed, although
  // she does sit there.
  expect([write(bo, ana.userId, battleId, RoomInvite), write(ana, bo.userId, '{', RoomInvite)]).toEqual([false, false]);
  expect(write(ana, bo.userId, battleId, RoomInvite)).toBe(true);
  bo.send(MsgId.PullOfflineMessages, { clientLatestMessageTimestamp: 0 });
  const [kept] = bo.last(MsgId.PullOfflineMessagesNotify)?.offlineMessage?.[0]?.offlineMessage ?? [];
  expect(kept?.inviteMessageData).toEqual({ roomId, entranceId: '40003', inviteSeatData: [{ userId: +ana.userId }] });

  const players = () =>
    bo
      .call('/game/v2/batchQueryRooms', { roomIdList: [roomId], tournamentRoomIdList: [1] })
      .roomList?.map(({ playerList }) => playerList?.length);
  // The query reads the room as it is now and not as it was when the card was sent, so the count
  // goes from one to two. A closed room is missing from the reply altogether, instead of being
  // listed without players.
  controls.seatRobot(roomId);
  expect(players()).toEqual([2]);
  controls.closeRoom(roomId);
  expect(players()).toEqual([]);
});

test('an account that is left alone gets a play card with a new friend and one answer to its lines, and nothing else', () => {
  const { join, clock } = testServer();
  const ana = join();
  ana.call('/friend/addFriend', { userId: ROBOT });
  clock.advance(20 * MINUTE);
  expect(heard(ana).map(({ messageType }) => messageType)).toEqual([Play]);
  for (const text of ['hi', 'there']) write(ana, ROBOT, text);
  clock.advance(MINUTE);
  // In order: the robot's play card, ana's own two lines as they come back to her, and a single
  // answer to both.
  expect(heard(ana).map(({ sender }) => sender?.userId)).toEqual([ROBOT, ana.userId, ana.userId, ROBOT]);
});

test('a lone player finds a hall with a past and an open room, a welcome, and a friend who writes', () => {
  const { join, clock } = testServer();
  const ana = join('ana', { leftAlone: false });
  ana.send(MsgId.GetHallRecentMessages, { limit: 10 });
  const past = ana.last(MsgId.GetHallRecentMessagesNotify)?.messages ?? [];
  expect((past.at(-1)?.sendTime ?? 0) - (past[0]?.sendTime ?? 0)).toBeGreaterThan(10 * MINUTE);
  // The hall's newest message must carry a room that can really be joined, so its card is tried
  // and not just read.
  expect(ana.ask('/seat/join', { roomId: past.at(-1)?.inviteMessageData?.roomId, joinType: 0 }).code).toBe(200);
  expect(heard(ana).map(({ chatType }) => chatType)).toEqual([ChatType.official]);

  ana.call('/friend/addFriend', { userId: '9000010' });
  clock.advance(10 * MINUTE);
  const count = (type: ChatType) => heard(ana).filter(({ chatType }) => chatType === type).length;
  expect(count(ChatType.PublicChat)).toBeGreaterThan(1);
  expect(count(ChatType.PrivateChat)).toBe(3);

  const said = heard(ana).filter(
    ({ chatType, messageType }) => chatType === ChatType.PublicChat && messageType === Text,
  );
  // A set keeps equal strings once, so the sizes match only if no public line was repeated.
  // `String` makes contents compare by value even where they are not plain strings.
  expect(new Set(said.map(({ content }) => String(content))).size).toBe(said.length);

  // A client that is left open isn't buried in lines.
  clock.advance(5 * HOUR);
  expect(count(ChatType.PrivateChat)).toBe(3);
  clock.advance(DAY);
  // The friend has not fallen silent for good: after a further day there is one more line.
  expect(count(ChatType.PrivateChat)).toBe(4);
});
