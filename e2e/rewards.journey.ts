/*
 * Earns gold and items in three ways: by advertisements in the hall, by a task that leads into a
 * match, and by a dice bet. The server controls fix the pop-ups, the match and the bets
 * beforehand, so that the journeys can name the outcome. Windows come up one after another, and
 * the taps close them in the order in which they appear.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import type { Game } from './support/Game';
import { expect, test } from './support/journey';
import { MatchPlayer } from './support/MatchPlayer';

async function takeReward(game: Game): Promise<void> {
  await game.tap('blackBgBtn');
  // Waits until it has gone, or it could still cover the next button, or be taken for the next
  // reward.
  await game.expectClosed('RewardPopUp');
}

test('the sign-in, the online chest and the box pay for advertisements that are watched to the end', async ({
  game,
  server,
}) => {
  await game.goto('/phone.html?user=ana');
  // The account must exist before its pop-ups are set, and both must be done before the game
  // enters the hall.
  await server.controls.setPopUps(await game.prepareAccount({ level: 10 }), [5]);
  await game.tap('playBtn');

  await game.tap('twoBtn');
  await game.answerSheet('Close early');
  // An advertisement closed early pays nothing, so the same button must work again.
  await game.tap('twoBtn');
  await game.answerSheet('Watch to the end');
  await takeReward(game);
  await game.tap('SignPopUp/closeBtn');
  await game.expectText('HomePage/goldTxt', '6000');
  await expect.poll(() => game.find('signRed')).toBeNull();

  await game.tap('onLineChestBtn');
  await game.tap('OnLineReward/adBtn');
  await game.answerSheet('Watch to the end');
  await game.tap('OnLineReward/getBtn');
  await takeReward(game);
  await game.tap('OnLineReward/closeBtn');
  await game.expectText('onLineClock', /^00:0[6-9]:\d\d$/);

  await game.tap('watchAdBtn');
  await game.tap('WatchAdView/adBtn');
  await game.answerSheet('Watch to the end');
  await takeReward(game);
  await game.expectText('adTxt', '1/6');
});

test('a task leads into a match, whose result, level and new item show in turn, and is then claimed', async ({
  game,
  server,
}) => {
  const player = await MatchPlayer.signIn(game, { account: { exp: 35 } });
  await server.controls.setSearchTime(0);
  // `turnSeconds` stands after the spread, so it replaces any value of the plan.
  await server.controls.planMatch({ ...QUICK_WIN, turnSeconds: 180 });
  await game.tap('taskBtn');
  await game.expectText('selectedTxt', 'Day 1');
  await game.tap('TaskItem-101100/toCompleteBtn');
  await game.tap('entrance-10002/playBtn');
  await player.throwDie();
  await player.tapPiece(101);
  await game.tap('SettlementDialog/closeBtn');
  await game.expectText('newLevelTxt', '2');
  await game.tap('LevelReward/closeBtn');
  await game.tap('CollectNewProp/useBtn');
  await game.expectClosed('CollectNewProp');
  await game.tap('SchemaView/closeBtn');

  await game.reach('taskRed');
  await game.tap('taskBtn');
  await game.tap('TaskItem-101100/receiveBtn');
  await game.expectOpen('RewardPopUp');
  await expect.poll(() => game.find('TaskItem-101100/received')).not.toBeNull();
});

test('Lucky 7 throws two dice for a held bet, which is back after a reload', async ({ game, page, server }) => {
  await game.signIn({ account: { level: 5, coin: 50_000 } });
  await server.controls.planBets(true);
  await game.tap('luckySevenBtn');
  await game.tap('Tile2');
  const plus = await game.reach('DiceGameView/moreBtn');
  // Holds the button down until the bet has climbed past 1,500; a tap would let go at once.
  await page.mouse.move(plus.x, plus.y);
  await page.mouse.down();
  await expect.poll(async () => Number((await game.find('betTxt'))?.text)).toBeGreaterThan(1500);
  await page.mouse.up();
  // Read after the release, since the bet may have grown since the poll.
  const bet = Number((await game.find('betTxt'))?.text);

  await game.tap('startBtn');
  await game.expectSight('Scenery');
  // A bet of 2,000 would show +6000 here.
  await game.expectText('DiceGameResultView/amountTxt', `+${3 * bet}`);
  await game.expectText('recordList', '7');
  await game.tap('DiceGameView/closeBtn');
  await game.reload();
  await game.tap('luckySevenBtn');
  await game.expectText('betTxt', String(bet));
});
