/*
 * Drives the chat room as a player would: messages come in through the fixtures or the scripted
 * socket, touches go through the UI helpers, and `run` moves the time on. The checks read what the
 * rows show, what the socket was sent and which screens are open. Lines that arrive before
 * `openRoom` are there when the room is built, while later ones go through its notifications. The
 * list comes first, then sending, then reconnection and the ways a room ends.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Button, clock, EditBox, Node, RichText, Sprite, Widget } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { ChatType, MsgType } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { pretendScreens } from '@/net/testing/spies';
import type { Scripted } from '@/startup/testing/scriptedClient';
import { emojiTag } from '@/ui/chat/chatMarkup';
import { ResCtrl } from '@/ui/res/ResCtrl';
import {
  drag,
  findNode,
  findRows,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  textsOf,
  typeInto,
  viewOf,
} from '@/ui/testing/startUi';
import { AMIRA, arrive, between, channelWith, choose, know, line, MINUTE, OMAR, PRIYA } from '../chat.fixture';
import { SubChatItemBase } from '../items/SubChatItemBase';
import { ME, openRoom, startChat } from '../testing/chatBench';
import { ChatItemComponent } from './ChatItemComponent';
import { ChatRoom } from './ChatRoom';
import { PlaceholderHistory } from './PlaceholderHistory';
import { timeMarker } from './timeMarker';

const { PrivateChat, CrushChat, official } = ChatType;
/**
 * Replaced before each test, so that nothing sent in one is counted in the next.
 */
let net: Scripted;

beforeEach(async () => {
  net = await startChat();
});

const rows = () => findRows('ChatItem');
/**
 * One text for each row that is laid out, not for each message: a long list yields just the
 * stretch around the view.
 */
const words = () => rows().map((row) => textOf(findNode('SubParent', row)));
const box = () => findNode('EditBox').getOrAddComponent(EditBox);
/**
 * A node without a button also counts as locked.
 */
const isLocked = (name: string) => !findNode(name).getComponent(Button)?.interactable;
const numbered = (count: number) => Array.from({ length: count }, (_, index) => line(AMIRA, `line ${index}`));
/**
 * The content goes out as bytes, so it is decoded into `text` to be compared as a string.
 */
const sent = () =>
  net.socket.sent(MsgId.Chat).map(({ content, ...rest }) => ({ ...rest, text: new TextDecoder().decode(content) }));

/**
 * Pulls the list down, towards older lines, then gives it half a second to settle before rows are
 * read.
 */
async function scrollUp(units = 500): Promise<void> {
  drag(findNode('ScrollView'), { x: 0, y: -units }, { rest: 0.3 });
  await run(0.5);
}

