/*
 * Exercises the friends tab as a player sees it: requests above, then the count, then the friends.
 * `enter` prepares the account on the server and opens the page; tests then press parts of a row
 * found by nickname and compare the rows as text, each a name and a presence. Changes from outside
 * arrive as pushes through `controls` or as notices through the facade. Several tests also look at
 * what the server received, because a row can leave the screen before its answer is settled.
 */
import { TestPlayer } from '@standins/server/testing/TestPlayer';
import { describe, expect, it } from 'vitest';
import { Button, type Node, ScrollView } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { PopupType } from '@/model/records/popupMessages';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { Answer } from '@/net/api/friends';
import { pretendScreens } from '@/net/testing/spies';
import type { Session } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  tapOn,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { robot, robots } from '../friends.fixture';
import { enterSocialPage, partOfRow, readRows, SETTLE_SECONDS } from '../page/socialPage.fixture';
import { FriendListReflex } from './FriendListReflex';

const ROW = 'FriendListItem';
const rows = () => readRows(ROW);
const part = (nickname: string, name: string) => partOfRow(ROW, nickname, name);
/**
 * Waits after the tap until the row has slid away and the list has settled. Tests about the slide
 * itself call `tapOn` with a shorter time.
 */
const press = (nickname: string, name: string) => tapOn(part(nickname, name), SETTLE_SECONDS);
const isEnabled = (node: Node) => node.getComponent(Button)?.interactable;
/**
 * The subscription messages in order, 1 for a start and 0 for an end. A record without the field
 * is counted as 0.
 */
const subscriptions = ({ controls }: Session) =>
  controls.messages(MsgId.FriendStatusSubscribe).map(({ record }) => Reflect.get(record, 'subscribeStatus') ?? 0);

/**
 * A request that exists in the client alone, for when the notice that carries it is under test and
 * not the server's list.
 */
const ASKER = {
  applyId: '1',
  fromUserId: '1',
  nickname: 'Zed',
  avatar: '',
  presetAvatar: 0,
  frameId: 0,
  onlineStatus: 1,
};

/** The robots are Amira, Omar, Priya, Ravi (in a match) and Layla (offline). */
const enter = (friends: string[], askers: string[] = [], options: Parameters<typeof enterSocialPage>[0] = {}) =>
  enterSocialPage({
    ...options,
    // Friends and requests are laid down first and the test's own preparation follows, so `full`
    // can fill the list around them.
    before(session) {
      session.controls.makeFriends(session.userId, ...friends);
      session.controls.leaveFriendRequests(session.userId, ...askers);
      options.before?.(session);
    },
  });

