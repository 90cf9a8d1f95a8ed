/*
 * Plays the server against RoomView: HTTP answers are scripted by path, socket records are pushed
 * by hand, and the checks read the node tree, the open screens, the toasts and what the client has
 * sent. A usual case enters a room, which sets off the look-up and then the EnterRoom message,
 * pushes player data or ready states, and taps or lets time pass. Answers have to be scripted
 * before the step that asks for them. Seconds spent in the helpers count towards the countdowns
 * under test, so waits are chosen to fall clearly before or after a limit. The scripted client in
 * net is renewed for each test and shared by the helpers.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId, type Replies } from '@/model/wire/ludo';
import type { ReplyId } from '@/net/proto/messages';
import { VoiceManager } from '@/platform/VoiceManager';
import { roomData } from '@/social/hosts/hostWishes';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  tapOn,
  textOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import type { RoomViewParams } from '../prefabs';
import { playerData, readyStates, roomRecord, type Seating } from '../rooms.fixture';
import { RoomView } from './RoomView';

/**
 * The type of table decides where the player lands on leaving: the hall from DUEL, the VIP screen
 * from VIP_DUEL. A duel uses seats 0 and 2, which is why its seatings below mostly have null in
 * between.
 */
const [DUEL, FOUR, VIP_DUEL] = ['40001', '40004', '30001'];
const roomId = '123456';
let net: Scripted;

// The player under test is '7' throughout. Readiness, start and leaving succeed unless a test says
// otherwise.
beforeEach(async () => {
  net = await startScripted('7');
  usePlainScreens(UIID.Hall, UIID.VIP, UIID.Ludo, UIID.RoomInviteDialog, UIID.PaymentDialog, UIID.PlayerInfoNew);
  for (const path of ['/seat/ready', '/seat/cancel/ready', '/seat/game/start', '/game/room/leave'] as const)
    net.http.reply(path);
  // Removal is refused by default, so a test that counts removal requests also shows that their
  // refusal raises no toast. A test that needs a removal to succeed scripts a reply over this.
  net.http.refuse('/seat/kickOut', 409, 'Not now');
});

/**
 * The short run lets the handlers and what they await settle before the next line looks at the
 * screen.
 */
async function push<Id extends ReplyId>(cmd: Id, record: Replies[Id]): Promise<void> {
  net.socket.push(cmd, record);
  await run(0.05);
}

/**
 * The position in the seating is the seat number, null leaves a seat empty, and a trailing plus
 * marks a ready player: '8', null, '7+' puts an unready 8 in seat 0 and a ready 7 in seat 2. The
 * owner is named apart from the seating.
 */
const seat = (ownerId: string | undefined, ...seating: Seating) =>
  push(MsgId.GameRoomPlayerDataNotify, playerData(ownerId, seating));
/**
 * Carries readiness alone. The view treats player data as a repetition and a ready state as news,
 * and the countdown tests depend on that difference.
 */
const ready = (...seating: Seating) => push(MsgId.GameReadyStatusNotify, { playerSeatInfo: readyStates(seating) });
const canPress = () => viewOf(RoomView).actionBtn.interactable;
const seatsWith = (mark: string) => [0, 1, 2, 3].filter((n) => isVisible(mark, viewOf(RoomView).seatMc.children[n]));
const inSeat = (sitNo: number, name: string) => findNode(name, findNode(`seat_${sitNo}`));

/**
 * The default fromPlayMsg keeps welcome from opening the invitation dialog over the room. Params
 * given by a test replace that default as a whole, so { autoReady: false } also drops fromPlayMsg.
 * A roomId among them changes the room that is opened, but not the one in the scripted record.
 */
async function enter(entranceId: string, params: Partial<RoomViewParams> = { fromPlayMsg: '1' }): Promise<void> {
  net.http.reply('/seat/room/info', roomRecord({ roomId, entranceId }));
  Apps.pageProxy.openRoom({ roomId, entranceId, ...params });
  await run(0.3);
}

/**
 * The back key opens the fold-out menu, which holds the quit button. In the last seconds of the
 * start countdown the tap gives a toast instead and the room stays open.
 */
async function quit(): Promise<void> {
  await pressBack(0.05);
  await tapOn('quitBtn', 0.05);
}

