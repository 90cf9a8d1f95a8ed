/*
 * Plays one account through the end of a week and into the next board. The score is set before the
 * week ends, so that it counts towards the result.
 */
import { expect, test } from './support/journey';

test('the winner of a week is greeted on the podium, and flings through the new week', async ({ game, server }) => {
  const userId = await game.signIn({ account: { level: 3, nickname: 'Ana' } });
  await server.controls.setScore(userId, 'rookie', 50_000);
  await server.controls.endWeek();
  await server.controls.fillBoards();
  await game.tap('rankBtn');
  await game.tap('rankRookieBtn');
  await game.expectText('RankResultNotify/rankTxt', 'No.1');
  await game.tap('goodBtn');
  // A week has 168 hours, so 167:5x means that the new one began less than ten minutes ago.
  await game.expectText('clockTxt', /^167:5\d:\d\d$/);
  await game.expectToRead('Player 100');

  await game.drag('scrollViewT', 0, -260);
  await expect.poll(() => game.texts()).not.toContain('Player 100');
  await game.tap('RankView/infoBtn');
  await game.expectToRead('#4-10');
  await game.tap('infoCloseBtn');
  await game.tap('rankItemSelfT/AvatarView');
  await game.expectOpen('PlayerInfoNew');
});
