import { TestPlayer } from '@standins/server/testing/TestPlayer';
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { input } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { loseAnswer } from '../../shared/serving.fixture';
import { collector, LAVA, LAVA_PIECE, WOOD_PIECE } from '../collection.fixture';
import { openItem, startCollection, startCollector } from '../testing/startCollection';
import { SendGiftRecord } from './SendGiftRecord';

const SEND = '/user/backpack/sendFragment';
const RECORDS = '/user/backpack/propRecord';

/**
 * The account and the friendship must be there before the taps that open the gift screen, as the
 * tests tap that friend's button straight away. The tags in the nickname are deliberate: the first
 * test expects them on the row as plain characters.
 */
async function openGifts(held: number) {
  const session = await startCollection({ account: { props: { ...collector().props, [LAVA_PIECE]: held } } });
  const friendId = session.controls.createAccount('bo', { nickname: '<b>Bo</b>' }).userId;
  session.controls.makeFriends(session.userId, friendId);
  await openItem(LAVA);
  await tapOn('giftBtn', 0.6);
  return { ...session, friendId };
}

describe('giving', () => {
  it('closes with the last fragment', async () => {
    const { controls, friendId } = await openGifts(2);
    expect(textOf('SendGiftItem')).toBe('<b>Bo</b> offline Send');
    await tapOn('sendBtn');
    expect([textOf('heldTxt'), toasts()]).toEqual(['X1', ['Fragment sent']]);
    await tapOn('sendBtn', 0.6);
    expect([openScreens().at(-1), isVisible('giftBtn')]).toEqual(['CollectPropDialog', false]);
    expect(controls.account(friendId).props[LAVA_PIECE]).toBe(2);
  });

  it('gives one for a double tap', async () => {
    const { controls } = await openGifts(3);
    input.wary = true;
    // `input` is shared by the tests, so the flag is put back even when an expectation fails.
    onTestFinished(() => {
      input.wary = false;
    });
    await run(1);
    // Should the reply come within the 0.2 seconds between the taps, the row's `sending` flag is
    // already down at the second one. The row must hold that tap back by other means.
    for (const _half of [1, 2]) await tapOn('sendBtn', 0.2);
    expect(controls.requests(SEND)).toHaveLength(1);
  });

  it('closes when the fragments have been given from another device', async () => {
    const { server, userId, friendId } = await openGifts(1);
    const token = server.accounts.issueToken(server.accounts.get(userId));
    // A second client of the same account gives away the single fragment while this screen still
    // offers it. The tap below is therefore refused by the server, not by the screen.
    Object.assign(new TestPlayer(server), { token }).call(SEND, { propId: LAVA, receiveUserId: Number(friendId) });
    await tapOn('sendBtn', 0.6);
    expect([openScreens().at(-1), toasts()]).toEqual(['CollectPropDialog', ['You do not have enough of this item.']]);
  });

  it('tells of a line that keeps it waiting', async () => {
    const { controls } = await openGifts(2);
    controls.failPath(SEND, { network: 'stall' });
    await tapOn('sendBtn', 4);
    expect(toasts()).toEqual(['Unstable network, reconnecting...']);
  });

  it('is refused the fifth time in a day', async () => {
    await openGifts(5);
    // Four gifts go through and bring 5 down to 1. The fifth is refused, and since a fragment is
    // left, the screen stays open.
    for (let gift = 0; gift < 5; gift++) await tapOn('sendBtn');
    expect([textOf('heldTxt'), toasts().at(-1)]).toEqual(['X1', 'You cannot send any more fragments today.']);
    expect(openScreens().at(-1)).toBe('SendGift');
  });

  it('is counted and told when only its answer is lost', async () => {
    const { controls, friendId } = await openGifts(3);
    loseAnswer(SEND);
    await tapOn('sendBtn', 0.5);
    // The friend's account shows that the server carried out the gift. The sender's count must
    // agree with it, 3 - 1 = 2, although no reply told the client so.
    expect([textOf('heldTxt'), toasts().at(-1), controls.account(friendId).props[LAVA_PIECE]]).toEqual([
      'X2',
      'Fragment sent',
      1,
    ]);
  });

  it('is counted and told once when the screen was reopened meanwhile', async () => {
    const { controls, userId } = await openGifts(3);
    const words = vi.spyOn(veltro.gui.notify, 'toast');
    // Despite its name, `failPath` can also serve a success: code 200 here makes a good reply that
    // takes two seconds. The test pushes the new count itself further down.
    controls.failPath(SEND, { code: 200, delayMs: 2000 });
    await tapOn('sendBtn');
    await tapOn('SendGift/panel/closeBtn', 0.6);
    await tapOn('giftBtn', 0.6);
    controls.push(userId, MsgId.PropChangeNotify, { propId: LAVA_PIECE, propNum: 2 });
    // This tap comes while the first gift is still under way, so it must add no request. Its wait
    // of two seconds outlasts the delayed reply, so a second toast would be counted as well.
    await tapOn('sendBtn', 2);
    expect([textOf('heldTxt'), words.mock.calls.length, controls.requests(SEND).length]).toEqual(['X2', 1, 1]);
  });

  // Both the reply and the pushed count tell of the same gift. Taking one off for each would turn
  // 3 into 1, so X2 is expected in either order. The taps use up 0.2 seconds of the reply's 0.6,
  // which leaves room for a push before it.
  it.each(['before', 'after'])('takes one fragment off, when the count is pushed %s the reply', async (when) => {
    const { controls, userId } = await openGifts(3);
    const pushCount = () => controls.push(userId, MsgId.PropChangeNotify, { propId: LAVA_PIECE, propNum: 2 });
    controls.failPath(SEND, { code: 200, delayMs: 600 });
    await tapOn('sendBtn', 0.1);
    await tapOn('sendBtn', 0.1);
    if (when === 'before') pushCount();
    await run(1);
    expect([textOf('heldTxt'), controls.requests(SEND).length]).toEqual(['X2', 1]);
    if (when === 'after') pushCount();
    await run(0.2);
    expect(textOf('heldTxt')).toBe('X2');
  });
});