describe('entering', () => {
  it('holds the latest player data until the entrance is known, then asks a private room’s owner whom to invite', async () => {
    // With an empty entrance setUp returns at once, so there are no seats yet. The ready state is
    // dropped, and of the two player data the later one overwrites the earlier in heldData. The
    // answer then builds the seats and replays it, which is why 7 and not 8 sits in seat 0 and
    // counts as the owner.
    const answers = net.http.hold('/seat/room/info');
    await openScreen(UIID.RoomView, { roomId, entranceId: '', invite: '9' });
    await ready('7+');
    await seat('8', '8');
    await seat('7', '7');
    answers[0]?.(roomRecord({ entranceId: DUEL }));
    await run(0.6);
    expect([textOf('infoTxt'), seatsWith('SeatView'), textOf(inSeat(0, 'nickname'))]).toEqual([
      '2 Players Blitz Mode',
      [0, 2],
      'P7',
    ]);
    expect(net.socket.sent(MsgId.EnterRoom)).toEqual([{ userId: '7', battleId: '17', gRoomId: roomId }]);
    expect(paramsOf(UIID.RoomInviteDialog)).toEqual({ invited: '9', source: 1 });

    // The invitation waits for a successful entry, not for the dialog.
    await push(MsgId.EnterRoom, { respCode: { errCode: 'SUCC' }, battleId: '17' });
    expect(net.socket.sent(MsgId.InviteGame)).toMatchObject([{ invitedUserId: '9', roomId, entranceId: DUEL }]);
    director.emit('show');
    expect(net.socket.sent(MsgId.GameRoomPlayerData)).toEqual([{ userId: '7', battleId: '17' }]);
  });

  it('gets nobody ready for a stake other than the one that led them here', async () => {
    // The screen is set up for VIP_DUEL before the look-up names another entrance. The view then
    // removes itself and opens again with autoReady off, so the unready 7 causes no request until
    // the tap.
    net.http.reply('/seat/room/info', roomRecord({ roomId, entranceId: '30005' }));
    Apps.pageProxy.openRoom({ roomId, entranceId: VIP_DUEL });
    await run(1);
    await seat('8', '8+', null, '7');
    expect([textOf('stakeTxt'), net.http.sentTo('/seat/ready')]).toEqual(['1M', []]);
    await tapOn('actionBtn');
    expect(net.http.sentTo('/seat/ready')).toHaveLength(1);
  });

  it.each([
    [VIP_DUEL, true, 'ENTRY FEE 5000'],
    [DUEL, false, ''],
  ])('names the stake of table %s: %s', async (entranceId, isNamed, words) => {
    await enter(entranceId);
    await seat('8', '8', null, '7');
    await run(0.6);
    expect([isVisible('stake'), isNamed ? textOf('stake') : '']).toEqual([isNamed, words]);
  });

  it('is done again after a lost connection, also without the hall', async () => {
    await enter(DUEL);
    // The second look-up names the same entrance, so setUp leaves the built room as it is, but
    // EnterRoom has to go out again for the new socket.
    await veltro.gui.reload();
    await run(0.1);
    expect(net.socket.sent(MsgId.EnterRoom)).toHaveLength(2);
  });

  it('makes the player ready, also when the first try is refused', async () => {
    net.http.refuse('/seat/ready', 409);
    await enter(DUEL);
    await seat('8', '8', '7');
    net.http.reply('/seat/ready');
    for (let state = 0; state < 2; state++) await ready('8', '7');
    expect(net.http.sentTo('/seat/ready')).toHaveLength(2);
  });

  it('is refused for a room that has closed while the line was down, which closes the screen', async () => {
    await enter(DUEL, { invite: '8' });
    for (const _ of [1, 2]) await push(MsgId.EnterRoom, { respCode: { errCode: 'SUCC' } });
    expect(net.socket.sent(MsgId.InviteGame), 'a friend is asked once').toHaveLength(1);
    // A refused look-up yields no record, so the battle id falls back to an empty string while
    // EnterRoom is still sent. It is the refusal of that entry, not of the look-up, that closes
    // the screen.
    net.http.refuse('/seat/room/info', 40004, 'Closed');
    await veltro.gui.reload();
    await run(0.1);
    expect(net.socket.sent(MsgId.EnterRoom).at(-1)).toEqual({ userId: '7', battleId: '', gRoomId: roomId });
    await push(MsgId.EnterRoom, { respCode: { errCode: 'FAIL' } });
    expect(openScreens()).toEqual(['Hall']);
  });

  it('asks for nobody when both are back from their match', async () => {
    // Empty params leave out fromPlayMsg, so the full table alone has to hold the dialog back: two
    // players at a table for two means hasRoom is false.
    await enter(DUEL, {});
    await seat('7', '7', null, '8');
    expect(openScreens()).not.toContain('RoomInviteDialog');
  });

  it.each([
    [VIP_DUEL, 'VIP'],
    [DUEL, 'Hall'],
  ])('refused at %s leads to %s, and posts nothing', async (entranceId, screen) => {
    await enter(entranceId);
    await push(MsgId.EnterRoom, { respCode: { errCode: 'FAIL' } });
    expect([openScreens(), net.http.sentTo('/game/room/leave')]).toEqual([[screen], []]);
  });

  it('takes the place of another room, or of a finished match', async () => {
    await openScreen(UIID.Ludo);
    await enter(DUEL);
    await enter(FOUR, { roomId: '654321' });
    expect([openScreens(), textOf('codeTxt')]).toEqual([['RoomView'], '654321']);
  });

  it('draws what it can of bad data, and can be left at an unknown entrance', async () => {
    await enter(FOUR);
    // Seat 9 does not exist, the equipment names no user, the ready state points at seat -1 and no
    // owner is given. The two players with valid seats must still appear, and the markup in the
    // nickname must be shown as plain text.
    const playerGameData = [
      { userId: '7', sitNo: 1, nickName: '<b>Me' },
      { userId: '8', sitNo: 9 },
      { userId: '9', sitNo: 3 },
    ];
    const players = { playerGameData, playerEquipInfo: [{ chessboardEquip: 1 }], playerSeatInfo: [{ sitNo: -1 }] };
    await push(MsgId.GameRoomPlayerDataNotify, { roomPlayerGameData: players });
    expect([seatsWith('AvatarView'), seatsWith('vipHomeowner'), textOf(inSeat(1, 'nickname'))]).toEqual([
      [1, 3],
      [],
      '<b>Me',
    ]);

    await enter('99', { roomId: '1' });
    await seat('7', '7+');
    // Eight seconds would reach into the locked end of a ten-second countdown. Quitting works
    // here, so none is running.
    await run(8);
    await quit();
    expect(openScreens()).toEqual(['Hall']);
  });

  it('keeps a host’s wish that comes after the screen has gone', async () => {
    await enter(DUEL);
    await quit();
    // The listener started in initUI has to outlive the view, unlike the handlers bound to the
    // screen.
    await push(MsgId.AnchorWishlistNotify, { anchorId: 8, wishlist: [{ giftNum: 2 }] });
    expect(roomData).toEqual({ anchorId: 8, wishlist: [{ giftNum: 2 }] });
  });
});

