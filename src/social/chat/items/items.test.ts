/*
 * Checks the bodies of chat messages against scripted server replies. Before each test startChat()
 * sets up the client and a spy takes the place of the page proxy's openRoom, so a successful join
 * ends as an entry in entered instead of a game screen. show() delivers messages and opens their
 * conversation, while reuse() hands a body another message directly. The card tests script replies
 * by path, tap, and compare what was sent, shown and stored.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { Button, instantiate, RichText } from '@/engine';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { type ChatMsg, ChatType, MsgType } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { pretendScreens } from '@/net/testing/spies';
import type { Scripted } from '@/startup/testing/scriptedClient';
import { emojiTag } from '@/ui/chat/chatMarkup';
import { findNode, findNodes, isVisible, run, tapOn, textOf, textsOf, toasts, viewOf } from '@/ui/testing/startUi';
import { ChatUtility } from '../ChatUtility';
import { AMIRA, arrive, between, line, OMAR, roomInvitation, tournamentInvitation } from '../chat.fixture';
import { ChatRoom } from '../room/ChatRoom';
import { ME, openRoom, startChat } from '../testing/chatBench';
import { InviteMsgChatItem } from './InviteMsgChatItem';
import { PAGE_BODIES, POP_UP_BODIES } from './items.layout';
import { NormalStringChatItem } from './NormalStringChatItem';
import { RelatedChatItemTextOther, RelatedChatItemTextSelf, RelatedChatNew } from './olderChat.layout';
import type { SubChatItemBase } from './SubChatItemBase';

/**
 * Entrance ids from the tables. The account of these tests cannot pay for COSTLY, which is what
 * sends it to the shop.
 */
const [FREE_FOR_TWO, FREE_FOR_FOUR, COSTLY] = ['40001', '40003', '30005'];
const REFRESH = '/game/v2/batchQueryRooms';
const SITTER = { nickname: '', avatar: '', presetAvatar: 0, frameId: 0, readyStatus: 0, isMaster: false };
let net: Scripted;
let entered: unknown[][];

beforeEach(async () => {
  net = await startChat();
  // This is the spy's own list of calls, so it goes on growing during the test without being read
  // again.
  entered = vi.spyOn(Apps.pageProxy, 'openRoom').mockImplementation(() => {}).mock.calls;
});

/**
 * The messages arrive before the room opens, and the first one decides the type of chat.
 */
async function show(...messages: ChatMsg[]): Promise<void> {
  arrive(...messages);
  await openRoom(messages[0]?.ChatType, AMIRA);
}

/**
 * The room on screen is handed over as the body's room, so a room must have been opened before.
 */
const reuse = (item: SubChatItemBase, Data: ChatMsg) => item.Init(viewOf(ChatRoom), { Data, ShouldShowTime: false });
/**
 * Amira alone sits in it, which is why the tests below start from one avatar.
 */
const invitation = (roomId = '123456', entranceId = FREE_FOR_FOUR) =>
  line(AMIRA, '', { ...between(AMIRA), ...roomInvitation(roomId, entranceId, AMIRA) });
const seated = () => findNodes('Occupant/AvatarView').length;

/**
 * The empty id in the middle is a free place. seatsOf() drops it, so these three entries seat two
 * players.
 */
function answerLookUp(entranceId = FREE_FOR_FOUR): void {
  const playerList = [AMIRA, '', OMAR].map((userId) => ({ ...SITTER, userId }));
  net.http.reply('/seat/room/info', { roomId: '123456', entranceId, playNo: '1', gameStatus: 0, playerList });
}

