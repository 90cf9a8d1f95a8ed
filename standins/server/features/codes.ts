import type { Account } from '../core/Accounts';
import { Allowance } from '../core/Allowance';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { MINUTE } from '../core/time';

/** The codes of rooms and tournaments are short, so whoever keeps guessing them has to wait. */
export function codes({ uptime }: Server) {
  const misses = new Allowance(uptime, 30, MINUTE);

  /** Passes on what a code has found, and counts when that is nothing. */
  return function looked<Place>(account: Account, found: Place | undefined): Place | undefined {
    if (misses.isSpent(account)) refuse('Too many wrong codes. Try again in a minute.');
    if (!found) misses.use(account);
    return found;
  };
}
