/*
 * Plays the lucky bags through the started shop, with taps, simulated time and a test server that
 * can delay, refuse or lose an answer. The checks compare what the player sees, such as toasts,
 * open screens and remaining draws, with the requests and balances on the server's side. The main
 * rule under test is that a draw is paid and counted once, and that paid prizes show whatever
 * happens to the egg.
 */
import { describe, expect, it, vi } from 'vitest';
import { DESIGN_SIZE, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { LuckyBag } from '@/net/api/shop';
import { loseAnswer } from '@/rewards/shared/serving.fixture';
import { breakScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  takeFaults,
  tap,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { openShopTab, startShop, takeRewards } from '../testing/startShop';

/**
 * These serve both as cost types and as the cards' usual positions. The two differ when a test
 * supplies its own list in another order.
 */
const [AD, GOLD, DIAMOND] = [0, 1, 2];
const EXCHANGE = '/lottery/exchangeLuckyBag';

/**
 * Looks inside one card, because the part names repeat in every card.
 */
const partOf = (card: number, name: string): Node => findNode(name, findNodes('ShopLuckyBagItemGoods')[card]);
const drawsLeft = () => findNodes('timesTxt').map(textOf);

/**
 * A valid record with two of three draws left; each test changes only the fields it is about.
 */
const bag = (costType: number, changes: Partial<LuckyBag> = {}): LuckyBag => ({
  costType,
  costAmount: 30,
  dailyLimit: 3,
  drawId: costType + 1,
  drawType: 1,
  remainDrawNum: 2,
  rewardContentList: [],
  ...changes,
});

/**
 * The spy has to be in place before the tab opens, since opening it asks for the list.
 */
async function openWithBags(infoList: LuckyBag[]) {
  const session = await startShop({ account: { level: 5 } });
  // Answered at once, and so before the section's first frame.
  vi.spyOn(Apps.httpProxy, 'queryLuckyBag').mockResolvedValue([{ drawType: 1, infoList }]);
  await openShopTab();
  return session;
}

/**
 * Finds the bubbles on show, and expects a single one. Its centre may be off the middle of the
 * screen by no more than leaves room for half its width.
 */
function expectOneBubbleOnScreen(): void {
  const [bubble, ...others] = findNodes('infoNode');
  const x = bubble?.worldPosition.x ?? 0;
  expect(others).toEqual([]);
  expect(Math.abs(x - DESIGN_SIZE.width / 2) + Number(bubble?.w) / 2).toBeLessThanOrEqual(DESIGN_SIZE.width / 2);
}

describe('a draw', () => {
  it('by advertisement counts only when it is watched, and stops with a word when none is left', async () => {
    const { phone, controls } = await startShop();
    await openShopTab();
    // Neither choice may use up a draw. The cancelled one is silent, so the single toast comes
    // from the failed one.
    for (const choice of ['cancel', 'fail'] as const) {
      phone.person.choice = choice;
      await tapOn(partOf(AD, 'buyBtn'));
    }
    expect([toasts(), drawsLeft()[AD]]).toEqual([['No advertisement is available.'], 'Available: 3']);
    phone.person.choice = 'complete';
    // Uses up the day's three draws, taking the prizes each time so that the next tap reaches the
    // card.
    for (const left of [2, 1, 0]) {
      await tapOn(partOf(AD, 'buyBtn'));
      await takeRewards();
      expect(drawsLeft()[AD]).toBe(`Available: ${left}`);
    }
    await tapOn(partOf(AD, 'buyBtn'));
    // The fourth tap ends at the toast: the server has heard of three advertisements only.
    expect([toasts(), controls.requests('/task/adNotify').length]).toEqual([['No tries left'], 3]);
  });

  it('by advertisement plays no second one before the first has paid', async () => {
    const { phone, controls } = await startShop();
    await openShopTab();
    // The delay keeps the first reward unpaid while the second tap arrives.
    controls.failPath('/task/adNotify', { delayMs: 5000 });
    for (const _twice of [1, 2]) await tapOn(partOf(AD, 'buyBtn'), 1);
    expect(phone.person.sheets).toHaveLength(1);
  });

  it('by diamonds is paid once for a double tap, and shows its prizes after an egg that Back cannot close', async () => {
    const { controls } = await startShop({ account: { diamond: 60 } });
    await openShopTab();
    // Two taps with no time run between them, so the second comes before any answer.
    tap(partOf(DIAMOND, 'buyBtn'));
    tap(partOf(DIAMOND, 'buyBtn'));
    await run(0.5);
    await pressBack();
    // Back leaves the egg open, and the price of 30 is already gone from the 60.
    expect([openScreens(), Monetary.Ins.diamond]).toEqual([['Hall', 'ShopLuckyBagEffect'], 30]);
    // Long enough for the egg to end, its callback to show the prizes, and the egg's screen to be
    // removed.
    await run(1.5);
    expect([openScreens(), drawsLeft()[DIAMOND]]).toEqual([['Hall', 'RewardPopUp'], 'Unlimited']);
    expect(controls.requests(EXCHANGE)).toHaveLength(1);
  });

  it('by gold is locked below level 5, and a short balance leads to the top-up', async () => {
    // Level 4 is one below GOLD_BAG_LEVEL, and no diamonds are there to pay for the other bag.
    const { controls } = await startShop({ account: { level: 4, diamond: 0 } });
    await openShopTab();
    await tapOn(partOf(GOLD, 'buyBtn'));
    expect(textOf(partOf(GOLD, 'buyBtn'))).toBe('Unlocks at lv.5');
    await tapOn(partOf(DIAMOND, 'buyBtn'));
    // Only the diamond bag led anywhere, and neither tap sent an exchange.
    expect([openScreens(), controls.requests(EXCHANGE)]).toEqual([['Hall', 'ShopQuick'], []]);
  });

  it('that is refused says why, and can be tried again', async () => {
    const { controls } = await startShop({ account: { level: 5 } });
    await openShopTab();
    controls.failPath(EXCHANGE, { code: 409, message: 'No' });
    await tapOn(partOf(GOLD, 'buyBtn'));
    // The refusal shows the server's message, opens no egg, and leaves the count at 5.
    expect([openScreens(), toasts(), drawsLeft()[GOLD]]).toEqual([['Hall'], ['No'], 'Available: 5']);
    controls.restore();
    await tapOn(partOf(GOLD, 'buyBtn'));
    expect(drawsLeft()[GOLD]).toBe('Available: 4');
  });
});

it('a bag that a reopened shop buys again, while the first has no answer yet, is paid once', async () => {
  const { controls, userId } = await startShop({ account: { diamond: 100 } });
  await openShopTab();
  // The answer stays out while the player leaves the shop, comes back and taps the same bag on a
  // new card.
  controls.failPath(EXCHANGE, { delayMs: 3000 });
  await tapOn(partOf(DIAMOND, 'buyBtn'));
  await tapOn('menuHome');
  await tapOn('menuShop', 0.8);
  await tapOn(partOf(DIAMOND, 'buyBtn'));
  await takeRewards();
  // One request, and one price of 30 taken from 100.
  expect([controls.requests(EXCHANGE).length, controls.account(userId).diamond]).toEqual([1, 70]);
});

it('a draw that a reconnection overtakes counts once, and one without prizes breaks its egg', async () => {
  const { controls } = await startShop({ account: { coin: 500_000, level: 10 } });
  await openShopTab();
  // Takes the number out of the label, so "Available: 5" gives 5.
  const left = () => Number(drawsLeft()[GOLD]?.match(/\d+/)?.[0]);
  const before = left();
  // Kept before the spy replaces it, so that the mock can still make the real request.
  const { exchangeLuckyBag } = Apps.httpProxy;
  // Only the first draw is overtaken; the second one below goes to the real method again.
  vi.spyOn(Apps.httpProxy, 'exchangeLuckyBag').mockImplementationOnce(async (...order) => {
    const prizes = await exchangeLuckyBag.apply(Apps.httpProxy, order);
    // The reload comes after the server has counted the draw and before the card gets its answer,
    // so the new record includes it already. Lowering that record as well would make the
    // difference 2.
    await veltro.gui.reload();
    return prizes;
  });
  await tapOn(partOf(GOLD, 'buyBtn'));
  await takeRewards();
  expect(left()).toBe(before - 1);

  // Succeeds without any prizes, which is the case where `take` opens the egg itself.
  controls.failPath(EXCHANGE, { code: 200 });
  await tapOn(partOf(GOLD, 'buyBtn'), 0.3);
  expect(openScreens()).toContain('ShopLuckyBagEffect');
});

it('a bag whose answer is lost says so, and is counted', async () => {
  const { controls, userId } = await startShop({ account: { level: 5 } });
  await openShopTab();
  // The server carries out the draw, but the client never learns of it. Only the changed balance
  // tells the card that the bag was paid for.
  loseAnswer(EXCHANGE);
  await tapOn(partOf(GOLD, 'buyBtn'), 0.5);
  // The last toast is the one about the opened bag, and the client's coins match the server's
  // again.
  expect([toasts().at(-1), drawsLeft()[GOLD], Monetary.Ins.coin]).toEqual([
    'Something went wrong, but the bag was opened. Its prizes are yours.',
    'Available: 4',
    controls.account(userId).coin,
  ]);
  // The card is still usable afterwards, and lists its four odds.
  await tapOn(partOf(GOLD, 'infoBtn'));
  expect(findNodes('Rate')).toHaveLength(4);
});

describe('paid prizes show', () => {
  // Two eggs are wanted at once. The prizes of a draw whose egg cannot open come through
  // `onAbandoned`, and at the end no screen may be left over the hall.
  it('for each of two draws that are answered together', async () => {
    await startShop({ account: { level: 5 } });
    await openShopTab();
    tap(partOf(GOLD, 'buyBtn'));
    tap(partOf(DIAMOND, 'buyBtn'));
    await takeRewards();
    await run(2);
    expect(openScreens()).toEqual(['Hall']);
  });

  it("when the egg's screen cannot be loaded", async () => {
    await startShop();
    await openShopTab();
    // The egg's screen fails to open, so the prizes have to come without it and without an error
    // toast.
    breakScreens(UIID.ShopLuckyBagEffect);
    await tapOn(partOf(DIAMOND, 'buyBtn'), 0.5);
    expect([openScreens(), toasts()]).toEqual([['Hall', 'RewardPopUp'], []]);
  });

  it('when its animation is missing', async () => {
    await startShop();
    const callback = vi.fn();
    // Opened directly with a name that no bag uses, to test the screen apart from the cards.
    await openScreen(UIID.ShopLuckyBagEffect, { animation: 'Wooden-Egg', callback });
    // Just over the 0.3 seconds that the shade stays after the egg, so the screen has removed
    // itself by the check.
    await run(0.4);
    // The callback ran once in spite of the missing animation, which is reported as one fault.
    expect([callback.mock.calls.length, openScreens(), takeFaults().length]).toEqual([1, [], 1]);
  });
});

// Arabic stands for the mirrored layout, where offsets and tails are flipped.
it.each(['en', 'ar'])('in %s the odds show one bubble at a time, inside the screen', async (language) => {
  await startShop({ language });
  await openShopTab();
  // No bubble is closed by hand in between: opening the next has to close the one before.
  for (const card of [AD, GOLD, DIAMOND]) {
    await tapOn(partOf(card, 'infoBtn'));
    expectOneBubbleOnScreen();
  }
  // The rates of the last card opened, the diamond bag, and of no other.
  expect(findNodes('Rate').map(textOf)).toEqual(['20%', '30%', '35%', '15%']);
  expect(partOf(AD, 'buyBtn').worldPosition.x > partOf(GOLD, 'buyBtn').worldPosition.x).toBe(language === 'ar');
  // A tap on the bubble itself closes it too.
  await tapOn('infoNode');
  expect(isVisible('infoNode')).toBe(false);
});

it('an early list in another order, with an unknown cost and ten odd rows, still fills the cards', async () => {
  // Types 0 to 9, of which only 1 to 5 are in `DropType`; the others must still get a row with
  // their rate.
  const rewardContentList = Array.from({ length: 10 }, (_, type) => ({ drawProbability: 10, luckyBagDropType: type }));
  const { controls } = await openWithBags([
    bag(7),
    bag(DIAMOND, { dailyLimit: -1, remainDrawNum: 0 }),
    bag(AD, { rewardContentList }),
  ]);
  expect(drawsLeft()).toEqual(['Available: 2', 'Unlimited', 'Available: 2']);
  await tapOn(partOf(2, 'infoBtn'));
  expectOneBubbleOnScreen();
  const odds = findNode('layoutInfo');
  // Ten cells of 76 are 760 wide, and the scale of 312 / 760 brings them inside the bubble's 340.
  expect([odds.children.length, odds.w * odds.scale < findNode('infoNode').w]).toEqual([10, true]);
  // The unknown cost of card 0 makes its tap do nothing. Card 1 has no draws left, and gives the
  // only toast.
  for (const card of [0, 1]) await tapOn(partOf(card, 'buyBtn'));
  expect([toasts(), controls.requests(EXCHANGE)]).toEqual([['No purchases left'], []]);
});

// No bags, and two for a page of three cards.
it.each([[[]], [[bag(AD), bag(GOLD)]]])(
  'a list of another length leaves placeholders that take no taps',
  async (bags) => {
    await openWithBags(bags);
    for (const button of ['buyBtn', 'infoBtn']) await tapOn(partOf(DIAMOND, button));
    // Even the cards that could have matched stay blank, and a card without a record opens no
    // bubble.
    expect([drawsLeft(), toasts(), isVisible('infoNode')]).toEqual([['', '', ''], [], false]);
  },
);
