/*
 * Plays the grid of hosts through a scripted client, with no real server. Each test decides how a
 * request ends, by a reply, a refusal, silence or an answer held back, then taps, pulls and lets
 * time run. What it checks is what a player would notice, the texts, screens, toasts and sounds,
 * together with the requests that were sent. The clock moves only a little at each `run`, so the
 * waits are chosen to fall before or after a given moment.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { AudioClip, type Node, ScrollView, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { CrushAnchor } from '@/net/api/chat';
import { netPorts } from '@/net/netPorts';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { openMatch } from '@/ui/match/openMatch';
import { BackManager } from '@/ui/queues/BackManager';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { ResManager } from '@/ui/res/ResManager';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { remotePictures } from '@/ui/testing/remotePictures';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { hostRecord } from '../hosts.fixture';
import { CrusherItem } from './CrusherItem';

const LIST = '/crush/queryAnchorList';
let http: Scripted['http'];

beforeEach(async () => {
  // The player is number 7, so `hostRecord(7)` is the player's own card.
  ({ http } = await startScripted('7'));
  usePlainScreens(UIID.Hall, UIID.Ludo, UIID.ShopQuick);
  Object.assign(ModelLocator.defaultInitCfg.crushCfgInfo, { voiceCoin: '100', inviteDiamond: '20' });
  // Exactly the price of one greeting; the last test takes a single coin away.
  Monetary.Ins.coin = 100;
});

async function openGrid(...crushAnchorList: CrushAnchor[]): Promise<void> {
  // The reply is set before the screen opens, because opening it already asks for the first page.
  http.reply(LIST, { crushAnchorList });
  await openScreen(UIID.CrushSpouseView);
  await run(0.3);
}

/**
 * Ordered from top to bottom and then from left to right, so that an index means a place on the
 * screen whatever order the nodes are in.
 */
const cards = () => findNodes('CrusherItem').sort((a, b) => b.y - a.y || a.x - b.x);
const partOf = (position: number, name: string) => findNode(name, cards()[position]);
const faceOf = (card?: Node) => card?.getComponent(CrusherItem)?.imgSpr.spriteFrame;

/**
 * Jumps to the end first, so the whole drag goes past it. The usual 400 is well beyond the 60 that
 * the grid asks for, 40 is too short, and 0 merely scrolls there.
 */
async function pull(end: 'top' | 'bottom', by = 400): Promise<void> {
  const scroll = findNode('gridScrollView').getOrAddComponent(ScrollView);
  scroll.scrollToOffset({ y: end === 'top' ? 0 : scroll.maxOffset.y }, 0);
  drag(scroll.node, { x: 0, y: end === 'top' ? -by : by }, { rest: 0.2 });
  await run(1);
}

test('only another host who is online can be invited, and every host but oneself opens her page', async () => {
  // Four cases: another host online, oneself, a host in a game, and one without a status. The
  // fifth card read below is a placeholder.
  await openGrid(
    hostRecord(1, { nickname: '<b>Maximiliana\nthe Great' }),
    hostRecord(7),
    hostRecord(3, { onlineStatus: 2 }),
    hostRecord(4, { onlineStatus: undefined }),
  );
  const shown = cards().slice(0, 5);
  // The words of the two buttons are alike on all cards and are cut out. The moving dots of a
  // placeholder may be caught at any count, so they are folded into one sign.
  expect(
    shown.map((card) =>
      textOf(card)
        .replace(' Voice 100 Play 20', '')
        .replace(/^waiting\.+/, '…'),
    ),
  ).toEqual([
    'Online <b>Maximili... LV:12 340',
    'Online Host 7 LV:12 340',
    'Gaming Host 3 LV:12 340',
    'Host 4 LV:12 340',
    '… 0',
  ]);
  const enabled = (name: string) => shown.map((card) => Number(findNode(name, card).uiButton?.interactable)).join('');
  // One digit for each card. Only the first can be invited, while all but the placeholder can be
  // greeted, oneself among them.
  expect([enabled('crushPlayBtn'), enabled('crushVoiceBtn')]).toEqual(['10000', '11110']);
  // One's own card and the placeholder lead nowhere.
  for (const position of [1, 4]) await tapOn(partOf(position, 'avatarBtn'));
  expect(openScreens()).toEqual(['CrushSpouseView']);
  // A host in a game cannot be invited, but her page still opens.
  await tapOn(partOf(2, 'avatarBtn'));
  expect(textOf('CrushRoom/nicknameTxt')).toBe('Host 3');
});

