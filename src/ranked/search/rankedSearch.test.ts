/*
 * Follows a ranked search from the tap on the match button to its end, by a cancel, a failure or a
 * match that opens. `search` enters the page and starts one, and `state` reads how it stands in
 * the client. The tests then disturb the server or the connection through `controls`, and compare
 * the client's state with what the server was asked. A disturbance has to be set before the tap
 * that is to meet it.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { describe, expect, it } from 'vitest';
import { intersects } from '@/engine';
import { veltro } from '@/framework/veltro';
import { RankEquipMap } from '@/game/board/defaultBoards';
import { chooseBoard } from '@/game/match/board/equipment';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { theGame } from '@/game/match/testing/matchScreen';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { matchRequestOf } from '@/net/matchRequest';
import { arriveAt, isShown, launchClient, relaunch, type Session } from '@/startup/testing/launchClient';
import { isFreeToPlay, showRankPage } from '@/ui/hall/wayfinding';
import { rankOf } from '@/ui/ranks/ladder';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { AMIRA } from '../boards/boards.fixture';
import { enterRankedPage } from '../ranked.fixture';
import { SystemRankMatching } from './SystemRankMatching';

/**
 * Ten minutes, far longer than the tests that use it let pass, so no match comes between.
 */
const NOBODY_COMES_MS = 600_000;

/**
 * Three signs read apart, because they can differ: after a cancel without an answer the overlay is
 * gone while the flag and the button still show a search. The button counts only while the ranked
 * page is in view.
 */
const state = () => ({
  flag: ModelLocator.isRankMatching,
  overlay: veltro.gui.has(UIID.SystemRankMatching),
  button: isVisible('matchBtn/matching'),
});
const SEARCHING = { flag: true, overlay: true, button: true };
const IDLE = { flag: false, overlay: false, button: false };

/**
 * By default nobody comes. With 0 the match is found at once, with 2000 there is time for a cancel
 * first.
 */
async function search(robotsAfterMs = NOBODY_COMES_MS): Promise<Session> {
  const session = await enterRankedPage({
    account: { coin: 5000 },
    // Set before the page loads, so that its first record already has no free matches. The search
    // then has a price, and an untouched balance means something.
    before({ controls, userId }) {
      controls.setSearchTime(robotsAfterMs);
      controls.setFreeMatches(userId, 0);
    },
  });
  await tapOn('matchBtn');
  expect(state()).toEqual(SEARCHING);
  return session;
}

/**
 * How often the client has asked to enter a room; 1 means that the match was opened once.
 */
const entries = ({ controls }: Session) => controls.messages(MsgId.EnterRoom).length;

