/*
 * Plays three matches with scripted dice and positions: a Classic one with a reload, a Magic one
 * with its special cells, and one between two windows. Moves are made on the screen, and their
 * outcome is checked on the board, in places also against the server's own state. Each plan fixes
 * the throws in order, so an added or dropped throw shifts those that follow.
 */
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

test('a Classic turn from the far seat, a reload in mid-match, and the way out', async ({ game }) => {
  const player = await MatchPlayer.signIn(game);
  await player.search(10006, { seats: [2, 0], first: 2, pieces: { 301: [2, 4] }, dice: { 2: [6, 3, 6, 2], 0: [1] } });
  await game.expectToRead('Finding opponents');
  await player.throwDie();
  expect(await player.isInOwnCorner(302)).toBe(true);
  await player.throwDie();
  await player.tapPiece(302);
  // The first throw, a 6, brings 302 out of its corner, and the 3 then takes 301 from 2_4 to 2_7.
  await player.expectPieceAt(302, '2_2');
  await player.tapPiece(301);
  await player.expectPieceAt(301, '2_7');

  await player.throwDie();
  await player.throwDie();
  // The 6 and the 2 are now both waiting to be used. The reload must wait until the server asks
  // for a piece, or it would test a different moment of the turn.
  await expect.poll(async () => (await player.truth())?.prompt?.phase).toBe('CHOSSE_CHESS');
  await game.reload();
  await game.expectOpen('Ludo');
  await player.tapPiece(301);
  await game.tap('chooseDiceList/DiceView');
  await expect.poll(async () => (await player.truth())?.chessMap[301]).not.toBe('2_7');

  await game.tap('foldBtn');
  await game.tap('quitBtn');
  await game.tap('GeneralDialog/acceptBtn');
  await game.expectOpen('Hall');
  // Reaching the hall is not enough; the server must also have marked this player's seat as left.
  expect((await player.truth())?.seats.find(({ userId }) => userId === player.userId)?.left).toBe(true);
  await game.expectClosed('Ludo');
});

test('in Magic an arrow leads to a capture, the obstacle falls, and a card turns over', async ({ game }) => {
  const player = await MatchPlayer.signIn(game);
  const cards = [{ eventId: 1001, cell: [0, 9] as [number, number] }];
  // The first 2 takes 101 from cell 4 to 6, one short of 301 on 7, and the arrow does the rest.
  // The next 2 leads from 7 to 9, where the card lies.
  await player.search(12001, { seats: [0, 2], first: 0, pieces: { 101: [0, 4], 301: [0, 7] }, cards, dice: [2, 2, 1] });
  await player.dismissEventCards();

  await player.throwDie();
  expect(await game.find('obstacle_0')).not.toBeNull();
  await player.tapPiece(101);
  await player.expectPieceAt(301, '2_13');
  await expect.poll(() => game.find('obstacle_0')).toBeNull();
  await player.throwDie();
  await player.tapPiece(101);
  await game.expectOpen('RoundEventCard');
  await expect.poll(() => game.find('roundEvents/RED-9')).toBeNull();
});

test('two windows meet at one table and finish a match, each seeing itself at the bottom', async ({
  game,
  otherGame,
  server,
}) => {
  // The long search keeps the first player's table open until the second has joined it.
  await server.controls.setSearchTime(600_000);
  const [ana, ben] = await Promise.all([MatchPlayer.signIn(game), MatchPlayer.signIn(otherGame, { user: 'ben' })]);
  await ana.search(10001, {
    seats: [0, 2],
    first: 0,
    obstacles: [],
    pieces: { 101: [0, 2], 301: [2, -4] },
    dice: [1, 2],
  });
  await ben.search(10001);
  await expect.poll(async () => (await ana.truth())?.seats.length).toBe(2);
  // Either player may have been given seat 0, so the colours are assigned from the server's
  // seating. Red moves first with the 1, from 0_2 to 0_3, and yellow ends the match with the 2.
  const [red, yellow] = (await ana.truth())?.seats[0]?.userId === ana.userId ? [ana, ben] : [ben, ana];

  await red.throwDie();
  await red.tapPiece(101);
  await yellow.expectPieceAt(101, '0_3');
  // Each player's pieces must lie in that player's own corner of the screen, although both windows
  // show the same match.
  expect([await red.isInOwnCorner(102), await yellow.isInOwnCorner(302)]).toEqual([true, true]);
  await yellow.throwDie();
  await yellow.tapPiece(301);
  await Promise.all([game.expectOpen('SettlementDialog'), otherGame.expectOpen('SettlementDialog')]);
});