describe('the records', () => {
  // Ids run downwards, as newer records stand first: `rows(20, 9)` gives 20 to 12. The order
  // matters, because the id of the last row is what the next page is asked from.
  const rows = (newest: number, length: number, propId: number = WOOD_PIECE) =>
    Array.from({ length }, (_, index) => ({ id: newest - index, friendNickname: `No. ${newest - index}`, propId }));
  const count = () => findNode('records').getOrAddComponent(VirtualList).numItems;

  it('bring one more page for each pull beyond the end, and keep each tab’s rows', async () => {
    const { controls } = await startCollector();
    controls.failPath(RECORDS, { code: 200, data: rows(20, 9) });
    await openScreen(UIID.SendGiftRecord);
    controls.failPath(RECORDS, { code: 200, data: rows(11, 1, 1) });
    drag(findNode('records'), { x: 0, y: 400 });
    await run(2);
    // The list need not have a node for every row, so this looks for two of them among those
    // present. The row with propId 1 is expected to show a nickname and no fragment name.
    expect(findNodes('SendGiftRecordItem').map(textOf)).toEqual(
      expect.arrayContaining(['No. 12 Wood Fragment', 'No. 11']),
    );

    controls.restore();
    await tapOn('sentBtn');
    expect([count(), isVisible('noRecords')]).toEqual([0, true]);
    await tapOn('receivedBtn');
    expect([count(), veltro.gui.notify.waitOpened]).toEqual([10, false]);
    // Going back to the received tab asks for nothing, since it still has its ten rows. The second
    // request carries 12, the last id of the first page.
    expect(controls.requests(RECORDS).map(({ body }) => body)).toEqual([
      { type: 1, limit: 9 },
      { type: 1, limit: 9, latestId: 12 },
      { type: 2, limit: 9 },
    ]);

    // Reloading the received tab also empties the sent one and forgets that it was answered. Until
    // the delayed answer comes, the sent tab must not claim that there are no records.
    void viewOf(SendGiftRecord).reload();
    await run(0.1);
    controls.failPath(RECORDS, { delayMs: 1000 });
    await tapOn('sentBtn');
    expect(isVisible('noRecords')).toBe(false);
  });

  it('are not said to be empty when they could not be had', async () => {
    const { controls } = await startCollector();
    // The failed read leaves the tab without an answer, and an empty tab without an answer shows
    // no message.
    controls.failPath(RECORDS, { code: 500 });
    await openScreen(UIID.SendGiftRecord);
    await run(0.5);
    expect([controls.requests(RECORDS).length, isVisible('noRecords')]).toEqual([1, false]);
  });

  it('follow what has come since, and stay when they cannot be read again', async () => {
    const { controls } = await startCollector();
    controls.failPath(RECORDS, { code: 200, data: [] });
    await openScreen(UIID.SendGiftRecord);
    const readAgain = (answer: { code: number; data?: unknown }) => {
      controls.failPath(RECORDS, answer);
      void viewOf(SendGiftRecord).reload();
      return run(0.2);
    };
    await readAgain({ code: 500 });
    expect([count(), isVisible('noRecords')]).toEqual([0, true]);
    // A reload asks for as many rows as the tab has, but at least a page. With ten rows from the
    // first round, the second asks for 10 and sends no `latestId`; its eleven rows replace the
    // ten.
    for (const newest of [10, 11]) await readAgain({ code: 200, data: rows(newest, newest) });
    expect([count(), controls.requests(RECORDS).at(-1)?.body]).toEqual([11, { type: 1, limit: 10 }]);
  });

  it('bring the page that is pulled for while they are read again', async () => {
    const { controls } = await startCollector();
    controls.failPath(RECORDS, { code: 200, data: rows(20, 9) });
    await openScreen(UIID.SendGiftRecord);
    // The reload is sent first and answered last. By then the pull has made 9 + 1 = 10 rows, and
    // taking the late nine would lose the tenth, so that answer is dropped.
    controls.failPath(RECORDS, { code: 200, data: rows(20, 9), delayMs: 1500 });
    void viewOf(SendGiftRecord).reload();
    await run(0.1);
    controls.failPath(RECORDS, { code: 200, data: rows(11, 1) });
    drag(findNode('records'), { x: 0, y: 400 });
    await run(3);
    expect(count()).toBe(10);
  });

  it('give a late page to the tab that asked', async () => {
    const { controls } = await startCollector();
    // `times: 1` spends the slow answer on the received tab, so the sent tab's request does not
    // get it. The three rows arrive while the sent tab is shown, and must wait unseen in their own
    // tab.
    controls.failPath(RECORDS, { code: 200, data: rows(3, 3), delayMs: 2000, times: 1 });
    await openScreen(UIID.SendGiftRecord);
    await run(1);
    await tapOn('sentBtn', 1.5);
    expect(count()).toBe(0);
    viewOf(SendGiftRecord).fillWithPlaceholders('Sent');
    expect(count()).toBe(20);
    await tapOn('receivedBtn');
    expect(count()).toBe(3);
  });
});
