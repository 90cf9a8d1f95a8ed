/** Whole matches and their results, through the real client and the stand-in server. */

import type { MatchPlan } from '@standins/server/match/plan';
import { QUICK_WIN } from '@standins/server/testing/plans';
import { expect, it } from 'vitest';
import { centreOf } from '@/engine/testing/stage';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { coldStart, isShown, launchClient, type Session } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  isVisible,
  openScreens,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  textsOf,
} from '@/ui/testing/startUi';
import { HeadlessPlayer } from '../match/testing/HeadlessPlayer';
import { shownGame } from '../match/testing/matchScreen';
import { column } from './testing/resultBench';

/**
 * The spread is shallow: `pieces` replaces the whole map of `QUICK_WIN` and is not merged with it.
 * Piece 301 belongs to seat 2, which also moves first.
 */
const QUICK_LOSS: MatchPlan = { ...QUICK_WIN, first: 2, pieces: { 301: [2, -5] } };
const CLASSIC_WIN: MatchPlan = { ...QUICK_WIN, pieces: { 101: [0, -5], 102: [0, -6], 103: [0, -6], 104: [0, -6] } };

/** The gold on a screen's counter is the server's, and is this much. */
function expectBalance({ controls, userId }: Session, screen: UIID, gold: number): void {
  // A screen that is not open fails the test here, instead of the search going on without a root.
  // Comparing both values in one array shows the server's gold and the counter together when they
  // differ.
  const counter = findNode('goldTxt', veltro.gui.get(screen) ?? expect.unreachable());
  expect([controls.account(userId).coin, textOf(counter)]).toEqual([gold, Utils.Tool.indent(gold)]);
}

/**
 * Lists the tables searched for in the order of the requests, so a test can count searches as well
 * as check them. A body that is null gives NaN and does not throw.
 */
const searchesOf = ({ controls }: Session) =>
  controls.requests('/game/match').map(({ body }) => Number(Reflect.get(Object(body), 'entranceId')));

/**
 * The plan is handed over before the screen opens, so it is in place by the time a match is
 * searched for. The player comes back as soon as it knows a match, with nothing played yet.
 */
async function playFromHall(session: Session, pid: number, plan: MatchPlan): Promise<HeadlessPlayer> {
  const player = new HeadlessPlayer(session);
  session.controls.planMatch(plan);
  veltro.gui.open(UIID.Schema, { pid });
  await runUntil(() => player.truth);
  return player;
}

/**
 * The extra 1.5 seconds outlast the 0.5 of pause and 0.75 of counting that a gain takes, so a
 * label read afterwards holds its final amount.
 */
async function playToResult(player: HeadlessPlayer): Promise<void> {
  await player.playUntil(() => isShown(UIID.SettlementDialog));
  await run(1.5);
}

/**
 * The place is noted before the first tap, because that tap may take the button away. The second
 * then lands on the same spot 0.1 seconds later, whatever is there by now.
 */
async function doubleTap(where: string): Promise<void> {
  const spot = centreOf(findNode(where));
  await tapOn(where, 0.1);
  tap(spot);
  await run(0.5);
}

it('takes a new guest through the three newcomer matches to the first open table and the hall', async () => {
  const server = await coldStart();
  // `change` is the match's own gain or loss, and `reward` comes on top. From a start of G the
  // gold goes to G + 1500, then G + 2500, then G + 6000. The last round has no `next`, so its
  // result must ask for a login instead of naming a further reward.
  const rounds = [
    { plan: QUICK_WIN, change: 500, reward: 1000, next: '1500' },
    { plan: QUICK_LOSS, change: -500, reward: 1500, next: '2500' },
    { plan: { ...QUICK_WIN, seats: [0, 1, 2, 3] }, change: 1000, reward: 2500 },
  ];
  for (const { plan } of rounds) server.controls.planMatch(plan);
  await runUntil(() => isShown(UIID.Login) && !veltro.gui.has(UIID.Loading));
  await tapOn('playBtn');
  await runUntil(() => isShown(UIID.Ludo));
  // The id is read only now, since the guest gets through the login above first.
  const session = { ...server, userId: ModelLocator.userId };
  const player = new HeadlessPlayer(session);
  let gold = server.controls.account(session.userId).coin;

  for (const { change, reward, next } of rounds) {
    expectBalance(session, UIID.Ludo, gold);
    // The last match's result stays in `truth` until the next match replaces it, so waiting for
    // `truth` alone would pass too early from the second round on.
    await runUntil(() => player.truth && !player.truth.result);
    await run(0.5);
    // The stake of 500 has left the account by now, though `gold` still holds the amount from
    // before the match.
    expectBalance(session, UIID.Ludo, gold - 500);
    await playToResult(player);
    gold += change + reward;
    // The counter must include the reward already, while the pop-up that announces it is still to
    // come.
    expectBalance(session, UIID.Ludo, gold);
    expect(isVisible('RewardPopUp')).toBe(false);
    await run(2);
    expect(textsOf('contentSingle')).toContain(`${reward}`);
    await tapOn('blackBgBtn', 2);
    // The first page offers no close button. It appears once the player has gone on to the second.
    expect([Number(textOf('goldNode')), isVisible('SettlementDialog/closeBtn')]).toEqual([change, false]);
    // The first round goes on with the back key and the others with the button, so both ways are
    // covered.
    await (reward === 1000 ? pressBack(0.5) : tapOn('nextBtn', 0.5));
    expect(isVisible('SettlementDialog/closeBtn')).toBe(true);
    expect(textsOf(next ? 'nextRewardBg' : 'loginOperationTxt')).toEqual(next ? ['Next Rewards:', next] : ['Login']);
    await doubleTap('opponentBtn');
  }
  // One search led to the first match and one followed each of the three results. Had a double tap
  // counted twice, there would be seven.
  expect(searchesOf(session)).toEqual([10001, 10001, 11001, 12001]);

  // Leaves the fourth table. The hall must then show the same gold as the third result did.
  for (const button of ['foldBtn', 'quitBtn', 'acceptBtn']) await tapOn(button, 0.2);
  await run(1);
  expect(openScreens()).toContain('Hall');
  expectBalance(session, UIID.Hall, gold);
});

