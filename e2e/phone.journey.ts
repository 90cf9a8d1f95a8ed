/*
 * Plays the phone page through a hot update, a Facebook sign-in, a start that fails and an
 * invitation link. The server controls set the scene before the game acts, and their request lists
 * afterwards show what the client really sent. An update has to be offered before the page opens,
 * and a script swapped out before the reload that fetches it.
 */
import { ROBOTS } from '@/rooms/rooms.fixture';
import { expect, test } from './support/journey';

test('a phone installs an update, restarts into it, and signs in with Facebook', async ({ game, page, server }) => {
  await server.controls.offerUpdate('1.0.10', `http://127.0.0.1:${server.apiPort}`);
  await game.goto('/phone.html');
  await game.expectOpen('Login');
  // The list outlives a restart of the page, so its last three entries show the whole turn: the
  // update succeeds, and the next start checks again and finds nothing to fetch.
  const milestones = game.console.flatMap((line) => /HOT_UPDATE_\w+/.exec(line) ?? []);
  expect(milestones.slice(-3)).toEqual(['HOT_UPDATE_SUCC', 'HOT_UPDATE_CHECK', 'HOT_UPDATE_CHECK_NO_NEED']);
  expect(await page.evaluate(() => ludo.model.hotUpdateVersion)).toBe('1.0.10');

  // A series of no matches spares this new account the newcomer's way.
  await server.controls.setConfig({ newPlayerEntranceIdList: [] });
  await game.tap('facebookBtn');
  await game.answerSheet('Cancel');
  await game.tap('facebookBtn');
  await game.answerSheet('Sign in');
  await game.expectOpen('Hall');
  await expect.poll(() => server.controls.requests('/user/profile/fcmTokenReport')).toHaveLength(1);
  expect(await server.controls.requests('/authz/login/loginByApp')).toHaveLength(1);

  const token = await page.evaluate(() => ludo.model.token);
  for (const secret of [token, 'simulated-token', 'simulated-push']) expect(game.console.join()).not.toContain(secret);
});

test('a phone whose language is no locale starts in English, and one that cannot start says so', async ({
  game,
  page,
}) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'language', { value: 'C' }));
  await game.goto('/phone.html');
  await game.expectOpen('Login');
  expect(await page.evaluate(() => ludo.model.curlanguage)).toBe('en');

  await page.route('**/code/phone-*.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: 'throw new Error("broken")' }),
  );
  await game.reload();
  await expect(page.getByText('The game could not start')).toBeVisible();
  // Taking the faults also empties the list, so this expected one is not left over at the end.
  expect(await game.takeFaults()).toEqual([expect.stringContaining('broken')]);
});

test('an invitation link asks whenever it is opened, but not again after a reload', async ({ game, server }) => {
  const code = await server.controls.openRoom(ROBOTS.omar);
  const address = `/phone.html?room=${code}`;
  await game.signIn({ page: address });
  await game.tap('GeneralDialog/rejectBtn');
  await game.reload();
  await game.expectOpen('Hall');
  // Waits for a second request, so that the reloaded hall has had its chance to ask before the
  // link is opened afresh.
  await expect.poll(async () => (await server.controls.requests('/seat/userRoomInfo')).length).toBeGreaterThan(1);
  await game.goto(`${address}&user=ana`);
  await game.expectOpen('GeneralDialog');
  // One for the first visit and one for the second; a third would mean that the reload had asked
  // as well.
  expect(await server.controls.requests('/seat/room/info')).toHaveLength(2);
});
