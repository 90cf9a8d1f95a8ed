/*
 * Drives the board screen and its info panel through a signed-in test client, and checks them by
 * what a player would see: texts, positions, pictures and open screens. The server's side, such as
 * scores, faults and delays, is set before a screen is opened, since opening is what asks for the
 * lists. `run` then lets time pass for clocks, slides and late answers. A board is opened either
 * through `openBoard`, which leaves the hub open beneath it, or directly with `openScreen`.
 */
import { describe, expect, it } from 'vitest';
import { Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { rankOf } from '@/ui/ranks/ladder';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  runUntil,
  tapOn,
  textOf,
  textsOf,
  viewOf,
} from '@/ui/testing/startUi';
import { brokenTexts, pictureOf } from '../../ranked.fixture';
import { AMIRA, answer, isWaiting, linesIn, openBoard, rowsIn, seatNames } from '../boards.fixture';
import { RankInfoViewReflex } from '../info/RankInfoViewReflex';
import { RankItemT } from '../rows/rows';
import { RankView } from './RankView';

const GLOBAL = '/leaderboard/globalRanks';
const CONFIGS = '/leaderboard/rankConfigs';
/**
 * The place serves as the user id too: `entry(2)` is user 2, in place 2, named P2. What is given
 * in `more` comes last and wins.
 */
const entry = (rank: number, more = {}) => ({ userId: rank, rank, attr: { nickname: `P${rank}` }, ...more });
/**
 * Both lists stay active and the one not chosen is moved aside, so only the position tells which
 * of them is shown.
 */
const isOnScreen = (name: string) => findNode(name).x === 0;

