/*
 * Follows one player from her own profile into a match, where she reports the opponent and sends
 * him gifts. The results are checked on the screen, and the report and the diamonds also on the
 * server. The match starts after the profile is closed, and its seats decide which node names the
 * later taps use.
 */
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

const BLITZ = 10001;

test('a player renames herself, and then looks at an opponent, reports him and sends him gifts', async ({
  game,
  page,
  server,
}) => {
  const player = await MatchPlayer.signIn(game);
  await game.tap('avatarMc/AvatarView');
  await game.tap('editBtn');
  await game.tap('nickEditBtn');
  await expect(page.locator('input')).toBeFocused();
  await page.keyboard.type('Zoe');
  await game.tap('confirmBtn');
  await game.expectToRead('Modified successfully');
  await game.tap('countryEditBtn');
  await game.tap('CountrySelect/=India');
  await game.tap('sureBtn');
  await game.expectText('countryTxt', 'India');
  await game.tap('backBtn');
  await game.tap('PlayerInfo/closeBtn');
  await game.expectText('HomePage/nickTxt', 'Zoe');

  // Seat 2 goes to the opponent, which is why the taps below look for `seatPlayer_2`.
  await player.search(BLITZ, { seats: [0, 2], first: 0, quiet: true });
  await game.tap('seatPlayer_2/AvatarView');
  await game.tap('menuBtn');
  await game.tap('warnBtn');
  await game.tap('msgIpt');
  await page.keyboard.type('Too lucky');
  await game.tap('acceptBtn');
  await game.expectToRead('Report Successful');
  expect(await server.controls.reports()).toMatchObject([{ reporter: player.userId, reportContent: 'Too lucky' }]);

  await game.tap('btnInfoGift');
  // The count must have arrived before it is read: an empty text would give 0, and a missing node
  // NaN.
  await game.expectText('gift1Txt', /\d/);
  const roses = Number((await game.find('gift1Txt'))?.text);
  await game.tap('giftBtn');
  await game.tap('GiftPopUp/=Rose');
  await game.expectOpen('EffectPopUp');
  // With 4 roses before, this waits for 5.
  await game.expectText('gift1Txt', String(roses + 1));
  await game.tap('PlayerInfo/closeBtn');

  await game.tap('seatPlayer_2/gift-btn');
  await game.tap('GiftPopUp/=Crown');
  await game.expectSight('GiftPlaying');
  await expect.poll(async () => (await server.controls.account(player.userId)).diamond).toBe(30);
});
