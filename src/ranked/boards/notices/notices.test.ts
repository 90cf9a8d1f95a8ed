/*
 * Runs both leaderboard notices through a signed-in client, pushing messages or changing scores
 * and reading what the screen then shows. The first group covers the notice of a new place: its
 * texts, its arrow, its timing and its behaviour around a match. The second covers the result of a
 * period: when it greets, which reward it draws and when it is dropped.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { describe, expect, it } from 'vitest';
import { hitTest, Skeleton } from '@/engine';
import { centreOf } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { GuideController } from '@/ui/guides/GuideController';
import {
  findNode,
  isVisible,
  openScreen,
  openScreens,
  run,
  runUntil,
  tapOn,
  textOf,
  textsOf,
} from '@/ui/testing/startUi';
import { openBoard, pushPopUp, seatNames } from '../boards.fixture';

/**
 * Undefined when neither arrow is visible, which is what the cases without a change expect.
 */
const arrow = () => ['arrowUp', 'arrowDown'].find((name) => isVisible(name));
/**
 * The slice drops the fixed heading, leaving the board's name if there is one, the place and the
 * distance.
 */
const notice = () => (isVisible('RankUpdateNotify') ? textsOf('RankUpdateNotify').slice(1) : undefined);

describe('the notice of a new place', () => {
  // A last place of 0 counts as a real one and gives a fall of 9, while -1 means none. Malformed
  // fields are covered too: a rankNo of '9' still reads as 9, a lastRankNo of 'x' counts as none,
  // and a rankNo of [] brings up no notice.
  it.each([
    [{ rankName: '<b>A</b>', rankNo: 5, lastRankNo: 9 }, ['<b>A</b>', 'No.5', '4'], 'arrowUp'],
    [{ rankNo: 9, lastRankNo: 0 }, ['No.9', '9'], 'arrowDown'],
    [{ rankNo: 9, lastRankNo: -1 }, ['No.9'], undefined],
    [{ rankNo: '9', lastRankNo: 9 }, ['No.9'], undefined],
    [{ rankName: {}, rankNo: 2, lastRankNo: 'x' }, ['No.2'], undefined],
    [{ rankName: 'A', rankNo: [] }, undefined, undefined],
  ])('%j reads %j, and is gone after three seconds', async (content, texts, direction) => {
    await pushPopUp(await startSignedIn(), 'RankChange', content);
    // Fading in and holding take 0.5 + 2 = 2.5 seconds, so the texts are read before the notice is
    // removed.
    await run(2.5);
    expect([notice(), arrow()]).toEqual([texts, direction]);
    await run(0.4);
    expect(openScreens()).toEqual([]);
  });

  it('takes no tap from a match, and after a win tells the place that the board then shows', async () => {
    const session = await startSignedIn({ account: { level: 9 } });
    await openScreen(UIID.RankView, { leaderboardId: 'rookie' });
    await tapOn('closeBtn');
    session.controls.setScore(session.userId, 'rookie', 1);
    const player = new HeadlessPlayer(session);
    await player.sitDown(10001, QUICK_WIN);
    await player.awaitPhase('THROW_DICE');
    await pushPopUp(session, 'RankChange', { rankNo: 99 });
    // The point is the middle of the notice. A hit on nothing gives undefined, which passes as
    // well; only a hit within the dialog layer fails.
    expect(hitTest(centreOf(findNode('RankUpdateNotify/container')))?.isWithin(veltro.gui.dialog)).not.toBe(true);
    await player.playToTheEnd();
    // The notice pushed by hand has no board name, so waiting for Rising Star skips it. The arrow
    // is awaited too, because it appears a frame after the texts.
    await runUntil(() => notice()?.[0] === 'Rising Star' && arrow());
    const [, place = '', distance] = notice() ?? [];
    // The new place plus the distance climbed is the place before the match. No.15 with a distance
    // of 6, for example, gives 15 + 6 = 21.
    expect([arrow(), Number(place.slice(3)) + Number(distance)]).toEqual(['arrowUp', 21]);
    await runUntil(() => !notice());
    await openScreen(UIID.RankView, { leaderboardId: 'rookie' });
    // The notice and the player's own bar on the reopened board have to agree on the place.
    expect(`No.${textsOf('rankItemSelfT')[0]}`).toBe(place);
  });
});

describe("a period's result", () => {
  it('greets the winner of a week once, over a board that has begun anew', async () => {
    const { controls, userId } = await startSignedIn({ account: { nickname: 'Ana' } });
    controls.setScore(userId, 'rich', 1_000_000);
    await openBoard('rich');
    expect(textsOf('scrollViewT')).toContain('Ana');
    // Both screens go, so that the board is opened afresh once the week has ended.
    for (const screen of [UIID.RankView, UIID.Rank]) veltro.gui.remove(screen);
    controls.endWeek();
    await openBoard('rich');
    // The result takes its place from the week that ended, while the board behind it already lists
    // the new week, without Ana and with her own bar at a score of 0.
    expect([seatNames('RankView')[0], textOf('Place/rankTxt')]).toEqual(['Ana', 'No.1']);
    expect(textsOf('scrollViewT')).not.toContain('Ana');
    expect(textsOf('rankItemSelf')).toEqual(['NO\nRANKING', 'Ana', '0']);
    expect(findNode('rewardSpine').getComponent(Skeleton)?.skeletonData).toBeTruthy();
    await tapOn('goodBtn');
    await tapOn('RankView/Panel/closeBtn');
    await openBoard('rich');
    // Opening the board again brings no second greeting, since only the hub and the board are
    // open.
    expect(openScreens()).toEqual(['Rank', 'RankView']);
  });

  // An unknown item or a key that is not a number still shows the picture, not the skeleton.
  // Rewards that are not a record hide the panel but keep the place, and a rank that is not a
  // number opens no pop-up.
  it.each([
    [{ rank: 2, rewardProps: { 102009: 1 } }, ['No.2', 'rewardSpr']],
    [{ rank: 2, rewardProps: { 424242: 1 } }, ['No.2', 'rewardSpr']],
    [{ rank: 2, rewardProps: { '../x': 1 } }, ['No.2', 'rewardSpr']],
    [{ rank: 7, rewardProps: 'many' }, ['No.7']],
    [{ rank: 'first' }, []],
  ])('%j shows %j', async (content, shown) => {
    const session = await startSignedIn();
    await openScreen(UIID.RankView, { leaderboardId: 'rich' });
    await pushPopUp(session, 'RankResult', content);
    const popUp = veltro.gui.get(UIID.RankResultNotify);
    // Visibility is asked within the pop-up, and only if it opened.
    const pictures = ['rewardSpr', 'rewardSpine'].filter((name) => popUp && isVisible(name, popUp));
    expect(popUp ? [textOf('Place/rankTxt'), ...pictures] : []).toEqual(shown);
  });

  it('is dropped over the hub, and during a guide', async () => {
    const session = await startSignedIn();
    await openScreen(UIID.Rank);
    await pushPopUp(session, 'RankResult', { rank: 1 });
    // The result pushed over the hub was dropped, not queued, so opening the board does not bring
    // it up.
    await openBoard('rich');
    GuideController.Ins.isGuiding = true;
    await pushPopUp(session, 'RankResult', { rank: 1 });
    // The controller is a shared instance, so the flag is put back for whatever runs next.
    GuideController.Ins.isGuiding = false;
    expect(openScreens()).toEqual(['Rank', 'RankView']);
  });
});
