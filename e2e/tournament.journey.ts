/*
 * One journey runs two windows against one server. The first player pages through the lobby,
 * creates a tournament and joins it; the second enters with the code that the server holds for
 * her. The server then fills the other places, and the first player plays her match to its result.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import type { Game } from './support/Game';
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

async function openLobby(game: Game): Promise<void> {
  await game.page.evaluate(() => ludo.open('RaceRoomList'));
  await game.expectText('RaceRoomList/PeopleTxt', /\/ 8/);
}

test('two players turn the lobby, share a private tournament by its code, and one wins her group', async ({
  game,
  otherGame,
  server,
}) => {
  // Triples the configured timeout, from 180 to 540 seconds.
  test.slow();
  const { controls } = server;
  const ana = await MatchPlayer.signIn(game);
  await openLobby(game);
  // Counts what the server was asked for, so more than 1 means that dragging fetched a further
  // page.
  const pages = async () => (await controls.requests('/tournament/queryRoom')).length;
  await expect
    .poll(async () => {
      await game.drag('RaceRoomList/scrollView', 0, -300);
      return pages();
    })
    .toBeGreaterThan(1);

  await game.tap('RaceRoomList/createBtn');
  await game.tap('nameIptBtn');
  await game.page.keyboard.type('Ana’s Cup');
  for (const path of ['rectTypeBtn', 'dropDownType/Item_1', 'RaceRoomCreate/createBtn']) await game.tap(path);
  await game.expectText('RaceHostRoomList/NameTxt', 'Ana’s Cup');
  for (const path of ['RaceHostRoomList/GreenBtn', 'RaceRoomDetaile/joinBtn']) await game.tap(path);
  await game.expectText('playerNumTxt', '1');
  const { code = '' } = (await controls.tournament(ana.userId)) ?? {};

  await MatchPlayer.signIn(otherGame, { user: 'ben' });
  await openLobby(otherGame);
  for (const path of ['RaceRoomList/joinBtn', 'inputIpt']) await otherGame.tap(path);
  await otherGame.page.keyboard.type(code);
  for (const path of ['searchBtn', 'JoinBtn', 'RaceJoinTip/joinBtn']) await otherGame.tap(path);
  // Read in the first window, which has to learn of the second player's joining without a tap of
  // its own.
  await game.expectText('playerNumTxt', '2');

  // Both plans are laid before the places are filled, and 360 comes after the spread so that it
  // overrides any turn length in QUICK_WIN.
  for (const _group of [1, 2]) await controls.planMatch({ ...QUICK_WIN, turnSeconds: 360 });
  await controls.fillTournament(code);
  await game.expectToRead('Game Starts In');
  await otherGame.expectOpen('Ludo');
  await ana.throwDie();
  await ana.tapPiece(101);
  await game.expectOpen('SettlementRace');
  await game.expectToRead('Waiting for next round');
});
