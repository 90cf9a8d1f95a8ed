import type { Server } from '../core/Server';
import { type Deed, deeds } from '../features/rewards/deeds';
import { diceGame } from '../features/rewards/diceGame';

/** Controls over the daily tasks and the dice game. */
export function rewardControls(server: Server) {
  return {
    /** As if the player had done this so many times. */
    doDeed: (userId: string, deed: Deed, times = 1) => server.use(deeds).emit(server.accounts.get(userId), deed, times),
    /** Whether each of the next bets wins, in order. */
    planBets: (...wins: boolean[]) => void server.use(diceGame).planned.push(...wins),
  };
}
