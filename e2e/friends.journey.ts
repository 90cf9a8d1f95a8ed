/*
 * Drives two signed-in players through friendship, a gift of gold and a shared room, then one
 * player through the browser's Back. In the first test each step on one side supplies what the
 * other side waits for, so the order of the calls matters.
 */
import { expect, test } from './support/journey';

test('two players become friends, share gold, and meet in a room', async ({ game, otherGame }) => {
  await game.signIn({ user: 'ana', account: { nickname: 'Ana' } });
  const bo = await otherGame.signIn({ user: 'bo', account: { nickname: 'Bo' } });

  await game.tap('menuFriend');
  await game.tap('friendsBtn');
  await game.tap('addFriendBtn');
  await game.tap('idIpt');
  await game.page.keyboard.type(bo);
  // The sending tap is passed in as a callback, because the other player's accept button exists
  // only once the request has gone out.
  await otherGame.tapInTime('BuddyListItem/acceptBtn', () => game.tap('sendBtn'));
  await game.expectToRead('You are now friends');

  await game.tap('friendTop/friendBtn');
  await game.expectText('FriendListItem/stateTxt', 'lobby');
  await game.tap('FriendListItem/goldBtn');
  await game.expectToRead('The gift has been sent');
  await otherGame.tap('menuFriend');
  await otherGame.tap('goldReceiveBtn');
  await otherGame.expectOpen('RewardPopUp');
  await otherGame.back();
  await otherGame.expectClosed('RewardPopUp');

  await otherGame.tapInTime('BuddyListItem/acceptBtn', () => game.tap('FriendListItem/battleBtn'));
  for (const player of [game, otherGame]) await player.expectOpen('RoomView');
  // The room is read from the server as well, since an open RoomView on both sides does not prove
  // that they share one.
  await expect.poll(async () => (await game.server.controls.roomOf(bo))?.playerList).toHaveLength(2);
});

test('on an Android phone the browser’s Back is the back key', async ({ game, page }) => {
  await game.signIn({ page: '/phone.html' });
  await game.tap('menuFriend');
  await game.tap('friendsBtn');
  // Until the list is there, its spinner takes the taps.
  await game.expectToRead("You don't have any friends yet");
  await game.tap('friendTop/facebookBtn');
  await game.tap('noFriend/facebookBtn');
  await expect(page.getByRole('dialog')).toBeVisible();
  // Three Backs unwind one layer each: the dialog, then the friends screen, and last the ExitGame
  // prompt. The reach between them shows that one has taken effect before the next is sent.
  await page.goBack();
  await game.reach('noFriend/facebookBtn');
  await page.goBack();
  await game.reach('quickBtn');
  await page.goBack();
  await game.expectOpen('ExitGame');
});