describe('a bubble', () => {
  test.each([
    [PAGE_BODIES, 346, 200],
    [POP_UP_BODIES, 300, 130],
  ])(
    'of layout %# wraps at its width, and forgets the side and size of the message before',
    async (bodies, widest, x) => {
      await openRoom();
      const item = instantiate(bodies.NormalStringMsgPrefab).getOrAddComponent(NormalStringChatItem);
      const { ChatBg: bubble, RichText: text } = item;
      // Nine emoji at size 50 are too wide for one line in either layout. The bubble is then the
      // widest text plus 40 of padding, and the line height is 50 plus 4.
      reuse(item, line(ME, emojiTag(1).repeat(9), { FontSize: 50 }));
      expect([bubble.x, bubble.scale_x, bubble.w, text.lineHeight, item.ReportNode.active]).toEqual([
        x,
        -1,
        widest + 40,
        54,
        false,
      ]);
      // An empty text from the other side shows that nothing is left over: the size is back at 28,
      // the bubble at its least width of 64, and the height is one line of 32 plus 40 of padding.
      reuse(item, line(AMIRA, ''));
      expect([bubble.x, bubble.scale_x, bubble.w, text.fontSize, item.GetHeight()]).toEqual([-x, 1, 64, 28, 72]);
    },
  );

  test('shows markup and unknown kinds as plain words, and reports only a known sender', async () => {
    // The chat knows no user 404, so that message stands for a sender who cannot be reported.
    await show(line(404, '<size=99>big</size>', { MsgType: 77 as MsgType }), line(AMIRA, 'rude'));
    expect(
      findNodes('RichText')
        .map((node) => node.getComponent(RichText)?.plainText)
        .sort(),
    ).toEqual(['<size=99>big</size>', 'rude']);
    const { opened } = pretendScreens();
    // Both buttons are tapped, yet a single dialog opens, the one for Amira.
    for (const button of findNodes('BtnReport')) await tapOn(button);
    expect(opened).toEqual([[UIID.ReportDialog, { userId: AMIRA, nickname: 'Amira' }]]);
    // One of the two bubbles now carries an official message and loses its button, so one button
    // remains.
    reuse(viewOf(NormalStringChatItem), line(AMIRA, 'news', { ChatType: ChatType.official }));
    expect(findNodes('BtnReport')).toHaveLength(1);
  });
});

// A card from the player names the opponent in ToUID, and a card from Amira names her as its
// sender. Either way the invitation must go to Amira.
test.each([ME, AMIRA])('the play card that %i sent invites the other party', async (sender) => {
  net.http
    .reply('/game/room/invitePlay', { roomId: '123456' })
    .reply('/seat/join', { roomId: '123456', entranceId: FREE_FOR_TWO });
  await show(line(sender, '', { ...between(AMIRA), MsgType: MsgType.Play, ToUID: sender === ME ? AMIRA : ME }));
  expect(isVisible('UserInfoGroup')).toBe(false);
  await tapOn('PlayBtnSpr');
  expect(entered).toEqual([[{ roomId: '123456', entranceId: FREE_FOR_TWO, invite: `${AMIRA}`, fromPlayMsg: '1' }]]);
  // The button must be ready for another tap once the first has run its course.
  expect(findNode('PlayBtnSpr').getComponent(Button)?.interactable).toBe(true);
});

