/*
 * Both journeys tell the server how the match will run, start it, and then work the table by taps
 * and by waiting for what the screen shows. The plan has to be laid before the match is asked for:
 * the first journey does so itself, the second through `search`.
 */
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

/**
 * Gives types to a global that exists only in the page, where the callback of `evaluate` runs.
 */
declare const Apps: typeof import('@/model/Apps').Apps;

const [RANKED, GOLD_RUSH] = [50001, 61001];

test("a typed message and a robot's markup are listed as they were written, and an emoji goes out", async ({
  game,
  server,
}) => {
  const player = await MatchPlayer.signIn(game);
  await server.controls.planMatch({ seats: [0, 2], first: 0, quiet: true, turnSeconds: 180 });
  // Ordinary tables have no chat button.
  await game.page.evaluate((entranceId) => {
    // The callback is sent to the page as source and cannot see RANKED, so the id comes in as an
    // argument.
    Object.assign(ludo.model, { entranceId: String(entranceId), matchingMode: true });
    ludo.open('Ludo');
    return Apps.rankMatchProxy.reqMatching(entranceId);
  }, RANKED);
  await game.reach('seatPlayer_2/gift-btn');

  await game.tap('chatBtn');
  await game.tap('chatIpt');
  await expect(game.page.locator('input')).toBeFocused();
  await game.page.keyboard.type('Hello there');
  await game.tap('sendBtn');
  await game.expectText('spreadTxt', /:Hello there$/);
  await game.tap('spreadBtn');
  await game.expectText('chatTxt', 'Hello there');
  await server.controls.robotSays(player.userId, '<b>gg</b>');
  await game.expectText('chatTxt', '<b>gg</b>');
  await game.tap('xxBtn');

  await game.tap('chatEmojiBtn');
  await game.tap('emj-like');
  await game.expectSight('seatPlayer_0/PlayerChat/Emoji');
});

test('a bankrupt player at Gold Rush gives up, and is shown the result', async ({ game, server }) => {
  // This account replaces the default one whole, so no diamonds are set.
  const player = await MatchPlayer.signIn(game, { account: { coin: 100_000, level: 20 } });
  await player.search(GOLD_RUSH, {
    seats: [0, 1, 2, 3],
    first: 0,
    dice: { 0: [1], 1: [6, 1] },
    pieces: { 101: [0, 3] },
  });
  await game.reach('throwBtn');
  // The coins go only once the table is open, since the match is asked for with the full 100,000.
  await server.controls.setAccount(player.userId, { coin: 1 });
  await player.throwDie();
  await player.tapPiece(101);

  // The table waits for ten seconds of a journey's time.
  await Promise.all([
    game.expectOpen('LudoBankruptChargeDialog'),
    game.expectText('bankruptCDTxt', /^\(\d+s\)$/),
    game.tap('giveupBtn'),
  ]);
  await game.tap('btnExit');
  await game.expectOpen('SettlementDialog');
  // Polled, because the pieces may outlast the opening of the dialog.
  await expect.poll(() => game.find('PieceItem_102')).toBeNull();
});