it('shows a win under the offer of a higher table, counts a like, and closes on mode selection', async () => {
  const session = await launchClient({ account: { coin: 30_000 } });
  await playToResult(await playFromHall(session, 10006, CLASSIC_WIN));
  expect(openScreens()).toEqual(['Ludo', 'SettlementDialog', 'GuideEntranceLvUp']);
  await tapOn('notBtn');
  expect([textOf('goldNode'), textOf('progressEarningTxt'), textOf('progressWinGamesTxt')]).toEqual([
    '+450',
    '450/1000',
    '1/10',
  ]);
  await tapOn('nextBtn', 0.5);
  await tapOn('like2Btn');
  expect(column('like2Txt')).toEqual(['', '1']);
  await tapOn('closeBtn', 1);
  expect(openScreens()).toEqual(['Hall', 'Schema']);
  // The start of 30000 plus the net gain of 450 that the first page announced.
  expectBalance(session, UIID.Hall, 30_450);
});

it('searches again by itself after a loss, and pays the advertisement bonus once', async () => {
  const session = await launchClient({ account: { coin: 3000 } });
  const player = await playFromHall(session, 10001, QUICK_LOSS);
  session.controls.planMatch(QUICK_LOSS);
  await playToResult(player);
  // With the 1.5 seconds from `playToResult` this makes 9.5, so the first page's count of 10
  // stands at 1, while the second page's 20 has not begun.
  await run(8);
  expect([textOf('timeTxt'), textOf('countdownTxt')]).toEqual(['(1)', '(20)']);
  // At 29.5 seconds the two counts, 10 + 20 = 30, are not quite over and no new search may have
  // gone out. The 3 seconds that follow carry it past the end.
  await run(20);
  expect(searchesOf(session)).toEqual([10001]);
  await run(3);
  expect([searchesOf(session), openScreens()]).toEqual([[10001, 10001], ['Ludo']]);

  await playToResult(player);
  await tapOn('nextBtn', 0.5);
  await tapOn('adBtn');
  expect(textsOf('contentSingle')).toEqual(['500']);
  await tapOn('blackBgBtn', 2);
  // The second tap must pay nothing, and the result must still be open 30 seconds later. Two
  // losses of 500 and one bonus of 500 turn 3000 into 2500.
  await tapOn('adBtn', 30);
  expect(openScreens()).toEqual(['Ludo', 'SettlementDialog']);
  expectBalance(session, UIID.Ludo, 2500);
});

/**
 * Here `dice` is keyed by seat. The only 1 is the third throw of seat 2, so seat 0 has turns to
 * let pass before that.
 */
const LEFT_TO_AUTO: MatchPlan = { ...QUICK_LOSS, first: 0, dice: { 0: [2, 2, 2], 2: [2, 2, 1] } };
/** All four have less on the table than this arrival costs. */
const RUIN: MatchPlan = { ...QUICK_LOSS, seats: [0, 1, 2, 3], first: 1, pieces: { 201: [1, -5] }, sharedRate: 250 };
/**
 * Eight triples of piece id, seat and piece number, from [101, 0, 1] to [304, 2, 4]. The hundreds
 * of an id are the seat plus one.
 */
const ONE_PIECE_LEFT = [1, 3].flatMap((camp) => [1, 2, 3, 4].map((piece) => [camp * 100 + piece, camp - 1, piece]));
/**
 * Piece 1 of seats 0 and 2 is put at -5 and their other three at -6: 101 becomes [0, -5] and 102
 * becomes [0, -6].
 */