describe('the list', () => {
  test('marks the time every ten minutes from the last marker, and puts own lines on the right', async () => {
    await openRoom();
    expect(isVisible('NoMsg')).toBe(true);
    const at = (minutes: number) => ({ Time: clock.now() + minutes * MINUTE });
    // The line at minute 10 gets a marker because the last marker stands at 0; the line at 9, only
    // a minute before it, had none. Omar's line belongs to another channel and must not become a
    // fourth row.
    arrive(
      line(AMIRA, 'a', at(0)),
      line(ME, 'b', at(9)),
      line(AMIRA, 'c', at(10)),
      line(OMAR, 'elsewhere', between(OMAR)),
    );
    await run(0.1);
    expect([words(), isVisible('NoMsg')]).toEqual([['a', 'b', 'c'], false]);
    // With a precision of -1 the gap may differ from 13 by less than 5. It shows that a short list
    // sits at the foot of its area, not at the top.
    expect(findNode('ChatBg', rows().at(-1)).worldBounds.y - findNode('ListArea').worldBounds.y).toBeCloseTo(13, -1);
    expect(rows().map((row) => isVisible('TimeGoup', row))).toEqual([true, false, true]);
    expect(rows().map((row) => findNode('UserIcon', row).x)).toEqual([-270, 270, -270]);
  });

  test('puts what was missed before the newer lines, also for a reader further up', async () => {
    arrive(...numbered(40));
    await openRoom();
    arrive(line(OMAR, 'newest', { Time: clock.now() + 2 * MINUTE }));
    await run(1);
    await scrollUp();
    // This line comes in last but is a minute older than `newest`, so it has to be sorted in
    // before it. The button appears all the same, because the reader is not at the end.
    viewOf(ChatRoom).NotifyChatMsg([line(AMIRA, 'missed', { Time: clock.now() + MINUTE })]);
    await tapOn('NewMsg', 1.5);
    expect(words().slice(-2)).toEqual(['missed', 'newest']);
  });

  test('pads only the times of today', () => {
    const today = new Date(clock.now()).setHours(9, 5);
    // Months count from 0 in a `Date`, so the 1 stands for February and the marker reads 2001-2-3.
    expect([timeMarker(today), timeMarker(new Date(2001, 1, 3, 9, 5).getTime())]).toEqual(['09:05', '2001-2-3 9:5']);
  });

  // The two counts lie on either side of the room's limit of 10 entries below the laid-out rows:
  // one new line is scrolled to, thirty are jumped over.
  test.each([1, 30])('follows the newest, but stays put while %i come to a reader further up', async (count) => {
    arrive(...numbered(40));
    await openRoom();
    arrive(line(OMAR, 'followed'));
    await run(1);
    expect([words().at(-1), isVisible('NewMsg')]).toEqual(['followed', false]);

    await scrollUp();
    // Positions are compared and not just words, since even a small shift would disturb someone
    // who is reading.
    const before = rows().map((row) => row.worldPosition.y);
    arrive(...numbered(count - 1), line(OMAR, 'newest'));
    await run(1);
    expect([rows().map((row) => row.worldPosition.y), isVisible('NewMsg')]).toEqual([before, true]);
    await tapOn('NewMsg', 0.05);
    // After 0.05 seconds a jump has already arrived, while a scroll is still on its way. The
    // longer run below lets the scroll finish.
    expect(words().at(-1) === 'newest').toBe(count > 1);
    await run(1.5);
    expect([words().at(-1), viewOf(ChatRoom).ListLayout.IsScrollViewInBottom()]).toEqual(['newest', true]);
  });

  // Two lines leave a blank above them, and forty overflow the view. Each takes its own path when
  // the height changes, and both must end at the newest line.
  test.each([2, 40])('keeps the newest of %i lines in view when the room gets lower', async (count) => {
    arrive(...numbered(count));
    const room = await openRoom();
    room.getOrAddComponent(Widget).top = 200;
    await run(0.1);
    expect(viewOf(ChatRoom).ListLayout.IsScrollViewInBottom()).toBe(true);
  });

  test('shows a thousand messages with a few rows and bodies', async () => {
    // Every third message is a system line, so that rows have to swap bodies while they are
    // reused.
    const mixed = numbered(1000).map((one, index) => (index % 3 ? one : { ...one, MsgType: MsgType.System }));
    arrive(...mixed);
    const room = await openRoom();
    for (let pull = 0; pull < 12; pull++) await scrollUp(600);
    // The top row must have moved back by more than 50 lines, or the small counts below would
    // prove nothing about reuse.
    expect(Number(words()[0]?.slice('line '.length))).toBeLessThan(950);
    expect(room.getComponentsInChildren(ChatItemComponent).length).toBeLessThan(18);
    // The limit for bodies is higher than for rows because the pool keeps its spare ones under the
    // room's node too.
    expect(room.getComponentsInChildren(SubChatItemBase).length).toBeLessThan(24);
  });

  // One word without a break, 200 short lines, and 100 emoji in a row: too wide, too high, and
  // wide without any letters.
  test.each(['W'.repeat(500), 'ha\n'.repeat(200), emojiTag(3).repeat(100)])(
    'keeps a monstrous message %# inside its bubble, and scrolls past it',
    async (monster) => {
      arrive(line(AMIRA, 'before'), line(AMIRA, monster));
      await openRoom();
      const text = findNode('RichText', rows().at(-1)).getOrAddComponent(RichText);
      const bubble = findNode('ChatBg', rows().at(-1));
      expect(text.block.width).toBeLessThanOrEqual(346);
      // The bubble exceeds its text by exactly 40 both ways, so it has grown with the text and
      // nothing sticks out.
      expect([bubble.w - text.node.w, bubble.h - text.block.height]).toEqual([40, 40]);
      await scrollUp();
      expect(words()[0]).toBe('before');
    },
  );

  test('a reused row keeps nothing of its former sender, not even an icon that comes late', async () => {
    know(OMAR, 'Omar', { vipType: 1, rank: 3 });
    let arriveLate = () => {};
    const late = new Promise<null>((resolve) => {
      arriveLate = () => resolve(null);
    });
    // Holds back just the next load, which is the one for Omar's rank icon. Later loads run as
    // usual.
    vi.spyOn(ResCtrl.Ins.getRankMatchSprite, 'load').mockReturnValueOnce(late);
    const message = line(OMAR, 'hi');
    arrive(message);
    await openRoom();
    const replace = async (UID: number) => {
      // The same message ID makes this a replacement, so the row that showed Omar is filled again
      // for another sender.
      Apps.facade.sendNotification(Notices.Hall.APP_HALL_ON_CHAT_MSG_UPDATE, line(UID, 'edited', { ID: message.ID }));
      await run(0.1);
    };

    // Nobody is known under this id, so the row must fall back to the placeholder, with no name,
    // icons or avatar left over.
    await replace(404);
    expect([textsOf('UserInfoGroup'), words()]).toEqual([[], ['edited']]);
    expect(['UserIconN', 'VipIcon', 'RankIcon', 'AvatarView'].filter((name) => isVisible(name))).toEqual(['UserIconN']);
    await replace(AMIRA);
    // Omar's icon is released when the row already belongs to Amira. Her rank icon must stay.
    arriveLate();
    await run(0.1);
    expect(findNode('RankIcon').getComponent(Sprite)?.spriteFrame).toBe(
      ResCtrl.Ins.getRankMatchSprite('rm-dan-icon-2'),
    );

    const { opened } = pretendScreens();
    await tapOn('AvatarView');
    // The source is given because this message stands in the public channel.
    expect(opened).toMatchObject([[UIID.PlayerInfoNew, { viewedUserId: AMIRA, source: 'PublicChat' }]]);
  });

  test('takes older messages above those that show, from a source that ends after two loads', async () => {
    arrive(...numbered(20));
    await openRoom();
    const [before, history] = [words(), new PlaceholderHistory()];
    // Three loads are asked for at once, but together they yield ten messages, as the source has
    // run dry by the third.
    const loads = Promise.all([1, 2, 3].map(() => history.load('0')));
    await run(1);
    const older = (await loads).flat();
    viewOf(ChatRoom).InsertChatMsg(older);
    // Putting lines in above must not move what the reader sees, hence the same words as before.
    expect([older.length, words()]).toEqual([10, before]);
    for (let pull = 0; pull < 6; pull++) await scrollUp(600);
    // Older lines are given newest first, so the last of them becomes the top row. As the first
    // entry of the channel it carries a time.
    expect(rows()[0]?.getComponent(ChatItemComponent)?.ChatData).toEqual({ Data: older.at(-1), ShouldShowTime: true });
  });
});