describe('a room’s card', () => {
  test('seats a player who can pay, by Join or by a seat', async () => {
    net.http.reply('/seat/join', { roomId: '123456', entranceId: FREE_FOR_FOUR });
    await show(invitation());
    expect([textsOf('ChatBg'), seated()]).toEqual([['Private Room', 'Blitz', '0', 'Join'], 1]);
    answerLookUp();
    await tapOn('JoinBtn');
    // Called directly instead of through a tap. The seat's index is not part of the request, so
    // both ways in leave the same entry.
    await viewOf(InviteMsgChatItem).onClickSeatBtn(1);
    expect(entered).toEqual([1, 2].map(() => [{ roomId: '123456', entranceId: FREE_FOR_FOUR }]));

    // The card still names the free entrance, but the look-up now names the costly one. The shop
    // opens and no third room is entered, so it is the look-up that counts.
    answerLookUp(COSTLY);
    const { opened } = pretendScreens();
    await tapOn('JoinBtn');
    expect([opened[0]?.[0], entered.length]).toEqual([UIID.ShopQuick, 2]);
  });

  test('takes one seat, however often Join is tapped', async () => {
    await show(invitation());
    answerLookUp();
    // The request is held open so that the second tap falls while the first is still being
    // handled.
    const seats = net.http.hold('/seat/join');
    for (const _twice of [1, 2]) await tapOn('JoinBtn');
    seats[0]?.({ roomId: '123456', entranceId: FREE_FOR_FOUR });
    await run(0.1);
    expect([seats.length, entered.length]).toEqual([1, 1]);
  });

  const [NO, UNSTABLE] = ['Not now', expect.stringMatching(/unstable/i)];
  // After the script come whether the card expires, how many avatars show, and the toasts. An
  // expired card shows none because its row of seats is hidden. Taken seats show two, since the
  // players from the look-up replace the single one of the invitation. The remaining cases keep
  // the one they had.
  test.each([
    ['a refused look-up', () => net.http.refuse('/seat/room/info', 409, NO), true, 0, [NO, 'Failed to join room']],
    ['an unanswered look-up', () => net.http.drop('/seat/room/info'), false, 1, [UNSTABLE]],
    ['a closed room', () => net.http.refuse('/seat/join', 40004, NO), true, 0, [NO]],
    ['a match under way', () => net.http.refuse('/seat/join', 40005, NO), true, 0, [NO]],
    ['taken seats', () => net.http.refuse('/seat/join', 40011, NO), false, 2, [NO]],
    ['any other refusal', () => net.http.refuse('/seat/join', 409, NO), false, 1, [NO]],
    ['an unanswered join', () => net.http.drop('/seat/join'), false, 1, [UNSTABLE]],
  ])('after %s', async (_, script, expired, seats, words) => {
    // An unanswered join goes on for a while.
    onTestFinished(forgetAccount);
    await show(invitation());
    answerLookUp();
    // Runs after the good look-up has been scripted, so that a case about the look-up can override
    // it while the others leave it in force.
    script();
    await tapOn('JoinBtn', 1.3);
    expect([isVisible('InvalidNode'), seated(), entered]).toEqual([expired, seats, []]);
    expect(toasts()).toEqual(words);

    const chat = ChatUtility.Instance;
    // Saving and loading again proves that the expiry reached the stored message and not just the
    // card on screen.
    chat.SaveChatData();
    chat.Init();
    expect(Boolean(chat.ChatDatas.get(`${ME}${AMIRA}`)?.[0]?.Param?.invalid)).toBe(expired);
  });

  test('gives a late refusal to the invitation that was tapped', async () => {
    const [tapped, next] = [invitation(), invitation('654321')];
    await show(tapped);
    const held = net.http.hold('/seat/room/info');
    net.http.refuse('/seat/join', 40004);
    await tapOn('JoinBtn');
    // The body changes hands while the look-up of the first invitation is still pending. The
    // refusal that follows must mark the tapped message and leave the card on screen untouched.
    reuse(viewOf(InviteMsgChatItem), next);
    held[0]?.({ roomId: '123456', entranceId: FREE_FOR_FOUR, playNo: '1', gameStatus: 0, playerList: [] });
    await run(0.1);
    expect([tapped.Param, next.Param, isVisible('InvalidNode')]).toEqual([{ invalid: true }, undefined, false]);
  });

  // Each case breaks another condition of joinableRoomId: no data, an entrance that is not in the
  // tables, no room id, and an expiry already noted. The second also names more players than the
  // card has seats, which it has to bear when it is drawn.
  test.each<Partial<ChatMsg>>([
    { Data: undefined },
    roomInvitation('123456', '99999', 1, 2, 3, 4, 5, 6),
    roomInvitation('', FREE_FOR_TWO),
    { Param: { invalid: true } },
  ])('with %j leads nowhere', async (flaw) => {
    await show({ ...invitation(), ...flaw });
    await tapOn('JoinBtn');
    // No look-up was sent, so the tap ended at the card itself.
    expect(net.http.sentTo('/seat/room/info')).toEqual([]);
  });
});

describe('a tournament’s card', () => {
  const { getTournamentConfig, tournamentSearch } = Routing.apis;
  const reply = (path: string, data: unknown) =>
    net.http.respond(path, () => ({ status: 200, body: JSON.stringify({ code: 200, data }) }));

  // The cases are a list with a first prize, an empty list, a reward that is broken JSON, and a
  // kind that the configuration lacks, since it holds only the id 1.
  test.each([
    ['[9000,100]', '1', '9000'],
    ['[]', '1', ''],
    ['[9000', '1', ''],
    ['[9000]', '2', ''],
  ])('with the prizes %s of kind 1, and itself of kind %s, promises %j', async (reward, kind, prize) => {
    reply(getTournamentConfig, [{ id: 1, reward }]);
    await show(line(AMIRA, '', tournamentInvitation('77', kind)));
    expect([textOf('playerTxt'), textOf('numTxt')]).toEqual(['3/8', prize]);
  });

  test('opens the details of the room that the search finds', async () => {
    await show(line(AMIRA, '', tournamentInvitation('77')));
    const { opened } = pretendScreens();
    // The search is refused first and answered afterwards on the same card, so the test also shows
    // that a failure does not block the button.
    net.http.refuse(tournamentSearch, 409, 'No such tournament');
    await tapOn('joinBtn');
    expect([toasts(), opened]).toEqual([['No such tournament'], []]);
    reply(tournamentSearch, { tournamentRoomList: [{ tournamentRoomId: 77, tournamentId: 1, tournamentPlayNo: 5 }] });
    await tapOn('joinBtn');
    expect([opened, Apps.raceRoomListProxy.CurRoomDataDetaile?.tournamentRoomId]).toEqual([
      [[UIID.RaceRoomDetaile]],
      77,
    ]);
  });
});

