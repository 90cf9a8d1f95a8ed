/*
 * Raises invitation cards in a signed-in client and checks how they stack, count down, word
 * themselves and are accepted. Where only the card matters, a test hands a record straight to
 * `VeltroManager`; where accepting should succeed, the server's `controls` or a second player send
 * it, so that a request, room or tournament exists behind the card. Time passes through `run`, in
 * seconds, while record lifetimes are in milliseconds. Most tests therefore raise a card, run the
 * arrival time, tap, and then compare the open screens with what the server was asked.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { TestPlayer } from '@standins/server/testing/TestPlayer';
import { describe, expect, it, onTestFinished } from 'vitest';
import { clock, DESIGN_SIZE, screen } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { enterMatch } from '@/game/offline/offline.fixture';
import { GameMode, PlayMode } from '@/game/rules/LudoDefine';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { BuddyVO, type Invitation } from '@/model/records/BuddyVO';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { RaceRoomStatus, RaceRoomType } from '@/net/api/tournament';
import { hearNotices } from '@/net/testing/spies';
import { isShown, launchClient, startSignedIn } from '@/startup/testing/launchClient';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  tapOn,
  testClock,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { PRIVATE_ENTRANCE, robot, VIP_ENTRANCE } from '../friends.fixture';
import { VeltroManager } from '../VeltroManager';

const { FRIEND_ASK, GAME_ASK, GAME_RACE_ASK } = FriendInviteType;
const BLITZ = 10001;
/**
 * The wait after an invitation before its card is read. It is short beside the ten seconds that
 * `invite` gives by default, so a card is still near the start of its countdown afterwards.
 */
const ARRIVAL_SECONDS = 0.4;

/**
 * The nicknames in the order of the card nodes, which lets one comparison check both who is shown
 * and how the cards are stacked.
 */
const names = () => findNodes('BuddyListItem').map((card) => textOf(findNode('nickTxt', card)));

/**
 * Skips the server and delivers a record as if it had just come. The deadline is taken from the
 * engine's clock, so it moves with the test's time; a negative lifetime makes a record that has
 * expired before it is delivered.
 */
function invite(type: FriendInviteType, data: Invitation, lifetimeMs = 10_000): void {
  VeltroManager.Ins.invitingMsg(Object.assign(new BuddyVO(data, type), { deadline: clock.now() + lifetimeMs }));
}

/**
 * A room invitation that can be shown, since its entrance is known. Room '1' is just a number
 * given here, so a test that has to enter a room uses `controls.inviteToRoom` instead.
 */
const call = (inviterNickname: string, lifetimeMs?: number) =>
  invite(GAME_ASK, { inviterNickname, entranceId: PRIVATE_ENTRANCE, roomId: '1' }, lifetimeMs);