describe('sending', () => {
  test('the button and the return key send, a touch elsewhere does not, and the hall has two cooldowns', async () => {
    await openRoom();
    // The box is still empty, so this tap must send nothing.
    await tapOn('SendBtn');
    typeInto('EditBox', 'one [emoji3]');
    // A touch beside the box ends the editing, which must neither send the words nor lose them.
    await tapOn('ScrollView');
    expect([sent(), box().string]).toEqual([[], 'one [emoji3]']);
    await tapOn('MessageBtn');
    EditBox.focused?.submit();
    // Sending text locks the message button alone. The emoji button has a cooldown of its own, and
    // the send button stays free here.
    expect(['MessageBtn', 'EmojBtn', 'SendBtn'].map(isLocked)).toEqual([true, false, false]);
    // Just over the cooldown of 3 seconds.
    await run(3.1);

    typeInto('EditBox', 'two ');
    await tapOn('EmojBtn');
    // An emoji goes out at once behind the typed words, so `two ` leaves in the same message and
    // the box ends up empty.
    await tapOn('EmojLayout/15');
    expect([isLocked('MessageBtn'), isLocked('EmojBtn'), isVisible('EmojGroup'), box().string]).toEqual([
      false,
      true,
      false,
      '',
    ]);
    // The typed tag still travels as text, type 1, whereas the emoji key makes the whole line type
    // 3.
    expect(sent()).toMatchObject([
      { conversationId: '0', chatType: 1, senderId: ME, receiverId: -1, messageType: 1, text: `one ${emojiTag(3)}` },
      { messageType: 3, text: `two ${emojiTag(15)}` },
    ]);
    await run(3);
    // Own lines show when the server sends them back, and here it has not, so the list is still
    // empty.
    expect([isLocked('EmojBtn'), words()]).toEqual([false, []]);
  });

  test('without a connection the words stay and no cooldown starts', async () => {
    await openRoom();
    ModelLocator.isConnectedServer = false;
    typeInto('EditBox', 'still here');
    // `send` gives up before it posts, so it neither empties the box nor starts the lock.
    await tapOn('SendBtn');
    expect([sent(), box().string, isLocked('MessageBtn'), openScreens()]).toEqual([
      [],
      'still here',
      false,
      ['GeneralDialog'],
    ]);
  });

  test('words that went into a dead line are back in the box after the reconnection, and no others', async () => {
    await openRoom(PrivateChat, AMIRA);
    for (const text of ['heard', 'lost']) {
      typeInto('EditBox', text);
      await tapOn('SendBtn');
    }
    // The server returns one of the two lines, which leaves `lost` as the one still unheard.
    arrive(line(ME, 'heard', between(AMIRA)));
    // The reload notes which lines are unheard at this moment and gives them 3 seconds to come
    // back.
    await veltro.gui.reload();
    await run(2.8);
    // Both lines are sent after the reload, so neither may be put back, not even the one that is
    // still without an answer.
    for (const text of ['delivered', 'on its way']) {
      typeInto('EditBox', text);
      await tapOn('SendBtn', 0.05);
    }
    arrive(line(ME, 'delivered', between(AMIRA)));
    expect(box().string).toBe('');
    // About 2.9 seconds have passed since the reload. This step crosses the 3 seconds, and the
    // words return to the empty box.
    await run(0.2);
    expect(box().string).toBe('lost');
  });

  test('the pop-up keeps its host when another conversation opens beneath it, and sends by its button alone', async () => {
    const host = 9_876_543_219;
    know(host, 'Host', { isCrush: 1 });
    choose(CrushChat, host);
    await openScreen(UIID.ChatRoomPopUp, { source: 2 });
    // This chooses another conversation while the pop-up is open. The pop-up took its own when it
    // was built and must go on with that.
    await openRoom(PrivateChat, AMIRA);
    arrive(line(host, 'read at once', between(host, CrushChat)), line(OMAR, 'unread', between(OMAR)));
    // No time is run in between: the host's line is cleared on arrival, without waiting for the
    // next regular glance. Omar's belongs to a channel that is not open and stays counted.
    expect([PromptRed.Ins.RedChatMessage, PromptRed.Ins.RedChatCrushMessage]).toEqual([1, 0]);

    typeInto('EditBox', 'for her');
    // Stands for the return key, which does not send in the pop-up.
    box().submit();
    expect(sent()).toEqual([]);
    await tapOn('SendBtn');
    expect(sent()).toMatchObject([{ conversationId: `${host}${ME}`, chatType: CrushChat, receiverId: host }]);
    expect(isLocked('MessageBtn')).toBe(false);
  });

  test('the official account can only be read', async () => {
    // The room hides its input bar for this chat type and lets the list take the place.
    await openRoom(official);
    expect([textOf('nickTxt'), isVisible('EditTool'), isVisible('battleBtn')]).toEqual([
      'Official Account',
      false,
      false,
    ]);
  });
});

