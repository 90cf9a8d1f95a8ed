/*
 * Drives the lobby as a player would, against a scripted client: taps, the back key, passing time,
 * and answers that are held, dropped or refused. Each test starts with a new client and 5000
 * coins, scripts its answers before the action that asks for them, and then checks texts, open
 * screens and the requests sent. RefreshPace and VIPListItem are also tested by themselves,
 * without the lobby around them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DESIGN_SIZE, ScrollView, screen } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { RoomRecord } from '@/net/api/rooms';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  runUntil,
  showView,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { roomPlayer, roomRecord } from '../rooms.fixture';
import { RefreshPace } from './RefreshPace';
import { VIPListItem } from './VIPListItem';

let net: Scripted;
const searches = () => net.http.sentTo('/game/room/search');

beforeEach(async () => {
  net = await startScripted();
  Monetary.Ins.coin = 5000;
  net.http.reply('/seat/room/info', roomRecord()).reply('/seat/join');
});

/**
 * The answer is scripted first, because opening the lobby searches at once.
 */
async function openLobby(...rooms: RoomRecord[]): Promise<void> {
  net.http.reply('/game/room/search', rooms);
  await openScreen(UIID.VIP);
}

it('draws a row for each room at a known table', async () => {
  const playerList = [roomPlayer('8', { nickname: 'Anika Chowdhury' }), roomPlayer('9')];
  // No table has the id 99, so the first room is dropped. The second has four seats and two
  // players, hence four heads but two avatars below.
  await openLobby(roomRecord({ entranceId: '99' }), roomRecord({ entranceId: '30115', gameStatus: 1, playerList }));
  expect(textsOf('contentRoom2')).toEqual([
    'Classic',
    'TEAM',
    '1M',
    'WINNER',
    '3M',
    'Anika Chow…',
    'P9',
    'GAMING',
    'Watch',
  ]);
  expect([findNodes('HeadView').length, findNodes('AvatarView').length, findNode('playBtn').grey]).toEqual([
    4,
    2,
    true,
  ]);
});

it('searches for the chosen filter only when it has changed, and takes every stake as ALL', async () => {
  async function choose(...toggles: string[]): Promise<void> {
    for (const control of ['switchBtn', ...toggles, 'popCloseBtn']) await tapOn(control, 0.1);
  }
  await openLobby();
  // The stakes are sent in the order of the taps: tog-4 is 500000 and tog-2 is 50000.
  await choose('entryGroup/tog-4', 'entryGroup/tog-2', 'variationGroup/tog-2');
  expect([textOf('entryTxt'), textOf('variationTxt'), isVisible('emptyTip')]).toEqual(['MULTIPLE', 'Blitz', true]);
  // Off and on again leaves the same two stakes in another order, which must not count as a
  // change.
  await choose('entryGroup/tog-4', 'entryGroup/tog-4');
  // These three join tog-2 and tog-4, so all five stakes are chosen and count as ALL. The second
  // tap on the variation drops it, which is ALL as well.
  await choose('entryGroup/tog-1', 'entryGroup/tog-3', 'entryGroup/tog-5', 'variationGroup/tog-2');
  // Three searches for four steps: the opening, the first choice and the third.
  expect(searches()).toMatchObject([
    { entranceFees: [-1], gameModes: [-1], gameType: 2, manualOperation: true },
    { entranceFees: [500_000, 50_000], gameModes: [2] },
    { entranceFees: [-1], gameModes: [-1] },
  ]);
});

it('shows nothing of an earlier filter whose answer comes late', async () => {
  await openLobby();
  const answers = net.http.hold('/game/room/search');
  for (const control of ['refreshBtn', 'switchBtn', 'variationGroup/tog-2', 'popCloseBtn']) await tapOn(control, 0.1);
  // This one belongs to the new filter and is answered first. answers[0] comes from the refresh
  // before it and must then change nothing.
  answers[1]?.([roomRecord({ entranceId: '30001' })]);
  await run(0.1);
  answers[0]?.([roomRecord({ entranceId: '30101' })]);
  await run(0.1);
  expect(textOf('arrowTxt')).toBe('Blitz');
});

it('refreshes by itself without losing its place or blinking', async () => {
  // Must be set before the lobby opens, as the view builds its RefreshPace from it when it is
  // created.
  ModelLocator.defaultInitCfg.obtainChatRoomConfig = { obtainSwitchFlag: 1, updateRoomTimeBase: 5 };
  await openLobby(
    ...Array.from({ length: 12 }, (_, n) => roomRecord({ roomId: `${n}`, playerList: [roomPlayer(`${n + 1}`)] })),
  );
  const scroll = findNode('scrollView2').getOrAddComponent(ScrollView);
  scroll.scrollToOffset({ y: 900 });
  await run(0.5);
  // A pool that grew with each refresh would mean that rows are made anew instead of being taken
  // up again.
  const spareRows = () => findNode('scrollView2').getComponent(VirtualViewList)?.GetStatus().poolSize;
  const spareBefore = spareRows();
  const shown = () => [scroll.offset.y, findNodes('AvatarView').length, textsOf('contentRoom2').sort()];
  const before = shown();
  // The opening search was the first, so the second is the one that the lobby makes by itself.
  await runUntil(() => searches().length === 2);
  // Checked frame by frame, since a blink may last for a single one.
  for (let frame = 0; frame < 5; frame++) {
    await run();
    expect(shown()).toEqual(before);
  }
  expect(searches()[1]).toMatchObject({ manualOperation: false });
  await runUntil(() => searches().length === 5);
  expect(spareRows()).toBe(spareBefore);
});