describe('the stack', () => {
  // Run at two heights, because the distance between the banner and the stack depends on the
  // screen.
  it.each([1280, 1558])('keeps clear of the top banner on a screen %i high', async (height) => {
    screen.resize({ width: DESIGN_SIZE.width, height });
    // Registered before anything can fail, so that a broken expectation does not leave the next
    // tests with this screen size.
    onTestFinished(() => screen.resize(DESIGN_SIZE));
    const { controls, userId } = await startSignedIn();
    // The chat message brings up the banner at the same time as the card, so both are on the
    // screen when they are measured.
    controls.sayTo('9000001', userId, 'Join me');
    call('A');
    await run(1);
    const card = findNode('BuddyListItem').worldBounds;
    // Y grows upwards here: the card's upper edge has to stay under the banner's lower one.
    expect(card.y + card.height).toBeLessThan(findNode('PopupMsgChat').worldBounds.y);
  });

  // Five invitations arrive in a row before the first card has had time to load. Two are fit to
  // show, and the other three must neither take a place nor come up later when a place becomes
  // free.
  it('shows two of those that come while it loads, and the next live one when a card goes', async () => {
    await startSignedIn();
    call('A');
    call('B');
    // Its deadline lies two seconds in the past.
    call('expired', -2000);
    // The kind is known but the entrance is not, so `canBeAccepted` returns false; the next one
    // fails the same check because `KINDS` has no entry for 99.
    invite(GAME_ASK, { inviterNickname: 'unknown entrance', entranceId: '7' });
    invite(99 as FriendInviteType, { inviterNickname: 'unknown kind' });
    await run(ARRIVAL_SECONDS);
    // Comes when both places are taken, so it has to wait for one.
    call('C');
    expect(names()).toEqual(['A', 'B']);
    await tapOn('closeBtn');
    // B's card was the one closed. C moves up at once, past the three that could not be shown.
    expect(names()).toEqual(['A', 'C']);
    // Back clears the whole stack, not one card: neither A nor C is beside D afterwards.
    await pressBack();
    call('D');
    await run(ARRIVAL_SECONDS);
    expect(names()).toEqual(['D']);
  });

  // The request lives for ten seconds but is held back for about fifteen, twelve under the result
  // and three under the pop-up. If its time ran from its arrival, it would be gone before it was
  // ever seen.
  it('keeps a friend request until results and pop-ups are left, with its full time', async () => {
    await startSignedIn();
    // Plain screens take the place of the two real ones, since the stack only needs to know that
    // they are open.
    usePlainScreens(UIID.SettlementDialog, UIID.CollectNewProp);
    await openScreen(UIID.SettlementDialog, {});
    invite(FRIEND_ASK, { nickname: 'A' });
    await run(12);
    expect(openScreens()).toEqual(['SettlementDialog']);
    veltro.gui.remove(UIID.SettlementDialog);
    // Opened through the pop-up queue, not directly, because the request has to give way to that
    // queue as well.
    PopupSystem.Ins.open(UIID.CollectNewProp, []);
    await run(3);
    expect(openScreens()).toEqual(['CollectNewProp']);
    veltro.gui.remove(UIID.CollectNewProp);
    await run(3);
    // Eight or nine seconds remain, as part of the last three went by before the card appeared.
    // Either number shows that the countdown started with the card.
    expect(textOf('acceptTxt')).toMatch(/Agree\([89]\)/);
  });

  // A request that was already on the screen gives way to the match, whereas one that arrives
  // during the match is shown. The one set aside returns afterwards with time left, although more
  // than its ten seconds have passed.
  it('sets a friend request aside for a match that begins, and asks it when the match is over', async () => {
    await startSignedIn();
    usePlainScreens(UIID.Ludo);
    invite(FRIEND_ASK, { nickname: 'A' });
    call('B');
    await run(ARRIVAL_SECONDS);
    await openScreen(UIID.Ludo, {});
    expect(names()).toEqual(['B']);
    // Long enough for B's ten seconds to run out, so that C is alone in the next check.
    await run(20);
    invite(FRIEND_ASK, { nickname: 'C' });
    await run(ARRIVAL_SECONDS);
    expect(names()).toEqual(['C']);
    veltro.gui.remove(UIID.Ludo);
    await run(3);
    // A joins behind C, which is still within its own ten seconds.
    expect(names()).toEqual(['C', 'A']);
  });

  // The first half follows the label second by second; the second half lets the clock move on
  // without the frames that would normally go with it.
  it('counts down to its end, and counts the time in the background', async () => {
    const { controls } = await startSignedIn();
    invite(FRIEND_ASK, { nickname: 'A' });
    await run(ARRIVAL_SECONDS);
    expect(textOf('acceptTxt')).toBe('Agree(9)');
    await run(9);
    expect(textOf('acceptTxt')).toBe('Agree(1)');
    await run(1);
    // Ten seconds have passed and the card is gone. Running out is not a refusal, so the server is
    // sent no answer.
    expect([openScreens(), controls.requests('/friend/updateApply')]).toEqual([[], []]);

    call('B');
    await run(ARRIVAL_SECONDS);
    // The clock jumps past B's ten seconds, and a tenth of a second of frames is then enough to
    // close the card. A countdown that added up frame times would still show it.
    testClock.advance(20_000);
    await run(0.1);
    expect(openScreens()).toEqual([]);
  });
});