describe('a board', () => {
  it('shows its podium, its rows with their rewards, the own place, the clock and the friends', async () => {
    const { controls, userId } = await startSignedIn({ account: { nickname: 'Ana' } });
    controls.makeFriends(userId, AMIRA);
    controls.setScore(AMIRA, 'rookie', 2_000_000);
    controls.setScore(userId, 'rookie', 12_345);
    await openBoard('rookie');
    expect([textsOf('Panel/Title'), textOf('toggle2/On'), seatNames('RankView').length]).toEqual([
      ['Rising Star'],
      'GLOBAL',
      3,
    ]);
    expect(linesIn('scrollViewT').slice(0, 2)).toEqual([
      ['1', 'Amira', '2M', '10K', '30'],
      ['2', 'Ana', '12.3K', '6000', '20'],
    ]);
    expect([textsOf('rankItemSelfT'), isVisible('rank2', findNode('rankItemSelfT'))]).toEqual([
      linesIn('scrollViewT')[1],
      true,
    ]);
    await run(1);
    // Allows up to ten seconds to have passed since a full 168 hours, or seven days.
    expect(textOf('clockTxt')).toMatch(/^167:59:5\d$/);

    await tapOn('toggle1');
    expect([isOnScreen('rankFriends'), isOnScreen('rankGlobal')]).toEqual([true, false]);
    expect([...linesIn('scrollView'), textsOf('rankItemSelf')].map(String)).toEqual([
      '1,Amira,2M',
      '2,Ana,12.3K',
      '2,Ana,12.3K',
    ]);
    await tapOn('rankItemSelf/container/avatarNode/AvatarView');
    expect(openScreens().at(-1)).toBe('PlayerInfoNew');
  });

  it('has its podium also for one who came by another way than the hub', async () => {
    const { controls } = await startSignedIn();
    controls.fillBoards();
    await openScreen(UIID.RankView, { leaderboardId: 'rookie' });
    expect(seatNames('RankView')).not.toContain('');
  });

  it("has its podium from the hub's answer, under the picture that the guide points into", async () => {
    const { controls } = await startSignedIn();
    await openScreen(UIID.Rank);
    const asked = () => controls.requests('/leaderboard/multiGlobalRanks').length;
    // Counted after the hub has asked, so an equal count later means that the board took its
    // podium from that answer.
    const before = asked();
    await openBoard('rookie');
    expect(asked()).toBe(before);
    expect(findNodes('titleBgSpr/GuideNodeLastWeek')).toHaveLength(1);
  });

  it('of the ladder counts dans and seasons, and sees one who never played in Bronze', async () => {
    await startSignedIn({ account: { nickname: 'Ana' } });
    await openBoard('rank');
    expect(['titleLastWeekTxt', 'thisWeekTxt', 'score1Txt'].map(textOf)).toEqual([
      'Last Season',
      'This Season',
      'Legend',
    ]);
    // Dans have names and no score icon, so the icon is hidden; without any game the own row still
    // gets a dan, the lowest.
    expect([isVisible('score1TypeSpr'), textsOf('rankItemSelfT')]).toEqual([false, ['NO\nRANKING', 'Ana', 'Bronze']]);
  });

  it('slides its rows in once, and gives each of a hundred its own avatar, dan and rewards', async () => {
    const { controls } = await startSignedIn({ account: { rank: rankOf(2) } });
    controls.fillBoards();
    await openScreen(UIID.RankView, { leaderboardId: 'rank' });
    // A row's container rests at x 0, so any other value means that it is still sliding in.
    const slides = () => rowsIn('scrollViewT').some((row) => row.child('container')?.x !== 0);
    expect(slides()).toBe(true);
    const view = viewOf(RankView);
    // Goes near the end and back, so that the few row nodes are given other entries, and the top
    // is drawn a second time without a slide.
    for (const top of [95, 0]) {
      view.virtualListT.scrollTo(top, 0.5);
      await run(0.6);
      if (top === 0) expect(slides()).toBe(false);
      expect(rowsIn('scrollViewT').length).toBeLessThan(8);
      for (const row of rowsIn('scrollViewT').flatMap((node) => node.getComponent(RankItemT) ?? [])) {
        const { userId, playerRank } = view.rankGlobalData[row.listId] ?? {};
        const dan = playerRank?.rankCode ?? 0;
        // Exactly one avatar: a row that kept that of its former entry would show two.
        expect(row.node.getComponentsInChildren(AvatarViewReflex).map(({ cfg }) => cfg.userId)).toEqual([userId]);
        expect([pictureOf(row.rewardSpr), textsOf(row.rewardContent)[1]]).toEqual([
          `rm-dan-icon-${dan}`,
          `${10 * dan}`,
        ]);
      }
    }
  });

  it('keeps the late rewards of an earlier drawing off a row', async () => {
    const { controls } = await startSignedIn();
    controls.fillBoards();
    // The reward tables come two seconds late, after the scroll below has given the rows to other
    // places.
    controls.failPath(CONFIGS, { delayMs: 2000 });
    await openScreen(UIID.RankView, { leaderboardId: 'rich' });
    viewOf(RankView).virtualListT.scrollTo(9, 0);
    await run(3);
    const cells = rowsIn('scrollViewT').map((row) => [textsOf(row)[0], findNodes('RewardPUItem', row).length]);
    // Place 10 is the last with a reward here. Places 11 to 13 must stay bare, even on nodes first
    // drawn for a rewarded place.
    expect(Object.fromEntries(cells)).toMatchObject({ 10: 1, 11: 0, 12: 0, 13: 0 });
  });

  it('mirrors both kinds of row in Arabic', async () => {
    await startSignedIn({ language: 'ar' });
    await openBoard('rookie');
    // Gives 1 when the node lies right of its parent's origin and -1 when left of it.
    const side = (bar: string, name: string) => Math.sign(findNode(name, findNode(bar)).x);
    expect([side('rankItemSelf', 'avatarNode'), side('rankItemSelf', 'rewardTxt')]).toEqual([1, -1]);
    expect([side('scrollViewT', 'rewardTxt'), side('scrollViewT', 'rewardContent')]).toEqual([1, -1]);
    expect(findNode('nameTxt', findNode('scrollViewT')).uiLabel?.align).toBe('right');
  });

  it('draws what it can of broken entries, and keeps its rows through an empty answer', async () => {
    const session = await startSignedIn();
    const dan = (rankCode: number) => ({ playerRank: { rankCode } });
    answer(session, '/leaderboard/multiGlobalRanks', []);
    // The first entry has no `attr` and no dan, so its line has no name and falls back to Bronze;
    // dan 9 is beyond the last name and is held to Legend.
    answer(session, GLOBAL, { leaderboards: [{ userId: 1, rank: 1 }, entry(2, dan(0)), entry(3, dan(9))] });
    await openScreen(UIID.RankView, { leaderboardId: 'rank' });
    const lines = [
      ['1', 'Bronze'],
      ['2', 'P2', 'Bronze'],
      ['3', 'P3', 'Legend'],
    ];
    expect([linesIn('scrollViewT'), seatNames('RankView'), brokenTexts()]).toEqual([lines, ['', '', ''], []]);

    await tapOn('closeBtn');
    // The reopened view starts without rows of its own, so the three lines must come from the kept
    // list and outlive the empty answer, whose time still starts the clock.
    answer(session, GLOBAL, { leaderboards: [], remainingSec: 3 });
    await openScreen(UIID.RankView, { leaderboardId: 'rank' });
    await run(1);
    expect([linesIn('scrollViewT'), textOf('clockTxt')]).toEqual([lines, '00:00:02']);
    await run(2);
    expect(textOf('clockTxt')).toBe('-:-:-');
  });

  it.each([
    ['fail', { code: 500 }],
    ['come without data', { code: 200 }],
    ['come after it has closed', { delayMs: 2000 }],
  ])('stops waiting and forces nothing when its lists %s', async (_, fault) => {
    const { controls } = await startSignedIn();
    controls.failPath('*', fault);
    await openScreen(UIID.RankView, {});
    // The clock has not been drawn yet; the view's one-second fallback then turns it into the text
    // for zero seconds left.
    expect([textOf('clockTxt'), linesIn('scrollViewT'), brokenTexts()]).toEqual(['--:--:--', [], []]);
    await run(1);
    expect(textOf('clockTxt')).toBe('-:-:-');
    // Closes the view while the delayed answers are still on their way, which must then not touch
    // it.
    veltro.gui.remove(UIID.RankView);
    await runUntil(() => !isWaiting(), 2);
    await run(1.5);
    expect(controls.requests(GLOBAL)).toHaveLength(1);
  });
});

