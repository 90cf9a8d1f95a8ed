/*
 * Drives the gift views through a scripted client: a test taps cells and toggles, then checks the
 * requests, notices, toasts and open screens that follow. The setup before each test signs in,
 * serves three gifts and resets the balance, so what can be paid is known. Replies can be held,
 * dropped or refused, which lets a test look at the moments between a tap and its answer. Time
 * moves by explicit runs, so effects and timeouts are reached without real waiting.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Skeleton, Toggle } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GoodsType, Money } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { ScriptedHttp } from '@/net/testing/ScriptedHttp';
import { hearEvents, hearNotices } from '@/net/testing/spies';
import { startScripted } from '@/startup/testing/scriptedClient';
import { ResCtrl } from '@/ui/res/ResCtrl';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  run,
  showView,
  takeFaults,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { GiftDialogReflex } from './GiftDialogReflex';
import { GiftOrigin } from './giftParams';

const SEND = '/gift/sendGift';
/**
 * Against the starting balance of 100 coins and 0 diamonds, the first gift can be paid, the second
 * is 20 diamonds short, and the third has a currency for which no shortage message exists. The
 * markup in its name must come out as plain text.
 */
const GIFTS = [
  { id: 100001, giftName: 'Rose', giftWorth: 50, worthType: Money.Gold, aniType: 0 },
  { id: 100007, giftName: 'Crown', giftWorth: 20, worthType: Money.Diamond, aniType: 0 },
  { id: 555, giftName: '<b>Odd', giftWorth: 0, worthType: 9, aniType: 0 },
];
const [ROSE, CROWN, ODD] = [0, 1, 2];
/**
 * The balance that the server reports after the first gift: 100 coins less its price of 50.
 */
const PAID = { timestamp: 1, coin: 50, diamond: 0 };
/**
 * The seats match what `seatAt` gives: the player's own 0 and the receiver's 2.
 */
const FLIGHT = [Notices.Player.APP_PLAYER_PLAY_GIFT, { fromSeat: 0, targetSeat: 2, id: 100001 }];

let http: ScriptedHttp;

const at = (x: number, y: number) => veltro.gui.ui.toWorld({ x, y });
const seatAt = (x: number, y: number) => ({ mine: 0, seat: 2, info: { userId: '8' }, pitch: at(x, y) });
/**
 * A missing cell fails the test here instead of passing undefined to a tap.
 */
const cell = (index: number) => findNodes('giftItemBtn')[index] ?? expect.unreachable();

/**
 * The direction is the sign of the height, so -400 gives -1 and 400 gives 1. A game's seat details
 * go along only for the seat origin; the card origin leaves them undefined.
 */
function openPicker(fromId: GiftOrigin, y = -400) {
  const place = { targetWorldPos: at(100, y), dir: { x: 0, y: Math.sign(y) } };
  const gameInfo = fromId === GiftOrigin.Seat ? seatAt(100, y) : undefined;
  return openScreen(UIID.GiftPopUp, { targetInfo: { userId: '8' }, fromId, gameInfo, ...place });
}

beforeEach(async () => {
  // The scripted server has to exist before replies can be set on it.
  ({ http } = await startScripted('7'));
  http.reply('/gift/listGiftConfig', { giftConfigs: GIFTS });
  Object.assign(ModelLocator, { roomId: '31', battleId: '32' });
  Object.assign(Monetary.Ins, { coin: 100, diamond: 0 });
});

