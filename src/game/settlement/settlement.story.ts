/*
 * Sets up the result screens for the gallery, one story for each situation worth looking at. A
 * story builds its result with `finishMatch`, which also puts the model at the end of that match,
 * then registers the proxies and replies and opens the screen. Most go through `ownPage`, which
 * stops at the first page, or `secondPage`, which taps on to the next. `held` then freezes the
 * countdowns, so that the screen does not move on by itself.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { type Node, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { HttpProxy } from '@/net/proxies/HttpProxy';
import { RankMatchProxy } from '@/ranked/RankMatchProxy';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { finishMatch, LADDER, ME, PROMOTION, ROOM, SETBACK } from './results.fixture';

/**
 * Long enough for the opening to play before the countdowns are stopped.
 */
const SECONDS_TO_HOLD = 2.5;

/**
 * Has to run before a screen opens, because the pages ask these proxies and addresses for their
 * data. `freeTimes` replaces the 0 in LADDER.
 */
function serve(stage: Stage, freeTimes = 0): void {
  Apps.facade.registerProxy(new HttpProxy());
  Apps.facade.registerProxy(new RankMatchProxy());
  stage.reply('/user/profile/computeLevel', { level: 7, experience: 310, nextExp: 500 });
  stage.reply('/rank/userRank', { ...LADDER, freeTimes });
  stage.reply('/user/profile/detail', { userExtraInfo: { friendShipStatus: 1 } });
}

/** After a while every countdown stands still, so that the screen stays to be looked at. */
async function held(opening: Promise<Node | null>): Promise<void> {
  const screen = await opening;
  if (!screen) return;
  // Gives each view found at that moment its own `schedulesPaused`, which hides an inherited one.
  // Views added to the screen later are not covered.
  const hold = () => {
    for (const view of screen.getComponentsInChildren(BaseReflection))
      Object.defineProperty(view, 'schedulesPaused', { value: true });
  };
  // The delay runs on a tween of the screen, apart from the schedules that are being paused.
  tween(screen).delay(SECONDS_TO_HOLD).call(hold).start();
}

async function ownPage(stage: Stage, result: GameResultNotifyResp): Promise<void> {
  serve(stage);
  await held(stage.open(UIID.SettlementDialog, result));
}

async function secondPage(stage: Stage, result: GameResultNotifyResp, freeTimes?: number): Promise<void> {
  // An omitted `freeTimes` arrives as undefined, and `serve` then uses its default of 0.
  serve(stage, freeTimes);
  await held(stage.open(UIID.SettlementDialog, result));
  await stage.tap('nextBtn');
  // Sent once the second page is there, so that its rows are listening; the local player's own row
  // then has a like to show. The short wait lets the movement settle.
  veltro.message.dispatchEvent(GameEvent.SettlementLikeNotify, { likedUserId: ME });
  await stage.wait(0.4);
}

function newcomerPage(stage: Stage, finished: number, result: GameResultNotifyResp): Promise<void> {
  // The model must say this before the page opens. `finished` is the newcomer's game index, 1 in
  // one story and 3 in the other.
  Object.assign(ModelLocator, { newPlayerGaming: true, newPlayerGameIndex: finished });
  const rewards = [{ rewardType: 1, reward: 1500 }];
  // Three tasks, sorted 1 to 3, that all carry the same reward of 1500.
  stage.reply(
    '/task/queryNewBieTask',
    [1, 2, 3].map((sort) => ({ taskId: sort, sort, rewards })),
  );
  stage.reply('/task/receiveReward', {});
  return secondPage(stage, result);
}

export default {
  win: (stage) => ownPage(stage, finishMatch(11001, [1, 2, 3, 4])),
  // The own fields are spread last in the fixture, so this winner shows -500 coins and no
  // experience in place of the usual +1400 and 30.
  wonOnAuto: (stage) => ownPage(stage, finishMatch(10001, [1, 2], { coinAdd: -500, expAdd: 0 })),
  rankedOnAuto: (stage) =>
    ownPage(stage, finishMatch(50001, [1, 2], { coinAdd: -500, expAdd: 0, playerRankSettle: PROMOTION })),
  loss: (stage) => ownPage(stage, finishMatch(50001, [2, 1], { playerRankSettle: SETBACK })),
  ranking: (stage) => secondPage(stage, finishMatch(11001, [1, 4, 2, 3])),
  duelLost: (stage) => secondPage(stage, finishMatch(10001, [2, 1])),
  async newcomer(stage) {
    await newcomerPage(stage, 1, finishMatch(10001, [1, 2]));
    // Sent after the page is open, for it has to be there to hear the event.
    veltro.message.dispatchEvent(GameEvent.PopupSystemFinished);
  },
  newcomerDone: (stage) => newcomerPage(stage, 3, finishMatch(11001, [2, 1, 3, 4])),
  // Ranks are given in the order of the fixture's players, the local one first, so here the third
  // player has -1.
  goldRush: (stage) => secondPage(stage, finishMatch(61001, [1, 2, -1, 3])),
  bankrupt: (stage) => secondPage(stage, finishMatch(61001, [-1], { mark: 1 })),
  crush(stage) {
    ModelLocator.defaultInitCfg.crushCfgInfo.inviteDiamond = '60';
    // Action 0 is a refusal, and `storedRefusal` accepts it only if its room is the current one.
    // ROOM is also what `finishMatch` writes into the model, so the two agree.
    ModelLocator.rematchNotify = { userId: '8', action: 0, roomId: ROOM };
    return secondPage(stage, finishMatch(20003, [1, 2]));
  },
  room: (stage) => secondPage(stage, finishMatch(30011, [3, 1, 2])),
  // Not held: the tap on `blackBgBtn` leaves the chest view, and the caps then go on to the new
  // rank.
  async promotion(stage) {
    serve(stage);
    await stage.open(
      UIID.SettlementRankMatch,
      finishMatch(50001, [1, 2], { playerRankSettle: { ...PROMOTION, chestRewards: [2001] } }),
    );
    await stage.tap('blackBgBtn');
  },
  rankedPage: (stage) => secondPage(stage, finishMatch(50001, [2, 1], { playerRankSettle: SETBACK })),
  // The 2 is the number of free matches left, so the button offers the next one free instead of
  // naming the fee.
  rankedPageFree: (stage) => secondPage(stage, finishMatch(50001, [1, 2], { playerRankSettle: PROMOTION }), 2),
  tournament(stage) {
    serve(stage);
    return held(stage.open(UIID.SettlementRace, finishMatch(70002, [2, 1, 3, 4])));
  },
  panel(stage) {
    serve(stage);
    // Set before opening, so that the panel finds this balance.
    Monetary.Ins.coin = 2000;
    ModelLocator.rematchNotify = { userId: '8', action: 0, roomId: ROOM };
    return held(stage.open(UIID.Settlement, finishMatch(10001, [1, 2])));
  },
  goldRushPanel(stage) {
    serve(stage);
    return held(stage.open(UIID.Settlement, finishMatch(61001, [-1, 1, 2, 3], { mark: 1 })));
  },
  roomPanel(stage) {
    serve(stage);
    // This screen takes its result wrapped in `data`, unlike the others here, which take it
    // directly.
    return held(stage.open(UIID.SettlementVIP2Privacy, { data: finishMatch(30011, [1, 2, 3, 4]) }));
  },
} satisfies Stories;
