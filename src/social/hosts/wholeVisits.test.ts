/** The real client among the stand-in's hosts. */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { TestPlayer } from '@standins/server/testing/TestPlayer';
import { expect, test } from 'vitest';
import { ProgressBar, ScrollView } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { hearNotices } from '@/net/testing/spies';
import { launchClient, relaunch, type Session } from '@/startup/testing/launchClient';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreens,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';
import { GRETA, NOOR } from './hosts.fixture';

/**
 * Starts a client with 50 diamonds and 5000 coins, opens the list of hosts and goes to the page of
 * the named one through her avatar. The sums in the tests that use it start from these balances.
 */
async function visit(name: string): Promise<Session> {
  const session = await launchClient({ account: { diamond: 50, coin: 5000, level: 20 } });
  await tapOn('crushBtn', 1);
  const card = findNodes('CrusherItem').find((one) => textsOf(one).includes(name));
  await tapOn(findNode('avatarBtn', card));
  return session;
}

const progress = () => findNode('progressBar2').getOrAddComponent(ProgressBar).progress;

/**
 * Plays a match out and leaves its result. Screens may come up before the result, so the newest
 * blackBgBtn is tapped on each check until nextBtn is visible.
 */
async function playAndReadOn(player: HeadlessPlayer): Promise<void> {
  await player.playToTheEnd();
  await runUntil(() => {
    const onward = findNodes('blackBgBtn').at(-1);
    if (onward) tap(onward);
    return isVisible('nextBtn');
  });
  await run(1);
  await tapOn('nextBtn', 1);
}

test('a paid match with a gift and a reload, one more game, and the way back to the hall', async () => {
  const session = await visit('Valeria');
  const player = new HeadlessPlayer(session);
  // One plan for the match by invitation and one for the game played again.
  for (const _twice of [1, 2]) session.controls.planMatch({ ...QUICK_WIN, turnSeconds: 60 });
  await tapOn('crushVoiceBtn', 1);
  // The greeting costs 100 coins, which takes 5000 to 4900, and shows no toast.
  expect([toasts(), Monetary.Ins.coin]).toEqual([[], 4900]);
  await tapOn('CrushRoom/crushPlayBtn');
  await runUntil(() => isVisible('playerView'));
  await run(3);
  veltro.gui.remove(UIID.RoundEvent);
  const notices = hearNotices();
  await tapOn('giftBtn', 1);
  // The match took 20 of the 50 diamonds. The gift took 100 coins, from 4900 to 4800, and moved
  // the bar to a tenth.
  expect([Monetary.Ins.diamond, Monetary.Ins.coin, progress()]).toEqual([30, 4800, 0.1]);
  expect(notices.filter(([name]) => name === Notices.Player.APP_PLAYER_PLAY_GIFT)).toHaveLength(1);
  await tapOn('chatBtn');
  for (const line of 'abcdef') {
    typeInto('chatIpt', line);
    await tapOn('sendBtn');
  }
  // The six lines cost 50 coins in all, from 4800 to 4750, and the button now names the price of
  // the next one.
  expect([textOf('sendBtn'), Monetary.Ins.coin]).toEqual(['SEND 50', 4750]);

  await relaunch();
  await runUntil(() => isVisible('playerView'));
  // The client finds its way back into the running match, with the bar and the coins as they were
  // before the reload.
  expect([progress(), Monetary.Ins.coin]).toEqual([0.1, 4750]);
  await playAndReadOn(player);
  // Kept to tell the next match from this one, since playerView is visible in both.
  const first = ModelLocator.battleId;
  await tapOn('againBtn');
  await runUntil(() => ModelLocator.battleId !== first && isVisible('playerView'));
  // Playing again costs another 20 diamonds, from 30 to 10. The bar starts from 0 and the same
  // host has the seat.
  expect([Monetary.Ins.diamond, progress(), textsOf('seatPlayer_2')]).toEqual([
    10,
    0,
    expect.arrayContaining(['Valeria']),
  ]);

  await playAndReadOn(player);
  // After the second result the client returns to the list of hosts without a further tap on an
  // invitation.
  await runUntil(() => openScreens().join() === 'CrushSpouseView', 40);
  await run(1);
  expect(ModelLocator.playingBgMusic).toBe(true);
  await tapOn('CrushSpouseView/header/closeBtn', 1);
  expect(openScreens()).toEqual(['Hall']);
});

