import type { DefaultInitConfig, UpdateInfo } from '@/net/api/account';
import type { Account } from '../core/Accounts';
import { expOfLevel } from '../core/levels';
import type { Reward } from '../core/rewards';
import type { Server } from '../core/Server';
import { home } from '../features/hall/home';
import { DEVICE } from '../features/login';
import { startup } from '../features/startup';
import { updates } from '../features/updates';

export type AccountChanges = Partial<Omit<Account, 'userId' | 'features'>> & { level?: number };

/** Controls over accounts and over what the client is told as it starts. */
export function accountControls(server: Server) {
  const { accounts, wallet } = server;
  const { config, version } = server.use(startup);

  function setAccount(userId: string, { level, ...changes }: AccountChanges): void {
    const account = Object.assign(accounts.get(userId), changes, level && { exp: expOfLevel(level) });
    wallet.pushCapital(account);
  }

  return {
    /** An account that the device with this X-DEVICE-IDFA finds waiting, so that it is no newcomer. */
    createAccount(device: string, changes: AccountChanges = {}) {
      const account = accounts.identifiedBy(DEVICE, device) ?? accounts.create();
      accounts.identify(account, DEVICE, device);
      server.use(home).homeOf(account).popUps ??= [];
      setAccount(account.userId, { leftAlone: true, ...changes });
      return { userId: account.userId, token: accounts.issueToken(account) };
    },
    /** Sets balances, level, name or anything else, and pushes the new balances. */
    setAccount,
    grant: (userId: string, ...rewards: Reward[]) => wallet.grant(accounts.get(userId), ...rewards),
    account(userId: string) {
      const account = accounts.get(userId);
      return { ...structuredClone(account), ...wallet.capitalOf(account) };
    },
    revokeTokens: (userId: string) => accounts.revokeTokens(accounts.get(userId)),
    setVersion: (reply: Partial<UpdateInfo>) => void Object.assign(version, reply),
    offerUpdate: server.use(updates).offerUpdate,
    setConfig: (changes: DefaultInitConfig) => void Object.assign(config, changes),
    seed: (seed: number) => server.chance.reseed(seed),
  };
}
