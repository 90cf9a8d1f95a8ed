/*
 * Checks the hall from three sides: the pop-ups and chest of a day's start, the settings with the
 * back key, and the cost of drawing a busy page. The first test prepares the account through the
 * server's controls before play begins, and later adds online time to bring the chest. Reloads in
 * the first two separate what is remembered from what was merely on screen.
 */
import type { Game } from './support/Game';
import { expect, test } from './support/journey';

const MOST_DRAW_CALLS = 20;

/**
 * Reaches both nodes in turn and compares their x, so equal positions count as false. It serves to
 * detect the mirrored layout of Arabic.
 */
async function isLeftOf(game: Game, left: string, right: string): Promise<boolean> {
  return (await game.reach(left)).x < (await game.reach(right)).x;
}

test('the day begins with Daily Dice and Lucky Smash, and goes on with the online chest', async ({ game, server }) => {
  const { controls } = server;
  await game.goto('/?user=ana');
  const userId = await game.prepareAccount();
  await controls.setPopUps(userId, [8, 6]);
  await controls.setDailyMatches(userId, 3);
  await game.tap('playBtn');

  await game.tap('btnClaim');
  await game.tap('blackBgBtn');
  await game.expectClosed('RewardPopUp');
  await game.expectClosed('RewardEffectPopUp');
  await game.tap('DailyMatch/closeBtn');
  await game.tap('PosterShopLucky/closeBtn');
  await game.expectText('HomePage/goldTxt', '6500');
  await expect.poll(() => game.find('dailyMatch')).toBeNull();

  await game.reload();
  // The pattern admits 00:00:00 to 00:04:59, so the exact second at which the page is read does
  // not matter.
  await game.expectText('onLineClock', /^00:0[0-4]:\d\d$/);
  await game.expectText('HorseRaceLamp', /gift code WELCOME/);
  // After the reload the hall must stand alone: pop-ups already dealt with may not open again.
  await expect.poll(() => game.screens()).toEqual(['Hall']);
  await controls.addOnlineTime(userId, 300);
  await expect.poll(() => game.find('onlineChestRedPoint')).not.toBeNull();
  await game.tap('onLineChestBtn');
  await game.expectOpen('RewardPopUp');
  await game.expectText('HomePage/goldTxt', '6800');
});

test('the music, a gift code and Arabic from the settings, and the back key', async ({ game, page }) => {
  const musicPlays = () => page.evaluate(() => ludo.veltro.audio.music.playing);
  await game.signIn();
  await expect.poll(musicPlays).toBe(true);
  await game.tap('settingBtn');
  await game.tap('iconMusic/../normalTog');

  await game.tap('giftCodeBtn');
  await game.tap('nickIpt');
  await page.keyboard.type('welcome');
  await game.tap('acceptBtn');
  await game.tap('blackBgBtn');
  await game.expectText('HomePage/goldTxt', '7000');

  await game.tap('languageBtn');
  await game.tap('container/=العربية');
  await game.tap('sureBtn');
  await game.expectText('sureBtn', /\p{Script=Arabic}/u);
  await game.tap('LanguageView/closeBtn');
  expect(await isLeftOf(game, 'loginOperationBtn', 'languageBtn')).toBe(true);

  await game.reload();
  // Both settings must survive the reload: the shop button now lies left of the friends button,
  // and the music that played at the start stays silent.
  expect([await isLeftOf(game, 'menuShop', 'menuFriend'), await musicPlays()]).toEqual([true, false]);
  expect(await isLeftOf(game, 'bleedBtn', 'quickBtn')).toBe(true);
  await game.back();
  await game.expectOpen('ExitGame');
});

test('the home page at its busiest is drawn in a few calls', async ({ game, page }) => {
  await game.goto('/gallery.html?bare&story=hall/shell/Hall:busy', { RENDERER: 'webgl' });
  expect(await page.evaluate(() => gallery.shown)).toEqual([]);
  const drawCalls = await page.evaluate(() => ludo.host?.stats.drawCalls);
  // A count of 0 would satisfy the upper limit, so this rules out a page that drew nothing.
  expect(drawCalls).toBeGreaterThan(0);
  expect(drawCalls).toBeLessThanOrEqual(MOST_DRAW_CALLS);
});