describe('a search that ends without a match', () => {
  it.each<[string, (session: Session) => unknown]>([
    ['the overlay', () => tapOn('cancelBtn')],
    ['the button', () => tapOn('matchBtn')],
    [
      'the button, after a refused cancel and the end of the opening hours',
      async ({ controls }) => {
        // Only the first cancel is refused. The overlay's tap spends it, so the button's tap gets
        // through, though the ladder has closed by then.
        controls.failPath('/game/cancelMatch', { code: 409, times: 1 });
        controls.setLadderOpen(false);
        for (const button of ['cancelBtn', 'matchBtn']) await tapOn(button, 0.3);
      },
    ],
    ['the back key', () => pressBack()],
    ['the server', ({ controls, userId }) => controls.failSearch(userId)],
    [
      'the server, while the line is down',
      async ({ controls, userId }) => {
        // The socket goes first, so that the news of the failure finds no connection and must
        // reach the client after it has come back.
        controls.dropSocket();
        controls.failSearch(userId);
        await run(5);
      },
    ],
  ])('goes on behind the home page, and is ended by %s for nothing', async (_, end) => {
    const session = await search();
    await tapOn('menuHome');
    await tapOn('quickBtn');
    expect(toasts()).toEqual(['Matching in progress']);
    // `state` needs the ranked page in view again, as it looks for the button there.
    showRankPage();
    await run(0.5);
    expect(state()).toEqual(SEARCHING);

    await end(session);
    await run(0.3);
    const { controls, userId } = session;
    // The `false` from `failSearch` shows that the server has no search left to end either, and
    // the 5000 coins that none were taken.
    expect([state(), controls.failSearch(userId), controls.account(userId).coin]).toEqual([IDLE, false, 5000]);
  });

  it('is never posted when cancelled before the equipment came, and a new one is posted once', async () => {
    const { controls } = await enterRankedPage();
    controls.setSearchTime(NOBODY_COMES_MS);
    // Two seconds hold the search back before its request is posted. Both taps fall within them,
    // and the three seconds below outlast them.
    controls.failPath('/user/backpack/userEquip', { delayMs: 2000 });
    for (const button of ['matchBtn', 'cancelBtn']) await tapOn(button);
    await run(3);
    expect([state(), controls.requests('/game/match')]).toEqual([IDLE, []]);

    // Two starts with a cancel between them, all before the equipment comes: the first start must
    // not post when it arrives, or there would be two requests.
    for (const button of ['matchBtn', 'cancelBtn', 'matchBtn']) await tapOn(button);
    await run(3);
    expect([state(), controls.requests('/game/match').length]).toEqual([SEARCHING, 1]);
  });

  it('is over when the player searches for another match', async () => {
    await search();
    // Not awaited: the ranked search must be over as soon as the call returns, before any answer.
    void Apps.seatKeeper.search(matchRequestOf(entranceOf(10001)));
    expect(state()).toEqual(IDLE);
  });

  it('is over when its request is refused', async () => {
    // `search` would not do here, as it expects the search to be running after the tap.
    const { controls } = await enterRankedPage();
    controls.failPath('/game/match', { code: 409, message: 'Not now' });
    await tapOn('matchBtn');
    expect([state(), toasts()]).toEqual([IDLE, ['Not now']]);
  });

  it('is cancelled again, and says so, when the cancel got no answer', async () => {
    const { controls, userId } = await search();
    // Only the first cancel is lost, so the one that the client repeats by itself gets through.
    controls.failPath('/game/cancelMatch', { network: 'cut', times: 1 });
    await tapOn('cancelBtn');
    // The overlay closes at once, but the search counts as running until a cancel is answered.
    expect(state()).toEqual({ ...SEARCHING, overlay: false });
    await run(1);
    expect([state(), controls.failSearch(userId)]).toEqual([IDLE, false]);
    expect(toasts()).toEqual([expect.stringContaining('reconnecting')]);
  });

  it('does not outlive a sign-out', async () => {
    const { controls, userId } = await search();
    Apps.loginProxy.logout();
    await run(0.3);
    expect([state(), controls.failSearch(userId)]).toEqual([IDLE, false]);
  });
});

it('a search hides no banner, and keeps no tap from one', async () => {
  const { controls, network, userId } = await search();
  controls.sayTo(AMIRA, userId, 'Shall we play?');
  await run(0.6);
  await tapOn('viewBtn', 1);
  // A second thing that wants to be seen, now that the chat opened from the banner is already
  // there. The search must hide neither.
  network.setReachable(false);
  await run(1);
  expect([state().overlay, isVisible('chatRoomUser'), isShown(UIID.NetInvalidTips)]).toEqual([true, true, true]);
});

it('over other screens a search is only a flag in the margin, which unfolds the card for a moment, as does the wish for another game', async () => {
  await search();
  expect([isVisible('cancelBtn'), isVisible('flagBtn')]).toEqual([true, false]);
  await openScreen(UIID.TaskView);
  await run(1);
  const flag = findNode('flagBtn').worldBounds;
  expect(findNodes('TaskItemMenu').some(({ worldBounds }) => intersects(worldBounds, flag))).toBe(false);
  // Two ways to the same card: asking for leave to play another game, and a tap on the flag.
  for (const unfold of [isFreeToPlay, () => tapOn('flagBtn')]) {
    await unfold();
    await run(0.1);
    expect([state().overlay, isVisible('cancelBtn')]).toEqual([true, true]);
    // Outlasts the four seconds for which the card stays unfolded.
    await run(5);
    expect([isVisible('cancelBtn'), isVisible('flagBtn')]).toEqual([false, true]);
  }
  for (const button of ['flagBtn', 'cancelBtn']) await tapOn(button);
  expect(state().overlay).toBe(false);
});

it('a finger need not hit the flag itself, but what it hits beside it is meant', async () => {
  await search();
  await openScreen(UIID.Rank);
  await run(1);
  const { y, height } = findNode('flagBtn').worldBounds;
  // The flag ends at 24 and its reach goes 48 further, to 72. So 60 misses the flag itself but
  // still counts as meant for it.
  const besideFlag = { x: 60, y: y + height / 2 };
  tap(besideFlag);
  await run(1);
  // The first tap lands on a button of the screen beneath, which takes it, so the card stays
  // folded.
  expect([isShown(UIID.RankView), isVisible('cancelBtn')]).toEqual([true, false]);
  // The same point over the board that has opened, where no button lies, now unfolds the card.
  tap(besideFlag);
  await run(0.3);
  expect(isVisible('cancelBtn')).toBe(true);
});

