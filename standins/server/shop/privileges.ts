/** What membership changes at the table. */
import { VoiceStatus } from '@/model/EnumLocator';
import type { Account } from '../core/Accounts';
import type { Wallet } from '../core/Wallet';
import { CONFIG } from '../match/pace';

const MEMBERS_EXP_RATE = 1.5;

/** A member sits down with voice unlocked, and so is never asked to confirm a price of nothing. */
export const firstVoiceOf = (wallet: Wallet, account: Account) =>
  wallet.vipTypeOf(account) && !account.robot ? VoiceStatus.CLOSE : VoiceStatus.LOCK;

/** In diamonds. It is free also to one who became a member after sitting down. */
export const voicePriceOf = (wallet: Wallet, account: Account) =>
  wallet.vipTypeOf(account) ? 0 : CONFIG.imUnlockPrice;

/** A match's experience, raised by membership and by a running double-experience card. */
export function boostedExp(wallet: Wallet, account: Account, exp: number): number {
  const doubling = wallet.doubleExpSecondsOf(account) > 0 ? 2 : 1;
  return Math.round(exp * doubling * (wallet.vipTypeOf(account) ? MEMBERS_EXP_RATE : 1));
}