it('pauses ever longer until it is touched, and not at all before an answer or when switched off', () => {
  const pace = new RefreshPace({ obtainSwitchFlag: 1, updateRoomTimeBase: 3 });
  // Counts steps of one second until a search is due. If none is in 60 steps, findIndex gives -1,
  // and -1 + 1 = 0 becomes undefined. The restart plays the part of the view, which restarts the
  // countdown once a search has ended.
  function nextPause(of = pace): number | undefined {
    const seconds = Array.from({ length: 60 }).findIndex(() => of.advance(1)) + 1;
    of.restart();
    return seconds || undefined;
  }
  expect(nextPause()).toBeUndefined();
  pace.inited = true;
  // The first pause is fixed at 5. Each later one depends on the searches made before it: 1 to 9
  // give 3 × 1 = 3, 10 to 19 give 3 × 2 = 6, and 20 give 3 × 3 = 9.
  expect(Array.from({ length: 21 }, () => nextPause())).toEqual([5, ...Array(9).fill(3), ...Array(10).fill(6), 9]);
  pace.onTouch();
  expect(nextPause()).toBe(3);
  // While a search is in flight the countdown starts over whenever it runs out, so none falls due.
  pace.updateRoomCanReq = false;
  expect(nextPause()).toBeUndefined();
  expect(
    nextPause(Object.assign(new RefreshPace({ obtainSwitchFlag: 0, updateRoomTimeBase: 5 }), { inited: true })),
  ).toBeUndefined();
});

it('PLAY skips a placeholder, searches again after a refused seat, and else leaves the lobby beneath the room', async () => {
  usePlainScreens(UIID.ShopQuick);
  await openLobby(roomRecord({ fakeRoom: 1 }));
  // The placeholder is answered with a toast alone, and neither a seat nor a new search is asked
  // for.
  await tapOn('playBtn');
  net.http.reply('/game/room/search', [roomRecord()]).refuse('/seat/join', 40011, 'Full');
  await tapOn('refreshBtn');
  await tapOn('playBtn');
  // The opening, the tap on refresh and the search after the refusal make three.
  expect([toasts(), searches().length]).toEqual([['The room is full', 'Full'], 3]);

  net.http.reply('/seat/join');
  // One coin short, so the shop opens in place of the room; with 5000 the same tap goes through.
  Monetary.Ins.coin = 4999;
  await tapOn('playBtn');
  expect(openScreens()).toEqual(['VIP', 'ShopQuick']);
  veltro.gui.remove(UIID.ShopQuick);
  Monetary.Ins.coin = 5000;
  await tapOn('playBtn');
  expect([openScreens(), paramsOf(UIID.RoomView)]).toEqual([
    ['VIP', 'RoomView'],
    { roomId: '12345', entranceId: '30001' },
  ]);
});

it('ignores the back key during a search, tells when none was answered, and then goes back to the hall', async () => {
  net.http.hold('/game/room/search');
  await openScreen(UIID.VIP);
  await pressBack();
  expect([openScreens(), isVisible('waitingMc2')]).toEqual([['VIP'], true]);
  // The held search gets no answer, so it has to give up by itself, and that frees the back key.
  await runUntil(() => toasts().length > 0, 60);
  await pressBack();
  expect(openScreens()).toEqual(['Hall']);
});

it('tells of a lost search once, and fills without a word when the line is back', async () => {
  net.http.drop('/game/room/search');
  await openScreen(UIID.VIP);
  expect(toasts()).toEqual([expect.stringContaining('unstable')]);
  // Lets the first toast go, so that a second one would be noticed.
  await run(3);
  // This is no longer the first load, so the search goes out with manualOperation false, and its
  // failure must stay silent.
  await veltro.gui.reload();
  expect([toasts(), findNodes('VIPViewListItem')]).toEqual([[], []]);
  net.http.reply('/game/room/search', [roomRecord()]);
  await veltro.gui.reload();
  await run(0.1);
  expect(findNodes('VIPViewListItem')).toHaveLength(1);
});

it('has a second kind of row, which joins only over a working socket', async () => {
  const row = await showView(VIPListItem);
  expect(row.getRoomInfo()).toEqual({ roomId: '', fakeRoom: 0, index: -1 });
  row.setData(roomRecord(), 3);
  // Without the socket the tap has to stop before any request, hence the empty list below.
  ModelLocator.isConnectedServer = false;
  await tapOn('playBtn');
  expect([textOf('winnerTxt'), row.getRoomInfo().index, net.http.requests]).toEqual(['9500', 3, []]);
});

it('keeps what hangs beside the top bar clear of a notch, also when the window changes', async () => {
  const fromTop = () => screen.size.height - findNode('buyBtn').worldPosition.y;
  await openLobby();
  const usual = fromTop();
  screen.resize({ width: 390, height: 844 });
  await run();
  const cleared = fromTop() - usual;
  screen.resize(DESIGN_SIZE);
  await run();
  // At the phone's size the banner lies 79 further down; back at the design size nothing of that
  // may remain.
  expect([cleared, fromTop()]).toEqual([79, usual]);
});

it('has the hall’s music in place of a match’s, after which it may be the only screen', async () => {
  veltro.audio.playMusicLoop('audios/bg_music');
  // Spied on only after the match's music has begun, so that the lobby's own call is the only one
  // recorded.
  const play = vi.spyOn(veltro.audio, 'playMusicLoop');
  await openLobby();
  expect(play.mock.calls).toEqual([['audios/bg_music_hall']]);
});
