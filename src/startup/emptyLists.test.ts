/*
 * Each case signs in, has one request answered with code 200 and no rows, opens the screen and
 * looks for what stands in for the list.
 */
import { expect, it } from 'vitest';
import { Sprite } from '@/engine';
import { UIID } from '@/model/UIID';
import { kitPicture } from '@/ui/kit';
import { findNodes, openScreen, run, textOf } from '@/ui/testing/startUi';
import { startSignedIn } from './testing/launchClient';

it.each([
  ['the lobby of tournaments', UIID.RaceRoomList, '/tournament/queryRoom', 'No tournaments yet'],
  ['the players to befriend', UIID.DialogFriendMore, '/friend/recommend', 'Nobody new for now'],
  ['a leaderboard', UIID.RankView, '/leaderboard/globalRanks', 'No scores yet. First place is free!'],
  ['the season’s ranking', UIID.RankMatchRank, '/leaderboard/globalRanks', 'No scores yet. First place is free!'],
] as const)('without rows, %s has a picture and words', async (_, screen, path, words) => {
  const { controls } = await startSignedIn();
  // Set before the screen opens, so that its request already meets the empty answer.
  controls.failPath(path, { code: 200, data: {} });
  await openScreen(screen, {});
  await run(0.5);
  const pictures = findNodes('Picture').filter((node) => node.getComponent(Sprite)?.picture === kitPicture('empty'));
  // Comparing the whole list also proves that there is exactly one such picture.
  expect(pictures.map(({ parent }) => parent && textOf(parent))).toEqual([words]);
});
