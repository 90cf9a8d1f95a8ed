/*
 * Drives the list screens through a scripted server and simulated touches, and checks what is
 * drawn and how many requests were sent. Most of the cases concern order: which of several answers
 * on their way may fill the list, and when a reload is ignored or keeps the place. Where that
 * matters the replies are held, and the test releases them by index in the order in which they
 * were asked for.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock, ScrollView } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  run,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { roomInfo } from '../tournament.fixture';

let net: Scripted;

// A new server for each test, so that replies and the count of requests do not carry over.
beforeEach(async () => {
  net = await startScripted();
});

/**
 * Each name tells its page and its place, so a check can see which answer was drawn. Ten rows fill
 * the view, without which a pull asks for nothing.
 */
const page = (name: string, length = 10) => ({
  tournamentRoomList: Array.from({ length }, (_, index) => roomInfo({ tournamentRoomName: `${name}.${index}` })),
});
/**
 * Sorted, so that the checks do not depend on the order in which the row nodes are found.
 */
const names = () => findNodes('NameTxt').map(textOf).sort();

/**
 * RoomListScreen asks for the next page only if the list is let go more than 60 units past its
 * end. So it is scrolled to the end first, and then dragged well beyond.
 */
async function pullPastTheEnd(): Promise<void> {
  findNodes('scrollView')[0]?.uiScrollView?.scrollToBottom();
  drag({ x: 360, y: 300 }, { x: 0, y: 400 }, { rest: 0.2 });
  await run(0.5);
}

test('a pull past the end replaces the page, refresh brings page 1, and a tab shows what it has kept', async () => {
  net.http.reply('/tournament/queryRoom', ({ tournamentStatus, page: number }) =>
    page(`${tournamentStatus}-${number}`, number === 1 ? 10 : 2),
  );
  await openScreen(UIID.RaceRoomList);
  // From the top of the list this short drag does not get past the end, so the opening request
  // stays the only one.
  drag({ x: 360, y: 300 }, { x: 0, y: 100 }, { rest: 0.2 });
  await run(0.5);
  expect(net.http.requests).toHaveLength(1);
  await pullPastTheEnd();
  // The second page has two rows and does not fill the view, so this pull sends nothing. That
  // leaves three requests by the end of the tab changes: the opening, the first pull and the
  // running tab.
  await pullPastTheEnd();
  expect(names()).toEqual(['1-2.0', '1-2.1']);
  await tapOn('runningBtn');
  expect([names()[0], isVisible('GreenBtn')]).toEqual(['2-1.0', false]);
  // The recruiting tab comes back with the second page it had kept, without a request.
  await tapOn('recruitingBtn');
  expect([names()[0], net.http.requests.length]).toEqual(['1-2.0', 3]);
  await tapOn('refreshBtn');
  expect(names()[0]).toBe('1-1.0');
});

test('a row tells in which currency its entry is paid, whatever the prize is in', async () => {
  net.http.reply('/tournament/queryRoom', { tournamentRoomList: [roomInfo({ entryAmountType: 2 })] });
  await openScreen(UIID.RaceRoomList);
  expect(['Gold', 'Diamond', 'EntryGold', 'EntryDiamond'].map((name) => isVisible(name))).toEqual([
    true,
    false,
    false,
    true,
  ]);
});

// Held requests in order: 0 is the opening, 1 the reload, 2 the running tab. The reload is not
// awaited, so the tab can still be tapped. Its answer comes last, but is no longer the latest
// asked for and is dropped.
test('a page that comes after the tab has changed is not drawn under the new tab', async () => {
  const answers = net.http.hold('/tournament/queryRoom');
  const answer = async (index: number, name: string) => {
    answers[index]?.(page(name));
    await run(0.1);
  };
  await openScreen(UIID.RaceRoomList);
  await answer(0, 'first');
  void veltro.gui.reload();
  await run(0.1);
  await tapOn('runningBtn');
  await answer(2, 'running');
  await answer(1, 'late');
  expect([answers.length, names()[0]]).toEqual([3, 'running.0']);
});