describe('the seats', () => {
  it('name who comes and the first of those who go, and show each one’s words', async () => {
    await enter(FOUR);
    expect(seatsWith('inviteHint'), 'nobody knows yet which are free').toEqual([]);
    await seat('7', '7');
    expect(seatsWith('inviteHint')).toEqual([1, 2, 3]);
    const portrait = inSeat(0, 'AvatarView');
    await seat('7', '7', '8', '9+');
    // Compares the node itself: new player data must not rebuild the portrait of someone who stays
    // in the same seat.
    expect(inSeat(0, 'AvatarView'), 'whoever stays does not blink').toBe(portrait);
    expect([seatsWith('readyMc'), seatsWith('optionsBtn'), seatsWith('vipHomeowner')]).toEqual([[2], [1, 2], [0]]);
    // Of the three senders only 9 has a seat. The words of a stranger or of an empty id must not
    // land on anybody's seat.
    for (const fromUserId of ['9', '5', ''])
      await push(MsgId.GameRoomChatNotify, { fromUserId, messageType: 2, payLoad: new TextEncoder().encode('btn_ok') });
    expect([seatsWith('Anchor'), textOf('Anchor')]).toEqual([[2], 'OK']);
    await seat('7', '7');
    // Both arrivals are told, but 8 and 9 leave in one push and only the first of them is named.
    // The player's own arrival in the first data gives no toast.
    expect(toasts()).toEqual(['P8 joined the room', 'P9 joined the room', 'P8 left the room']);
    expect([seatsWith('AvatarView'), seatsWith('readyMc')]).toEqual([[0], []]);
    await tapOn(inSeat(3, 'seatBtn'));
    expect(openScreens()).toContain('RoomInviteDialog');
  });

  it('let the owner kick through a dialog, which a refusal leaves open and silent', async () => {
    await enter(VIP_DUEL);
    await seat('7', '7', null, '8+');
    // The third tap meets the default refusal. The texts read next come from the dialog, which
    // shows that it is still open, and the toast list stays empty.
    for (const button of ['optionsBtn', 'kickBtn', 'confirmBtn']) await tapOn(button);
    expect([textOf('titleTxt'), textOf('kickTxt'), toasts()]).toEqual(['Chat Room', 'P8', []]);
    net.http.reply('/seat/kickOut');
    await tapOn('confirmBtn', 0.5);
    expect([net.http.sentTo('/seat/kickOut').at(-1), openScreens()]).toEqual([
      { kickUserId: '8', roomId },
      ['RoomView'],
    ]);
  });

  // A VIP room shows the board of its owner, here 8, and a private room that of the player, here
  // 7. Only 7 gets the other board, so the two rows tell the choices apart.
  it.each([
    [VIP_DUEL, 'bg-104000'],
    [DUEL, 'bg-104001'],
  ])('stand at %s before %s', async (entranceId, background) => {
    await enter(entranceId);
    const data = playerData('8', ['8', null, '7']);
    // The empty seat has no equipment entry, so index 1 is the second player, 7, and not seat 1.
    Object.assign(data.roomPlayerGameData?.playerEquipInfo?.[1] ?? {}, { chessboardEquip: 104001 });
    await push(MsgId.GameRoomPlayerDataNotify, data);
    await run(0.3);
    expect([findNode('background').children.filter(({ active }) => active).length, isVisible(background)]).toEqual([
      1,
      true,
    ]);
  });
});