describe('requests', () => {
  // Follows three requests down to none, with one friend below who must not be disturbed.
  it('fold beyond two, and leave as they are answered', async () => {
    await enter([robot(1)], robots(2, 4));
    const below = ['Number of friends: 1/30', 'Amira lobby'];
    // Two of the three are shown and the third is counted in the line that unfolds them.
    expect(rows()).toEqual(['Pending Request', 'Omar lobby', 'Priya lobby', 'Friend requests: 1', ...below]);
    expect(findNode('reqFoldBtn').angle).toBe(-90);
    await tapOn('itemMoreReq', SETTLE_SECONDS);
    expect(rows()).toEqual(['Pending Request', 'Omar lobby', 'Priya lobby', 'Ravi gaming', ...below]);
    await tapOn('reqFoldBtn');

    await press('Omar', 'noBtn');
    // Folded again, the list showed Omar and Priya. Refusing Omar leaves Priya and the folded one;
    // Ravi is not drawn up to fill the gap.
    expect(rows()).toEqual(['Pending Request', 'Priya lobby', 'Friend requests: 1', ...below]);
    await press('Priya', 'okBtn');
    // With a single request left there is nothing to fold, so Ravi is shown and the button goes.
    // The red dot stays until he is answered.
    expect([rows()[1], isVisible('reqFoldBtn'), isVisible('friendRed')]).toEqual(['Ravi gaming', false, true]);
    await press('Ravi', 'okBtn');
    // The count went from one to three: two were accepted and Omar, who was refused, is not among
    // them.
    expect(rows()).toEqual(['Number of friends: 3/30', 'Amira lobby', 'Priya lobby', 'Ravi gaming']);
    expect(isVisible('friendRed')).toBe(false);
  });

  // A second player with a token for the same account accepts first. This client still shows the
  // request, and its own late acceptance must end in a friendship and not in an error.
  it('that were accepted on another device are friends', async () => {
    const { server, userId } = await enter([], [robot(1)]);
    const token = server.accounts.issueToken(server.accounts.get(userId));
    const elsewhere = Object.assign(new TestPlayer(server), { token });
    const [request] = elsewhere.call('/friend/listApply');
    elsewhere.call('/friend/updateApply', { ...request, status: Answer.Accept });
    await press('Amira', 'okBtn');
    expect(rows()).toEqual(['Number of friends: 1/30', 'Amira lobby']);
  });

  // Asking someone who has already asked counts as accepting, so the request leaves without its
  // row being touched.
  it('are answered by asking back', async () => {
    await enter([], [robot(1)]);
    void Apps.httpProxy.addFriend(robot(1));
    await run(SETTLE_SECONDS);
    expect(rows()).toEqual(['Number of friends: 1/30', 'Amira lobby']);
  });

  // A list of the same length must not be mistaken for the one already drawn, and an empty one
  // must clear what was there.
  it('are replaced by every list that comes, an empty one or one as long', async () => {
    await enter([], [robot(1)]);
    const [amira] = PromptRed.Ins.applyFriends ?? [];
    const other = amira ? [{ ...amira, nickname: '<b>Zed</b>', onlineStatus: 9 }] : [];
    Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST, other);
    // The tags appear as they were typed, so a nickname cannot style the row, and the unknown
    // status 9 is shown as dashes.
    expect(rows()[1]).toBe('<b>Zed</b> --');

    // Starts again with a leftover request in the client. The server has none, and its empty list
    // wins.
    await enter([], [], { before: () => Object.assign(PromptRed.Ins, { applyFriends: other }) });
    expect([rows(), isVisible('noFriend')]).toEqual([['Number of friends: 0/30'], true]);
    await tapOn('addFriendBtn');
    expect([isVisible('onMoreState'), isVisible('MoreFriend')]).toEqual([true, true]);
  });

  // Covers a refusal by the server and a broken connection, one for each button.
  it.each([
    ['okBtn', { code: 409, message: 'No' }, 'No'],
    ['noBtn', { network: 'cut' }, expect.stringContaining('Network')],
  ] as const)('come back when the answer by %s fails', async (button, fault, toast) => {
    const { controls } = await enter([], [robot(1)]);
    controls.failPath('/friend/updateApply', fault);
    await press('Amira', button);
    // The row is back in its place, one toast was shown, and the waiting sign is not left open.
    expect([toasts(), rows()[1], veltro.gui.notify.waitOpened]).toEqual([[toast], 'Amira lobby', false]);
  });

  // A presence push in the middle of the slide makes the list build its rows again. The answer
  // must not depend on the animation of a row that may no longer exist.
  it('is answered even if the rows are built anew while it slides away', async () => {
    const { controls, userId } = await enter([robot(1)], [robot(2)]);
    // A tenth of a second leaves the row still on its way out.
    await tapOn(part('Omar', 'okBtn'), 0.1);
    controls.push(userId, MsgId.FriendStatusNotify, { userId: Number(robot(1)), status: 3 });
    await run(SETTLE_SECONDS);
    expect(rows()).toEqual(['Number of friends: 2/30', 'Omar lobby', 'Amira offline']);
  });

  // The same request is shown twice, as a row and as a prompt card. Answering by the row removes
  // the card at once, and leaving the tab during the slide must neither drop the answer nor send
  // it twice.
  it('is answered although the player leaves at once, and its prompt goes too', async () => {
    const { controls, userId } = await enter([]);
    controls.askFriendship(robot(1), userId);
    await run(SETTLE_SECONDS);
    expect(isVisible('BuddyListItem')).toBe(true);
    await tapOn(part('Amira', 'okBtn'), 0.1);
    expect(isVisible('BuddyListItem')).toBe(false);
    await tapOn('moreBtn');
    expect(controls.requests('/friend/updateApply')).toHaveLength(1);
  });

  // Without a friend list there is no number to hold against the limit, so the client treats the
  // list as not full and lets the server decide.
  it('can be accepted while the friend list has not come, which then counts nobody', async () => {
    const { controls } = await enter([], [], {
      before: ({ controls }) => controls.failPath('/friend/list', { code: 500, message: 'Busy' }),
    });
    // No rows, but no invitation to add friends either: a list that failed to load is not an empty
    // one.
    expect([rows(), isVisible('noFriend')]).toEqual([[], false]);
    Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST, [ASKER]);
    await run(SETTLE_SECONDS);
    expect(rows()).toEqual(['Pending Request', 'Zed lobby']);
    await press('Zed', 'okBtn');
    // The request was sent and no membership dialog stands over the hall.
    expect([openScreens(), controls.requests('/friend/updateApply').length]).toEqual([['Hall'], 1]);
  });

  // Two hundred requests are unfolded and the list is scrolled to its end, where the one friend
  // comes last. Fewer than twelve row nodes may exist at that point.
  it('have nodes only while in view, however many there are', async () => {
    const before = ({ controls, userId }: Session) => {
      for (let count = 0; count < 200; count++)
        controls.leaveFriendRequests(userId, controls.createAccount(`${count}`).userId);
    };
    await enter([robot(1)], [], { before });
    await tapOn('itemMoreReq');
    findNode('scrollView').getComponent(ScrollView)?.scrollToBottom();
    await run(SETTLE_SECONDS);
    expect([rows().length < 12, rows().at(-1)]).toEqual([true, 'Amira lobby']);
  });
});

