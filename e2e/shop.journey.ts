/*
 * Buys diamonds, spends some on an egg, and then buys a membership and takes its daily reward. The
 * account starts with no diamonds, so what the server holds later comes from these steps alone.
 */
import { expect, test } from './support/journey';

test('a player buys diamonds in the shop, breaks an egg with them, and becomes a member', async ({ game }) => {
  const userId = await game.signIn({ page: '/phone.html', account: { diamond: 0 } });
  const account = () => game.server.controls.account(userId);
  async function takeRewards(): Promise<void> {
    await game.tap('RewardPopUp/blackBgBtn');
    await game.expectClosed('RewardPopUp');
  }

  await game.tap('diamondZone');
  await game.tap('ShopPage/ShopItemGoods/buyBtn');
  await game.answerSheet('Buy');
  await takeRewards();
  await game.expectText('ShopPage/diamondZone', /^10K/);

  await game.tap('ShopPage/goldZone');
  await game.drag('ShopPage/scrollView', 0, 300);
  await game.tap('ShopLuckyBagItemGoods/infoBtn');
  // The `s` flag lets the dot cross line breaks, so one pattern covers the list from its title to
  // its last rate.
  await game.expectText('infoNode', /^Drop Rates.*15%$/s);
  await game.tap('ShopLuckyBagItemGoods/buyBtn');
  await takeRewards();
  // 30 less than 10,000: the price of the egg.
  expect((await account()).diamond).toBe(9970);

  await game.tap('menuHome');
  await game.tap('vipBtn');
  await game.tap('VIPBuyView/discountBtn');
  await game.answerSheet('Buy');
  await takeRewards();
  await game.expectText('memberTxt', 'Days left: 30');
  await game.tap('dailyBtn');
  await takeRewards();
  await game.tap('VIPBuyView/closeBtn');
  await game.expectText('vipMc', 'VIP');
});