describe('getting ready', () => {
  it('lets the owner start only a full room whose others are ready, and starts it at zero', async () => {
    await enter(DUEL);
    await seat('7', '7');
    expect([textOf('actionTxt'), canPress(), net.http.sentTo('/seat/ready')]).toEqual([
      'START GAME',
      false,
      [{ roomId }],
    ]);
    await seat('7', '7+', null, '8');
    expect([canPress(), isVisible('ready')]).toEqual([false, false]);
    await ready('7+', null, '8+');
    await run(5);
    // The same state pushed again is news and starts the count afresh: five seconds have gone, yet
    // the clock shows 10s.
    await ready('7+', null, '8+');
    expect([canPress(), textOf('restTimeTxt')]).toEqual([true, '10s']);
    // About 7 of the 10 seconds are over, which is inside the locked end, so quitting is refused.
    // The further 3 seconds carry the count past zero and the start goes out.
    await run(7.1);
    await quit();
    expect([canPress(), toasts().at(-1)]).toEqual([false, 'You cannot leave the room at this time']);
    await run(3);
    expect([net.http.sentTo('/seat/game/start'), net.http.sentTo('/seat/kickOut')]).toEqual([[{ roomId }], []]);

    // The room is no longer waiting, so the hand-over takes the battle id 18 from this record
    // instead of the 17 stored at entry. The voice channel is kept, since isGaming is set before
    // the view is destroyed.
    net.http.reply('/seat/room/info', roomRecord({ entranceId: DUEL, playNo: '18', gameStatus: 1 }));
    const leftVoice = vi.spyOn(VoiceManager.Ins, 'leaveRoom');
    await push(MsgId.GameStatusNotify, { status: 'GAMING' });
    await run(0.3);
    expect([openScreens(), ModelLocator.battleId, leftVoice.mock.calls]).toEqual([['Ludo'], '18', []]);
  });

  it('is not asked for again once the player has thought better of it', async () => {
    // The answer is lost, but the pushed state shows the player ready, so the tap means "Cancel".
    // Four seconds are enough for an unanswered request to be repeated, as the next test shows,
    // and here that must not happen.
    net.http.drop('/seat/ready');
    net.http.reply('/seat/userRoomInfo', { roomId, gameStatus: -1 });
    await enter(VIP_DUEL);
    await seat('8', '8', null, '7');
    await ready('8', null, '7+');
    await tapOn('actionBtn', 4);
    expect([net.http.sentTo('/seat/ready'), net.http.sentTo('/seat/cancel/ready')]).toEqual([
      [{ roomId }],
      [{ roomId }],
    ]);
  });

  it('is asked for again while the request hangs, before the seat is lost', async () => {
    await enter(DUEL, { autoReady: false });
    await seat('8', '8', null, '7');
    net.http.reply('/seat/userRoomInfo', { roomId, gameStatus: -1 });
    const answers = net.http.hold('/seat/ready');
    await tapOn('actionBtn', 4);
    expect(answers).toHaveLength(2);
    answers[1]?.();
    await run(0.1);
    net.http.reply('/seat/cancel/ready');
    await ready('8', null, '7+');
    await tapOn('actionBtn');
    expect(net.http.sentTo('/seat/cancel/ready')).toHaveLength(1);
  });

  it('gives the owner the button back when the countdown ends in a refusal', async () => {
    net.http.refuse('/seat/game/start', 409, 'Not yet');
    await enter(DUEL);
    await seat('7', '7+', null, '8+');
    await run(10.2);
    expect([toasts(), canPress()]).toEqual([['Not yet'], true]);
    await tapOn('actionBtn');
    expect(net.http.sentTo('/seat/game/start')).toHaveLength(2);
  });

  it.each([
    ['back from another app, of whom the server has not told yet who is ready', () => director.emit('show')],
    ['whose line is down', () => ModelLocator.setIsConnectedServer(false)],
  ])('neither starts nor removes for an owner %s', async (_whose, leave) => {
    await enter(DUEL);
    // The unready guest would lead to a removal and the ready one to a start. The owner drops out
    // at 9.9 seconds, just before zero, and the 3 seconds after it must send neither.
    for (const guest of ['8', '8+']) {
      ModelLocator.isConnectedServer = true;
      await seat('7', '7+', null, guest);
      await run(9.9);
      leave();
      await run(3);
    }
    expect([net.http.sentTo('/seat/kickOut'), net.http.sentTo('/seat/game/start')]).toEqual([[], []]);
  });

  it.each([
    ['start', '7+', 'restTimeTxt'],
    ['removal', '7', 'readyTimeTxt'],
  ])(
    'goes on with the countdown to the %s for one who enters again, unless somebody has changed',
    async (_to, own, clock) => {
      await enter(DUEL, { autoReady: false });
      await seat('8', own, null, '8+');
      await run(4);
      // Coming back to the app holds the count, so the 2 seconds after it do not run: 10 less the
      // first 4 gives 6s. Unchanged player data lets it go on, while the exchange of 8 for 9 and
      // back starts it at 10s.
      director.emit('show');
      await run(2);
      await veltro.gui.reload();
      await seat('8', own, null, '8+');
      expect(textOf(clock)).toBe('6s');
      await seat('8', own, null, '9+');
      await seat('8', own, null, '8+');
      expect(textOf(clock)).toBe('10s');
    },
  );

  it('gives a guest the button back when the owner is not there to start', async () => {
    await enter(DUEL);
    await seat('8', '8+', null, '7+');
    await run(8);
    expect(canPress()).toBe(false);
    await run(2.2);
    expect([canPress(), textOf('actionTxt'), isVisible('waitingTip')]).toEqual([true, 'Cancel', true]);
  });

  it('enters the room, and the match that has begun, also when the first look-up is lost', async () => {
    const held = net.http.hold('/seat/room/info');
    // Opens the screen directly, because enter would script an immediate answer over the held one.
    // The first request stays unanswered, and the second, sent within four seconds, is the one
    // that counts. The hand-over below repeats this with requests 2 and 3.
    await openScreen(UIID.RoomView, { roomId, entranceId: DUEL });
    await run(4);
    held[1]?.(roomRecord({ entranceId: DUEL }));
    await run(0.3);
    expect(net.socket.sent(MsgId.EnterRoom)).toHaveLength(1);

    await push(MsgId.GameStatusNotify, { status: 'GAMING' });
    await run(4);
    held[3]?.(roomRecord({ entranceId: DUEL, playNo: '18', gameStatus: 1 }));
    await run(0.3);
    expect([openScreens(), ModelLocator.battleId]).toEqual([['Ludo'], '18']);
  });

  it('follows its match by what it knows, if the server does not say more of the room', async () => {
    await enter(DUEL);
    net.http.refuse('/seat/room/info', 409, 'Gone');
    await push(MsgId.GameStatusNotify, { status: 'GAMING' });
    await run(0.3);
    expect([openScreens(), ModelLocator.battleId, ModelLocator.entranceId]).toEqual([['Ludo'], '17', DUEL]);
  });

  it.each([
    ['Cancel', '7+', '7', '/seat/cancel/ready'],
    ['Ready', '7', '7+', '/seat/ready'],
  ] as const)(
    'repeats "%s" against what was only late, and not against their other device',
    async (_, was, wanted, path) => {
      await enter(DUEL, { autoReady: false });
      await seat('8', '8', null, was);
      await tapOn('actionBtn');
      // After 5 seconds the old state is taken as late and the request goes out a second time.
      // After 10 more the same state is accepted as a change made elsewhere, so the total stays at
      // two.
      for (const seconds of [5, 10]) {
        await ready('8', null, wanted);
        await run(seconds);
        await ready('8', null, was);
      }
      expect(net.http.sentTo(path)).toEqual([{ roomId }, { roomId }]);
    },
  );

  it('takes "Cancel" while the answer to "Ready" is awaited', async () => {
    await enter(DUEL, { autoReady: false });
    await seat('8', '8', null, '7');
    net.http.hold('/seat/ready');
    await tapOn('actionBtn');
    await ready('8', null, '7+');
    await tapOn('actionBtn');
    expect(net.http.sentTo('/seat/cancel/ready')).toHaveLength(1);
  });

  it('counts an unready guest down, and asks for the removal of all who are', async () => {
    await enter(FOUR, { autoReady: false });
    await seat('8', '8', '7+', '9+', '6+');
    await run(0.5);
    await tapOn('actionBtn');
    expect([net.http.sentTo('/seat/ready'), net.http.sentTo('/seat/cancel/ready')]).toEqual([[], [{ roomId }]]);
    await ready('8', '7', '9+', '6+');
    await run(4);
    expect([textOf('actionTxt'), textOf('readyTimeTxt'), isVisible('waitingTip')]).toEqual(['Ready', '6s', false]);
    await run(20);
    // The guest's own client asks for both unready players, the owner and itself included, once
    // each. The refusals stay silent.
    expect(net.http.sentTo('/seat/kickOut')).toEqual(['8', '7'].map((kickUserId) => ({ kickUserId, roomId })));
    expect(toasts()).toEqual([]);
  });

  it('obeys a removal in the last seconds too', async () => {
    await enter(VIP_DUEL);
    await seat('8', '8+', null, '7+');
    // Quitting by button is locked at this point, but a removed player has no seat to keep, so the
    // room is left at once and the reason is shown.
    await run(8);
    await push(MsgId.KickedOutRoomNotify, { tips: 'Out' });
    expect([openScreens(), toasts(), net.http.sentTo('/game/room/leave')]).toEqual([['VIP'], ['Out'], [{ roomId }]]);
  });

  it('ends its countdown with the screen', async () => {
    await enter(DUEL);
    await seat('7', '7+', null, '8');
    await quit();
    await run(12);
    expect([openScreens(), net.http.sentTo('/seat/kickOut')]).toEqual([['Hall'], []]);
  });
});

