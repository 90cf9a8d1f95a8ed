import { PopupType, type SeasonResult } from '@/model/records/popupMessages';
import { MsgId } from '@/model/wire/ludo';
import { rankOf } from '@/ui/ranks/ladder';
import type { Account } from '../../core/Accounts';
import { integer, optional } from '../../core/checks';
import { chest, diamonds, gold, type Reward } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { Signal } from '../../core/Signal';
import { DAY, secondsLeft } from '../../core/time';
import { matches } from '../../match/matches';
import { seating } from '../seating';
import { DANS, type Standing, standings } from './standings';

const SEASON_MS = 7 * DAY;
/** The `reqId` with which the result's pop-up asks for the rewards. */
const RESULT_SEEN = 1;

export const seasonRewardsOf = (dan: number): Reward[] => [gold(2000 * dan ** 2), diamonds(10 * dan), chest(dan)];

/** A season lasts a week. Its end pays everyone who played, and sets them back to the foot of the dan below. */
export function seasons(server: Server) {
  const { api, accounts, sockets, wallet, now } = server;
  const { table, seasonOf, refreshPages } = server.use(standings);
  const { whereIs } = server.use(seating);
  const season = server.store.section('seasons', { endsAt: now() + SEASON_MS, closing: [] as Standing[] });
  const newsOf = accounts.state<{ unseen?: SeasonResult }>('seasonResult', () => ({}));
  /** Those whose client holds their result, and would show a second push twice. */
  const told = new Set<Account>();
  /** With the closing standings, the highest first. */
  const ended = new Signal<[closing: readonly Standing[]]>();
  let stopWaiting = server.after(0, watch);

  function tell(account: Account | undefined): void {
    if (!account || told.has(account) || !sockets.isOnline(account) || whereIs(account).gameStatus) return;
    const { unseen } = newsOf(account);
    if (!unseen) return;
    told.add(account);
    sockets.push(account, MsgId.PopupMsgNotify, {
      popupType: PopupType.SeasonSettlement,
      content: JSON.stringify(unseen),
    });
  }

  function settle(account: Account): void {
    const { rank } = account;
    newsOf(account).unseen = { ...rank, rewards: wallet.grant(account, ...seasonRewardsOf(rank.rankCode)) };
    account.rank = rankOf(rank.rankCode - 1);
    Object.assign(seasonOf(account), { resting: true, inheritBonus: rank.rankCode });
    told.delete(account);
    tell(account);
  }

  /** The next season ends at `endsAt`. Robots keep their places, or the top of the ladder would empty. */
  function end(endsAt = now() + SEASON_MS): void {
    Object.assign(season, { endsAt, closing: table() });
    const players = season.closing.map(({ userId }) => accounts.get(userId));
    for (const account of players) if (!account.robot) settle(account);
    refreshPages();
    ended.emit(season.closing);
  }

  /** Ends a season that is over, however long ago, and waits for the end of the next. */
  function watch(): void {
    const overdue = now() - season.endsAt;
    if (overdue >= 0) end(now() + SEASON_MS - (overdue % SEASON_MS));
    stopWaiting();
    stopWaiting = server.after(season.endsAt - now(), watch);
  }

  function remainingSeconds(): number {
    // The date runs on while a sleeping machine's timers stand still.
    if (now() >= season.endsAt) watch();
    return secondsLeft(season.endsAt - now());
  }

  api.route('/rank/seasonRewardConfig', { reqId: optional(integer) }, ({ account, body }) => {
    if (body.reqId === RESULT_SEEN) delete newsOf(account).unseen;
    return { settleRewardMap: Object.fromEntries(DANS.map((dan) => [dan, seasonRewardsOf(dan)])) };
  });

  // The hall asks this as it opens, and again at every socket login.
  api.asked.on((path, _body, userId) => path === '/seat/userRoomInfo' && tell(accounts.find(userId)));
  // A reload, and the way into a match, drop the pop-ups that wait.
  sockets.online.on((account) => told.delete(account));
  server.use(matches).started.on(({ people }) => {
    for (const { account } of people) told.delete(account);
  });

  return { remainingSeconds, closing: (): readonly Standing[] => season.closing, ended, end };
}
