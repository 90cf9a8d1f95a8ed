/*
 * Tests when the hall recommends a game, which games it offers and where the buttons lead. The
 * first group mostly calls recommendPlay directly with a match count and reads the card titles,
 * moving the test clock to reach another day; its last test plays three whole matches instead. The
 * second group opens the pop-ups with chosen games and checks which screens are left after a tap.
 */
import { QUICK_WIN } from '@standins/server/testing/plans';
import { describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { HeadlessPlayer } from '@/game/match/testing/HeadlessPlayer';
import { Apps } from '@/model/Apps';
import { GameMatchingMode } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { RecommendGamePlayMap } from '@/net/api/account';
import { hearNotices } from '@/net/testing/spies';
import { launchClient, startSignedIn } from '@/startup/testing/launchClient';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { ResManager } from '@/ui/res/ResManager';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  openScreen,
  openScreens,
  run,
  runUntil,
  tapOn,
  testClock,
  textOf,
} from '@/ui/testing/startUi';
import { centredCard, centredEntrance, tapPlay } from '../modes/modes.fixture';
import { recommendPlay } from './playRecommendation';
import { kindOfEntrance, LEVEL_UP } from './recommend.fixture';

const BLITZ = kindOfEntrance(10001);
const CLASSIC = kindOfEntrance(10006);
const MAGIC = kindOfEntrance(12001);
const GOLD_RUSH = kindOfEntrance(61000);
const DAY_MS = 86_400_000;

/**
 * Sorted, because the cards are picked at random and their order may vary.
 */
const titles = () => findNodes('GuidePlayItem/Ribbon').map(textOf).sort();

describe('when the hall recommends', () => {
  // Signs in and makes Blitz the mode last played, which removes it from any list offered.
  async function afterBlitz(lists: RecommendGamePlayMap, level = 4) {
    await startSignedIn({ account: { level } });
    Apps.httpProxy.recommendGamePlayMap = lists;
    ModelLocator.gameMode = GameMatchingMode.QUICK;
  }

  // Runs one round: ask, give the pop-up time to open, read its titles and remove it so that the
  // next round starts without it. An empty array means that no card was shown.
  async function offered(playNum: number): Promise<string[]> {
    recommendPlay(playNum);
    await run(0.3);
    const shown = titles();
    veltro.gui.remove(UIID.GuidePlayRecommend);
    return shown;
  }

  // Gold Rush has a minimum level, so level 4 sees Classic alone and level 5 sees both. Blitz is
  // in the list but was just played.
  it.each([
    [4, ['CLASSIC']],
    [5, ['CLASSIC', 'GOLD RUSH']],
  ])('once after three matches, at level %i: %s', async (level, kinds) => {
    await afterBlitz({ afterNovice: [BLITZ, CLASSIC, GOLD_RUSH] }, level);
    // Two matches fall short of the three required. The third brings the offer, which sets the
    // first mark and the day's mark, so the fourth finds nothing.
    expect([await offered(2), await offered(3), await offered(4)]).toEqual([[], kinds, []]);
  });

  it('again if a match began before its turn', async () => {
    await afterBlitz({ afterNovice: [CLASSIC] });
    usePlainScreens(UIID.Hall, UIID.RoomView);
    for (const id of [UIID.Hall, UIID.RoomView]) veltro.gui.request(id);
    // With the room on screen the pop-up is not shown, so its onAdded callback does not run and
    // the occasion is not used up. That is why the next call, with four matches, can still make
    // the first offer.
    expect(await offered(3)).toEqual([]);
    ResManager.Ins.clear();
    expect([await offered(4), await offered(5)]).toEqual([['CLASSIC'], []]);
  });

  it('once a day between a match left early and a long run of one mode', async () => {
    await afterBlitz({ forcedExit: [MAGIC], general: [CLASSIC] });
    // Both daily occasions apply at once: the flag is set, and 5 reaches the limit for a run of
    // one mode.
    Object.assign(ModelLocator, { guidePlayForceQuit: true, guidePlaySameGameTimes: 5 });
    // The early exit is checked first and wins. Zero matches keep the novice offer out of the way,
    // and the day's mark silences the second call.
    expect([await offered(0), await offered(0)]).toEqual([['MAGIC'], []]);
    testClock.advance(DAY_MS);
    // The first offer reset only the flag, so the run of 5 is still there on the next day. Its own
    // offer then sets the count back to 0.
    expect([await offered(0), ModelLocator.guidePlaySameGameTimes]).toEqual([['CLASSIC'], 0]);
  });

  it('nothing more on the day of the first, and never what was played last, in a room or with another host', async () => {
    await afterBlitz({ afterNovice: [CLASSIC], forcedExit: [BLITZ, MAGIC, kindOfEntrance(20003)] });
    ModelLocator.guidePlayForceQuit = true;
    // The novice offer marks the day as well, so the early exit has to wait although its flag is
    // still set.
    expect([await offered(3), await offered(3)]).toEqual([['CLASSIC'], []]);
    testClock.advance(DAY_MS);
    // The last game is now one with hosts. Blitz drops out because its mode is the same, and
    // entrance 20003 because its type is, which leaves Magic.
    Object.assign(ModelLocator, kindOfEntrance(20001));
    expect(await offered(3)).toEqual(['MAGIC']);
  });

  it('never by a later rule when the first that applies has nothing to offer', async () => {
    await afterBlitz({ afterNovice: [BLITZ], forcedExit: [MAGIC] });
    ModelLocator.guidePlayForceQuit = true;
    // Blitz is filtered out of the novice list, and the search ends there instead of going on to
    // Magic. As nothing was shown, the flag stays true for a later call.
    expect([await offered(3), ModelLocator.guidePlayForceQuit]).toEqual([[], true]);
  });

  it('after the third match, once its result has closed, and "GO!" on Classic shows the Classic cards', async () => {
    const player = new HeadlessPlayer(await launchClient({ account: { coin: 2000 } }));
    await run(0.5);
    await tapOn('quickBtn', 0.6);
    // Each round starts from the mode selection, which also proves that no recommendation came up
    // after the first or second match.
    for (let played = 0; played < 3; played++) {
      await run(1);
      expect(openScreens()).toEqual(['Hall', 'Schema']);
      player.session.controls.planMatch(QUICK_WIN);
      await tapPlay();
      // Waits for a match that has no result yet, so a finished one cannot pass for the new one.
      await runUntil(() => player.truth && !player.truth.result);
      await player.playUntil(() => veltro.gui.has(UIID.SettlementDialog));
      await run(3);
      // These may open over the result, so they are removed before its close button is tapped.
      for (const id of [UIID.GuideEntranceLvUp, UIID.LevelReward]) veltro.gui.remove(id);
      await tapOn('SettlementDialog/closeBtn');
    }

    // The offer is queued and comes up after the result has closed, so the test waits for a title
    // to appear.
    await runUntil(() => titles().length);
    await run(0.3);
    expect([textOf('Heading'), ...titles()]).toEqual(['TRY SOMETHING NEW', 'CLASSIC', 'RANK']);
    // The cards come in random order, so the one for Classic is found by its text.
    const classic = findNodes('GuidePlayItem').find((card) => textOf(card).includes('CLASSIC'));
    await tapOn(findNode('goBtn', classic), 0.5);
    expect([openScreens(), centredCard()?.params.mode]).toEqual([['Hall', 'Schema'], GameMatchingMode.CLASSIC]);
  });
});

