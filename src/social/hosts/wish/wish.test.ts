/*
 * Plays the wish bar at a scripted table, from the server's notice to what is on screen and what
 * is sent back. `sit` seats the player at 1 with a catalogue that holds COFFEE, `wish` pushes a
 * notice for the host in seat 3, and `shown` reads the player's view. Tests that need another
 * catalogue or a failing line script the reply again after sitting down.
 */
import { expect, onTestFinished, test } from 'vitest';
import { input, ProgressBar, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { type ScriptedMatch, type TableSetting, userAt } from '@/game/match/testing/ScriptedMatch';
import { scriptedTable } from '@/game/match/testing/scriptedTable';
import { Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { type AnchorWishlistItem, MsgId } from '@/model/wire/ludo';
import { hearNotices } from '@/net/testing/spies';
import { kitPicture } from '@/ui/kit';
import { findNode, isVisible, openScreens, run, tapOn, textOf, toasts } from '@/ui/testing/startUi';
import { COFFEE } from '../hosts.fixture';
import { HostTaskView } from './HostTaskView';

/**
 * HostTaskView takes up a wish from before the match at the first entrance but not at the second.
 */
const [WITH_A_HOST, ORDINARY] = [20003, 10001];
const HOST_ID = Number(userAt(3));

const coffees = (giftNum: number, targetGiftNum: number) => [{ giftId: COFFEE.id, giftNum, targetGiftNum }];

const sit = (entranceId: number, before?: () => void, more: Partial<TableSetting> = {}) =>
  scriptedTable({ entranceId, seat: 1, ...more }, ({ net }) => {
    // The bar takes no wish until it has a catalogue, so this reply is in place before the table
    // opens.
    net.http.reply('/gift/listGiftConfig', { giftConfigs: [COFFEE] });
    before?.();
  });

async function wish({ net }: ScriptedMatch, wishlist: AnchorWishlistItem[], anchorId = HOST_ID): Promise<void> {
  net.socket.push(MsgId.AnchorWishlistNotify, { anchorId, wishlist });
  // Leaves time for the prefab and the catalogue, both of which are awaited before the bar draws.
  await run(0.2);
}

/**
 * False while the view is hidden, otherwise the five marks as one text and the filled part of the
 * bar.
 */
const shown = () =>
  isVisible('playerView') && [textOf('marks2'), findNode('progressBar2').getOrAddComponent(ProgressBar).progress];

test('comes with the first wish, at any table, and follows each notice', async () => {
  const match = await sit(ORDINARY);
  // The node stays empty until a wish arrives, since the prefab is fetched only then.
  expect(findNode('HostTaskView').children).toEqual([]);
  // The rows run in one match, so each must also undo the row before. For 9 of 7 the progress
  // stops at 1 and the marks round 1.4, 2.8, 4.2, 5.6 and 7. A target of 0 counts as no wish,
  // whereas 0 of 3 is shown with an empty bar.
  for (const [wishlist, expected] of [
    [coffees(4, 10), ['2 4 6 8 10', 0.4]],
    [[], false],
    [coffees(9, 7), ['1 3 4 6 7', 1]],
    [coffees(0, 0), false],
    [coffees(0, 3), ['1 1 2 2 3', 0]],
  ] as const) {
    await wish(match, [...wishlist]);
    expect(shown()).toEqual(expected);
  }
  // The host is now the player herself, who sees the bar without the button.
  await wish(match, coffees(1, 5), Number(userAt(1)));
  expect([isVisible('hostView'), isVisible('giftBtn')]).toEqual([true, false]);
});

test.each([
  [WITH_A_HOST, true],
  [ORDINARY, false],
])('a wish from before the match shows at table %i: %s, and ends with it', async (entranceId, shows) => {
  await sit(entranceId, () => HostTaskView.loadData('', { anchorId: HOST_ID, wishlist: coffees(1, 5) }));
  expect(isVisible('playerView')).toBe(shows);
  // Closing the screen runs `destroying`, which clears the host; at the ordinary table `initUI`
  // has done so already.
  veltro.gui.remove(UIID.Ludo);
  expect(HostTaskView.roomData.anchorId).toBe(0);
});

test('a wish from another room does not follow the player', async () => {
  // The table is of the kind that takes up early wishes, so only the change of room can keep this
  // one away.
  await sit(WITH_A_HOST, () => {
    ModelLocator.roomId = 'elsewhere';
    HostTaskView.loadData('', { anchorId: HOST_ID, wishlist: coffees(1, 5) });
    ModelLocator.roomId = 'here';
  });
  expect(isVisible('playerView')).toBe(false);
});

test('a wish whose gifts could not be read shows once the line is back', async () => {
  const match = await sit(WITH_A_HOST);
  match.net.http.drop('/gift/listGiftConfig');
  await wish(match, coffees(4, 10));
  expect(shown()).toBe(false);
  match.net.http.reply('/gift/listGiftConfig', { giftConfigs: [COFFEE] });
  // The view has kept the wish, so a reload is enough and no second notice is needed.
  await veltro.gui.reload();
  expect(shown()).toEqual(['2 4 6 8 10', 0.4]);
});

test('the bar takes no tap that chooses a die', async () => {
  const match = await sit(WITH_A_HOST, undefined, { pieces: { 201: [2, 12] } });
  await wish(match, coffees(4, 10));
  await match.throws([6, 3]);
  await match.offer([[201, [6, 3, 5], [3, 3, 2]]]);
  await tapOn('PieceItem_201');
  await tapOn('chooseDiceList/DiceView');
  // One message proves that the tap reached the die while the bar was on show.
  expect(match.net.socket.sent(MsgId.ChooseChess)).toHaveLength(1);
});

test('the button names what the gift costs, and takes no tap that was meant for the wish before', async () => {
  const match = await sit(WITH_A_HOST);
  const crown = { ...COFFEE, id: '100007', giftWorth: 20, worthType: Money.Diamond };
  match.net.http.reply('/gift/listGiftConfig', { giftConfigs: [COFFEE, crown] });
  input.wary = true;
  // `input` is shared by the tests, so the flag is reset even when an expectation fails.
  onTestFinished(() => {
    input.wary = false;
  });
  await wish(match, coffees(4, 10));
  await run(1);
  // The notice leaves out `giftNum`, which `wishIn` reads as 0.
  await wish(match, [{ giftId: crown.id, targetGiftNum: 5 }]);
  expect([textOf('bCountTxt'), findNode('currencySpr').getComponent(Sprite)?.picture]).toEqual([
    '20',
    kitPicture('diamond'),
  ]);
  const sent = [];
  for (const seconds of [1, 0.2, 1]) {
    await tapOn('giftBtn', seconds);
    sent.push(match.net.http.sentTo('/gift/sendGift').length);
  }
  // These are running totals: the first tap after the change of gift sends nothing, the second
  // sends one, and the third adds none.
  expect(sent, 'nor the second half of a double tap').toEqual([0, 1, 1]);
});

test('a gift flies once the server has taken it, and the bar waits for the notice', async () => {
  const match = await sit(WITH_A_HOST);
  const { http } = match.net;
  await wish(match, coffees(4, 10));
  const notices = hearNotices();
  const flights = () =>
    notices.filter(([name]) => name === Notices.Player.APP_PLAYER_PLAY_GIFT).map(([, body]) => body);
  http.refuse('/gift/sendGift', 1, 'No');
  await tapOn('giftBtn');
  expect([flights(), toasts()]).toEqual([[], ['No']]);

  http.reply('/gift/sendGift', { timestamp: 1, coin: 99, diamond: 0 });
  await tapOn('giftBtn');
  // The gift has been sent, yet the progress is still 4 of 10, because no new notice has come.
  expect([flights(), shown()]).toEqual([[{ fromSeat: 1, targetSeat: 3, id: COFFEE.id }], ['2 4 6 8 10', 0.4]]);
  const order = { giftId: COFFEE.id, receiverId: HOST_ID, senderId: userAt(1), giftNum: 1, giftSource: 1 };
  // Index 1, as the refused request is at 0.
  expect(http.sentTo('/gift/sendGift')[1]).toEqual({ ...order, roomId: 'r1', battleId: 'b1' });
});

// Neither gift leads to a request. COFFEE is in the catalogue and its shortage is told in words;
// '404' is not, and the shop opens without any.
test.each([
  [COFFEE.id, ['Insufficient Gold']],
  ['404', []],
])('gift %s that cannot be paid for opens the shop', async (giftId, words) => {
  const match = await sit(WITH_A_HOST);
  await wish(match, [{ giftId, targetGiftNum: 5 }]);
  Monetary.Ins.coin = 99;
  await tapOn('giftBtn');
  expect([openScreens().at(-1), toasts(), match.net.http.sentTo('/gift/sendGift')]).toEqual(['ShopQuick', words, []]);
});
