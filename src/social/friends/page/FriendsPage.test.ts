/*
 * Drives the social page through taps, notices and server events, and reads back which markers,
 * content and dots can be seen. Most checks go through `page()`, which sums up the page as a list
 * of names, or `marks()`, which does so for the dots and the gold button. The tests pin down which
 * tab opens, that late content never lands on a newer choice, and when a dot is cleared or comes
 * back. Since content loads asynchronously, each step runs the clock before it looks.
 */
import { describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { ChatType, pairChannelId } from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { FRIENDS_LIST, MORE_FRIENDS } from '@/ui/hall/wayfinding';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  run,
  showView,
  startUi,
  tap,
  tapOn,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { ChatUtility } from '../../chat/ChatUtility';
import { showConversation, showMessageList } from '../../chat/openConversation';
import { robot } from '../friends.fixture';
import { RelatedFriendsView } from './FriendsView.layout';
import { enterSocialPage, SETTLE_SECONDS } from './socialPage.fixture';

/**
 * Each name fits into `on…State`. The two titles stand before the tabs, so `page()` lists the
 * title first, then the tab, the content and the strip.
 */
const MARKERS = ['Chat', 'Friends', 'Public', 'Message', 'Facebook', 'Friend', 'More'];

/** The marked title and tab, what the content area holds, and the marquee's strip if it shows. */
const page = () => [
  ...MARKERS.filter((name) => isVisible(`on${name}State`)),
  ...findNode('FriendsPage/contMc').children.map(({ name }) => name),
  ...(isVisible('FriendsPage/lampNode') ? ['strip'] : []),
];

const PUBLIC = ['Chat', 'Public', 'ChatRoom', 'strip'];
const MESSAGES = ['Chat', 'Message', 'MessageList'];

/**
 * A session holds ids as strings, a conversation as numbers, hence the plus signs.
 */
const talkTo = (userId: string, partnerId: string) =>
  showConversation({ sender: { userId: +userId }, receiver: { userId: +partnerId }, chatType: ChatType.PrivateChat });

describe('the tabs', () => {
  // Sub-page 1 stands for a conversation, but none is handed over here. It must then fall back to
  // the public chat, just as the unknown 7 does.
  it.each([
    [MORE_FRIENDS, ['Friends', 'More', 'MoreFriend']],
    [-1, ['Friends', 'Friend', 'FriendList']],
    [1, PUBLIC],
    [7, PUBLIC],
  ])('open by the sub-page %i, without a conversation', async (pageSub, shown) => {
    await enterSocialPage({ pageSub });
    expect(page()).toEqual(shown);
  });

  it('begin at the right in Arabic, as do the titles above them', async () => {
    await enterSocialPage({ pageSub: 1, language: 'ar' });
    const inOrder = ['Titles/chatBtn', 'Titles/friendsBtn', 'publicBtn', 'messageBtn'];
    // The layout puts the chat title at -120 and the message tab at 170; in Arabic the signs are
    // reversed.
    expect(inOrder.map((name) => Math.sign(findNode(name).x))).toEqual([1, -1, 1, -1]);
  });

  it('follow taps and notices, and stay as they are at a tap on the current one', async () => {
    const { userId } = await enterSocialPage({
      before: (session) => session.controls.makeFriends(session.userId, robot(1)),
    });
    // Kept to prove that a tap on the current title or tab rebuilds nothing: choosing a tab
    // destroys all children of the content area, and this node would no longer be valid.
    const list = findNode('FriendList');
    for (const current of ['friendsBtn', 'friendTop/friendBtn']) await tapOn(current);
    expect(list.isValid).toBe(true);
    await tapOn('itemFriend/chatBtn');
    expect(page()).toEqual(['Chat', 'Message', 'ChatRoom']);
    // The public chat and a private one both show as `ChatRoom`, so only the channel and the
    // receiver tell whose conversation it is.
    expect(ChatUtility.Instance.ChatRoomInfo).toMatchObject({
      ChatChannelID: pairChannelId(userId, robot(1)),
      Receiver: { nickname: 'Amira' },
    });
    showMessageList(VirtualViewListItemType.MessageListItem);
    await run(0.3);
    expect(page()).toEqual(MESSAGES);
    await tapOn('publicBtn');
    expect(page()).toEqual(PUBLIC);
    // The hall's home is hidden by its opacity while the page covers it, and must be back at 255
    // after leaving. The mediator must be gone by then, since its presence tells the rest of the
    // game that the page is open.
    const beneath = findNode('homeMc').opacity;
    await tapOn('menuHome');
    expect([beneath, findNode('homeMc').opacity, Apps.facade.hasMediator('FriendsPageMediator')]).toEqual([
      0,
      255,
      false,
    ]);
  });

  // The banner is tapped while another screen lies over the page. That screen has to close, and
  // the page beneath has to turn from the friends to the conversation.
  it('show the conversation of a banner that came up in a lobby above them', async () => {
    const { controls, userId } = await enterSocialPage();
    await openScreen(UIID.VIP);
    controls.sayTo(robot(1), userId, 'Hello');
    await run(1);
    await tapOn('viewBtn');
    await run(SETTLE_SECONDS);
    expect([veltro.gui.has(UIID.VIP), page()]).toEqual([false, ['Chat', 'Message', 'ChatRoom']]);
  });

  it('place only the latest choice', async () => {
    const { userId } = await enterSocialPage({ pageSub: 7 });
    // Two conversations are chosen with no time between them. The room loaded for the first must
    // be thrown away on arrival, or the content area would hold two.
    for (const partner of [robot(1), robot(2)]) talkTo(userId, partner);
    await run(0.3);
    expect(page().filter((name) => name === 'ChatRoom')).toHaveLength(1);
    talkTo(userId, robot(3));
    tap(findNode('friendsBtn'));
    await run(SETTLE_SECONDS);
    expect(page()).toEqual(['Friends', 'Friend', 'FriendList']);
    // The public chat is left before its room has loaded. Its late arrival must neither add the
    // room nor bring up the strip, which is why the expected list ends with the message list.
    for (const button of ['Titles/chatBtn', 'messageBtn']) tap(findNode(button));
    await run(0.3);
    expect(page()).toEqual(MESSAGES);
  });

  it.each([
    [FRIENDS_LIST, '/friend/list', 'FriendListItem'],
    [MORE_FRIENDS, '/friend/recommend', 'MoreFriendItem'],
  ] as const)('that opened empty fill once the line is back: %i', async (pageSub, path, row) => {
    const { controls } = await enterSocialPage({
      pageSub,
      // The cut has no limit of times, so the tab stays empty until `restore()`. The reload must
      // then fill the open tab without another tap.
      before: (session) => session.controls.failPath(path, { network: 'cut' }),
    });
    expect(isVisible(row)).toBe(false);
    controls.restore();
    void veltro.gui.reload();
    await run(SETTLE_SECONDS);
    expect(isVisible(row)).toBe(true);
  });

  it('count a public message only while another tab is open', async () => {
    await enterSocialPage({ pageSub: 7 });
    // Sets the mark, lets the notice run through the mediator to the page, and reads the mark
    // again. With the public tab open the page has cleared it by then, giving 0; with the messages
    // open it stays 1.
    const arrive = () => {
      PromptRed.Ins.RedChatPublic = 1;
      Apps.facade.sendNotification(Notices.Hall.APP_HALL_UPDATE_REDPOINT);
      return PromptRed.Ins.RedChatPublic;
    };
    expect(arrive()).toBe(0);
    await tapOn('messageBtn');
    expect(arrive()).toBe(1);
  });

  // While the page is open it sets the menu's count to 0 and leaves the chat's own alone. On
  // closing it copies the chat's count back, so letters that are still unread call from the menu
  // again.
  it('leave no dot on the menu for letters, whose own dot stays, until the player leaves without reading them', async () => {
    await enterSocialPage({ pageSub: 7, before: ({ controls, userId }) => controls.sayTo(robot(1), userId, 'Hello') });
    expect([isVisible('socialRedNor'), isVisible('messageRed')]).toEqual([false, true]);
    await tapOn('menuHome', SETTLE_SECONDS);
    expect(isVisible('socialRedNor')).toBe(true);
  });
});

/**
 * In this order: the dot on the friends title, the dot on the hall's menu, and the gold button.
 */
const marks = () => ['friendsRed', 'friendRedNor', 'goldReceiveBtn'].map((name) => isVisible(name));

// A request can be settled by accepting it or by asking the same player in return. Either way it
// must leave the list of requests and clear both dots, and gold that arrives later must still
// light all three marks.
it.each([
  ['answered on its card', () => tapOn('acceptBtn')],
  ['met by the player’s own', () => void Apps.httpProxy.addFriend(robot(2))],
])('forgets a request that was %s, and offers the gold that comes next', async (_how, settle) => {
  const { controls, userId } = await enterSocialPage({
    pageSub: 7,
    before: ({ controls, userId }) => controls.makeFriends(userId, robot(1)),
  });
  controls.askFriendship(robot(2), userId);
  await run(SETTLE_SECONDS);
  void settle();
  await run(2 * SETTLE_SECONDS);
  expect([marks(), PromptRed.Ins.applyFriends]).toEqual([[false, false, false], []]);
  controls.sendFreeGold(robot(1), userId);
  await run(SETTLE_SECONDS);
  expect(marks()).toEqual([true, true, true]);
});

it('marks a request and offers gold that come while the player chats, until the friend list has shown them', async () => {
  const { controls, network, userId } = await enterSocialPage({
    pageSub: 7,
    before: ({ controls, userId }) => controls.makeFriends(userId, robot(1)),
  });
  controls.askFriendship(robot(2), userId);
  await run(SETTLE_SECONDS);
  // A request alone lights the two dots but does not bring up the gold button.
  expect(marks()).toEqual([true, true, false]);
  controls.sendFreeGold(robot(1), userId);
  await run(SETTLE_SECONDS);
  expect(marks()).toEqual([true, true, true]);

  // What the server told before it heard of the look does not bring them back.
  network.latencyMs = 300;
  // With 300 ms of latency this reading is still under way when the tap opens the friend list and
  // the marks are acknowledged.
  Apps.redProxy.redPoint();
  await tapOn('friendsBtn', 2 * SETTLE_SECONDS);
  // Looking at the list clears the dots, while the gold stays on offer until it is collected.
  expect(marks()).toEqual([false, false, true]);
});

it('offers the gold that friends have sent, keeps it on offer after a refusal, and pays once', async () => {
  const { controls } = await enterSocialPage({
    before({ controls, userId }) {
      controls.makeFriends(userId, robot(1));
      controls.sendFreeGold(robot(1), userId);
    },
  });
  // The count behind the dots is already acknowledged here, yet the button is offered: it goes by
  // a separate question to the server about waiting gold.
  expect(PromptRed.Ins.RedPoint.friendPoint.remainTimes).toBe(0);
  controls.failPath('/friend/receiveFreeCoin', { code: 409, message: 'Later', times: 1 });
  await tapOn('goldReceiveBtn');
  expect(toasts()).toEqual(['Later']);
  // Two taps follow each other without a wait. One reward screen, a balance of 5100 and a hidden
  // button show that the gold was paid only once.
  tap(findNode('goldReceiveBtn'));
  await tapOn('goldReceiveBtn');
  expect([openScreens(), Monetary.Ins.coin, isVisible('goldReceiveBtn')]).toEqual([
    ['Hall', 'RewardPopUp'],
    5100,
    false,
  ]);
});

// The chat title starts out checked, so choosing the other one must also uncheck it.
it('the plain frame has one title chosen at a time', async () => {
  await startUi();
  const { chatTog, buddiesTog } = await showView(RelatedFriendsView);
  await tapOn(buddiesTog);
  expect([isVisible('On', chatTog), textsOf(findNode('On', buddiesTog))]).toEqual([false, ['Game buddies']]);
});