test('a host answers in her conversation, where an invitation is cancelled, declined, or too dear', async () => {
  const { controls, userId } = await visit('Greta');
  controls.sayAsHost(GRETA, userId, 'Welcome');
  await runUntil(() => isVisible('messageDot'));
  await tapOn('chatBtn', 1);
  expect(isVisible('messageDot')).toBe(false);
  typeInto('ChatRoomPopUp', 'Hello');
  await tapOn('SendBtn', 4);
  // Her welcome, the player's line and her answer to it.
  expect(findNodes('ChatItem').length).toBe(3);
  await runUntil(() => !veltro.gui.has(UIID.PopupMsgNotify));
  // Waits past the three seconds, so that the cancel button is there for the next tap.
  await tapOn('chatRoomCrusher/battleBtn', 3.5);
  await tapOn('matchingCloseBtn', 0.5);
  expect([veltro.gui.has(UIID.CrushMatching), toasts()]).toEqual([false, []]);
  await tapOn('chatRoomCrusher/battleBtn', 3.5);
  expect(textOf('CrushMatching')).toMatch(/^Connecting \.+ Cancel invitation$/);
  await runUntil(() => !veltro.gui.has(UIID.CrushMatching));
  // A declined invitation costs nothing, nor did the one cancelled before it: all 50 diamonds are
  // left.
  expect([toasts(), Monetary.Ins.diamond]).toEqual([['The host has declined your invitation.'], 50]);
  // One diamond short of the price, which leads to the shop instead of a wait.
  controls.setAccount(userId, { diamond: 19 });
  await run(1);
  await tapOn('chatRoomCrusher/battleBtn', 1);
  expect(openScreens().at(-1)).toBe('ShopQuick');
});

test('a match that has begun before the player left her page is entered, since it is paid for', async () => {
  const { controls, userId } = await visit('Valeria');
  // The cancel fails, and only after four seconds, so it cannot stop the match. The player who
  // pressed back still lands in the game, and the account on the server is down from 50 to 30.
  controls.failPath('/game/cancelMatch', { delayMs: 4000 });
  await tapOn('CrushRoom/crushPlayBtn', 3.5);
  await pressBack(8);
  expect([openScreens()[0], controls.account(userId).diamond]).toEqual(['Ludo', 30]);
});

test('a search takes back the invitation that the player has left', async () => {
  await visit('Greta');
  // Leaves after 0.6 seconds, long before the cancel button would be offered, so going back is
  // what calls the invitation off.
  await tapOn('CrushRoom/crushPlayBtn', 0.6);
  await pressBack();
  await run(0.3);
  await tapOn('CrushSpouseView/header/closeBtn', 1);
  await tapOn('quickBtn', 1);
  // Several nodes bear this name; the one wanted has its centre between 260 and 460 across the
  // screen.
  await tapOn(findNodes('playBtn').find(({ worldPosition }) => Math.abs(worldPosition.x - 360) < 100) ?? '');
  await run(1);
  expect([openScreens(), isVisible('searching'), toasts()]).toEqual([['Ludo'], true, []]);
  await runUntil(() => !isVisible('searching'));
  // Neither the abandoned invitation nor the search after it has taken a diamond.
  expect([openScreens(), Monetary.Ins.diamond]).toEqual([['Ludo'], 50]);
});

