/*
 * Follows the dealings between a player and a host: chat, gift and match in one window, then a
 * voice greeting and an invitation with a real second window as the host. The first test speaks
 * for the host through the server's controls, while the second signs her in as a player of her
 * own. Balances read on the way show what has been charged.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

const VALERIA = '9100001';

test('a player chats with a host, and plays her from the conversation', async ({ game, server }) => {
  test.slow();
  const { controls } = server;
  const player = await MatchPlayer.signIn(game, { account: { coin: 5000, diamond: 50 } });
  await game.tap('crushBtn');
  await game.expectToRead('Valeria');
  const pagesAsked = async () => (await controls.requests('/crush/queryAnchorList')).length;
  await game.drag('gridScrollView', 0, 260);
  // Exactly two requests are expected: the first page came with the screen, and the drag has to
  // ask for the second.
  await expect.poll(pagesAsked).toBe(2);

  await controls.sayAsHost(VALERIA, player.userId, 'Fancy a game?');
  await game.tap('CrushSpouseView/messageBtn');
  await game.tap('CrushMessageListItem/bg');
  await game.tap('ChatRoomPopUp/EditBox');
  await game.page.keyboard.type('Gladly');
  await game.tap('ChatRoomPopUp/SendBtn');
  await game.expectText('ChatItem/RichText', 'Gladly');
  // The plan must reach the server before the battle button starts the match. The longer turn
  // leaves time for the gift and the balance checks before the die is thrown.
  await controls.planMatch({ ...QUICK_WIN, turnSeconds: 180 });
  await game.tap('chatRoomCrusher/battleBtn');
  await game.expectOpen('CrushMatching');

  await game.expectOpen('Ludo');
  await game.tap('HostTask/giftBtn');
  // From 5000 and 50 at sign-in, 100 coins and 20 diamonds have gone by now.
  await game.expectText('gridTop/goldTxt', '4900');
  await game.expectText('gridTop/diamondTxt', '30');
  await player.throwDie();
  await player.tapPiece(101);
  await game.expectOpen('SettlementDialog');
});

test.describe('at life’s pace, since a host has only 20 s to answer', () => {
  test.use({ speed: 1 });

  test('a greeting plays, and a host in a second window accepts an invitation', async ({ game, otherGame }) => {
    await otherGame.signIn({ user: 'bea', account: { nickname: 'Bea', host: true } });
    await game.signIn({ account: { coin: 5000, diamond: 50 } });
    await game.tap('crushBtn');
    await game.tap('=Bea/../avatarBtn');
    await game.expectText('CrushRoom/nicknameTxt', 'Bea');
    await game.tap('CrushRoom/crushVoiceBtn');
    // Sound cannot be seen on the page, so the proof is a console line saying that the remote
    // sound effect was loaded.
    await expect.poll(() => game.console.join()).toContain('远程音效加载成功');
    await game.expectText('CrushRoom/goldTxt', '4900');

    // All three start together, so the host's window is already watching when the invitation
    // arrives, and its short time to answer is not spent on waiting for the first player's tap to
    // finish.
    await Promise.all([
      otherGame.expectToRead('A user has sent you a Crush game invite.'),
      otherGame.tap('AlertDialog/acceptBtn'),
      game.tap('CrushRoom/crushPlayBtn'),
    ]);
    await game.expectText('playerView/Title', "Girl's Wish");
    await otherGame.expectText('hostView/Title', "Girl's Wish");
    expect(await otherGame.find('HostTask/giftBtn')).toBeNull();
  });
});
