/*
 * Tests the invitation dialog against a scripted server and socket: who is offered, how the search
 * matches, what an invitation sends, and what happens when presence changes or a request fails.
 * Rows are read as text, a nickname followed by the word on the button, so one comparison covers
 * both the order and the marks. The hook below scripts the friends and suggestions that the tests
 * share.
 */
import { beforeEach, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { findNode, findRows, isVisible, openScreen, run, tapOn, textOf, toasts, typeInto } from '@/ui/testing/startUi';

let net: Scripted;

/**
 * Without further arguments this is a player in the hall who is no VIP member.
 */
const player = (userId: string, nickname: string, onlineStatus = 1, vipType = 0) => ({
  ...{ userId, nickname, onlineStatus, vipType },
  ...{ avatar: '', presetAvatar: 106001, frameId: 0 },
});

const rows = () => findRows('RoomInviteItem');
const listed = () => rows().map((row) => textOf(row));

beforeEach(async () => {
  net = await startScripted();
  Object.assign(ModelLocator, { roomId: '123456', entranceId: '40001', battleId: '17' });
  // Only ANA and Ben12 are in the hall, and of these only ANA is a member. Cy and Di have another
  // status and are not offered.
  const friends = [player('112', 'ANA', 1, 1), player('20', 'Ben12'), player('30', 'Cy', 2), player('40', 'Di', 3)];
  net.http.reply('/friend/list', { friends, friendsLimit: 30 });
  net.http.reply('/game/listRecUserInfo', { recPlayers: [player('50', 'Eve', 3)] });
});

// Each row gives changes to the model, the dialog's parameters and the number of friends expected.
// A VIP room leaves ANA alone unless it is open to all, and a tournament does not look at the
// entrance.
it.each([
  ['a private room', { entranceId: '40001' }, {}, 2],
  ['a VIP room', { entranceId: '30001' }, {}, 1],
  ['a VIP room that is open to all', { entranceId: '30001', FreeVIP: true }, {}, 2],
  ['a tournament', { entranceId: '' }, { isRaceGame: true }, 2],
  ['no room', { entranceId: '' }, {}, 0],
])('offers the friends in the hall who may come to %s', async (_where, model, params, count) => {
  Object.assign(ModelLocator, model);
  await openScreen(UIID.RoomInviteDialog, params);
  expect([rows().length, isVisible('frendsTip')]).toEqual([count, count === 0]);
});

it('searches ids and names in any case', async () => {
  await openScreen(UIID.RoomInviteDialog);
  // 12 is found in the id 112 and in the name Ben12. Arabic digits are turned into Latin ones for
  // the id only, so they find ANA but not Ben12.
  const found = ['12', '١٢', 'an', 'zz'].map((text) => {
    typeInto('nameIpt', text);
    return listed();
  });
  expect(found).toEqual([['ANA Invite', 'Ben12 Invite'], ['ANA Invite'], ['ANA Invite'], []]);
});

it('invites a friend once, by card and by message, until a change of presence clears the mark', async () => {
  // ANA was invited with the room and is marked from the start, so the taps go to the second row.
  await openScreen(UIID.RoomInviteDialog, { invited: '112' });
  for (const _ of [1, 2]) await tapOn(findNode('inviteBtn', rows()[1]));
  expect(listed()).toEqual(['ANA Invited', 'Ben12 Invited']);
  // The second tap adds nothing, because a marked row's button no longer answers.
  expect(net.socket.sent(MsgId.InviteGame)).toMatchObject([{ invitedUserId: '20', roomId: '123456' }]);
  expect(net.socket.sent(MsgId.Chat)).toMatchObject([{ conversationId: '207', chatType: 0, messageType: 2 }]);

  // Di comes into the hall, and the list is built anew without Ben12's mark. ANA keeps hers, since
  // it follows from the parameters.
  net.socket.push(MsgId.FriendStatusNotify, { userId: 40, status: 1 });
  await run(0.1);
  expect(listed()).toEqual(['ANA Invited', 'Ben12 Invite', 'Di Invite']);
  net.http.reply('/friend/list', { friends: [player('60', 'Flo')], friendsLimit: 30 });
  await Apps.httpProxy.friendsList(true);
  Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_LIST_UPDATE, false);
  await run(0.1);
  expect(listed(), 'the friends themselves have changed').toEqual(['Flo Invite']);
  await tapOn('closeBtn');
  // Presence is subscribed to once on opening and given up on closing.
  expect(net.socket.sent(MsgId.FriendStatusSubscribe).map(({ subscribeStatus }) => subscribeStatus)).toEqual([1, 0]);
});

it('invites friends and suggested players to a tournament', async () => {
  // The parameters below name no tournament, so the number is taken from this shared proxy.
  Apps.raceMainProxy.racePlayNo = '88';
  await openScreen(UIID.RoomInviteDialog, { isRaceGame: true });
  await tapOn(findNode('inviteBtn', rows()[0]));
  await tapOn('recPlayerBtn');
  await tapOn(findNode('inviteBtn', findNode('scrollViewRec')));
  const [card] = net.socket.sent(MsgId.Chat);
  expect([card?.messageType, new TextDecoder().decode(card?.content)]).toEqual([5, '{"battleId":"88"}']);
  expect(net.socket.sent(MsgId.TourInviteGame).map(({ invitedUserId }) => invitedUserId)).toEqual(['112', '50']);
  // The scripted reply has no recent players, so only that tip shows. The search tool belongs to
  // the other tab.
  expect(['noRecentTip', 'noRecTip', 'searchTool'].map((name) => isVisible(name))).toEqual([true, false, false]);
});

it('stays empty and unsubscribed when a request fails, and says so, but not that there is nobody', async () => {
  // Only the suggestions fail here, but both requests are awaited together, so the friends are not
  // shown either.
  net.http.drop('/game/listRecUserInfo');
  await openScreen(UIID.RoomInviteDialog);
  expect([rows(), net.socket.sent(MsgId.FriendStatusSubscribe)]).toEqual([[], []]);
  expect([veltro.gui.notify.waitOpened, toasts().length]).toEqual([false, 1]);
  // An empty list may only be reported once a reply has shown it to be empty.
  expect(['frendsTip', 'noRecentTip', 'noRecTip'].map((name) => isVisible(name))).toEqual([false, false, false]);
});
