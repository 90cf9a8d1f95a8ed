import { GameMatchingType } from '@/model/EnumLocator';
import type { Account } from '../../core/Accounts';
import { refuse, worded } from '../../core/Refusal';
import { gold } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { fees } from '../../match/fees';
import { matches } from '../../match/matches';
import { standings } from './standings';

const FEE = 500;
const FREE_MATCHES_A_DAY = 3;
/** Round the clock, in the UTC+4 of the wire: from one midnight of the server to the next. */
const HOURS = '04:00-03:59';

/** When ranked matches can be played, and what they cost. Only the controls close the ladder or make it free. */
export function admission(server: Server) {
  const { wallet } = server;
  const { refreshPages } = server.use(standings);
  const period = { open: true, free: false };
  const today = server.dailyState('rankedMatches', () => ({ freeTimes: FREE_MATCHES_A_DAY }));

  server.use(fees).tariffs.set(GameMatchingType.Rank, (account) => {
    if (!period.open) refuse('Ranked matches are closed right now.');
    // A free match, too, is only for who has the fee. The house stakes its own.
    if (!account.robot) wallet.require(account, gold(FEE));
    return gold(period.free || today(account).freeTimes > 0 ? 0 : FEE);
  });

  server.use(matches).started.on(({ entrance, people }) => {
    if (entrance.gameType !== GameMatchingType.Rank || period.free) return;
    for (const day of people.map(({ account }) => today(account))) day.freeTimes = Math.max(day.freeTimes - 1, 0);
  });

  const termsOf = (account: Account) => ({
    openTimePeriod: period.open,
    openTime: HOURS,
    openTimeTips: worded('Open all day', account.language),
    freeTimePeriod: period.free,
    freeTimeTips: period.free ? worded('Free for a limited time', account.language) : '',
    freeTimes: today(account).freeTimes,
    entranceFee: FEE,
  });

  function setPeriod(changes: Partial<typeof period>): void {
    Object.assign(period, changes);
    refreshPages();
  }

  return { termsOf, setPeriod, today };
}