describe('a recommendation', () => {
  it('moves an open mode selection, and drops the pop-ups that wait', async () => {
    await startSignedIn({ account: { coin: 500 } });
    await openScreen(UIID.Schema);
    PopupSystem.Ins.open(UIID.GuidePlayRecommend, { gameAry: [MAGIC] });
    PopupSystem.Ins.open(UIID.MatchTipDialog);
    await run(0.3);
    await tapOn('goBtn');
    // The tap clears the queue before it shows the tables: MatchTipDialog, still waiting, does not
    // appear, and the mode selection already open moves to the Magic entrance.
    expect([openScreens(), centredEntrance()]).toEqual([['Schema'], 12001]);
  });

  it('of the ladder turns the hall to its page, and of an unknown mode leads nowhere', async () => {
    await startSignedIn();
    // A public game with a mode that has no entry among the ordinary kinds.
    const arrows = { ...CLASSIC, gameMode: GameMatchingMode.ARROW };
    usePlainScreens(UIID.Hall);
    veltro.gui.request(UIID.Hall);
    await openScreen(UIID.GuidePlayRecommend, { gameAry: [kindOfEntrance(50001)] });
    // Listening starts after the pop-up is open, so that just the notices from the tap are
    // collected.
    const notices = hearNotices();
    await tapOn('goBtn');
    expect([notices, openScreens()]).toEqual([
      [[Notices.Hall.APP_HALL_FOOTING_CHANGE, { page: 4, pageEnum: 'Rank' }]],
      ['Hall'],
    ]);
    Apps.httpProxy.recommendGamePlayMap = { afterNovice: [arrows] };
    recommendPlay(3);
    await run(0.3);
    await tapOn('goBtn');
    // The unknown mode borrows the title of Classic but has no action, so the tap leaves the
    // pop-up where it was.
    expect([titles(), openScreens()]).toEqual([['CLASSIC'], ['Hall', 'GuidePlayRecommend']]);
  });

  it('of matches with hosts opens their hall in place of the pop-ups that wait', async () => {
    await startSignedIn();
    PopupSystem.Ins.open(UIID.GuidePlayRecommend, { gameAry: [kindOfEntrance(20001)] });
    PopupSystem.Ins.open(UIID.MatchTipDialog);
    await run(0.3);
    await tapOn('goBtn');
    // The hosts' screen stands alone: the queue was cleared, so the waiting dialog does not
    // follow.
    expect(openScreens()).toEqual(['CrushSpouseView']);
  });

  it('of a higher table closes the result and searches there', async () => {
    const { controls } = await startSignedIn({ account: { coin: 50_000 } });
    usePlainScreens(UIID.SettlementOrdinary);
    veltro.gui.request(UIID.SettlementOrdinary);
    await openScreen(UIID.GuideEntranceLvUp, LEVEL_UP);
    // The first label shows the reward of 5000, not the fee of 2500; 18000 and 10000 are shortened
    // to 18K and 10K.
    expect([textOf('fee1Txt'), textOf('fee2Txt'), textOf('priceTxt')]).toEqual(['5000', '18K', '10K']);
    await tapOn('goBtn', 0.5);
    // The search goes to the higher table's id, sent as a string although the parameters hold a
    // number. The result screen has gone by the time the match opens.
    expect(controls.requests('/game/match')).toMatchObject([{ body: { entranceId: '10003' } }]);
    expect(openScreens()).toEqual(['Ludo']);
  });
});
