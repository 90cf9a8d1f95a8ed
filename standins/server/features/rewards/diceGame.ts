import { DiceBetType, isBet, payoutFactor, UNLOCK_LEVEL, winningBetOf } from '@/rewards/dice/DiceBetType';
import { integer, oneOf } from '../../core/checks';
import { progressOf } from '../../core/levels';
import { refuse } from '../../core/Refusal';
import { gold } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { deeds } from './deeds';

const BET = { betAmount: integer, guessBetType: oneOf(DiceBetType.Big, DiceBetType.Seven, DiceBetType.Small) };

/** "Lucky 7": a bet on two fair dice. What a win pays includes the stake. */
export function diceGame(server: Server) {
  const { wallet, chance } = server;
  /** Verdicts that take the place of chance, in order. */
  const planned: boolean[] = [];

  server.api.route('/dice/game/play', BET, ({ account, body: { betAmount, guessBetType } }) => {
    if (!isBet(betAmount) || progressOf(account.exp).level < UNLOCK_LEVEL) refuse('This table is not open.');
    wallet.require(account, gold(betAmount));
    const won = planned.shift() ?? winningBetOf(chance.between(1, 6) + chance.between(1, 6)) === guessBetType;
    // One change by the net amount, so that whoever stakes the last coin and wins is never bankrupt.
    if (won) wallet.grant(account, gold(betAmount * (payoutFactor(guessBetType) - 1)));
    else wallet.spend(account, gold(betAmount));
    server.use(deeds).emit(account, 'bet', 1);
    return { result: Number(won), guessBetType };
  });

  return { planned };
}