test('pulls ask for the next page or the first, one at a time, and again after a failure', async () => {
  await openGrid(hostRecord(1));
  // Short of the 60 needed, so this pull sends nothing.
  await pull('bottom', 40);
  http.refuse(LIST, 1, 'Busy');
  // Refused, and so page 2 does not count as fetched: the next pull asks for 2 again.
  await pull('bottom');
  const held = http.hold(LIST);
  await pull('bottom');
  veltro.gui.waitClose();
  // The answer for page 2 is still held back, so this pull must send nothing.
  await pull('top');
  held[0]?.({ crushAnchorList: [hostRecord(2)] });
  await run();
  http.reply(LIST, {});
  await pull('top');
  // The opening asks for 1, the refused pull for 2, the held one for 2 again, and the last pull to
  // the top for 1.
  expect(http.sentTo(LIST)).toEqual([1, 2, 2, 1].map((pageNum) => ({ pageNum, pageSize: 15 })));
});

test('asks again for hosts who did not come, and leaves those on show alone', async () => {
  // The first request gets no answer, which leaves the grid without a page.
  http.drop(LIST);
  await openScreen(UIID.CrushSpouseView);
  await run(0.3);
  http.reply(LIST, { crushAnchorList: [hostRecord(1)] });
  for (const _twice of [1, 2]) await veltro.gui.reload();
  await run(0.3);
  // Two requests in all: the opening and the first reload. The second reload adds none.
  expect([http.sentTo(LIST).length, textOf(cards()[0] ?? '')]).toEqual([2, expect.stringContaining('Host 1')]);
});

test('shows no place that the answer may give to another host, and the last visit’s hosts if none comes', async () => {
  await openGrid(hostRecord(1), hostRecord(2));
  veltro.gui.remove(UIID.CrushSpouseView);
  const held = http.hold(LIST);
  await openScreen(UIID.CrushSpouseView);
  await run(0.3);
  // The hosts of the last visit are still known, but they stay hidden while the answer is awaited.
  expect(cards()).toEqual([]);
  // The same two hosts in the other order: cards shown too early would have changed places under
  // the player's finger.
  held[0]?.({ crushAnchorList: [hostRecord(2), hostRecord(1, { onlineStatus: 3 })] });
  await run(0.3);
  expect(textOf(cards()[0] ?? '')).toContain('Host 2');
  veltro.gui.remove(UIID.CrushSpouseView);
  // This time the answer is a refusal, and the order of the visit before is shown instead.
  http.refuse(LIST, 1);
  await openScreen(UIID.CrushSpouseView);
  await run(0.3);
  expect(textOf(cards()[0] ?? '')).toContain('Host 2');
});

test('a reused card never shows a former row’s face, and a dead address gives the default one', async () => {
  // No hosts at all, so the cards are placeholders and can be given rows by hand.
  await openGrid();
  const { release } = remotePictures();
  const [card, other] = cards();
  for (const [node, name] of [
    [card, 'slow'],
    [other, 'dead'],
  ] as const) {
    // Without a preset portrait the card has to fetch the remote address.
    const crushAnchorListItem = hostRecord(1, { presetAvatar: '', avatar: `http://files/${name}.png` });
    node?.getComponent(CrusherItem)?.Refresh({ fake: false, crushAnchorListItem }, 0);
  }
  await run();
  // Still loading, so the card is empty and does not keep the placeholder's face.
  expect(faceOf(card)).toBeNull();
  expect(faceOf(other)).toBe(await ResCtrl.Ins.getDefaultPortraitAsync());
  // The card goes to a placeholder while the slow picture is under way. When `release` lets that
  // picture arrive, it must not replace the stock portrait.
  card?.getComponent(CrusherItem)?.Refresh({ fake: true }, 12);
  await run();
  release();
  await run(0.1);
  const stock = await Promise.all([1, 2, 3, 4, 5, 6, 7, 8, 9].map((id) => ResCtrl.Ins.getAvatarCrushAsync(id)));
  expect(stock).toContain(faceOf(card));
});

// The button and the back key must end alike. Only the grid was opened, so the hall has to be
// opened by the leaving itself.
test.each([() => tapOn('closeBtn'), pressBack])('leaving brings the hall, where it is not open', async (leave) => {
  BackManager.inst.deinit();
  BackManager.inst.init();
  await openGrid();
  await leave();
  expect(openScreens()).toEqual(['Hall']);
});

test.each([
  ['closeBtn', 'ShopQuick'],
  ['goBtn', 'CrushSpouseView'],
])('the poster’s %s leads to %s', async (button, next) => {
  // An answer without a list; the grid must open all the same.
  http.reply(LIST, {});
  PopupSystem.Ins.open(UIID.PosterCrush);
  // Waits behind the poster. Closing the poster brings it up, whereas going to the grid leaves the
  // grid alone on the screen.
  PopupSystem.Ins.open(UIID.ShopQuick, 2);
  await run(0.5);
  await tapOn(button, 1);
  expect(openScreens()).toEqual([next]);
});

