/*
 * Lets two signed-in players talk, first in the hall and then in private, and checks both screens
 * after each step. A second test plays a voice story and watches the bars of its graphs.
 */
import type { Game } from './support/Game';
import { expect, test } from './support/journey';

/**
 * Types without sending; the caller sends, by picking an emoji or by pressing Enter.
 */
async function write(game: Game, words: string): Promise<void> {
  await game.tap('EditBox');
  await game.page.keyboard.type(words);
}

test('two players talk in the hall, and in private by way of the banner', async ({ game, otherGame, server }) => {
  const ana = await game.signIn({ account: { nickname: 'Ana' } });
  const bo = await otherGame.signIn({ user: 'bo', account: { nickname: 'Bo' } });

  await otherGame.tap('menuFriend');
  // The tags must reach both players as plain text and not as formatting.
  await write(otherGame, 'Hi <b>all</b> ');
  await otherGame.tap('EmojBtn');
  await otherGame.tap('EmojLayout/14');
  await game.expectToRead('Hi <b>all</b>');
  await otherGame.expectText('ChatItem/RichText', 'Hi <b>all</b> ');

  // The message is sent from inside the call, so that the tap is already waiting when the banner
  // comes.
  await game.tapInTime('PopupMsgChat/viewBtn', () => server.controls.sayTo(bo, ana, 'Fancy a game?'));
  await game.expectText('chatRoomUser/nickTxt', 'Bo');
  await write(game, 'Any time');
  await game.page.keyboard.press('Enter');
  await game.expectText('ChatItem/RichText', 'Any time');
  await game.expectClosed('PopupMsgNotify');
  await game.tap('chatRoomUser/backBtn');
  await game.expectToRead('Official Account');
  await otherGame.tap('messageBtn');
  await otherGame.expectToRead('Crush Message');
  await otherGame.expectToRead('Any time');
});

test('the analysers hear what the browser plays', async ({ game }) => {
  await game.story('social/chat/voice/voice:analysers');
  await game.tap('playBtn');
  // A bar higher than 1 shows that sound has reached that graph.
  for (const graph of ['Waveform', 'Hybrid', 'Real'])
    await expect.poll(async () => (await game.find(`${graph}/Bar`))?.height, { message: graph }).toBeGreaterThan(1);
});
