/*
 * Tracks how long each player is online in a day and opens a series of chests at fixed totals.
 * Time is not counted by a ticking clock: `progressOf` adds what has passed since the last look
 * whenever something asks. `watch` sets a timer for the moment the current chest falls due and
 * must run again after each change to the time or the stage. Opening a chest or watching an ad
 * therefore changes the state first and then calls `watch`.
 */
import { CommonNotifyEvent, MsgId } from '@/model/wire/ludo';
import type { OnlineStage } from '@/net/api/rewards';
import { DOUBLE_EXP_CARD } from '@/ui/rewards/rewardLabel';
import type { Account } from '../../core/Accounts';
import { randomFragment } from '../../core/fragments';
import { refuse } from '../../core/Refusal';
import { diamonds, gold, item } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { MINUTE, SECOND, secondsLeft } from '../../core/time';
import { AdClass, claims } from '../claims';
import { waysToEarn } from '../waysToEarn';

const stage = (minutes: number, coinReward: number, diamondReward = 0): OnlineStage => ({
  taskCode: `online_${minutes}`,
  needRealOnlineSeconds: minutes * 60,
  coinReward,
  diamondReward,
});

/**
 * The minutes are totals for the day, not waits between chests: after the 5-minute chest, the
 * 15-minute one is ten minutes away.
 */
const STAGES: OnlineStage[] = [
  stage(5, 300),
  stage(15, 600, 1),
  { ...stage(30, 1000, 2), level_1_Fragment: 1 },
  { ...stage(60, 2000, 5), doubleExpReward: 1, level_1_Fragment: 2, level_2_Fragment: 1 },
];
const SAVED_BY_AD = 15 * MINUTE;

/** A chest for each stretch of time that a player has been online today. */
export function onlineChest(server: Server) {
  const { api, sockets, wallet } = server;
  // `opened` is also the index of the current stage.
  const today = server.dailyState('onlineChest', () => ({ opened: 0, onlineMs: 0 }));
  /** For each player online: since when their time is uncounted, and how to call off the chest's push. */
  const visits = new Map<Account, { since: number; cancel?: () => void }>();

  // Reading progress also changes it: uncounted time is added and `since` moves up to now, so a
  // second call at the same moment adds nothing.
  function progressOf(account: Account) {
    const [state, visit, now] = [today(account), visits.get(account), server.uptime()];
    if (visit) {
      state.onlineMs += now - visit.since;
      visit.since = now;
    }
    const current = STAGES[state.opened];
    // After the last stage `current` is undefined and this is 0 too, so zero alone does not mean
    // that a chest is ready.
    const leftMs = Math.max(0, (current?.needRealOnlineSeconds ?? 0) * SECOND - state.onlineMs);
    return { state, current, leftMs, code: current?.taskCode ?? '', leftSeconds: secondsLeft(leftMs) };
  }

  // The old timer is called off before a new one is set, so a player has at most one pending. If
  // the chest is already due, the push goes out at once, as it does when a player returns to a
  // ready chest.
  function watch(account: Account): void {
    const visit = visits.get(account);
    const { current, leftMs } = progressOf(account);
    visit?.cancel?.();
    if (!visit || !current) return;
    if (leftMs > 0) visit.cancel = server.after(Math.ceil(leftMs), () => watch(account));
    else sockets.push(account, MsgId.EventCommonNotify, { event: CommonNotifyEvent.ONLINE_REALTIME_AVAILABLE });
  }

  sockets.online.on((account) => {
    // An existing visit is kept, because replacing it would lose the time not yet counted.
    if (!visits.has(account)) visits.set(account, { since: server.uptime() });
    watch(account);
  });

  sockets.offline.on((account) => {
    // Adds the last stretch of time, which must happen before the visit is deleted.
    progressOf(account);
    visits.get(account)?.cancel?.();
    visits.delete(account);
  });

  function recordOf(account: Account) {
    const { state, code, leftSeconds } = progressOf(account);
    const realtimeSeconds = Math.floor(state.onlineMs / SECOND);
    return { taskCode: code, realtimeTaskRemainSeconds: leftSeconds, realtimeSeconds, taskConfigs: STAGES };
  }

  function prizesOf(stage: OnlineStage) {
    // The position in the list gives the fragment's level: index 0 is level 1. A missing count
    // yields no fragment.
    const fragments = [stage.level_1_Fragment, stage.level_2_Fragment].flatMap((count, index) =>
      count ? [randomFragment(server.chance, index + 1, count)] : [],
    );
    const sure = [
      gold(stage.coinReward),
      diamonds(stage.diamondReward),
      item(DOUBLE_EXP_CARD, stage.doubleExpReward ?? 0),
    ];
    // Drops the empty rewards: the first stage has no diamonds or card and pays just 300 gold.
    return [...sure.filter(({ reward }) => reward > 0), ...fragments];
  }

  api.route('/task/getRealtimeTaskInfo', {}, ({ account }) => recordOf(account));

  server.use(waysToEarn).waiting.set('realtimeTaskItem', (account) => {
    const { current, leftMs } = progressOf(account);
    // Both parts are needed, since the time left is also 0 once all chests are open.
    return current !== undefined && leftMs === 0;
  });

  server.use(claims).ads.set(AdClass.OnlineChest, (account, { taskCode }) => {
    const { state, current, leftMs } = progressOf(account);
    if (!current || current.taskCode !== taskCode) refuse('There is no reward for this video.');
    // The credit ends where the stage does: with 20 minutes left it saves 15, with 4 left it saves
    // 4, and nothing spills over to the next chest.
    state.onlineMs += Math.min(SAVED_BY_AD, leftMs);
    watch(account);
    return { realtimeTaskInfo: recordOf(account) };
  });

  api.route('/task/finishOnlineRealtime', {}, ({ account }) => {
    const { state, current, leftMs } = progressOf(account);
    if (!current || leftMs > 0) return refuse('The chest is not ready yet.');
    // `current` was read before this step, so the prizes below are still those of the chest being
    // opened.
    state.opened++;
    // Time spent before a chest was opened does not count toward the next.
    state.onlineMs = current.needRealOnlineSeconds * SECOND;
    const rewards = wallet.grant(account, ...prizesOf(current));
    watch(account);
    const next = progressOf(account);
    return { nextTaskCode: next.code, nextTaskRemainSeconds: next.leftSeconds, rewards };
  });

  // Lets other code credit time directly, even to a player who is offline; then no timer is set.
  return {
    addOnlineTime(account: Account, seconds: number): void {
      today(account).onlineMs += seconds * SECOND;
      watch(account);
    },
  };
}