describe('a greeting', () => {
  const heard: string[] = [];

  beforeEach(async () => {
    // The list is shared by the tests below, so it is emptied before each.
    heard.length = 0;
    ModelLocator.playingBgMusic = true;
    // Clips kept from an earlier test would spare the loading that the last test makes fail.
    ResCtrl.Ins.anchorAudioClipMaps.clear();
    // Twelve seconds is longer than the five a greeting may last, so it is the limit that ends it
    // and not the clip.
    vi.spyOn(ResManager.Ins, 'remoteAudioClip').mockResolvedValue(new AudioClip({ duration: 12 }, 12));
    // The sounds are replaced by notes of their names, which keeps their order.
    for (const call of ['stopMusic', 'playEffectAlways', 'playMusicLoop'] as const)
      vi.spyOn(veltro.audio, call).mockImplementation(() => void heard.push(call));
    http.reply('/crush/getCrushVoice', { voiceUrl: 'http://files/1.wav' });
    await openGrid(hostRecord(1));
    // Vitest runs a function returned from `beforeEach` after each test, so the spies are taken
    // off again.
    return () => vi.restoreAllMocks();
  });

  const voice = () => partOf(0, 'crushVoiceBtn');

  test('takes the music’s place for five seconds, in which the button fills', async () => {
    // Held back, so that the waiting face can be seen before the greeting starts.
    const held = http.hold('/crush/getCrushVoice');
    await tapOn(voice());
    expect(textOf(voice())).toBe('Waiting...');
    held[0]?.({ voiceUrl: 'http://files/1.wav' });
    await run(2.5);
    await tapOn(voice(), 0);
    // Half of the five seconds has passed, so the fill stands near 0.5. The tap just before it
    // sent no second request.
    expect(partOf(0, 'voiceProgressSpr').getOrAddComponent(Sprite).fillRange).toBeCloseTo(0.5, 1);
    expect([held.length, heard]).toEqual([1, ['playEffectAlways', 'stopMusic']]);
    // 2.5 + 2.6 = 5.1 seconds, just past the end.
    await run(2.6);
    expect([heard.at(-1), voice().uiButton?.interactable]).toEqual(['playMusicLoop', true]);
  });

  test.each([
    ['the grid is closed', () => tapOn('closeBtn'), true],
    ['its card is scrolled away', () => pull('bottom', 0), true],
    ['a match opens', () => openMatch({}), false],
  ])('gives the music back early, or not at all, when %s', async (_, leave, resumes) => {
    await tapOn(voice());
    await leave();
    // Music that comes back early is there within 0.1 seconds. For a match the wait is 6, beyond
    // the greeting's five, so that a late return would be caught too.
    await run(resumes ? 0.1 : 6);
    expect(heard.includes('playMusicLoop')).toBe(resumes);
  });

  test.each([
    ['left for the hall', () => tapOn('closeBtn'), 1],
    [
      'left, and asked again',
      () =>
        tapOn('closeBtn')
          .then(() => openGrid(hostRecord(1)))
          .then(() => tapOn(voice())),
      1,
    ],
    ['begun a match', () => openMatch({}), 0],
  ])('that comes when the player has %s sounds %i times', async (_, leave, times) => {
    const held = http.hold('/crush/getCrushVoice');
    await tapOn(voice());
    await leave();
    // Only the first request is answered, after the player has left. In the hall it still sounds,
    // a second tap does not double it, and in a match it stays silent.
    held[0]?.({ voiceUrl: 'http://files/1.wav' });
    await run(0.1);
    expect(heard.filter((call) => call === 'playEffectAlways')).toHaveLength(times);
  });

  test('that nobody answers is told once, and before the balances have been read again', async () => {
    let readBalances = () => {};
    // Reading the balances hangs until `readBalances` is called, which parts the moment of the
    // toast from the moment the button is freed.
    const readAgain = () => new Promise<void>((resolve) => (readBalances = resolve));
    netPorts.account = { reconnect() {}, refused() {}, catchUp: { isSilent: false, run: readAgain, soon() {} } };
    http.drop('/crush/getCrushVoice');
    await tapOn(voice());
    expect([toasts(), textOf(voice())]).toEqual([['Failed to obtain audio'], 'Waiting...']);
    readBalances();
    await run(0.3);
    // Still one toast after the balances are in, and the button shows its price again.
    expect([toasts(), textOf(voice())]).toEqual([['Failed to obtain audio'], 'Voice 100']);
  });

  test('that cannot be loaded or paid for leaves the button free', async () => {
    vi.mocked(ResManager.Ins.remoteAudioClip).mockRejectedValue(new Error('404'));
    await tapOn(voice());
    expect([toasts(), heard, isVisible('crushVoiceWaiting')]).toEqual([['Failed to obtain audio'], [], false]);
    Monetary.Ins.coin = 99;
    await tapOn(voice());
    // With 99 coins the price of 100 is out of reach, so the shop opens. The one request counted
    // is that of the first tap.
    expect([openScreens().at(-1), http.sentTo('/crush/getCrushVoice').length]).toEqual(['ShopQuick', 1]);
  });
});