test('an open conversation shows the lines missed during a reconnection once, as read and with no banner', async () => {
  await openRoom(PrivateChat, AMIRA);
  const conversationId = channelWith(AMIRA);
  const missed = {
    conversationId,
    messageId: '1',
    messageType: 1,
    sender: { userId: `${AMIRA}` },
    content: Buffer.from('missed'),
  };
  // The same message is pushed twice, as a repeated pull might do, and may give just one row.
  for (const _twice of [1, 2])
    net.socket.push(MsgId.PullOfflineMessagesNotify, {
      offlineMessage: [{ conversationId, offlineMessage: [missed] }],
    });
  await run(0.3);
  // The lines count as read because the room lies in front, and no screen opens to announce them.
  expect([words(), PromptRed.Ins.RedChatMessage, openScreens()]).toEqual([['missed'], 0, []]);
});

test('a room ends with its page, in the middle of a cooldown too', async () => {
  const page = new Node('Page');
  veltro.gui.ui.addChild(page);
  const room = await openRoom();
  typeInto('EditBox', 'bye');
  // Starts a cooldown whose timer is still pending when the page is switched off.
  await tapOn('SendBtn');
  page.addChild(room);
  page.active = false;
  // Longer than the 3 seconds of the cooldown, so a timer that outlived the room would go off
  // within the test.
  await run(4);
  expect([room.isDestroyed, Apps.facade.hasMediator('ChatRoomMediator')]).toEqual([true, false]);
});

// Source 1 is the hosts' message list, so there is a button back to it. From anywhere else the
// pop-up just closes and leaves no screen behind.
test.each([
  [1, ['CrushMessageList']],
  [2, []],
] as const)('the pop-up from source %i leaves for %j', async (source, screens) => {
  choose(CrushChat, PRIYA);
  await openScreen(UIID.ChatRoomPopUp, { source });
  expect(isVisible('panel/backBtn')).toBe(source === 1);
  await tapOn(source === 1 ? 'panel/backBtn' : 'panel/closeBtn');
  // Either way out must take the pop-up's mediator with it, or it would go on receiving notices
  // for a room that is gone.
  expect([openScreens(), Apps.facade.hasMediator('ChatRoom2Mediator')]).toEqual([screens, false]);
});