test('a pull brings the other hosts, and one unread message shows in three places until it is read', async () => {
  const { controls, userId } = await launchClient();
  const hostsRow = () => findNodes('MessageListItem2').find((row) => textOf(row).startsWith('Crush Message'));
  // Goes from the home page to the messages and back again, so it needs the home page in front
  // when called. A missing row fails the test at once.
  async function readMessageTab(): Promise<string> {
    await tapOn('menuFriend', 1);
    await tapOn('messageBtn', 1);
    const row = textOf(hostsRow() ?? expect.unreachable());
    await tapOn('menuHome', 1);
    return row;
  }
  controls.sayAsHost(NOOR, userId, 'Hello');
  await run(8);
  expect(await readMessageTab()).toBe('Crush Message 1');

  await tapOn('crushBtn', 1);
  const scroll = findNode('gridScrollView').getOrAddComponent(ScrollView);
  // The list is put at its end first, so that the drag pulls beyond it and brings more hosts;
  // Astrid is the sign that they have come.
  scroll.scrollToOffset({ y: scroll.maxOffset.y }, 0);
  drag(scroll.node, { x: 0, y: 400 }, { rest: 0.2 });
  await run(1);
  expect([textsOf(scroll).includes('Astrid'), isVisible('messageDot')]).toEqual([true, true]);
  await tapOn('header/messageBtn', 1);
  expect(textOf('CrushMessageListItem')).toBe('Noor Hello 1');
  await tapOn(findNode('bg', findNode('CrushMessageListItem')), 1);
  await tapOn('panel/backBtn', 1);
  // Reading the conversation removes the count from the row and the dot from the header, and the
  // messages tab below has to lose its count too.
  expect([textOf('CrushMessageListItem'), isVisible('messageDot')]).toEqual(['Noor Hello', false]);
  await tapOn('panel/closeBtn');
  await tapOn('CrushSpouseView/header/closeBtn');
  expect(await readMessageTab()).toBe('Crush Message');
});

test('a host sees her guest’s header, rejects, accepts, and is asked again at the result', async () => {
  const session = await launchClient({ account: { nickname: 'Bea', host: true, level: 20 } });
  const { controls, server, userId } = session;
  const credentials = controls.createAccount('ana', { nickname: 'Ana', diamond: 50 });
  // The guest is a scripted player on the same server, while the client under test plays the host.
  const guest = Object.assign(new TestPlayer(server, 'ana'), credentials).connect();
  // Lets the guest invite this host directly, then taps the given button on the invitation that
  // appears.
  async function answerInvitation(button: string): Promise<void> {
    guest.call('/game/match', { entranceId: '20003', directAnchorId: Number(userId) });
    await run(1);
    await tapOn(button, 1);
  }
  await tapOn('crushBtn', 1);
  const own = findNodes('CrusherItem').find((card) => textsOf(card).includes('Bea'));
  // A host finds herself in the list but cannot invite herself.
  expect(findNode('crushPlayBtn', own).uiButton?.interactable).toBe(false);
  controls.sayAsHost(guest.userId, userId, 'Hello');
  await run(8);
  await tapOn('header/messageBtn', 1);
  await tapOn(findNode('bg', findNode('CrushMessageListItem')), 1);
  expect([textOf(findNode('nickTxt', findNode('chatRoomUser'))), isVisible('battleBtn')]).toEqual(['Ana', false]);

  await answerInvitation('rejectBtn');
  expect(guest.last(MsgId.MatchMsgNotify)?.respCode?.msg).toMatch('declined');
  controls.planMatch(QUICK_WIN);
  await answerInvitation('acceptBtn');
  // The guest enters with the battle id that the host's client has received, so the invitation
  // must have been accepted before.
  guest.send(MsgId.EnterRoom, { battleId: ModelLocator.battleId });
  await runUntil(() => isVisible('hostView'));
  await playAndReadOn(new HeadlessPlayer(session));
  const first = ModelLocator.battleId;
  await answerInvitation('acceptBtn');
  guest.send(MsgId.EnterRoom, { battleId: ModelLocator.battleId });
  await runUntil(() => ModelLocator.battleId !== first && isVisible('hostView'));
  // Two accepted matches at 20 diamonds take the guest from 50 to 10, so the rejected invitation
  // was free. The host has no gift button.
  expect([guest.account.diamond, isVisible('giftBtn')]).toEqual([10, false]);
});