describe('voice and sharing', () => {
  it('takes a voice push as that of the seat’s player, and joins the channel only with a token', async () => {
    const joined = vi.spyOn(VoiceManager.Ins, 'joinRoom');
    await enter(DUEL);
    await push(MsgId.GameConf, { imUnlockPrice: 10 });
    await seat('8', '8', null, '7');
    await push(MsgId.PlayerImStatusNotify, { sitNo: 0, imStatus: 1, hasUseIm: true });
    expect([textOf('voicePriceTxt'), seatsWith('voiceTog'), joined.mock.calls]).toEqual(['Unlock: 10', [0], []]);

    await push(MsgId.GameRoomDataNotify, { imData: { imToken: 'token', imChannel: 'channel' } });
    // Each tap asks for the opposite of the status last pushed for the player's own seat 2: 1
    // gives 2, and 2 gives 1.
    for (const imStatus of [1, 2]) {
      await push(MsgId.PlayerImStatusNotify, { sitNo: 2, imStatus, hasUseIm: true });
      await tapOn(viewOf(RoomView).voiceBtn);
    }
    expect(net.socket.sent(MsgId.SwitchImStatus).map(({ imStatus }) => imStatus)).toEqual([2, 1]);
    expect([isVisible('voiceCost'), seatsWith('voice'), joined.mock.lastCall]).toEqual([
      false,
      [0],
      ['token', 'channel'],
    ]);
  });

  it('whoever has closed the microphone is not heard again because the line has lost that', async () => {
    const microphone = vi.spyOn(VoiceManager.Ins, 'changeMicrophone');
    await enter(DUEL);
    await seat('7', '7');
    const tellOpen = () => push(MsgId.PlayerImStatusNotify, { sitNo: 0, imStatus: 1, hasUseIm: true });
    await tellOpen();
    await tapOn(viewOf(RoomView).voiceBtn);
    // The server repeats the open state as if the tap had not reached it. The player's wish wins:
    // the microphone stays closed and the request to close is sent again.
    await tellOpen();
    expect(microphone).toHaveBeenLastCalledWith(false);
    expect(net.socket.sent(MsgId.SwitchImStatus).map(({ imStatus }) => imStatus)).toEqual([2, 2]);
  });

  it('leaves no open microphone behind', async () => {
    const microphone = vi.spyOn(VoiceManager.Ins, 'changeMicrophone');
    await enter(DUEL);
    await seat('7', '7');
    await push(MsgId.PlayerImStatusNotify, { sitNo: 0, imStatus: 1, hasUseIm: true });
    await quit();
    await run(0.3);
    expect(microphone.mock.calls.slice(-2)).toEqual([[true], [false]]);
  });

  it('closes the microphone by a second tap before the server has answered the first', async () => {
    await enter(DUEL);
    await seat('7', '7');
    await push(MsgId.PlayerImStatusNotify, { sitNo: 0, imStatus: 2, hasUseIm: true });
    // No push comes between the taps, so the second has to go by what the first asked for. Going
    // by the server's last word would send 1 twice.
    for (const _twice of [1, 2]) await tapOn(viewOf(RoomView).voiceBtn);
    expect(net.socket.sent(MsgId.SwitchImStatus).map(({ imStatus }) => imStatus)).toEqual([1, 2]);
  });

  it('shows no price in a VIP room, yet asks for it while locked, and no longer once the seat is gone', async () => {
    await enter(VIP_DUEL);
    await push(MsgId.GameConf, { imUnlockPrice: 10 });
    await seat('7', '7');
    await tapOn(viewOf(RoomView).voiceBtn);
    expect([isVisible('voiceCost'), openScreens()]).toEqual([false, ['RoomView', 'PaymentDialog']]);
    // The payment dialog belongs to the seat and must close along with the room.
    await push(MsgId.KickedOutRoomNotify, {});
    await run(0.3);
    expect(openScreens()).toEqual(['VIP']);
  });

  it('shares publicly once in ten seconds, and reports no success without a connection', async () => {
    const { sharePublicBtn } = await enter(DUEL).then(() => viewOf(RoomView));
    await seat('7', '7');
    await run(0.6);
    await tapOn('shareBtn');
    // Without a connection the tap must not start the ten-second pause either, so the button stays
    // usable.
    ModelLocator.isConnectedServer = false;
    await tapOn(sharePublicBtn);
    expect([toasts(), sharePublicBtn.interactable]).toEqual([[], true]);

    ModelLocator.isConnectedServer = true;
    veltro.gui.remove(UIID.GeneralDialog);
    await tapOn(sharePublicBtn);
    const [card] = net.socket.sent(MsgId.Chat);
    expect([card?.chatType, card?.messageType, new TextDecoder().decode(card?.content)]).toEqual([
      1,
      2,
      '{"battleId":"17"}',
    ]);
    expect([toasts(), sharePublicBtn.interactable]).toEqual([['Shared successfully'], false]);
    await run(10);
    expect(sharePublicBtn.interactable).toBe(true);
  });
});
