/*
 * Brings two windows into one private room, fills it with robots, and plays a short match from
 * which the first player returns to the room. The code read in one window is typed in the other,
 * and is compared again at the end to show that the room is the same.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

test('two friends meet by a code, talk, play, and come back to their room', async ({ game, otherGame, server }) => {
  // Triples the time limit of this journey.
  test.slow();
  const [ana] = await Promise.all([
    MatchPlayer.signIn(game, { account: { nickname: 'Ana' } }),
    otherGame.signIn({ user: 'ben', account: { nickname: 'Ben' } }),
  ]);
  await server.controls.planMatch({ ...QUICK_WIN, seats: [0, 1, 2, 3], turnSeconds: 180 });
  for (const control of ['privacyBtn', 'peopleTog4', 'confirmBtn', 'RoomInvite/closeBtn']) await game.tap(control);
  await game.expectText('codeTxt', /^\d+$/);
  const code = (await game.find('codeTxt'))?.text ?? '';

  for (const control of ['privacyBtn', 'joinBtn', 'codeIpt']) await otherGame.tap(control);
  await otherGame.page.keyboard.type(code);
  // Starts watching together with the tap, because the message soon goes.
  await Promise.all([game.expectToRead('Ben joined the room'), otherGame.tap('PrivacyJoin/confirmBtn')]);
  await otherGame.expectText('seat_0/nicknameTxt', 'Ana');
  await otherGame.tap('chatEmojiBtn');
  await Promise.all([game.expectText('seat_1/Words', /\w/), otherGame.tap('emoji_words_22')]);

  // Two robots take the seats that the friends leave free, so the table of four can start.
  for (const _ of [2, 3]) await server.controls.seatRobot(code);
  await game.expectText('restTimeTxt', /\ds/);
  await Promise.all([game.expectOpen('Ludo'), otherGame.expectOpen('Ludo')]);
  await ana.throwDie();
  await ana.tapPiece(101);
  await game.tap('nextBtn');
  await game.tap('roomBtn');
  await game.expectText('codeTxt', code);
  await game.expectText('seat_1/nicknameTxt', 'Ben');
  expect((await server.controls.roomOf(ana.userId))?.playerList).toHaveLength(4);
});