describe('a full list', () => {
  // Takes the number of places to leave free and returns a step for `enter` to run before the page
  // opens.
  const full = (placesLeft: number) => (session: Session) =>
    session.controls.fillFriendList(session.userId, placesLeft);

  // The offer comes twice for different reasons: first because accepting Amira took the last
  // place, then because Omar no longer fits.
  it('offers the membership once it fills up, and still lets a request be refused', async () => {
    await enter([], robots(1, 2), { before: full(1) });
    await press('Amira', 'okBtn');
    expect(openScreens()).toEqual(['Hall', 'ActivateVIPDialog']);
    await pressBack(0.6);
    await press('Omar', 'okBtn');
    // Omar's row is still there, as he was not accepted.
    expect([openScreens(), rows()[1]]).toEqual([['Hall', 'ActivateVIPDialog'], 'Omar lobby']);
    await pressBack(0.6);
    await press('Omar', 'noBtn');
    // Refusing needs no place. With no requests left, the count moves up to the first row.
    expect(rows()[0]).toBe('Number of friends: 30/30');
  });

  // A member has no membership left to be offered, so a toast takes the dialog's place. Nothing is
  // sent to the server.
  it('only says so to a member', async () => {
    const { controls } = await enter([], [robot(1)], { account: { vipUntil: 9e12 }, before: full(0) });
    await press('Amira', 'okBtn');
    expect([toasts(), controls.requests('/friend/updateApply')]).toEqual([['The friend list is full'], []]);
  });
});

