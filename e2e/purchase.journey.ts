/*
 * Tries the ways in which a player short of gold gets more: the phone's store, a payment page in
 * the browser, and relief after a lost stake. The first two share a helper that leads to the quick
 * top-up and hands back a reader of the server's balance. Comparing that balance with the reward
 * on the screen shows that a completed payment is credited, and credited once.
 */
import type { Game } from './support/Game';
import { expect, test } from './support/journey';

const LARGEST_PACK = 'ShopQuickPage/ShopItemGoods/buyBtn';

/** A player with 100 gold asks for a table, and is shown the quick top-up. Gives the balance as the server holds it. */
async function fallShort(game: Game, page: string) {
  const userId = await game.signIn({ page, account: { coin: 100 } });
  await game.askForTable(10002);
  await game.expectOpen('ShopQuick');
  await game.expectToRead('Starter Pack');
  // A function and not a number, so that each call asks the server anew, before and after a
  // purchase.
  return async () => (await game.server.controls.account(userId)).coin;
}

test('the store sells gold once, and nothing after a cancel or a declined card', async ({ game }) => {
  const balance = await fallShort(game, '/phone.html');
  const buyAnd = async (choice: string) => {
    await game.tap(LARGEST_PACK);
    await game.answerSheet(choice);
  };

  await buyAnd('Cancel');
  await buyAnd('Decline the card');
  await game.expectText('PaymentPopUp/contentTxt', /^Payment Failed, error code = \d/);
  await game.tap('PaymentPopUp/okBtn');
  await game.expectClosed('PaymentPopUp');
  expect(await balance()).toBe(100);

  await buyAnd('Buy');
  await game.expectText('RewardPopUp/RewardPUItem', '1M');
  await game.tap('RewardPopUp/blackBgBtn');
  await game.expectClosed('RewardPopUp');
  // 100 + 1,000,000: a pack credited twice would give 2,000,100.
  expect(await balance()).toBe(1_000_100);
  await game.expectText('SchemaView/goldZone', /^1M/);
});

test('the web channel is paid on its page', async ({ game, context }) => {
  const balance = await fallShort(game, '/phone.html?channel=wap');
  // Listens before the tap, or the new page could open unnoticed. Awaiting it here would block, as
  // nothing has been tapped yet.
  const opened = context.waitForEvent('page');
  await game.tap(LARGEST_PACK);
  const paymentPage = await opened;
  await paymentPage.getByRole('button', { name: 'Pay' }).click();
  await expect(paymentPage.getByRole('heading')).toHaveText('Paid');
  await paymentPage.close();
  await game.expectText('RewardPopUp/RewardPUItem', '1M');
  expect(await balance()).toBe(1_000_100);
});

test('a player who has staked the last coin comes home to relief', async ({ game }) => {
  // After a quit the hall would also suggest other games, above or below the relief.
  await game.server.controls.setConfig({ recommendGamePlayMap: { afterNovice: [], forcedExit: [], general: [] } });
  await game.signIn({ account: { coin: 500 } });
  await game.server.controls.planMatch({ seats: [0, 2], first: 0, quiet: true, turnSeconds: 180 });
  await game.server.controls.setSearchTime(100);
  await game.askForTable(10001);
  // Waits until the match is under way, so that there is something to quit.
  await game.reach('throwBtn');
  await game.tap('foldBtn');
  await game.tap('quitBtn');
  await game.tap('GeneralDialog/acceptBtn');

  await game.expectText('RewardPopUp/RewardPUItem', '500');
  await game.tap('RewardPopUp/blackBgBtn');
  await game.tap('AlmsPopUp/getBtn');
  await game.expectClosed('AlmsPopUp');
  // 500 of relief on an empty purse; 100 left over would read 600 here.
  await game.expectText('goldZone', /^500/);
});
