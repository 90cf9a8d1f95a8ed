/*
 * Follows one die from its first fragment to being worn, then sends a spare fragment to a friend.
 * The players must be friends before the gift can be sent in the test's last part, and the
 * server's controls supply both the friendship and the spare.
 */
import { expect, test } from './support/journey';

const [WOOD, WOOD_PIECE] = [103010, 107007];
const DIALOG = 'CollectPropDialog';

test('a player builds a die from fragments, wears it, and gives the surplus to a friend', async ({
  game,
  otherGame,
  server,
}) => {
  const { controls } = server;
  const [ana, bo] = await Promise.all([
    game.signIn({ account: { nickname: 'Ana', props: { [WOOD_PIECE]: 1 } } }),
    otherGame.signIn({ user: 'bo', account: { nickname: 'Bo' } }),
  ]);
  await controls.makeFriends(ana, bo);
  await Promise.all([game.tap('menuCollect'), otherGame.tap('menuCollect')]);

  await game.expectToRead('1/6');
  await game.tap('=Wood/..');
  await game.tap(`${DIALOG}/buyBtn`);
  // One of six fragments is owned, so this is the price of the five missing.
  await game.expectText('costTxt', '50');
  await game.tap('confirmBtn');
  // The same button first unlocks and then equips, so its label is awaited before each tap.
  for (const action of ['Unlock', 'Use']) {
    await game.expectText('actionTxt', action);
    await game.tap('mainBtn');
  }
  await game.expectText('inUseMark', 'In use');

  await controls.grant(ana, { rewardType: 700, subId: WOOD_PIECE, reward: 1 });
  await game.tap(`${DIALOG}/giftBtn`);
  await game.tap('SendGiftItem/sendBtn');
  await game.expectClosed('SendGift');
  await otherGame.expectToRead('1/6');
  await otherGame.tap('giftRecordBtn');
  await otherGame.expectText('SendGiftRecordItem', /^Ana\s+Wood Fragment$/);

  // After a reload the die can no longer come from the page's memory.
  await game.reload();
  await game.tap('menuCollect');
  await game.expectText('Showcase/nameTxt', 'Wood');
  expect(await controls.account(ana)).toMatchObject({ diamond: 0, equipment: { dice: WOOD } });
});