describe('a card', () => {
  it.each([
    ['en', /^2 Players Blitz Mode$/],
    ['ur', /^2 /],
    ['ar', / 2، /],
  ])('words a room’s mode in %s', async (language, mode) => {
    await startSignedIn({ language });
    call('A');
    await run(ARRIVAL_SECONDS);
    // The avatar's side is checked with the words: its x is positive in Urdu and Arabic, which are
    // read from right to left, and not in English.
    expect([textOf('modeTxt'), findNode('avaMc').x > 0]).toEqual([expect.stringMatching(mode), language !== 'en']);
  });

  // The configuration knows tournament 5 and not 6, so the two cards take both branches of
  // `tournamentWords`.
  it('shows a tournament’s size and fee, and neither for an unknown one', async () => {
    const { controls } = await startSignedIn();
    const data = [{ id: 5, entranceFee: '20000', entranceFeeType: 2, entranceNum: 16 }];
    // Despite its name, `failPath` serves here to give a successful answer with chosen data.
    controls.failPath('/support/bizCfg/getTournamentConfig', { code: 200, data });
    for (const tournamentId of ['5', '6']) invite(GAME_RACE_ASK, { tournamentId });
    await run(ARRIVAL_SECONDS);
    // For 5, the size 16 is added to the mode after a hyphen and 20000 is shortened to 20K. For 6,
    // the mode stands alone and the fee is an empty text.
    expect(findNodes('gameDetails').map(textOf)).toEqual([
      'Game invitation Tournament-16 Players 20K',
      'Game invitation Tournament',
    ]);
    // Currency 2 puts one `diaSpr` on the first card. The second has currency 0 and must show
    // neither picture.
    expect([findNodes('diaSpr').length, isVisible('goldSpr')]).toEqual([1, false]);
  });
});