describe('friends', () => {
  // The first list is drawn as it came: Layla stands on top although she is offline. The push
  // about Ravi then sorts the rows, with those in the lobby above her.
  it('stand in the server’s order until a push, then by presence, and only those in the lobby are challenged', async () => {
    const session = await enter([robot(5), robot(1), robot(4)]);
    expect(rows().slice(1)).toEqual(['Layla offline', 'Amira lobby', 'Ravi gaming']);
    session.controls.setRobotPresence(robot(4), 1);
    await run(SETTLE_SECONDS);
    expect(rows().slice(1)).toEqual(['Amira lobby', 'Ravi lobby', 'Layla offline']);
    // Ravi has left his match and can be challenged; Layla is offline and cannot.
    expect(['Ravi', 'Layla'].map((name) => isEnabled(part(name, 'battleBtn')))).toEqual([true, false]);
    await tapOn('moreBtn');
    // Leaving the tab ends the subscription and removes the mediator, so later pushes do not reach
    // a list that is gone.
    expect([subscriptions(session), Apps.facade.hasMediator('FriendListMediator')]).toEqual([[1, 0], false]);
  });

  // `makeFriends` changes the server alone. The pushed message is what makes the client read its
  // list again.
  it('who have accepted are there at once', async () => {
    const { controls, userId } = await enter([]);
    controls.makeFriends(userId, robot(1));
    controls.push(userId, MsgId.PopupMsgNotify, {
      popupType: PopupType.FriendAdded,
      content: '{"toUserId":"9000001"}',
    });
    await run(SETTLE_SECONDS);
    expect(rows()).toEqual(['Number of friends: 1/30', 'Amira lobby']);
  });

  // Both the dialog and the tab follow the same friends. The dialog's closing must not send the 0
  // that would stop the pushes which the tab still needs.
  it('are followed on, when a dialog that has followed them too closes', async () => {
    const session = await enter([robot(1)]);
    await openScreen(UIID.RoomInviteDialog);
    await run(SETTLE_SECONDS);
    veltro.gui.remove(UIID.RoomInviteDialog);
    expect(subscriptions(session)).toEqual([1, 1]);
    await tapOn('moreBtn');
    expect(subscriptions(session)).toEqual([1, 1, 0]);
  });

  // The list takes two seconds and the tab is left before that. When it comes at last, no 1 may
  // follow the 0, or the subscription would stay on with nobody to end it.
  it('are not subscribed to by a tab that was left while it loaded', async () => {
    const session = await enter([], [], { pageSub: 0 });
    session.controls.failPath('/friend/list', { delayMs: 2000 });
    await tapOn('friendTop/friendBtn');
    Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_PAGE_CHATPAGE, { pageId: 4 });
    await run(5);
    expect([subscriptions(session), veltro.gui.notify.waitOpened]).toEqual([[0], false]);
  });

  // The first tap is refused and has to give the button back for the second. Once the gift is
  // sent, drawing the list again must not bring it back.
  it('get free gold once, and the button back after a refusal', async () => {
    const { controls } = await enter([robot(1)]);
    controls.failPath('/friend/sendFreeCoin', { code: 409, message: 'Later', times: 1 });
    await tapOn('goldBtn');
    await tapOn('goldBtn');
    viewOf(FriendListReflex).updateList();
    expect([toasts(), isVisible('goldBtn')]).toEqual([['Later', 'The gift has been sent'], false]);
  });

  // `pretendScreens` records what would be opened, so the parameters for the room can be compared
  // without entering it.
  it('are challenged in a room made for two; a refusal frees the button', async () => {
    const { controls, userId } = await enter([robot(1)]);
    const { opened } = pretendScreens();
    controls.failPath('/game/room/invitePlay', { code: 409, message: 'Busy', times: 1 });
    await tapOn('battleBtn');
    expect([toasts(), opened]).toEqual([['Busy'], []]);
    await tapOn('battleBtn');
    // The room's id comes from the server, which shows that the room was really made and that the
    // player sits in it.
    const room = { roomId: controls.roomOf(userId)?.roomId, entranceId: '40001', invite: robot(1), fromPlayMsg: '1' };
    expect(opened.map(([id, params]) => [id, params])).toEqual([[UIID.RoomView, room]]);
  });

  // Each drawing could mirror a row that is already mirrored and so turn it back. The list is
  // drawn once more, and the avatars must still be on the right and the buttons on the left.
  it('stay mirrored in Arabic however often they are drawn', async () => {
    await enter([robot(1)], [robot(2)], { language: 'ar' });
    viewOf(FriendListReflex).updateList();
    // Looks inside the list alone, since the prompt cards have an `avaMc` of their own.
    const sides = ['avaMc', 'okBtn', 'goldBtn'].map((name) =>
      findNodes(name, findNode('FriendList')).map(({ x }) => x > 0),
    );
    expect(sides).toEqual([[true, true], [false], [false]]);
  });
});
