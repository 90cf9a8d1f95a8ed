/*
 * Checks how the game starts, and how it recovers. The journeys go through the terms, a stored
 * login, a login request that never returns, a lost server and a hidden page. Requests seen by the
 * browser or the server tell a token login from a guest login, which the screens alone would not.
 * Waiters and blocked routes are set up before the reload that they concern.
 */
import channel from '@assets/config/config.json' with { type: 'json' };
import { MsgId } from '@/model/wire/ludo';
import { expect, test } from './support/journey';

test.use({ speed: 1 });

test('a cold start leads through the terms to the hall, and a reload goes straight there, in French', async ({
  game,
  page,
  server,
}) => {
  await game.goto('/');
  const userId = await game.prepareAccount({ coin: 4321 });
  await game.expectClosed('Loading');
  await expect(page.locator('#splash')).toHaveCount(0);
  expect(game.console).toContain('Veltro Framework v1.2.0');

  // The first tap withdraws consent, and the play button must then log nobody in. The second tap
  // consents again, after the back key.
  await game.tap('agreeTog');
  await game.reach('playOff');
  await game.tap('playBtn');
  await game.back();
  await game.tap('agreeTog');
  expect(await server.controls.requests('/authz/login/guestLogin')).toEqual([]);
  await game.tap('playBtn');
  // Takes 4321, 4,321 and 4.3K alike.
  await game.expectText('goldTxt', /^4[.,]?3/);

  // A push needs the player's connection, so this waits for it first.
  await expect.poll(() => server.controls.onlineUsers()).toEqual([userId]);
  await server.controls.push(userId, MsgId.CapitalChangeNotify, { currentCoin: 12345 });
  await game.expectText('goldTxt', '12.3K');
  // Zero must be shown too, and not pass for a missing amount.
  await server.controls.push(userId, MsgId.CapitalChangeNotify, { currentCoin: 0 });
  await game.expectText('goldTxt', '0');

  await page.evaluate(() => ludo.open('LanguageView'));
  await game.tap('LanguageItem/=Français');
  await game.tap('sureBtn');
  await expect.poll(() => page.evaluate(() => ludo.model.curlanguage)).toBe('fr');
  // Set up before the reload, or the request could be missed. POST leaves out a preflight OPTIONS
  // request.
  const tokenLogin = page.waitForRequest(
    (request) => request.url().endsWith('/autoLogin') && request.method() === 'POST',
  );
  await game.reload();
  expect((await tokenLogin).headers()['x-language']).toBe('fr');
  await game.expectOpen('Hall');
  expect(await game.screens()).not.toContain('Login');

  const { stored, token } = await page.evaluate(() => ({
    stored: Object.entries(localStorage).flat(),
    token: ludo.model.token,
  }));
  // Keys and values lie in one list here. `fr` is compared as a whole, because two letters can
  // occur by chance inside other text.
  expect(stored.filter((text) => text === 'fr' || text.includes('language') || text.includes(token))).toEqual([]);
  const { localDataKey, localDataIv } = channel.config;
  for (const secret of [localDataKey, localDataIv, token]) expect(game.console.join()).not.toContain(secret);
});

test('a start that drags on lifts the splash, and shows the loading screen', async ({ game, page }) => {
  await game.signIn();
  const tokenLogin = page.waitForEvent('request', (request) => request.url().endsWith('/autoLogin'));
  // A handler that does nothing leaves the request hanging, so the start cannot go on.
  await page.route('**/autoLogin', () => {});
  await game.reload();
  await tokenLogin;
  await expect(page.locator('#splash')).toHaveCount(0);
  await expect(page.locator('main canvas')).toBeVisible();
  expect(await game.screens()).toEqual(['Loading']);
  expect(await page.evaluate(() => ludo.host?.stats.quads)).toBeGreaterThan(0);
});

test('a dropped socket comes back; a server that stays down leads to a restart, and the token outlives it', async ({
  game,
  server,
}) => {
  await server.controls.dropSocket(await game.signIn());
  await game.expectToRead('Reconnected successfully');
  await game.expectClosed('NetInvalidTips');

  await server.stop();
  await expect.poll(() => game.texts()).toContain('Unstable network, reconnecting...');
  await game.setSpeed(10);
  await game.tap('GeneralDialog/acceptBtn');
  await game.expectOpen('Login');
  // At ten times its pace a toast is gone before anybody can read it.
  await game.setSpeed(1);
  await game.tap('playBtn');
  await game.expectToRead('The network is unstable, please try again later.');

  await server.start();
  await game.reload();
  await game.expectOpen('Hall');
  // No guest login was needed, so the stored token opened the hall.
  expect(await server.controls.requests('/authz/login/guestLogin')).toEqual([]);
});

test('a countdown goes on while the page is hidden', async ({ game, page }) => {
  await game.goto('/');
  await game.expectOpen('Login');
  // A handle keeps hold of the page's own list, to which the events still add; it is read at the
  // end.
  const moments = await page.evaluateHandle(() => {
    const { message, timer } = ludo.veltro;
    const countdown = { left: 300 };
    const heard: { event: string; left: number; second: number; frame: number }[] = [];
    const note = (event: string) =>
      heard.push({ event, left: countdown.left, second: timer.getTime() / 1000, frame: ludo.director.frameCount });
    message.on('GAME_EXIT', note);
    message.on('GAME_ENTER', note);
    timer.register(countdown, 'left');
    return heard;
  });
  await game.setHidden(true);
  await game.setSpeed(10);
  await page.evaluate(() => ludo.clock.wait(10_000));
  await game.setSpeed(1);
  await game.setHidden(false);

  const [exit, enter] = await moments.jsonValue();
  if (!exit || !enter) throw new Error('The game did not hear of the background');
  // The same frame on both sides: none ran while the page was hidden, so frames cannot have driven
  // the countdown.
  expect([exit.event, enter.event, enter.frame]).toEqual(['GAME_EXIT', 'GAME_ENTER', exit.frame]);
  // From 300 at second 20 to 290 at second 30 the difference is 0; a countdown that stood still
  // would give 10.
  expect(Math.abs(exit.left - enter.left - (enter.second - exit.second))).toBeLessThan(1.5);
});