describe('accepting', () => {
  // One place is left and two players ask, so the first acceptance fills the list and the second
  // meets the limit.
  it('a friend request makes the friend and empties the requests, unless the list is full', async () => {
    const { controls, userId } = await startSignedIn();
    controls.fillFriendList(userId, 1);
    for (const asker of [robot(1), robot(2)]) controls.askFriendship(asker, userId);
    await run(ARRIVAL_SECONDS);
    await tapOn('acceptBtn');
    // Omar asked last and is accepted first. The count of open requests falls from two to one
    // along with it.
    expect([Apps.httpProxy.friends?.friends.at(-1)?.nickname, PromptRed.Ins.red.apply_friends_length]).toEqual([
      'Omar',
      1,
    ]);
    await tapOn('acceptBtn');
    // The membership is offered before anything is sent, so the number of answers stays at one.
    expect([openScreens(), controls.requests('/friend/updateApply').length]).toEqual([['ActivateVIPDialog'], 1]);
  });

  // The record was made up in the client and the server has no such request, which is how a
  // request looks that has been withdrawn or answered elsewhere.
  it('a request that is no longer open says so', async () => {
    await startSignedIn();
    invite(FRIEND_ASK, { applyId: '1', fromUserId: robot(1) });
    await run(ARRIVAL_SECONDS);
    await tapOn('acceptBtn');
    expect(toasts()).toEqual(['This request is no longer open.']);
  });

  // Covers three kinds of delay: an answer that is lost, a list that is slow to be read
  // afterwards, and a seat request that gets stuck.
  it('takes the card away only with the answer, and a lost one can be given again', async () => {
    const { controls, userId } = await startSignedIn();
    controls.askFriendship(robot(1), userId);
    await run(ARRIVAL_SECONDS);
    controls.failPath('/friend/updateApply', { network: 'cut', times: 1 });
    await tapOn('acceptBtn');
    await run(8);
    // The answer was cut off, so the card is still there to be tapped again.
    expect(names()).toEqual(['Amira']);
    // It does not wait for what is read afterwards.
    controls.failPath('/friend/list', { delayMs: 2000 });
    await tapOn('acceptBtn');
    expect(names()).toEqual([]);
    await run(2);
    // The friend list, held back for two seconds, arrives after the card has gone.
    expect(Apps.httpProxy.friends?.friends.length).toBe(1);

    const roomId = controls.inviteToRoom(robot(1), userId);
    await run(ARRIVAL_SECONDS);
    controls.failPath('/seat/join', { network: 'stall', times: 1 });
    await tapOn('acceptBtn', 2);
    // Two seconds after the tap nothing has come back: the card stays, and its button is grey so
    // that the player can see it is busy.
    expect([names(), findNode('acceptBtn').grey]).toEqual([['Amira'], true]);
    await run(3);
    // The stall applied to one request, so the same tap still ends in the room without being
    // repeated.
    expect([openScreens(), ModelLocator.roomId]).toEqual([['RoomView'], roomId]);
  });

  // Needs both outcomes in one stack: a refusal takes away its own card and touches nothing else,
  // while a seat clears the other card and the page that was open underneath.
  it('a room closes the stack and the pop-ups, also from another room; a refused seat leaves them', async () => {
    const { controls, userId } = await startSignedIn();
    const notices = hearNotices();
    // Any open page will do here; it has to be gone once the seat is taken.
    veltro.gui.open(UIID.H5FriendInvite);
    const roomId = controls.inviteToRoom(robot(1), userId);
    await run(ARRIVAL_SECONDS);
    call('of a closed room');
    await run(ARRIVAL_SECONDS);
    await tapOn('acceptBtn');
    // The tap reached the newer card, whose room does not exist. That card left with one toast,
    // and Amira's is still there.
    expect([names(), toasts().length]).toEqual([['Amira'], 1]);
    // A refused room also asks for the room list to be read again, since what the client knows
    // about rooms may be out of date.
    expect(notices).toContainEqual([Notices.Room.APP_ROOM_UPDATE_LIST]);
    await tapOn('acceptBtn', 1);
    expect([openScreens(), ModelLocator.roomId]).toEqual([['RoomView'], roomId]);

    const otherRoomId = controls.inviteToRoom(robot(2), userId);
    await run(ARRIVAL_SECONDS);
    await tapOn('acceptBtn', 1);
    // The screen has the same name before and after, so the server is asked which room the player
    // now sits in.
    expect([openScreens(), controls.roomOf(userId)?.roomId]).toEqual([['RoomView'], otherRoomId]);
    // The host's name shows that the open room view was drawn anew for the second room.
    expect(textOf('RoomView')).toContain('Omar');
  });

  it.each([
    [{ coin: 4999, vipUntil: 9e12 }, 'ShopQuick', []],
    [{ coin: 5000 }, 'BuyVIP', ['You need VIP to join the room.']],
  ])('a VIP room with %o leads to %s, and takes no seat', async (account, screen, told) => {
    // The two accounts lie on either side of a price of 5000: a member one coin short is sent to
    // the shop, and a player with exactly enough but no membership is sent to buy that.
    const { controls, userId } = await startSignedIn({ account });
    // Switched off so that the room really asks for a membership.
    ModelLocator.FreeVIP = false;
    controls.inviteToRoom(robot(1), userId, VIP_ENTRANCE);
    await run(ARRIVAL_SECONDS);
    await tapOn('acceptBtn');
    expect([openScreens(), toasts(), controls.requests('/seat/join')]).toEqual([[screen], told, []]);
  });

  // Plays a real match to its end, as both the match and its result have to be open beneath the
  // card.
  it('a room over a result, from the opponent, takes the place of the match', async () => {
    const session = await launchClient();
    const { controls, userId } = session;
    const player = new HeadlessPlayer(session);
    await player.sitDown(BLITZ, QUICK_WIN);
    await player.playUntil(() => isShown(UIID.SettlementDialog));
    // Skips the player's own seat and those whose `userId` is not a positive number.
    const opponent = ModelLocator.seatInfoList.find((seat) => Number(seat.userId) > 0 && seat.userId !== userId);
    const roomId = controls.inviteToRoom(opponent?.userId ?? '', userId);
    await run(ARRIVAL_SECONDS);
    await tapOn('acceptBtn', 1);
    expect([openScreens().at(-1), isShown(UIID.Ludo), isShown(UIID.SettlementDialog)]).toEqual([
      'RoomView',
      false,
      false,
    ]);
    // The server must agree with the screen about where the player sits.
    expect(controls.roomOf(userId)?.roomId).toBe(roomId);
  });

  // Checks both ways in which a room's card could end up over the match: one that was showing when
  // the match began, and those that arrive during it.
  it('no room is offered over a match on this device, whose dice its card would hide', async () => {
    const { controls, userId } = await startSignedIn();
    controls.inviteToRoom(robot(1), userId);
    await run(ARRIVAL_SECONDS);
    enterMatch(GameMode.Blitz, PlayMode.Single2);
    await run(ARRIVAL_SECONDS);
    // The card that was up when the match began has been taken down.
    expect(openScreens()).toEqual(['LofRoom']);
    await run(10);
    controls.askFriendship(robot(2), userId);
    // Sent right behind the friend request, before its card is up. The second invitation, sent
    // below, finds that card already showing. Neither may join it.
    controls.inviteToRoom(robot(1), userId);
    await run(ARRIVAL_SECONDS);
    controls.inviteToRoom(robot(1), userId);
    await run(ARRIVAL_SECONDS);
    expect(findNodes('BuddyListItem').map((card) => textOf(card))).toEqual([expect.stringContaining('friends')]);
  });

  /** A friend's tournament, whose card has come. */
  async function inviteToTournament(): Promise<string> {
    // Both accounts hold 50000 coins, so that neither creating the tournament nor entering it
    // fails for want of money.
    const { controls, server, userId } = await startSignedIn({ account: { coin: 50_000 } });
    const host = Object.assign(new TestPlayer(server), controls.createAccount('host', { coin: 50_000 })).connect();
    host.call('/tournament/create', {
      tournamentId: 1001,
      recruitmentTime: 10,
      tournamentRoomName: 'Cup',
      type: RaceRoomType.Private,
    });
    // The room's id is read back from the host's list of tournaments that are still recruiting. If
    // none were found, the id would become the text 'undefined' and the invitation would name no
    // room.
    const [room] =
      host.call('/tournament/queryCreated', { tournamentStatus: RaceRoomStatus.Recruiting, page: 1 })
        .tournamentRoomList ?? [];
    const tourRoomId = String(room?.tournamentRoomId);
    host.send(MsgId.TourInviteGame, { invitedUserId: userId, tourRoomId });
    await run(ARRIVAL_SECONDS);
    return tourRoomId;
  }

  // The match screen is opened after the card has come, and must not be among the screens once the
  // tournament is joined.
  it('a tournament joins it, and leaves the match behind', async () => {
    const tourRoomId = await inviteToTournament();
    await openScreen(UIID.Ludo);
    await tapOn('acceptBtn', 1);
    expect([openScreens(), ModelLocator.tournamentRoomId]).toEqual([['Hall', 'RaceMain'], tourRoomId]);
  });

  it('a tournament whose fee the card could not name shows it first', async () => {
    await inviteToTournament();
    // Emptied after the card has come, so that accepting finds no entry and cannot take the price
    // as known.
    Apps.raceRoomListProxy.TournamentConfig = [];
    await tapOn('acceptBtn', 1);
    // The tap led to the details with the fee of 1000, and not into the tournament.
    expect([openScreens(), textOf('entryTxt')]).toEqual([['RaceRoomDetaile'], '1000']);
  });
});