const FIRST_OF_FOUR: MatchPlan = {
  ...QUICK_WIN,
  seats: [0, 1, 2, 3],
  dice: { 0: [1], 1: [2], 2: [1] },
  pieces: Object.fromEntries(ONE_PIECE_LEFT.map(([id, seat = 0, piece]) => [id, [seat, piece === 1 ? -5 : -6]])),
};

// The last number is the place at which the player stops acting. A place of 0 is met as soon as
// the game is shown, so in those two cases the player does nothing at all.
it.each<[string, number, number, MatchPlan, number]>([
  ['has left the match to AUTO', 3000, 10001, LEFT_TO_AUTO, 0],
  ['was ruined, and has let the offer to stay run out', 60_000, 61001, RUIN, 0],
  ['was home first, and the others have played on', 3000, 11006, FIRST_OF_FOUR, 1],
])('leads a player who %s, into no other match until they touch something', async (_, coin, pid, plan, place) => {
  const session = await launchClient({ account: { level: 6, coin } });
  const player = new HeadlessPlayer(session);
  veltro.storage.set('HasGoldRush', 'true');
  session.controls.planMatch(plan);
  veltro.gui.open(UIID.Schema, { pid });
  await player.playUntil(() => shownGame()?.player.ownSeat.place === place);
  await runUntil(() => isShown(UIID.SettlementDialog), 300);
  // A minute is longer than both counts of the result together, so a search that started by itself
  // would show up in the list. The dialog must have closed without one.
  await run(60);
  expect([openScreens().includes('SettlementDialog'), searchesOf(session)]).toEqual([false, [pid]]);
});

it('lets a bankrupt player watch a Gold Rush to its end, whose result opens over the hall', async () => {
  const session = await launchClient({ account: { coin: 12_000, level: 6 } });
  const { controls, userId } = session;
  const plan: MatchPlan = {
    seats: [0, 1, 2, 3],
    first: 1,
    dice: [1],
    obstacles: [],
    pieces: { 201: [1, -5] },
    // More than this player's pool, and less than the robots'.
    sharedRate: 150,
    quiet: true,
  };
  const player = await playFromHall(session, 61001, plan);
  await runUntil(() => isVisible('giveupBtn'), 60);
  await run(0.5);
  await tapOn('giveupBtn', 0.5);
  await tapOn('btnExit');
  await playToResult(player);
  // With no gold left, the day's relief comes first.
  await tapOn('blackBgBtn', 2);
  await tapOn('closeBtn');
  await tapOn('nextBtn', 0.5);
  // One row and the word Spectate mark a result given while the others play on. The full one
  // further down has four rows and the final rate.
  expect([column('nicknameTxt').length, textOf('frame/panel/button')]).toEqual([1, 'Spectate']);
  await tapOn('spectateBtn');
  expect([openScreens(), Monetary.Ins.enableAlmsVerification]).toEqual([['Ludo'], true]);

  // Puts the remaining pieces at -5 and feeds the match nothing but ones, so that it comes to its
  // end quickly.
  controls.setPosition(userId, {
    pieces: { 202: [1, -5], 203: [1, -5], 301: [2, -5], 302: [2, -5], 401: [3, -5] },
    dice: Array(12).fill(1),
  });
  await playToResult(player);
  // The table is gone from the list: this second result must lie over the hall and not over the
  // match.
  expect(openScreens()).toEqual(['Hall', 'SettlementDialog']);
  await tapOn('nextBtn', 0.5);
  expect([column('nicknameTxt').length, textOf('rateTxt'), textOf('opponentTxt')]).toEqual([
    4,
    `x ${player.truth?.result?.globalMultiplier}`,
    'New Opponent',
  ]);
});

it.each([
  [['closeBtn'], ['Hall']],
  [
    ['nextBtn', 'againBtn'],
    ['Hall', 'RankMatchGuide', 'SystemRankMatching'],
  ],
])("replays the server's change of rank, and by %j ends in %j", async (buttons, screens) => {
  const player = new HeadlessPlayer(await launchClient({ account: { coin: 5000, level: 10 } }));
  // With the hall removed beforehand, its place in the expected screens proves that leaving the
  // result opens it again.
  veltro.gui.remove(UIID.Hall);
  await player.sitDown(50001, QUICK_WIN);
  await player.playToTheEnd();
  await runUntil(() => isVisible('RewardPopUp'));
  await run(5);
  // The change of rank must wait for the reward pop-up. Five seconds bring no cap, and only after
  // the pop-up is dismissed do the points and one cap appear.
  expect(findNodes('Cap').length).toBe(0);
  await tapOn('blackBgBtn', 3);
  expect([textOf('tips'), findNodes('Cap').length]).toEqual(['Points +1', 1]);
  await tapOn('bgCloseBtn', 0.5);
  for (const button of buttons) await tapOn(button, 1);
  expect(openScreens()).toEqual(screens);
});