describe('the picker', () => {
  it.each([-400, 400])('stands between a button at height %i and the middle, and points at it', async (y) => {
    await openPicker(GiftOrigin.Seat, y);
    const [bubble, arrow, button] = [findNode('giftBg').worldBounds, findNode('arrowMc').worldPosition, at(100, y)];
    // The bubble reaches from the button towards the middle: at -400 its lower edge meets the
    // button, at 400 its upper edge, which is `y` plus the height.
    expect(y < 0 ? bubble.y : bubble.y + bubble.height).toBeCloseTo(button.y);
    expect(Math.hypot(arrow.x - button.x, arrow.y - button.y)).toBeLessThan(16);
  });

  it('from a card plays and counts a gift only when the server has taken it', async () => {
    // A held request stays unanswered until the test calls its entry with a reply, so the state
    // before the server's answer can be checked.
    const [held, counted] = [http.hold(SEND), hearEvents(GameEvent.GiftSendSucByPlayerInfo)];
    await openPicker(GiftOrigin.Card);
    await tapOn(cell(ROSE));
    // The picker has closed already, because closing after a gift is on by default, yet nothing
    // plays or counts before the reply.
    expect([openScreens(), counted]).toEqual([[], []]);
    expect(http.sentTo(SEND)).toEqual([{ giftId: 100001, receiverId: 8, senderId: '7', giftNum: 1 }]);
    held[0]?.(PAID);
    await run(1);
    expect([openScreens(), counted.length, Monetary.Ins.coin]).toEqual([['EffectPopUp'], 1, 50]);
    expect(findNode('spine').getComponent(Skeleton)?.animation).toBe('trigger');
    await run(1.5);
    expect(openScreens()).toEqual([]);
  });

  it('from a card neither plays nor counts once another card is open', async () => {
    const [held, counted] = [http.hold(SEND), hearEvents(GameEvent.GiftSendSucByPlayerInfo)];
    http.reply('/user/profile/getUserInfoCard', {});
    await openScreen(UIID.PlayerInfoNew, { viewedUserId: 8 });
    await openPicker(GiftOrigin.Card);
    await tapOn(cell(ROSE));
    // The second card opens while the gift for the first is still unanswered. The reply then
    // lowers the balance to 50, but must not play over the wrong card.
    await openScreen(UIID.PlayerInfoNew, { viewedUserId: 9 });
    held[0]?.(PAID);
    await run(1);
    expect([openScreens(), counted, Monetary.Ins.coin]).toEqual([['PlayerInfoNew'], [], 50]);
  });

  it('from a card takes no taps while its animation is still on the way', async () => {
    let arrive = () => {};
    // Settling this promise by hand keeps the animation loading for as long as the test wants,
    // although the server has answered.
    const art = new Promise<null>((resolve) => {
      arrive = () => resolve(null);
    });
    vi.spyOn(ResCtrl.Ins, 'getSpineAsync').mockReturnValueOnce(art);
    http.reply(SEND, PAID);
    await openPicker(GiftOrigin.Card);
    await tapOn(cell(ROSE), 5);
    expect(openScreens()).toEqual([]);
    arrive();
    await run(0.1);
    expect(openScreens()).toEqual(['EffectPopUp']);
  });

  it('in a match flies a gift at once, ignores its twin, and tells of a refusal or of silence', async () => {
    await openPicker(GiftOrigin.Seat);
    // Turning the setting off keeps the picker open, so the taps that follow still find its cells.
    await tapOn('changeTog');
    const notices = hearNotices();
    http.hold(SEND);
    // The second tap makes the same order while the first is in flight. `give` returns before its
    // notice, which leaves one flight and one request.
    for (const _twice of [1, 2]) await tapOn(cell(ROSE));
    expect([notices, http.sentTo(SEND)]).toMatchObject([[FLIGHT], [{ roomId: '31', battleId: '32' }]]);
    // Long enough for the held request to be given up, which brings the first toast and lets the
    // same order be sent again.
    await run(10);
    http.refuse(SEND, 409, 'Not today');
    await tapOn(cell(ROSE));
    // Both orders failed, yet both flew, since in a match the notice goes out before the answer is
    // known.
    expect([notices, toasts()]).toEqual([
      [FLIGHT, FLIGHT],
      [expect.stringContaining('unstable'), 'Not today'],
    ]);

    await tapOn('closeBtn');
    await showView(GiftDialogReflex, seatAt(0, 0));
    // The dialog reads the setting that the picker's toggle stored, so the choice carries over
    // between the two views.
    expect(findNode('changeTog').getComponent(Toggle)?.isChecked).toBe(false);
  });

  it.each([
    [CROWN, 'Crown 20', 'Insufficient Diamonds', GoodsType.Diamond],
    [ODD, '<b>Odd Free', undefined, undefined],
  ])('sends nothing for gift %i, which cannot be paid', async (index, text, told, shopTab) => {
    await openPicker(GiftOrigin.Card);
    expect(textOf(cell(index))).toBe(text);
    await tapOn(cell(index));
    // The shop may have more to tell.
    expect([http.sentTo(SEND), toasts()[0], isVisible('giftMc')]).toEqual([[], told, false]);
    expect(paramsOf(UIID.ShopQuick)).toBe(shopTab);
  });

  it('says that the gifts did not come, fills once the line is back, and can be closed all the time', async () => {
    http.drop('/gift/listGiftConfig');
    await openPicker(GiftOrigin.Card);
    expect([findNodes('giftItemBtn'), toasts()]).toEqual([[], [expect.stringContaining('unstable')]]);
    http.reply('/gift/listGiftConfig', { giftConfigs: GIFTS });
    // The first reload fills the empty bubble. The second finds cells there and must not add the
    // same three again.
    for (const _twice of [1, 2]) await veltro.gui.reload();
    expect(findNodes('giftItemBtn')).toHaveLength(GIFTS.length);
    await tapOn('closeBtn');
    expect(openScreens()).toEqual([]);
  });
});

