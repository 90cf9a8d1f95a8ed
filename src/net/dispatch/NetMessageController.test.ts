/*
 * Drives server messages through a scripted socket into the dispatcher and looks at what comes
 * out: notices, model values, screens, HTTP requests and calls to the neighbouring ports. The
 * models, the UI, the scripted net and the spies are built anew before each test and shared
 * through the variables below. Where the frame does not matter, a test pushes and waits with one
 * helper; where order or delay matters, it pushes by hand and steps frame by frame. A handler's
 * error does not reach the test by itself, because the dispatcher guards each handler, so faults
 * have to be asked for.
 */
import fc from 'fast-check';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { FriendInviteType } from '@/model/EnumLocator';
import { AppModel, ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { MsgType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { type ImMessage, MsgId, type Replies } from '@/model/wire/ludo';
import type { PromptConfig } from '@/ui/dialogs/PromptConfig';
import { run, startUi, step, takeFaults, testClock, textsOf, toasts } from '@/ui/testing/startUi';
import { netPorts } from '../netPorts';
import { writeFrame } from '../proto/frame';
import type { ReplyId } from '../proto/messages';
import type { ScriptedHttp } from '../testing/ScriptedHttp';
import type { ScriptedSocket } from '../testing/ScriptedSocket';
import { scriptedNet } from '../testing/scriptedNet';
import { hearConsole, hearNotices, pretendScreens } from '../testing/spies';

const { Game, Hall, Home } = Notices;

/**
 * Stands in for the features that the handlers reach through `netPorts`. It is a function so that
 * each test gets new mocks, with no calls or implementations left from the one before.
 */
const ports = () => ({
  popups: { open: vi.fn() },
  showRewards: vi.fn(),
  invitations: { invitingMsg: vi.fn() },
  phone: { analytics: vi.fn(), vibrate: vi.fn(), socketConnected: vi.fn(), socketLost: vi.fn() },
  chat: {
    chatUsersData: [],
    OnChatMsg: vi.fn(),
    OnChatMsgs: vi.fn(),
    CheckSendOfflineMessage: vi.fn(),
    checkChatUsersDataInit: vi.fn(),
    chatUsersDataInitUpdate: vi.fn(),
    wishUserInfo: vi.fn(),
  },
});

let http: ScriptedHttp;
let socket: ScriptedSocket;
let notices: unknown[][];
let screens: ReturnType<typeof pretendScreens>;
let neighbours: ReturnType<typeof ports>;

const noticeNames = () => notices.map(([name]) => name);

/**
 * By the time this resolves the message has been handled, but a request that the test holds open
 * is still waiting. Messages that must share a queue are pushed directly instead.
 */
async function receive<Id extends ReplyId>(id: Id, message: Replies[Id]): Promise<void> {
  socket.push(id, message);
  await run();
}

beforeEach(async () => {
  // The fields are copied onto the existing object, because the modules under test have imported
  // that very object; a new one would never reach them. The same goes for `netPorts` below.
  Object.assign(ModelLocator, new AppModel());
  await startUi();
  ({ http, socket } = scriptedNet());
  neighbours = ports();
  Object.assign(netPorts, neighbours);
  notices = hearNotices();
  screens = pretendScreens();
});

test('one message a frame, in order; a handler that throws costs its own message', () => {
  // The invitation is the second of three messages, so its error would block the third if the
  // dispatcher did not guard each handler separately.
  neighbours.invitations.invitingMsg.mockImplementation(() => {
    throw new Error('faulty');
  });
  socket.push(MsgId.ThrowDiceNotify, { sitNo: 0 });
  socket.push(MsgId.InviteGameNotify, {});
  socket.push(MsgId.GameStatusNotify, { status: 'END' });
  // Two frames handle the dice and the invitation, yet leave one notice, since the invitation
  // threw. The status has to wait for the third frame.
  step();
  step();
  expect(notices).toEqual([[Game.APP_THROW_DICE_NOTIFY_RESP, { sitNo: 0 }]]);
  step();
  expect(notices[1]).toEqual([Game.APP_GAME_STATUS_NOTIFY_RESP, { status: 'END' }]);
  // The error is not swallowed: it is reported once. Reading the faults here also accounts for the
  // one this test provokes.
  expect(takeFaults()).toHaveLength(1);
});

test('while the game starts, all but the login and the balances wait for somebody to hear them', () => {
  // While this getter gives true, the queue passes over all but a login. The status was pushed
  // first, so it also shows that a waiting message does not block the login behind it.
  const place = vi.spyOn(veltro.gui, 'isUnderWay', 'get').mockReturnValue(true);
  socket.push(MsgId.GameStatusNotify, { status: 'END' });
  socket.push(MsgId.Login, { respCode: { errCode: 'SUCC' } });
  socket.push(MsgId.CapitalChangeNotify, { currentCoin: 5 });
  step(1);
  expect([
    noticeNames().includes(Game.APP_GAME_STATUS_NOTIFY_RESP),
    noticeNames().includes(Notices.Login.APP_LOGIN_RESP),
  ]).toEqual([false, true]);
  // Balances have a list of their own, which is emptied on each update without asking whether the
  // game is under way.
  expect(Monetary.Ins.coin).toBe(5);
  place.mockReturnValue(false);
  step();
  // The login has sent several notices of its own by now, so just the last one tells that the
  // waiting status came through.
  expect(noticeNames().at(-1)).toBe(Game.APP_GAME_STATUS_NOTIFY_RESP);
});

test('balances come at once, and a flood of talk holds nothing up', () => {
  // Talk has its own list and does not count towards the lag of 60 messages after which play is
  // skipped. These 100 therefore cause no reconnect.
  for (let index = 0; index < 100; index++) socket.push(MsgId.GameRoomChatNotify, { messageType: 1 });
  socket.push(MsgId.MoveChessNotify, { chessId: 101 });
  socket.push(MsgId.CapitalChangeNotify, { currentCoin: 5 });
  socket.push(MsgId.CapitalChangeNotify, { currentDiamond: 6 });
  // One frame applies both balances and then the move. Talk gets a turn only in a frame where the
  // main list had nothing to handle, so the history is still empty.
  step();
  expect([Monetary.Ins.coin, Monetary.Ins.diamond]).toEqual([5, 6]);
  expect(noticeNames()).toContain(Game.APP_MOVE_CHESS_NOTIFY_RESP);
  expect(ModelLocator.chatHistory).toEqual([]);
  // With the main list empty, this frame handles one of the 100 chat messages, not all of them.
  step();
  expect(ModelLocator.chatHistory).toHaveLength(1);
});

// The two rows reach the skipping by different ways. Three moves are far below the limit and are
// dropped only because the app comes back into view, which tolerates none. A hundred moves exceed
// the 60 that an ordinary update tolerates.
test.each([
  ['was not seen', 3, () => director.emit('show')],
  ['has piled up', 100, () => {}],
])('play that %s is skipped, and the match entered anew; its result still comes', async (_, moves, comeBack) => {
  for (let index = 0; index < moves; index++) socket.push(MsgId.MoveChessNotify, { chessId: 101 });
  // The result does not count as play, so it survives the filter that removes the moves.
  socket.push(MsgId.GameResultNotify, {});
  comeBack();
  await run();
  await run();
  // No move is announced. The reconnect comes first because it is sent while the list is being
  // cut, before the result is taken from it.
  expect(noticeNames()).toEqual([Game.APP_GAME_RECONNECT, Game.APP_GAME_RESULT_NOTIFY_RESP]);
});

test('no message, empty or of random bytes, breaks its handler', async () => {
  // With the hall shown, a match order goes on to open its prompt; elsewhere it would stop at
  // vibrating and leave that path untried.
  screens.shown.add(UIID.Hall);
  // Thirteen bodies for each message: the empty one and twelve of up to six bytes. The fixed seed
  // makes a failure repeatable.
  const bodies = [new Uint8Array(), ...fc.sample(fc.uint8Array({ max: 40, maxLength: 6 }), { numRuns: 12, seed: 9 })];
  for (const cmd of Object.values(MsgId)) {
    for (const data of bodies) {
      socket.pushRaw(writeFrame({ cmd, id: 0, data }));
      step();
    }
  }
  // A valid message at the end shows that the queue still moves after all the malformed ones, and
  // the empty fault list that no handler threw on the way.
  await receive(MsgId.CapitalChangeNotify, { currentCoin: 77 });
  expect([Monetary.Ins.coin, takeFaults()]).toEqual([77, []]);
});

test("the server's texts are shown as written, and a refusal is still routed", async () => {
  await receive(MsgId.MatchMsgNotify, { respCode: { errCode: 'FAIL', msg: '<b>no</b>' } });
  // A code that is absent counts as a refusal, since anything but "SUCC" does. The next two show
  // nothing: one succeeded, the other has an empty text.
  await receive(MsgId.QuitGame, { respCode: { msg: 'without a code' } });
  await receive(MsgId.QuitGame, { respCode: { errCode: 'SUCC', msg: 'fine' } });
  await receive(MsgId.QuitGame, { respCode: { errCode: 'FAIL', msg: '' } });
  await receive(MsgId.PopupMsgNotify, { popupType: 1, content: '<color=#f00>Hello</color>' });
  const written = ['<b>no</b>', 'without a code', '<color=#f00>Hello</color>'];
  expect(toasts()).toEqual(written);
  // The tags must appear in the drawn texts as characters, so a server's text cannot style the
  // label.
  expect(textsOf()).toEqual(expect.arrayContaining(written));
  // Quitting sends no notice here, whatever its code; the refused match message sends its own
  // although it was also shown as a toast.
  expect(noticeNames()).toEqual([Game.APP_GAME_MATCH_MSG_NOTIFY_RESP]);
});

test('the voice token reaches the features but not the console', async () => {
  // The listening has to begin before the message is pushed, because the body is logged on its way
  // in.
  const logged = hearConsole();
  const message = { imData: { imToken: 'secret', imChannel: 'channel-9' } };
  await receive(MsgId.GameRoomDataNotify, message);
  expect(notices).toEqual([[Game.APP_GAME_ROOM_DATA_NOTIFY_RESP, message]]);
  // The pattern looks for both words. The channel is found twice, which proves that the body was
  // logged, while the token is found nowhere. The notice above still carries it, so the hiding
  // must not alter the message itself.
  expect(logged().match(/channel-9|secret/g)).toEqual(['channel-9', 'channel-9']);
});

// Neither a missing code nor a failed one makes the line unusable while the player is still signed
// in. Only the last row, with "FAIL" and no token, ends without a connection.
test.each([
  ['token', { errCode: 'SUCC' }, true],
  ['token', { errCode: 'LOGIN_FAIL_NO_ROOM' }, true],
  ['token', undefined, true],
  ['token', { errCode: 'FAIL' }, true],
  ['', { errCode: 'FAIL' }, false],
] as const)(
  'a socket login with the token "%s" that is answered with %j: usable is %s',
  async (token, respCode, usable) => {
    Object.assign(ModelLocator, { userId: '7', token });
    // The line starts as lost, so the usable rows also show that the banner is taken away, not
    // merely that it was never opened.
    ModelLocator.setIsConnectedServer(false);
    await receive(MsgId.Login, { respCode });
    expect([ModelLocator.getIsConnectedServer(), screens.shown.has(UIID.NetInvalidTips)]).toEqual([usable, !usable]);
    expect(noticeNames().includes(Game.APP_GAME_RECONNECT)).toBe(usable);
    // The boolean becomes the expected number of calls: 1 for a usable line, 0 otherwise.
    expect(neighbours.chat.CheckSendOfflineMessage).toHaveBeenCalledTimes(Number(usable));
  },
);

describe('balances and rewards', () => {
  test('a balance of 0 is applied; an absent one stays', async () => {
    await receive(MsgId.CapitalChangeNotify, { currentCoin: 12345, currentDiamond: 8, currentExp: 1, nextLevelExp: 3 });
    expect(Monetary.Ins.money.str_coin).toBe('12.3K');
    // The zero must not be taken for a missing value, and the missing diamonds must not be taken
    // for zero: 12345 becomes 0 while 8 stays.
    await receive(MsgId.CapitalChangeNotify, { currentCoin: 0 });
    expect(Monetary.Ins.money).toMatchObject({ str_coin: '0', num_diamond: 8 });
    // One point of the three needed gives 33 percent, kept as text without a fraction.
    expect(ModelLocator.user).toMatchObject({ level: 1, progressExp: '33' });
  });

  test('an item is added, then counted; tickets also show as a balance', async () => {
    await receive(MsgId.PropChangeNotify, { propId: 101004, propNum: 3 });
    expect([await Monetary.Ins.hasProp('101004'), Monetary.Ins.raceOpenTicket]).toEqual([3, 3]);
    // The number in the message is the new total and not a difference, so 0 replaces the 3.
    await receive(MsgId.PropChangeNotify, { propId: 101004, propNum: 0 });
    expect([await Monetary.Ins.hasProp('101004'), Monetary.Ins.raceOpenTicket]).toEqual([0, 0]);
  });

  test('a bought pack shows its rewards at once, and then tells which packs are left', async () => {
    const rewards = [{ rewardType: 1, reward: 500 }];
    const levelSpecPacks = { specProducts: [{ productId: '3001', outerProductId: 'p', reward: [] }] };
    // Holding the answer separates the two halves: the rewards appear and the waiting screen
    // closes while the request is open, and no notice has been sent yet.
    const held = http.hold('/pay/listSpecialPacksV2');
    screens.shown.add(UIID.WaitPaymentResult);
    await receive(MsgId.RewardReceivedMsgNotify, { productType: 6, rewards });
    expect(neighbours.showRewards).toHaveBeenCalledWith(rewards);
    expect([screens.shown.size, notices]).toEqual([0, []]);

    held[0]?.({ levelSpecPacks });
    // The second purchase asks for the packs in vain. Its notice is sent all the same, with
    // nothing in it, so a failed request does not hide that the purchase succeeded.
    http.drop('/pay/listSpecialPacksV2');
    await receive(MsgId.RewardReceivedMsgNotify, { productType: 7 });
    expect(notices).toEqual([
      [Home.APP_HOME_SHOPGIFTGRADEBUYSUC, levelSpecPacks],
      [Home.APP_HOME_SHOPGIFTDANBUYSUC, undefined],
    ]);
  });

  // The same reward is given on both sides of the boundary between levels 4 and 5. Level 4 opens
  // one popup; level 5 opens a second along with the VIP type.
  test.each([
    [4, 0],
    [5, 1],
  ])('membership days at level %i give VIP type %i', async (currentLevel, vipType) => {
    await receive(MsgId.LevelUpgradeNotify, { currentLevel, rewards: [{ rewardType: 5, reward: 1 }] });
    expect(ModelLocator.user.extraInfo.vipType).toBe(vipType);
    expect(neighbours.popups.open).toHaveBeenCalledTimes(1 + vipType);
  });

  test('an online chest is ready, also when a server leaves out the zero that says so', async () => {
    // A missing event number is read as 0, which is the event of the chest.
    await receive(MsgId.EventCommonNotify, {});
    expect(notices).toEqual([[Notices.Home.APP_HOME_ONLINEREWARDREADY]]);
  });

  test('the bankruptcy offer opens, survives a malformed update, and ends with a purchase', async () => {
    await receive(MsgId.EventCommonNotify, { event: 1, extra: '{"bankruptcyBenefitsStartSec":"9000"}' });
    // This text is not valid JSON. The 9000 from the first message has to stay, and no second
    // notice may follow.
    await receive(MsgId.EventCommonNotify, { event: 1, extra: '{' });
    expect([ModelLocator.shopFreeTime, notices.length]).toEqual([9000, 1]);
    await receive(MsgId.RewardReceivedMsgNotify, { productType: 2 });
    expect(ModelLocator.shopFreeTime).toBe(0);
  });

  test("a task finished in a newcomer's match refreshes the home page without a banner", async () => {
    ModelLocator.newPlayerGaming = true;
    // Progress of 1 out of 2 is unfinished and sends nothing, so the single refresh comes from the
    // 2 out of 2 that follows.
    await receive(MsgId.PopupMsgNotify, { popupType: 8, content: '{"currentValue":1,"targetValue":2}' });
    await receive(MsgId.PopupMsgNotify, { popupType: 8, content: '{"currentValue":2,"targetValue":2}' });
    expect([noticeNames(), neighbours.popups.open.mock.calls]).toEqual([[Home.APP_HOME_REFRESHTASKMINI], []]);
  });
});

test("a banner's content keeps only the fields that have their type", async () => {
  await receive(MsgId.PopupMsgNotify, { popupType: 5, content: '{"toUserId":8,"nickname":{},"avatar":null}' });
  // The strict comparison also fails on a key that is present but undefined, so the two rejected
  // fields must be absent altogether.
  expect(neighbours.popups.open.mock.calls[0]?.[1].content).toStrictEqual({ toUserId: 8 });
});

describe('match orders', () => {
  // Reads the screen opened last at the moment of the call, so it must be called again after each
  // order.
  const prompt = () => screens.opened.at(-1)?.[1] as PromptConfig;

  test('outside the hall an order only vibrates', async () => {
    await receive(MsgId.DispatchOrderPushNotify, { entranceId: '10001', dispatchType: 0 });
    expect([neighbours.phone.vibrate.mock.calls, screens.opened]).toEqual([[[500]], []]);
  });

  test('a dispatched order is answered either way, a direct request only when accepted', async () => {
    screens.shown.add(UIID.Hall);
    ModelLocator.userId = '7';
    http.reply('/game/handleDispatchOrder');
    await receive(MsgId.DispatchOrderPushNotify, { dispatchId: 'd1', entranceId: '10001', dispatchType: 0 });
    expect(prompt()).toMatchObject({ content: 'Do you want to join a new match?', okWord: 'Accept' });
    prompt().okFunc?.();
    await receive(MsgId.DispatchOrderPushNotify, {
      dispatchId: 'd2',
      entranceId: '20003',
      dispatchType: 1,
      fromUserId: '8',
    });
    expect(prompt().content).toBe('A user has sent you a Crush game invite.');
    // The same prompt is first declined and then accepted. Since a single request for `d2`
    // follows, the refusal of a direct request sends nothing.
    prompt().cancelFunc?.();
    prompt().okFunc?.();
    expect(http.requests.map(({ path, params }) => [path, params])).toEqual([
      ['/game/handleDispatchOrder', { action: 1, dispatchId: 'd1', userId: '7' }],
      ['/game/acceptMatch', { dispatchId: 'd2', entranceId: '20003', fromUserId: '8' }],
    ]);
    expect(veltro.storage.get('MatchRecord')).toBe('{"orders":true}');
  });
});

describe('friends and chat', () => {
  // Too large for an exact number: as a double it would become 90071992547409936. A channel that
  // passes through `Number` anywhere would fail the comparison.
  const LONG_CHANNEL = '90071992547409931';
  // A complete private text message. The extra fields are spread last, so a test can replace a
  // field or blank it with undefined. The accented letter shows that the bytes are decoded as
  // UTF-8.
  const said = (messageType: number, more: ImMessage = {}): ImMessage => ({
    conversationId: LONG_CHANNEL,
    messageType,
    chatType: 0,
    sender: { userId: '1' },
    receiver: { userId: '2' },
    content: new TextEncoder().encode('héllo'),
    inviteMessageData: { roomId: 'r' },
    ...more,
  });

  test('a friend request shows a card for 10 s and reloads the requests', async () => {
    http.reply('/friend/listApply', []);
    await receive(MsgId.AddFriendNotify, { applyId: 'a' });
    const card = { type: FriendInviteType.FRIEND_ASK, data: { applyId: 'a' }, deadline: testClock.now() + 10_000 };
    expect(neighbours.invitations.invitingMsg.mock.calls).toEqual([[card]]);
    expect(notices).toEqual([[Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST, []]]);
  });

  test('what a message calls for is read again, although an answer is on its way', async () => {
    const [requests, dots] = [http.hold('/friend/listApply'), http.hold('/index/redPoint')];
    // The second round arrives while both answers of the first are held. Each handled message
    // marks the running requests as possibly outdated, so the second round must ask again instead
    // of sharing their answers.
    for (const _twice of [1, 2]) {
      await receive(MsgId.AddFriendNotify, {});
      await receive(MsgId.RedPointMsgNotify, {});
    }
    requests[0]?.([]);
    dots[0]?.({});
    await run();
    expect([requests.length, dots.length]).toEqual([2, 2]);
  });

  test("a friend's presence reorders the cached list; a stranger's changes nothing", async () => {
    const friend = (userId: string, onlineStatus: number) => ({
      userId,
      onlineStatus,
      nickname: '',
      avatar: '',
      presetAvatar: 0,
      frameId: 0,
    });
    // The cache keeps ids as text while the message brings a number, so the match has to be made
    // across the two types.
    Apps.httpProxy.friends = { friends: [friend('1', 2), friend('2', 3)], friendsLimit: 9 };
    await receive(MsgId.FriendStatusNotify, { userId: 5, status: 1 });
    await receive(MsgId.FriendStatusNotify, { userId: 2, status: 1 });
    expect([Apps.httpProxy.friends.friends, notices.length]).toEqual([[friend('2', 1), friend('1', 2)], 1]);
  });

  // The last row has a type without an entry of its own and falls back to plain text.
  test.each([
    [1, { MsgType: MsgType.String, Content: 'héllo' }],
    [2, { MsgType: MsgType.ShareHero, Data: { roomId: 'r' } }],
    [3, { MsgType: MsgType.Emoji, Content: 'héllo', FontSize: 50 }],
    [99, { MsgType: MsgType.String, Content: 'héllo' }],
  ])('a chat message of wire type %i keeps its exact channel', async (messageType, body) => {
    await receive(MsgId.ChatNotify, { imMessage: said(messageType) });
    const record = { ChatChannelID: LONG_CHANNEL, UID: 1, ToUID: 2, Time: testClock.now(), ...body };
    expect(neighbours.chat.OnChatMsg.mock.calls).toMatchObject([[record]]);
  });

  test('batches are merged by conversation, and one bad message does not lose the others', async () => {
    // The first message is of the crush kind, which sets the third argument below to true. The
    // second has no sender and is dropped, so one record remains. The other conversation is empty
    // and never reaches the store.
    const offlineMessage = [said(1, { chatType: 3 }), said(1, { sender: undefined })];
    await receive(MsgId.PullOfflineMessagesNotify, { offlineMessage: [{ conversationId: '12', offlineMessage }, {}] });
    await receive(MsgId.GetHallRecentMessagesNotify, {});
    await receive(MsgId.GetHallRecentMessagesNotify, { messages: [said(1, { chatType: 1 })] });
    expect(neighbours.chat.OnChatMsgs.mock.calls).toMatchObject([
      ['12', [{}], true, false],
      ['0', [{}], false, false],
    ]);
    // The mocked store returns nothing, so the records count as new and are announced. The hall
    // message without a list sends no notice at all.
    expect(noticeNames()).toEqual([
      Hall.APP_HALL_ON_CHAT_MSG,
      Hall.APP_HALL_ON_CHAT_MSG,
      Hall.APP_HALL_UPDATE_REDPOINT,
    ]);
  });

  test("a match's history keeps the last 50 texts and no emoji", async () => {
    for (let index = 0; index <= 50; index++)
      await receive(MsgId.GameRoomChatNotify, { messageType: 1, fromFrameId: index });
    await receive(MsgId.GameRoomChatNotify, { messageType: 3 });
    const { chatHistory } = ModelLocator;
    // Texts 0 to 50 are 51, so number 0 falls out and number 1 leads. All 51 and the emoji are
    // announced, which makes 52 notices.
    expect([chatHistory.length, chatHistory[0]?.fromFrameId, notices.length]).toEqual([50, 1, 52]);
  });
});
