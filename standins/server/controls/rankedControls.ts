/*
 * Turns user ids into accounts and passes them to the ranked features, or writes straight into the
 * state objects those features hand out.
 */
import type { Server } from '../core/Server';
import { admission } from '../features/ranked/admission';
import { chests } from '../features/ranked/chests';
import { seasons } from '../features/ranked/seasons';
import { standings } from '../features/ranked/standings';

/** Controls over the ladder, its seasons and the chests. */
export function rankedControls(server: Server) {
  const account = (userId: string) => server.accounts.get(userId);
  const { setPeriod, today } = server.use(admission);
  const { recordOf, seasonOf } = server.use(standings);

  return {
    endSeason: () => server.use(seasons).end(),
    setLadderOpen: (open: boolean) => setPeriod({ open }),
    setFreePeriod: (free: boolean) => setPeriod({ free }),
    setFreeMatches(userId: string, freeTimes: number) {
      // The assignment counts only because `today` hands out the live object; a copy would lose
      // it.
      today(account(userId)).freeTimes = freeTimes;
    },
    // Fields left out of `record` keep their values, but the bonus is written every time: a call
    // that omits it resets `inheritBonus` to 0.
    setRankedRecord(userId: string, record: Partial<ReturnType<typeof recordOf>>, inheritBonus = 0) {
      Object.assign(recordOf(account(userId)), record);
      seasonOf(account(userId)).inheritBonus = inheritBonus;
    },
    /** Takes so much off the wait of the chest that is unlocking. */
    hastenChest: (userId: string, seconds: number) => server.use(chests).hasten(account(userId), seconds),
  };
}
