import { GameMatchingType } from '@/model/EnumLocator';
import type { Account } from '../../core/Accounts';
import { FRAGMENT_TYPES } from '../../core/fragments';
import type { Server } from '../../core/Server';
import { Signal } from '../../core/Signal';
import { matches } from '../../match/matches';
import { gifts } from '../gifts';

export type Deed = 'match' | 'win' | 'capture' | 'ranked' | 'bet' | 'gift' | 'draw' | 'fragment' | 'pack';

/** What players do that tasks count. A feature without a signal of its own emits its deeds here. */
export function deeds(server: Server) {
  const done = new Signal<[account: Account, deed: Deed, times: number]>();

  // Not before the match has ended: a task's banner would hold the result back, which waits in the same queue.
  server.use(matches).ended.on((match, outcomes) => {
    for (const { seat, won } of outcomes.filter(({ seat }) => !seat.gaveUp)) {
      done.emit(seat.account, 'match', 1);
      if (won) done.emit(seat.account, 'win', 1);
      if (seat.captures > 0) done.emit(seat.account, 'capture', seat.captures);
      if (match.entrance.gameType === GameMatchingType.Rank) done.emit(seat.account, 'ranked', 1);
    }
  });

  server.use(gifts).sent.on(({ sender, giftNum }) => done.emit(sender, 'gift', giftNum));

  server.wallet.granted.on((account, { rewardType, reward }) => {
    if (FRAGMENT_TYPES.includes(rewardType)) done.emit(account, 'fragment', reward);
  });

  return done;
}