test('a list that opened empty says why, and fills by refresh or once the line is back', async () => {
  net.http.drop('/tournament/queryRoom');
  // Both ways must end in a plain query, since there are no rows to read again. A failed load
  // leaves `noData` hidden too, as only an answer can tell that a list is empty.
  for (const fill of [() => tapOn('refreshBtn'), () => veltro.gui.reload()]) {
    await openScreen(UIID.RaceRoomList);
    expect([toasts(), names(), isVisible('waiting')]).toEqual([[expect.stringContaining('unstable')], [], false]);
    // The toast lies over the button.
    await run(3);
    net.http.reply('/tournament/queryRoom', page('room', 1));
    await fill();
    await run(0.1);
    expect(names()).toEqual(['room.0']);
    veltro.gui.remove(UIID.RaceRoomList);
    net.http.drop('/tournament/queryRoom');
  }
});

test('a page that was pulled for stays, though the list is to be read again before it has come', async () => {
  net.http.reply('/tournament/queryRoom', ({ page: number }) => page(`${number}`));
  await openScreen(UIID.RaceRoomList);
  const answers = net.http.hold('/tournament/queryRoom');
  await pullPastTheEnd();
  void veltro.gui.reload();
  await run(0.1);
  // While the pulled page is awaited, reload returns without asking. Had it asked, its request
  // would be answered here with page 1, and the check below would fail.
  for (const [index, answer] of answers.entries()) answer(page(index === 0 ? '2' : '1'));
  await run(0.1);
  expect(names()[0]).toBe('2.0');
});

// The reverse order: the reload goes out first and does not block the pull, which then becomes the
// latest. The reload's late answer must be thrown away.
test('nor does it give way to one that was asked for before it, and comes later', async () => {
  net.http.reply('/tournament/queryRoom', ({ page: number }) => page(`${number}`));
  await openScreen(UIID.RaceRoomList);
  const [again, next] = [0, 1];
  const answers = net.http.hold('/tournament/queryRoom');
  void veltro.gui.reload();
  await run(0.1);
  await pullPastTheEnd();
  answers[next]?.(page('2'));
  await run(0.1);
  answers[again]?.(page('1'));
  await run(0.1);
  expect(names()[0]).toBe('2.0');
});

test('reading a page again keeps the place in it', async () => {
  net.http.reply('/tournament/queryRoom', ({ page: number }) => page(`${number}`));
  await openScreen(UIID.RaceRoomList);
  await pullPastTheEnd();
  const scroll = findNode('scrollView').getOrAddComponent(ScrollView);
  scroll.scrollToOffset({ y: 300 });
  await run(0.5);
  await veltro.gui.reload();
  await run(0.5);
  // Only the page is matched, since at offset 300 the first row need not be among those drawn.
  expect([scroll.offset.y, names()[0]]).toEqual([300, expect.stringMatching(/^2/)]);
  // Now the second page comes back empty, and reading it again has to fall back to the first.
  net.http.reply('/tournament/queryRoom', ({ page: number }) => page(`${number}`, number === 1 ? 10 : 0));
  await veltro.gui.reload();
  await run(0.5);
  expect(names()[0], 'all rooms of the second page have begun').toMatch(/^1/);
});

test('a row counts whole minutes down, and its start has the list read again', async () => {
  // 59.9 seconds are less than a whole minute, so the row shows 00h:00m. The screen waits 59.9 + 1
  // = 60.9 seconds before it reads again, which the run of 62 covers. The unclosed tag must appear
  // as typed.
  const tournamentRoomList = [roomInfo({ tournamentRoomName: '<b>Cup', recruitEndTime: clock.now() + 59_900 })];
  net.http.reply('/tournament/queryRoom', { tournamentRoomList });
  await openScreen(UIID.RaceRoomList);
  expect(textsOf('Container')).toEqual(['WIN', '<b>Cup', '70K', '5 / 8', 'Entry: 10000', '00h:00m', 'JOIN']);
  await run(62);
  expect([textOf('TimeTxt'), isVisible('Clock'), net.http.requests.length]).toEqual(['', false, 2]);
});

test('the created list offers JOIN, nothing or VIEW by its tab, and says when it is empty', async () => {
  // Status 2 is the running tab. Its empty page brings up the text, which the completed tab's
  // single room must hide again.
  net.http.reply('/tournament/queryCreated', ({ tournamentStatus }) => page('own', tournamentStatus === 2 ? 0 : 1));
  await openScreen(UIID.RaceHostRoomList);
  const seen = [textOf('GreenBtn')];
  await tapOn('runningBtn');
  seen.push(textOf('noData'));
  await tapOn('completedBtn');
  expect([...seen, textOf('GreenBtn'), isVisible('noData')]).toEqual(['JOIN', 'No tournaments yet', 'VIEW', false]);
});
