/*
 * Opens real chat rooms over a scripted server and checks the header above the conversation: which
 * of the two appears, what its buttons send, and how it follows the partner's profile. Replies are
 * held, dropped or refused to reach the moments between a tap and its answer. Profiles are changed
 * through learn, which also announces the change, since the open header redraws on that news.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { ChatType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { hearNotices, pretendScreens } from '@/net/testing/spies';
import type { Scripted } from '@/startup/testing/scriptedClient';
import { findNode, isVisible, run, tap, tapOn, textOf, toasts, viewOf } from '@/ui/testing/startUi';
import { AMIRA, know, OMAR, PRIYA } from '../chat.fixture';
import { ChatRoom } from '../room/ChatRoom';
import { openRoom, startChat } from '../testing/chatBench';

const { PrivateChat, CrushChat } = ChatType;
let net: Scripted;

beforeEach(async () => {
  net = await startChat();
});

/**
 * The notice is needed because know only records the profile, and the short run gives the header
 * time to redraw.
 */
async function learn(...record: Parameters<typeof know>): Promise<void> {
  know(...record);
  Apps.facade.sendNotification(Notices.Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST);
  await run(0.1);
}

test('the play button makes one room, however often it is tapped, and is grey while the partner plays', async () => {
  const entered = vi.spyOn(Apps.pageProxy, 'openRoom').mockImplementation(() => {});
  // The room is made at once but the seat stays pending, which keeps the first challenge
  // unfinished while the second tap comes.
  const seats = net.http.reply('/game/room/invitePlay', { roomId: '123456' }).hold('/seat/join');
  await openRoom(PrivateChat, AMIRA);
  await tapOn('battleBtn');
  // Redraws the header in the middle of the challenge. This must not let the next tap make another
  // room.
  await learn(AMIRA, 'Amira');
  await tapOn('battleBtn');
  seats[0]?.({ roomId: '123456', entranceId: '40001' });
  await run(0.1);
  expect(entered.mock.calls).toEqual([
    [{ roomId: '123456', entranceId: '40001', invite: `${AMIRA}`, fromPlayMsg: '1' }],
  ]);
  expect(findNode('battleBtn').grey).toBe(false);

  // Any status other than being in the hall disables the button, so the tap below sends nothing
  // and the count of invitations stays at 1.
  await learn(AMIRA, 'Amira', { onlineStatus: 2 });
  await tapOn('battleBtn');
  expect([findNode('battleBtn').grey, net.http.sentTo('/game/room/invitePlay').length]).toEqual([true, 1]);
});

test('an unknown partner can be challenged before the name has come', async () => {
  vi.spyOn(Apps.pageProxy, 'openRoom').mockImplementation(() => {});
  net.http.reply('/game/room/invitePlay', { roomId: '123456' });
  await openRoom(PrivateChat, OMAR);
  await tapOn('battleBtn');
  expect(net.http.sentTo('/game/room/invitePlay')).toMatchObject([{ invitedUserId: OMAR }]);
  // The missing profile is asked for as well, without the challenge waiting for it.
  expect(net.http.sentTo('/friend/listByUserIds').at(-1)).toMatchObject({ userIds: expect.arrayContaining([OMAR]) });
});

test('a challenge without an answer says so, and frees the button', async () => {
  net.http.drop('/game/room/invitePlay');
  await openRoom(PrivateChat, AMIRA);
  // Waits long enough for the unanswered request to be given up.
  await tapOn('battleBtn', 11);
  expect([toasts(), findNode('battleBtn').grey]).toEqual([[expect.stringContaining('unstable')], false]);
});

// The last column is where the message list starts: the header's height plus 18, so 120 gives 138
// and 182 gives 200.
test.each([
  [0, 'chatRoomUser', 138],
  [1, 'chatRoomCrusher', 200],
])(
  'an unknown partner whose profile says isCrush %i gets %s, which learns the name later',
  async (isCrush, header, inset) => {
    net.http.respond('/user/profile/detail', () => ({
      status: 200,
      body: JSON.stringify({ code: 200, data: { userId: OMAR, isCrush } }),
    }));
    await openRoom(CrushChat, OMAR);
    expect([textOf(`${header}/layoutInfo`), viewOf(ChatRoom).ScrollWidget.top]).toEqual(['', inset]);
    await learn(OMAR, 'Omar', { isCrush });
    // In a host conversation only the host's header offers a match. The player's header hides its
    // button there.
    expect([textOf(`${header}/layoutInfo`), isVisible('battleBtn')]).toEqual(['Omar', isCrush === 1]);

    const notices = hearNotices();
    await tapOn('backBtn');
    expect(notices).toEqual([
      [Notices.Friends.APP_FRIENDS_PAGE_CHATPAGE, { pageId: 1, params: { listType: 'MessageCrushListItem' } }],
    ]);
  },
);

