/*
 * Covers the ways into a match from the hall and the scripted tutorial. Search time is set to suit
 * each case: 0 where a match should start at once, very long where the search has to be still
 * running when it is made to fail. The tutorial is followed by its texts, one step after another.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import type { Game } from './support/Game';
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

/** Waits for the step that says this, and taps in its hole. */
async function follow(game: Game, words: string): Promise<void> {
  // The text must be awaited before the tap, because the same button serves each step. The words
  // are used as a pattern, so a fragment of the sentence is enough.
  await game.expectText('guiderHLTxt', new RegExp(words));
  await game.tap('simulation1Btn');
}

test('Quick Play leads through a won match back to the hall, with the new balance', async ({ game, server }) => {
  const player = await MatchPlayer.signIn(game, { account: { coin: 5000 } });
  await server.controls.setSearchTime(0);
  await server.controls.planMatch({ ...QUICK_WIN, turnSeconds: 180 });
  await game.tap('quickBtn');
  await game.tap('entrance-10002/playBtn');
  await player.throwDie();
  await player.tapPiece(101);
  await game.tap('SettlementDialog/closeBtn');
  await game.tap('SchemaView/closeBtn');
  await game.reach('quickBtn');
  // The account began with 5000, so the won match must leave a net gain of 2500.
  await game.expectText('HallView2/goldTxt', '7500');
});

test('fee bands turn a player away, and a failed Magic search leads back to Blitz', async ({ game, server }) => {
  const userId = await game.signIn({ account: { coin: 5000 } });
  await server.controls.setSearchTime(600_000);
  await game.tap('quickBtn');
  await game.tap('arrowRightBtn');
  await game.tap('entrance-10003/playBtn');
  // With 5000 coins this entrance opens the quick shop instead of a match.
  await game.expectOpen('ShopQuick');
  await game.tap('ShopQuickPage/closeBtn');

  await game.tap('switchMagicBtn');
  await game.tap('arrowLeftBtn');
  await game.tap('entrance-12002/playBtn');
  await game.expectOpen('Ludo');
  // Polled because the server may not know of the search yet when the board opens; true means that
  // there was one to fail.
  await expect.poll(() => server.controls.failSearch(userId)).toBe(true);
  await game.tap('MatchTipDialog/acceptBtn');
  // The search began at a Magic entrance, 12002, so finding 10002 within reach shows that the page
  // has changed mode.
  await game.reach('entrance-10002/playBtn');
});

test('the scripted tutorial runs to its finish pop-up', async ({ game }) => {
  await game.story('ui/guides/guides:tutorial');
  await game.setSpeed(2);
  await game.tap('newPlayerBtn');
  const steps = ['your camp', 'In Blitz', 'your turn', 'roll again', 'have rolled', 'You have a 6', 'make a move'];
  // The order of the fragments is the order of the script: a step that is left out would leave the
  // next one waiting for a text that cannot come.
  for (const words of [...steps, 'You kill', 'end wins', 'dice again', 'One more time', 'to win'])
    await follow(game, words);
  await follow(game, 'to win');
  await game.tap('GuideTutorialFinishPopUp/closeBtn');
  await game.expectOpen('Hall');
});