describe('the info panel', () => {
  const tiers = () => findNodes('RankInfoItem').map((row) => textsOf(row)[0]);
  // A sprite without a picture stays in the list as undefined, so a tier that has no medal can be
  // seen.
  const icons = () => findNodes('RankInfoItem/iconSpr').flatMap((node) => node.getComponents(Sprite).map(pictureOf));

  it.each([
    ['rookie', ['#1', '#2', '#3', '#4-10'], 'Rules', /experience/],
    ['charm', ['#1', '#2', '#3', '#4-10'], 'Rules', /gifts/],
    ['rank', ['Bronze', 'Silver', 'Gold', 'Platinum', 'Diamond', 'Legend'], 'Details', /streaks/],
  ] as const)('of %s lists its tiers and its rules', async (board, names, heading, rules) => {
    await startSignedIn();
    await openBoard(board);
    await tapOn('infoBtn');
    expect([tiers(), textOf('rankTitle3Txt'), brokenTexts()]).toEqual([names, heading, []]);
    expect(textOf('infoTips2Txt')).toMatch(rules);
  });

  it('has no medal for a fifth tier, and no rows for a board without a table', async () => {
    const session = await startSignedIn();
    const rewards = [1, 2, 3, 4, 5].map((place) => ({ rankStart: place, rankEnd: place }));
    // Only this board gets a table, which leaves the other one, opened below, without tiers and
    // rules.
    answer(session, CONFIGS, { rich: { rewards } });
    await openBoard('rich');
    await tapOn('info2Btn');
    expect([icons(), brokenTexts()]).toEqual([[...[1, 2, 3, 4].map((n) => `rank-rule-top${n}`), undefined], []]);

    veltro.gui.remove(UIID.RankView);
    await openBoard('charm');
    await tapOn('infoBtn');
    expect([tiers(), textOf('infoTips2Txt')]).toEqual([[], '']);
  });

  it('comes once for each tap and closes alone; its fixed rows and its test button do nothing', async () => {
    await startSignedIn();
    await openBoard('rich');
    for (const _twice of [1, 2]) viewOf(RankView).onClickInfoBtn();
    await run(0.3);
    const { testBtn, top4Txt } = viewOf(RankInfoViewReflex);
    expect([isVisible('testBtn'), top4Txt.string, top4Txt.node.activeInHierarchy]).toEqual([false, '#4', false]);
    // Hidden by default, so it is activated first to be tapped; both panels still being there
    // shows that the tap closed neither.
    testBtn.node.active = true;
    await tapOn('testBtn');
    expect(findNodes('RankInfoView')).toHaveLength(2);
    await tapOn('infoCloseBtn');
    expect([findNodes('RankInfoView').length, openScreens()]).toEqual([1, ['Rank', 'RankView']]);
  });
});