describe('a match that is found', () => {
  it('fills the bar, takes no cancel, and opens once though it is told twice', async () => {
    const session = await search(0);
    // The words vanish when the overlay accepts the match, which is the moment the bar starts.
    await runUntil(() => !isVisible('cancelTxt'));
    const { battleId, roomId: gRoomId, entranceId } = ModelLocator;
    // The same match under the same ids, as the server tells it again after a reconnection.
    const again = { respCode: { errCode: 'SUCC' }, battleId, gRoomId, entranceId } as const;
    session.controls.push(session.userId, MsgId.MatchMsgNotify, again);
    // 0.2 seconds here and 0.3 after the next tap make half of the bar's one second, hence the 0.5
    // below. A bar started anew by the second notice would lag behind.
    await pressBack(0.2);
    await tapOn('matchBtn', 0.3);
    expect(viewOf(SystemRankMatching).sliderSpr.fillRange).toBeCloseTo(0.5, 1);
    await run(2);
    expect([openScreens(), entries(session), session.controls.requests('/game/cancelMatch')]).toEqual([
      ['Ludo'],
      1,
      [],
    ]);
    expect(ModelLocator).toMatchObject({ isRankMatching: false, guidePlayType: 4, guidePlaySameGameTimes: 1 });
  });

  it('opens after a refused cancel, which has closed the overlay', async () => {
    const session = await search(2000);
    // Without `times` each cancel fails, so the server goes on searching and finds the match after
    // two seconds.
    session.controls.failPath('/game/cancelMatch');
    await tapOn('cancelBtn');
    expect(state()).toEqual({ ...SEARCHING, overlay: false });
    // The overlay is gone, and with it the mediator that kept the match for it, so the match must
    // open without the bar.
    await run(3);
    expect([openScreens(), entries(session), ModelLocator.isRankMatching]).toEqual([['Ludo'], 1, false]);
  });

  it('opens after a dropped socket, with no banner left over', async () => {
    const session = await search(0);
    session.controls.dropSocket(session.userId);
    await runUntil(() => isShown(UIID.Ludo));
    await run(1);
    expect([openScreens(), ModelLocator.isRankMatching]).toEqual([['Ludo'], false]);
  });

  // The first row reloads as soon as the search runs, the second only once the match is accepted
  // and the bar is filling.
  it.each([
    ['the search', () => true],
    ['the bar', () => !isVisible('cancelTxt')],
  ])('opens after a reload during %s', async (_, isTime) => {
    await launchClient();
    // Done by hand, since this test does not enter through `enterRankedPage`, which marks the
    // guide as seen.
    veltro.storage.set('FirstOpenRank', '1');
    showRankPage();
    await run(0.5);
    await tapOn('matchBtn');
    await runUntil(isTime);
    await relaunch();
    await arriveAt(UIID.Ludo);
    await run(2);
    // The pieces show that the match itself has been restored, not merely its screen opened.
    expect([openScreens(), theGame().chessboard.camps.pieceNum]).toEqual([['Ludo'], 8]);
  });
});

it('a win leads into Silver, "Play again" into the next match, and quitting that back to the page', async () => {
  const session = await enterRankedPage({ account: { rank: rankOf(1, 1, 5), level: 20 } });
  const player = new HeadlessPlayer(session);
  // Planned before the tap, so that it holds for the match which that tap finds.
  session.controls.planMatch(QUICK_WIN);
  await tapOn('matchBtn');
  await runUntil(() => isShown(UIID.Ludo));
  await player.playToTheEnd();
  await runUntil(() => isVisible('blackBgBtn'));
  await tapOn('blackBgBtn', 4);
  expect([textOf('danTxt'), findNodes('rewardNode/RewardPUItem').length]).toEqual(['5', 2]);
  for (const button of ['bgCloseBtn', 'nextBtn', 'againBtn']) await tapOn(button, 1);
  await runUntil(() => isShown(UIID.Ludo));
  await run(3);
  // The second match is played on the board of the new rank, so the win must have reached the
  // model by now.
  expect([isVisible('chatBtn'), chooseBoard()]).toEqual([true, RankEquipMap[2]]);

  for (const button of ['foldBtn', 'quitBtn', 'acceptBtn']) await tapOn(button, 1);
  await run(3);
  // The rank is still the one that the win gave: quitting the second match has not changed what
  // the page shows.
  expect([textOf('danNameTxt'), textOf('danTxt'), isVisible('capSub0')]).toEqual(['Silver', '5', false]);
});
