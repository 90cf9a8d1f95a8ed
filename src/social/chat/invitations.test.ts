/** The cards in the whole client, against the stand-in's real rooms and tournaments. */

import { chatCards, roomCard, tournamentCard } from '@standins/server/features/chat/chatCards';
import { expect, test } from 'vitest';
import { director } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { arriveAt, isShown, launchClient, relaunch } from '@/startup/testing/launchClient';
import { findNodes, isVisible, openScreens, pressBack, run, runUntil, tapOn, textOf } from '@/ui/testing/startUi';
import { openChatPopUp } from './openConversation';

/**
 * Ids are kept as strings because the controls are given them so. The seat data of a card wants a
 * number, hence the plus sign before AMIRA further down.
 */
const [AMIRA, FREE_FOR_FOUR, FOR_5000] = ['9000001', '40003', '30001'];

async function openConversationWith(name: string): Promise<void> {
  await tapOn('menuFriend');
  await tapOn('messageBtn');
  // The row is looked up anew on each poll, since the list may fill or be redrawn while the test
  // waits.
  const rowOf = () => findNodes('MessageListItem2').find((row) => textOf(row).startsWith(name));
  await runUntil(() => rowOf() !== undefined);
  await tapOn(rowOf() ?? expect.unreachable(name));
}

test('a room’s card gains a seat, expires with its room for good, and an open one leads in', async () => {
  const { controls, userId } = await launchClient();
  // Each call opens another room and hands back its id, so that the test can tell the room that
  // closed from the one it finally enters.
  const share = () => {
    const roomId = controls.openRoom(AMIRA, FREE_FOR_FOUR);
    controls.sendCard(
      AMIRA,
      roomCard({ roomId, entranceId: FREE_FOR_FOUR, inviteSeatData: [{ userId: +AMIRA }] }),
      userId,
    );
    return roomId;
  };
  const first = share();
  await openConversationWith('Amira');
  // The card was sent with Amira alone in it, so a second avatar can only come from the later
  // state of the room.
  controls.seatRobot(first, { ready: false });
  await runUntil(() => findNodes('Occupant/AvatarView').length > 1);
  controls.closeRoom(first);
  await runUntil(() => isVisible('InvalidNode'));

  // The expiry has to outlast a new start of the client, so the same conversation is opened again
  // after the relaunch.
  director.emit('hide');
  await relaunch();
  await arriveAt(UIID.Hall);
  await run(1);
  await openConversationWith('Amira');
  expect(isVisible('InvalidNode')).toBe(true);
  const second = share();
  await run(1);
  // Two cards are in the conversation by now. The expired one has a grey button, so the first that
  // is not grey belongs to the second room.
  await tapOn(findNodes('JoinBtn').find(({ grey }) => !grey) ?? expect.unreachable('an open card'));
  await runUntil(() => isShown(UIID.RoomView));
  expect(ModelLocator.roomId).toBe(second);
});

test('a player who closes the conversation before the seat is theirs is not fetched into its room', async () => {
  // The account is given coins so that the fee does not stop the join before its request is sent.
  const { controls, userId } = await launchClient({ account: { coin: 60_000 } });
  const roomId = controls.openRoom(AMIRA, FOR_5000);
  controls.sendCard(AMIRA, roomCard({ roomId, entranceId: FOR_5000, inviteSeatData: [{ userId: +AMIRA }] }), userId);
  openChatPopUp({ sender: { userId: +userId }, receiver: { userId: +AMIRA }, chatType: ChatType.PrivateChat });
  await runUntil(() => isVisible('JoinBtn'));
  // The delay of 1.5 seconds keeps the join pending while the conversation is being closed.
  controls.failPath('/seat/join', { delayMs: 1500 });
  await tapOn('JoinBtn');
  await pressBack(4);
  // Both sides are checked: the client is back in the hall, and the server holds no room for the
  // player, so no seat is left taken behind their back.
  expect([openScreens(), controls.roomOf(userId)]).toEqual([['Hall'], undefined]);
});

test('the header’s play button leads through a room into a match with the partner', async () => {
  const { controls, userId } = await launchClient();
  controls.sayTo(AMIRA, userId, 'Play?');
  await run(3.5);
  await openConversationWith('Amira');
  await tapOn('battleBtn');
  await runUntil(() => isShown(UIID.Ludo));
  // This comes first because two missing matches would also be equal to each other.
  expect(controls.match(AMIRA)).toBeDefined();
  expect(controls.match(AMIRA)).toEqual(controls.match(userId));
});

test('a tournament’s card is told in the hall’s bubble, shows the first prize and opens the details', async () => {
  const { controls, server } = await launchClient();
  controls.sendCard(AMIRA, tournamentCard(server.use(chatCards).tournaments.anyOfHouse?.() ?? {}));
  await runUntil(() => isVisible('hallChatMini'));
  expect(textOf('hallChatMini')).toContain('[Game invitation]');
  await tapOn('menuFriend');
  // The prize arrives after the card itself. An empty label counts as 0, so the wait goes on until
  // a number has been filled in.
  await runUntil(() => isVisible('numTxt') && Number(textOf('numTxt')) > 0);
  await tapOn('joinBtn');
  await runUntil(() => isShown(UIID.RaceRoomDetaile));
  // A first and a second refresh must have been asked for before the missing expiry mark says
  // anything about how the card fares.
  await runUntil(() => controls.requests('/game/v2/batchQueryRooms').length > 1);
  expect(isVisible('invalid')).toBe(false);
});
