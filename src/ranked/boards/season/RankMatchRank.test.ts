/*
 * Drives the season leaderboard through a started client: it taps, lets time run, and reads the
 * drawn rows and the count of requests. The cases cover switching between lists, opening again
 * with kept rows, broken or failing answers, mirroring, and the developers' buttons. Each case
 * starts its own session, and the order of taps within a case matters, since a list that has
 * answered is not asked for again.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { startSignedIn } from '@/startup/testing/launchClient';
import { rankOf } from '@/ui/ranks/ladder';
import { findNode, isVisible, openScreen, openScreens, run, tapOn, textOf } from '@/ui/testing/startUi';
import { brokenTexts, enterRankedPage, pictureOf } from '../../ranked.fixture';
import { AMIRA, answer, isWaiting, linesIn, rowsIn } from '../boards.fixture';
import { RMRankItem } from './RMRankItem';

const [GLOBAL, FRIENDS] = ['/leaderboard/globalRanks', '/leaderboard/friendsRanks'] as const;
const lines = () => linesIn('scrollView');

it("marks the own row, shows a Legend's points, and asks for each list once", async () => {
  const { controls, userId } = await enterRankedPage({ account: { nickname: 'Ana', rank: rankOf(6, 1, 77) } });
  controls.makeFriends(userId, AMIRA);
  await tapOn('leadboardBtn', 0.5);
  // The texts of a row in order: place, the number on the emblem, name, points. A Legend's emblem
  // carries the points too, hence 77 twice.
  const own = ['1', '77', 'Ana', '77'];
  const marked = rowsIn('scrollView').filter((row) => isVisible('selfBg', row));
  expect([lines()[0], marked, textOf('rankTypeTxt')]).toEqual([own, [rowsIn('scrollView')[0]], 'Global ranking']);

  await tapOn('switchBtn');
  expect([textOf('rankTypeTxt'), lines()]).toEqual(['Friend ranking', [own, ['2', '5', 'Amira', '2']]]);
  await tapOn('switchBtn');
  expect(lines().length).toBeGreaterThan(2);
  await tapOn('switchBtn');
  // The lists were shown four times by now, twice each, yet each path was asked once.
  expect([GLOBAL, FRIENDS].map((path) => controls.requests(path).length)).toEqual([1, 1]);
  await tapOn('RMRankItem');
  expect(openScreens().at(-1)).toBe('PlayerInfoNew');
});

it('shows what it has kept when it opens again, and then what is so by now', async () => {
  const { controls, userId } = await enterRankedPage({ account: { nickname: 'Ana', rank: rankOf(6, 1, 77) } });
  // Reads the last text of Ana's line, which is the points, or undefined while she has no line.
  const points = () =>
    lines()
      .find((line) => line.includes('Ana'))
      ?.at(-1);
  const seen: unknown[] = [];
  for (const rank of [rankOf(6, 1, 77), rankOf(6, 1, 78)]) {
    controls.setAccount(userId, { rank });
    // The delay leaves a gap after each tap: the first reading comes before the answer, and the
    // second, after run(1), behind it.
    for (const path of [GLOBAL, FRIENDS]) controls.failPath(path, { delayMs: 1000 });
    for (const button of ['leadboardBtn', 'switchBtn']) {
      await tapOn(button, 0.5);
      seen.push(points());
      await run(1);
      seen.push(points());
    }
    await tapOn('closeBtn', 0.5);
  }
  // Two openings, two lists and two readings make eight values. The first opening has nothing
  // kept, hence undefined; in the second each list shows the kept 77 and then 78.
  expect(seen).toEqual([undefined, '77', '77', '77', '77', '78', '77', '78']);
});

it('draws broken entries, keeps its rows when a list fails, and asks for that one again', async () => {
  const session = await startSignedIn();
  // Its code lies above the highest emblem and it lacks a sub-rank and a name. It must still draw,
  // with emblem 6.
  const beyondLegend = { userId: 2, rank: 4, playerRank: { rankCode: 9, currentPoints: 3 } };
  answer(session, GLOBAL, { leaderboards: [{ userId: 1, rank: 1 }, beyondLegend] });
  // Only the first request fails, so that the second one can show that the list is asked for
  // again.
  session.controls.failPath(FRIENDS, { code: 500, times: 1 });
  await openScreen(UIID.RankMatchRank);
  const emblems = rowsIn('scrollView').flatMap((row) => row.getComponents(RMRankItem).map((r) => pictureOf(r.danSpr)));
  expect([emblems, brokenTexts()]).toEqual([['rm-dan-default', 'rm-dan-6'], []]);

  await tapOn('switchBtn');
  // The title has changed already, while the two rows of the global list stay because the friends
  // list brought nothing.
  expect([textOf('rankTypeTxt'), lines().length, isWaiting()]).toEqual(['Friend ranking', 2, false]);
  // The first tap goes back to the global list without a request, and the second asks for the
  // friends once more, which makes two.
  for (const _twice of [1, 2]) await tapOn('switchBtn');
  expect([lines(), session.controls.requests(FRIENDS).length]).toEqual([[], 2]);
});

it('is mirrored in Arabic', async () => {
  await startSignedIn({ language: 'ar' });
  await openScreen(UIID.RankMatchRank);
  // Only the sign counts. The ribbon is laid out at -112 and the switch button at 244, so mirrored
  // they come out positive and negative.
  const sides = ['sidai', 'danLabel', 'rankNode', 'switchBtn', 'nickTxt'].map((name) => Math.sign(findNode(name).x));
  expect([sides, findNode('sidai').scale_x]).toEqual([[1, 1, 1, -1, -1], -1]);
});

it('shows its advertisement buttons to developers alone', async () => {
  await startSignedIn();
  await openScreen(UIID.RankMatchRank);
  expect(isVisible('test1Btn')).toBe(false);
  await tapOn('closeBtn');

  // The view reads the setting as it opens, so the stub has to be in place before the screen is
  // opened again.
  vi.stubGlobal('ludoSettings', { ...globalThis.ludoSettings, DEVELOPER_CONTROLS: '1' });
  onTestFinished(() => void vi.unstubAllGlobals());
  await openScreen(UIID.RankMatchRank);
  await run(0.2);
  const calls = ['showGoogleBannerAd', 'showGoogleRewardedAd', 'hideGoogleBannerAd'] as const;
  // The calls stand in the order of the buttons: index 0 belongs to test1Btn.
  for (const [index, call] of calls.entries()) {
    const spy = vi.spyOn(NativeUtils.General, call).mockImplementation(() => {});
    await tapOn(`test${index + 1}Btn`);
    expect(spy).toHaveBeenCalledOnce();
  }
});
