import type { Server } from '../core/Server';
import { dailyMatch } from '../features/hall/dailyMatch';
import { goodwill } from '../features/hall/goodwill';
import { home } from '../features/hall/home';
import { onlineChest } from '../features/hall/onlineChest';

/** Controls over what a player meets in the hall. */
export function hallControls(server: Server) {
  const account = (userId: string) => server.accounts.get(userId);
  const { homeOf, setBankruptcyOffer } = server.use(home);
  const { stateOf } = server.use(goodwill);

  return {
    /** The home page's pop-ups by `popUpId`, from the next login on. An account from `createAccount` has none. */
    setPopUps(userId: string, popUpIds: number[]) {
      homeOf(account(userId)).popUps = popUpIds.map((popUpId) => ({ popUpId, show: true }));
    },
    setDailyMatches: (userId: string, played: number) => server.use(dailyMatch).setPlayed(account(userId), played),
    addOnlineTime: (userId: string, seconds: number) => server.use(onlineChest).addOnlineTime(account(userId), seconds),
    setBankruptcyOffer: (userId: string, startedAt: number) => setBankruptcyOffer(account(userId), startedAt),
    /** Makes the user id a gift code for others. The promoter's own client learns of it at its next login. */
    makePromoter(userId: string) {
      account(userId).promoter = true;
    },
    feedback: (userId: string) => structuredClone(stateOf(account(userId)).feedback),
  };
}
