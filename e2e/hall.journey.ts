import type { Page } from '@playwright/test';
import type { Game } from './support/Game';
import { expect, test } from './support/journey';

const MOST_DRAW_CALLS = 20;

declare global {
  /** Every sound that the page has started, as the audio hardware was told. */
  var voices: { loop: boolean; offset: number; stopped: boolean }[];
}

function listenToTheSpeaker(page: Page) {
  return page.addInitScript(() => {
    const { prototype } = AudioBufferSourceNode;
    const { start, stop } = prototype;
    const started = new Map<AudioBufferSourceNode, (typeof voices)[number]>();
    globalThis.voices = [];
    prototype.start = function (when, offset = 0) {
      const voice = { loop: this.loop, offset, stopped: false };
      started.set(this, voice);
      voices.push(voice);
      start.call(this, when, offset);
    };
    prototype.stop = function (when) {
      Object.assign(started.get(this) ?? {}, { stopped: true });
      stop.call(this, when);
    };
  });
}

const music = (page: Page) => page.evaluate(() => voices.filter(({ loop, stopped }) => loop && !stopped));

const setHidden = (page: Page, value: boolean) =>
  page.evaluate((hidden) => {
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, value);

async function isLeftOf(game: Game, left: string, right: string): Promise<boolean> {
  return (await game.reach(left)).x < (await game.reach(right)).x;
}

test('the day begins with Daily Dice and Lucky Smash, and goes on with the online chest', async ({
  game,
  server,
  page,
}) => {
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
  expect(await game.find('dailyMatch')).toBeNull();

  await page.reload();
  await game.expectText('onLineClock', /^00:0[0-4]:\d\d$/);
  await game.expectText('HorseRaceLamp', /gift code WELCOME/);
  expect(await game.screens()).toEqual(['Hall']);
  await controls.addOnlineTime(userId, 300);
  await expect.poll(() => game.find('onlineChestRedPoint')).not.toBeNull();
  await game.tap('onLineChestBtn');
  await game.expectOpen('RewardPopUp');
  await game.expectText('HomePage/goldTxt', '6800');
});

test('the music, a gift code and Arabic from the settings, and the back key', async ({ game, page }) => {
  await listenToTheSpeaker(page);
  await game.signIn();
  await expect.poll(() => music(page)).toHaveLength(1);
  const soundsSoFar = await page.evaluate(() => voices.length);
  await game.tap('settingBtn');
  await page.waitForFunction((from) => voices.slice(from).some(({ loop }) => !loop), soundsSoFar);

  await setHidden(page, true);
  await expect.poll(() => music(page)).toEqual([]);
  await setHidden(page, false);
  await expect.poll(async () => (await music(page)).map(({ offset }) => offset > 0)).toEqual([true]);
  const icon = await game.reach('iconMusic');
  await page.mouse.click(icon.x + icon.width * 1.6, icon.y);
  await expect.poll(() => music(page)).toEqual([]);

  await game.tap('giftCodeBtn');
  await game.tap('nickIpt');
  await page.keyboard.type('welcome');
  await game.tap('acceptBtn');
  await game.tap('blackBgBtn');
  await game.expectText('HomePage/goldTxt', '7000');

  await game.tap('languageBtn');
  const [first, picker] = [await game.reach('LanguageView/container'), await game.reach('LanguageItem')];
  await page.mouse.click(first.x, first.y - first.height / 2 + picker.height * 1.6);
  await game.tap('sureBtn');
  await game.expectText('sureBtn', /\p{Script=Arabic}/u);
  await game.tap('LanguageView/closeBtn');
  expect(await isLeftOf(game, 'loginOperationBtn', 'languageBtn')).toBe(true);

  await page.reload();
  await game.tap('menuShop');
  expect([await isLeftOf(game, 'menuShop', 'menuFriend'), await music(page)]).toEqual([true, []]);
  await game.back();
  expect(await isLeftOf(game, 'bleedBtn', 'quickBtn')).toBe(true);
  await game.back();
  await game.expectOpen('ExitGame');
});

test('the home page at its busiest is drawn in a few calls', async ({ game, page }) => {
  await game.goto('/gallery.html?bare&story=hall/shell/Hall:busy', { RENDERER: 'webgl' });
  expect(await page.evaluate(() => gallery.shown)).toEqual([]);
  const drawCalls = await page.evaluate(() => ludo.host?.stats.drawCalls);
  expect(drawCalls).toBeGreaterThan(0);
  expect(drawCalls).toBeLessThanOrEqual(MOST_DRAW_CALLS);
});
