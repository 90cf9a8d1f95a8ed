import type { Account } from '../../core/Accounts';
import { diamonds, gold, item } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { Signal } from '../../core/Signal';
import { DAY, HOUR, secondsLeft } from '../../core/time';
import { standings } from '../ranked/standings';
import { robots } from '../robots';

export const WEEKLY_BOARDS = ['rookie', 'rich', 'charm'] as const;
export type WeeklyBoard = (typeof WEEKLY_BOARDS)[number];

export interface Score {
  userId: string;
  score: number;
}

const WEEK_MS = 7 * DAY;
/** The score from which a board lists a player. */
const THRESHOLD = { rookie: 1, rich: 1000, charm: 1000 };
/** What the idlest robot makes in half a week. Each of the others makes a quarter more than the one behind it. */
const SLOWEST_PACE = { rookie: 6, rich: 1000, charm: 1000 };
const PACE_STEP = 1.25;
/** Puts the keenest robots on a new week's boards at once: an empty list would leave last week's rows on the screen. */
const HEAD_START_MS = 3 * HOUR;
/** Shares no factor with the robots' number, so each has a pace of its own. */
const STRIDE = 7;
/** By so many robots the paces go round, so that every board and every week has other leaders. */
const BOARD_SHIFT = { rookie: 5, rich: 10, charm: 15 };
const WEEKLY_SHIFT = 3;

export const WEEKLY_TIERS = [
  { rankStart: 1, rankEnd: 1, rewardVOS: [item(102010), gold(10_000), diamonds(30)] },
  { rankStart: 2, rankEnd: 2, rewardVOS: [item(102009), gold(6000), diamonds(20)] },
  { rankStart: 3, rankEnd: 3, rewardVOS: [item(102008), gold(4000), diamonds(10)] },
  { rankStart: 4, rankEnd: 10, rewardVOS: [gold(2000)] },
];

export const tierOf = (place: number) =>
  WEEKLY_TIERS.find(({ rankStart, rankEnd }) => place >= rankStart && place <= rankEnd);

/** The house's hosts are its staff, and compete for nothing. A person who hosts stays a player. */
export const competes = (account: Account | undefined): account is Account =>
  account !== undefined && !(account.robot && account.host);

const perBoard = <T>(make: (board: WeeklyBoard) => T) =>
  Object.fromEntries(WEEKLY_BOARDS.map((board) => [board, make(board)])) as Record<WeeklyBoard, T>;

/** The weekly boards' scores. A week's end keeps its standings, pays the tiers and starts from nothing. */
export function weeks(server: Server) {
  const { accounts, wallet, now } = server;
  const { all: house } = server.use(robots);
  const { refreshPages } = server.use(standings);
  const noScores = () => perBoard((): Record<string, number> => ({}));
  const week = server.store.section('weeks', {
    number: 1,
    endsAt: now() + WEEK_MS,
    /** From when the robots have played. Long before the first week, so that its boards are full at once. */
    robotsSince: now() - WEEK_MS / 2,
    earned: noScores(),
    last: undefined as Record<WeeklyBoard, Score[]> | undefined,
  });
  /** For each board, with its closing standings. */
  const ended = new Signal<[board: WeeklyBoard, closing: readonly Score[]]>();

  /** What a robot has made out of sight. */
  function pastimeOf(board: WeeklyBoard, account: Account, number: number, ms: number): number {
    const index = house.indexOf(account);
    if (index < 0) return 0;
    const turn = (index * STRIDE + number * WEEKLY_SHIFT + BOARD_SHIFT[board]) % house.length;
    return Math.floor((SLOWEST_PACE[board] * PACE_STEP ** turn * Math.max(ms, 0)) / (WEEK_MS / 2));
  }

  const scoreOf = (board: WeeklyBoard, account: Account) =>
    (week.earned[board][account.userId] ?? 0) +
    pastimeOf(board, account, week.number, Math.min(now(), week.endsAt) - week.robotsSince);

  /** The highest first; of two equals, the older account. */
  const standingsBy = (board: WeeklyBoard, score: (account: Account) => number): Score[] =>
    accounts
      .all()
      .filter(competes)
      .map((account) => ({ userId: account.userId, score: score(account) }))
      .filter((line) => line.score >= THRESHOLD[board])
      .sort((a, b) => b.score - a.score);

  const table = (board: WeeklyBoard) => standingsBy(board, (account) => scoreOf(board, account));

  function end(at = now()): void {
    const last = perBoard(table);
    const robotsSince = at - HEAD_START_MS;
    Object.assign(week, { number: week.number + 1, endsAt: at + WEEK_MS, robotsSince, earned: noScores(), last });
    for (const board of WEEKLY_BOARDS) {
      for (const [index, { userId }] of last[board].entries()) {
        const [account, tier] = [accounts.get(userId), tierOf(index + 1)];
        if (tier && !account.robot) wallet.grant(account, ...tier.rewardVOS);
      }
      ended.emit(board, last[board]);
    }
    refreshPages();
  }

  /** Ends the weeks that are over, also those that the server has slept through. */
  function catchUp(): void {
    while (now() >= week.endsAt) end(week.endsAt);
  }

  function watch(): void {
    catchUp();
    server.after(week.endsAt - now(), watch);
  }

  function add(board: WeeklyBoard, { userId }: Account, gain: number): void {
    catchUp();
    week.earned[board][userId] = (week.earned[board][userId] ?? 0) + gain;
  }

  week.last ??= perBoard((board) => standingsBy(board, (account) => pastimeOf(board, account, 0, WEEK_MS)));
  server.after(0, watch);

  return {
    table,
    scoreOf,
    add,
    end,
    ended,
    catchUp,
    closing: (board: WeeklyBoard) => week.last?.[board] ?? [],
    remainingSeconds: () => secondsLeft(week.endsAt - now()),
  };
}
