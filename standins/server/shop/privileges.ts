/** What membership changes at the table. */
import type { Account } from '../core/Accounts';
import type { Wallet } from '../core/Wallet';
import { CONFIG } from '../match/pace';

const MEMBERS_EXP_RATE = 1.5;

/** In diamonds. */
export const voicePriceOf = (wallet: Wallet, account: Account) =>
  wallet.vipTypeOf(account) ? 0 : CONFIG.imUnlockPrice;

/** A match's experience, raised by membership and by a running double-experience card. */
export function boostedExp(wallet: Wallet, account: Account, exp: number): number {
  const doubling = wallet.doubleExpSecondsOf(account) > 0 ? 2 : 1;
  return Math.round(exp * doubling * (wallet.vipTypeOf(account) ? MEMBERS_EXP_RATE : 1));
}