describe("a seat's dialog", () => {
  // The arrow heights -182 and 188 are the bottom and top places of `ARROW`. The bubble lies
  // nearer the middle than the seat, so its offset changes sign with the seat's side.
  it.each([
    [-280, -400, { x: -60, y: -142 }, { x: -180, y: -182 }],
    [280, 400, { x: 60, y: 210 }, { x: 188, y: 188 }],
  ])('stands on the inner side of a seat at %i, %i, and sends from there', async (x, y, bubble, arrow) => {
    http.reply(SEND, PAID);
    // Set beforehand so that the last check proves that closing the dialog clears it.
    ModelLocator.GiftDialogOn = true;
    await showView(GiftDialogReflex, seatAt(x, y));
    await run(0.1);
    expect([findNode('giftMc').position, findNode('arrowMc').position]).toEqual([bubble, arrow]);
    const notices = hearNotices();
    await tapOn(cell(ROSE));
    expect([notices, http.sentTo(SEND)]).toMatchObject([[FLIGHT], [{ receiverId: '8', battleId: '32' }]]);
    expect([isVisible('giftMc'), ModelLocator.GiftDialogOn]).toEqual([false, false]);
  });
});

describe('the effect', () => {
  it('of a gift without an animation closes after the flight', async () => {
    await openScreen(UIID.EffectPopUp, { spineResPath: 'ui/gui/hall/spine/gift/gift-555', startWorldPos: at(0, -300) });
    expect(openScreens()).toEqual(['EffectPopUp']);
    await run(0.6);
    // A gift that has no animation is an expected case, so it must not be reported as a fault
    // either.
    expect([openScreens(), takeFaults()]).toEqual([[], []]);
  });

  it('without a start plays the named animation in place, once', async () => {
    // The given name takes the place of `trigger`, which the gift sent from a card plays.
    await openScreen(UIID.EffectPopUp, { spineResPath: 'ui/gui/hall/spine/gift/gift-100001', spineAniName: 'idle' });
    expect([findNode('spine').getComponent(Skeleton)?.animation, findNode('bgBtn').opacity]).toEqual(['idle', 170]);
    await run(1);
    expect(openScreens()).toEqual([]);
  });
});