test('a host conversation whose partner cannot be looked up has no header, until the line is back', async () => {
  const headers = () => ['chatRoomUser', 'chatRoomCrusher'].filter((name) => isVisible(name));
  net.http.refuse('/user/profile/detail', 500, 'Busy');
  await openRoom(CrushChat, OMAR);
  // A profile that arrives later does not bring the header, even one that says she is a host.
  // Loading the room again does.
  await learn(OMAR, 'Omar', { isCrush: 1 });
  expect(headers()).toEqual([]);
  await viewOf(ChatRoom).reload();
  expect(headers()).toEqual(['chatRoomCrusher']);
});

test('“Play with her” waits for her record, and needs the diamonds and her presence', async () => {
  const records = net.http.hold('/crush/getCrushAnchor');
  // One diamond short of the price of 20 set below.
  const balance = vi.spyOn(Monetary.Ins, 'diamond', 'get').mockReturnValue(19);
  ModelLocator.defaultInitCfg.crushCfgInfo.inviteDiamond = '20';
  await openRoom(CrushChat, PRIYA);
  const [{ opened }, notices] = [pretendScreens(), hearNotices()];
  await tapOn('battleBtn');
  // Her record is still held back, so the tap opens nothing.
  expect([textOf('crushPlayNumTxt'), opened]).toEqual(['20', []]);

  records[0]?.({ userId: `${PRIYA}`, nickname: 'Priya' });
  await run(0.1);
  await tapOn('battleBtn');
  // Too few diamonds lead to the shop, and no invitation goes out. The splice empties the log, so
  // the next check sees only what opens after it.
  expect([opened.splice(0), toasts(), notices]).toEqual([[[UIID.ShopQuick, 3]], ["You're out of diamonds"], []]);
  // Exactly the price is enough.
  balance.mockReturnValue(20);
  await tapOn('battleBtn');
  expect(notices[0]).toEqual([Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId: PRIYA }]);
  expect(opened.splice(0)).toMatchObject([[UIID.CrushMatching, { userId: `${PRIYA}` }]]);

  // With her away, the mask shows and a tap opens nothing, although the record and the diamonds
  // are there.
  await learn(PRIYA, 'Priya', { isCrush: 1, onlineStatus: 3 });
  tap(findNode('battleBtn'));
  expect([isVisible('battleBtnMask'), opened]).toEqual([true, []]);
});

test('a tap on “Play with her” asks again for a record that did not come', async () => {
  know(OMAR, 'Omar', { isCrush: 1 });
  net.http.drop('/crush/getCrushAnchor');
  await openRoom(CrushChat, OMAR);
  const { opened } = pretendScreens();
  // The lookup made on opening has failed without a word. The one made by this tap fails too, and
  // this time the player is told.
  await tapOn('battleBtn');
  expect([toasts(), opened]).toEqual([[expect.stringContaining('unstable')], []]);
  net.http.reply('/crush/getCrushAnchor', { userId: `${OMAR}`, nickname: 'Omar' });
  // The first tap fetches the record and the second sends the invitation.
  for (const _again of [1, 2]) await tapOn('battleBtn');
  expect(opened).toMatchObject([[UIID.CrushMatching, { userId: `${OMAR}` }]]);
});

test('a double tap on “Play with her” asks for one paid match', async () => {
  vi.spyOn(Monetary.Ins, 'diamond', 'get').mockReturnValue(100);
  know(OMAR, 'Omar', { isCrush: 1 });
  await openRoom(CrushChat, OMAR);
  const notices = hearNotices();
  // No time runs between the taps, so the second comes before the waiting screen can have loaded.
  for (const _twice of [1, 2]) tap(findNode('battleBtn'));
  expect(notices).toEqual([[Notices.Crush.APP_CRUSH_INVITE_ANCHOR_PLAY, { anchorUserId: OMAR }]]);
});

test('Arabic puts the avatar on the right and the buttons on the left', async () => {
  await veltro.language.setLanguage('ar');
  await openRoom(PrivateChat, AMIRA);
  // A positive x lies right of the header's centre, so only the signs are compared and the exact
  // places may change.
  const sides = ['avaMc', 'layoutInfo', 'stateSpr', 'battleBtn', 'backBtn'].map((name) => Math.sign(findNode(name).x));
  expect(sides).toEqual([1, 1, 1, -1, -1]);
});