describe('the refresh of the cards', () => {
  const asked = () => net.http.sentTo(REFRESH).length;

  beforeEach(() => {
    ModelLocator.defaultInitCfg.obtainPublicChatConfig = { obtainSwitchFlag: 1, updateRoomTimeBase: 1 };
  });

  test('brings seats and counts, outlasts a failure, and asks no more for what is gone', async () => {
    await show(invitation(), line(AMIRA, '', { ...between(AMIRA), ...tournamentInvitation('77') }));
    net.http.drop(REFRESH);
    // Nothing may be asked within 4.8 seconds of opening, and the first request must have gone out
    // by 5.1.
    await run(4.8);
    expect(asked()).toBe(0);
    await run(0.3);
    // The lost request changes nothing that the player can see: the seat stays and no toast
    // appears.
    expect([net.http.sentTo(REFRESH), seated(), toasts()]).toMatchObject([
      [{ roomIdList: [123456], tournamentRoomIdList: [77] }],
      1,
      [],
    ]);

    const tournamentRoomList = [{ tournamentRoomId: 77, tournamentId: 1, playerNum: 5, playerLimit: 8 }];
    // The second round sends an empty list of players. It counts as no news, so the two avatars of
    // the first round must stay.
    for (const playerList of [[{ userId: AMIRA }, { userId: OMAR }], []]) {
      net.http.reply(REFRESH, { roomList: [{ roomId: 123456, playerList }], tournamentRoomList });
      await run(1.1);
      expect([seated(), textOf('playerTxt')]).toEqual([2, '5/8']);
    }
    // The reply now names neither room, which expires both cards. The total is 4: one request
    // lost, two answered in the loop, and this one. Nothing more is asked in the rest of the four
    // seconds.
    net.http.reply(REFRESH, {});
    await run(4);
    expect([asked(), isVisible('InvalidNode'), isVisible('invalid'), isVisible('joinBtn')]).toEqual([
      4,
      true,
      true,
      false,
    ]);
  });

  test('slows down after ten requests until a touch, and sends one at a time', async () => {
    net.http.reply(REFRESH, { roomList: [{ roomId: 123456 }] });
    await show(invitation());
    // Had the pace stayed at about one request a second from the fifth second on, there would be
    // some 15 by now. Twelve shows that it slowed down after the tenth.
    await run(19.5);
    expect(asked()).toBe(12);
    // The touch brings the quick pace back, so two more requests fit into 2.5 seconds.
    await tapOn('ScrollView', 2.5);
    expect(asked()).toBe(14);

    // The first three seconds show that no second request goes out while one is unanswered. The
    // room is then taken off the screen before the reply comes, and the next three show that a
    // closed room does not start asking again.
    const held = net.http.hold(REFRESH);
    await run(3);
    viewOf(ChatRoom).node.removeFromParent();
    held[0]?.({});
    await run(3);
    expect(held).toHaveLength(1);
  });
});

// Reading a name or a path through each linked field fails if the link found no node, so this
// guards the names used in the layout.
test('the earlier chat view’s bindings find their nodes', () => {
  const [other, own, frame] = [RelatedChatItemTextOther, RelatedChatItemTextSelf, RelatedChatNew].map(instantiate);
  expect(other?.getComponent(RelatedChatItemTextOther)?.chat_other.name).toBe('chat_other');
  expect(own?.getComponent(RelatedChatItemTextSelf)?.chat_self.name).toBe('chat_self');
  expect(frame?.getComponent(RelatedChatNew)?.content.path).toBe('ChatNew/ScrollView/view/content');
});
