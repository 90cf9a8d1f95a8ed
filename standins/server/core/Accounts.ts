import { createHash, randomUUID } from 'node:crypto';
import type { LanguageCode } from '@/framework/language/languages';
import type { PlayerRank } from '@/model/records/players';
import { Failure, refuse } from './Refusal';
import { Signal } from './Signal';
import type { Store } from './Store';

/** A player, or one of the house's robots. Balances, items and experience change only through the `Wallet`. */
export interface Account {
  readonly userId: string;
  readonly robot: boolean;
  readonly createdAt: number;
  accountType: string;
  nickname: string;
  avatar: string;
  gender: number;
  country: string;
  /** A promoter's user id is a gift code for other players. */
  promoter?: boolean;
  /** A host of paid matches. Replies tell it by `hostMarksOf`. */
  host?: boolean;
  /** That of the player's latest request, for the words that the server pushes. */
  language?: LanguageCode;
  /** The house's robots do nothing unasked to this player, which keeps a test quiet. */
  leftAlone?: boolean;
  coin: number;
  diamond: number;
  /** All the experience ever earned. */
  exp: number;
  vipUntil: number;
  doubleExpUntil: number;
  rank: PlayerRank;
  props: Record<string, number>;
  equipment: { avatar: number; frame: number; dice: number; board: number; token: number };
  /** Each feature's own state, by name. */
  readonly features: Record<string, object>;
}

/** The client knows a host by two marks, which are always set together here. */
export const hostMarksOf = ({ host }: Account) => ({ isAnchor: host ? 1 : 0, isCrush: host ? 1 : 0 });

/** Seven digits at most: the client joins two ids into one number. */
const FIRST_USER_ID = 1_000_001;
const STARTING_GOLD = 5000;
const STARTING_DIAMONDS = 50;
const FIRST_PORTRAIT = 106001;
const FREE_PORTRAITS = 6;
/** Each sign-in brings one, and the oldest of a player's goes. */
const MOST_TOKENS = 20;

/** Until the player has a name. */
export const guestNickname = (userId: string) => `Guest${userId.slice(-4)}`;

/** Tokens and identities are secrets, so only their digests are kept. */
const digest = (secret: string) => createHash('sha256').update(secret).digest('hex');

function freshAccount(userId: string, createdAt: number): Account {
  const avatar = FIRST_PORTRAIT + (Number(userId) % FREE_PORTRAITS);
  return {
    userId,
    robot: false,
    createdAt,
    accountType: 'guest',
    nickname: guestNickname(userId),
    avatar: '',
    gender: 0,
    country: 'US',
    coin: STARTING_GOLD,
    diamond: STARTING_DIAMONDS,
    exp: 0,
    vipUntil: 0,
    doubleExpUntil: 0,
    rank: { rankCode: 1, subRank: 5, currentPoints: 0 },
    props: {},
    equipment: { avatar, frame: 102000, dice: 103000, board: 104000, token: 105000 },
    features: {},
  };
}

interface Records {
  nextId: number;
  byId: Record<string, Account>;
  /** Digest to user id. */
  identities: Record<string, string>;
  tokens: Record<string, string>;
}

/** Who exists, how each is recognised (a device or a social identity), and who is signed in. */
export class Accounts {
  readonly removed = new Signal<[account: Account]>();
  /** On every device. */
  readonly signedOut = new Signal<[account: Account]>();
  private readonly records: Records;

  constructor(
    store: Store,
    private readonly now: () => number,
  ) {
    this.records = store.section<Records>('accounts', { nextId: FIRST_USER_ID, byId: {}, identities: {}, tokens: {} });
  }

  all(): Account[] {
    return Object.values(this.records.byId);
  }

  find(userId: string | number | undefined): Account | undefined {
    return userId !== undefined && Object.hasOwn(this.records.byId, userId) ? this.records.byId[userId] : undefined;
  }

  get(userId: string | number | undefined): Account {
    return this.find(userId) ?? refuse('There is no such player.', Failure.NotFound);
  }

  /** Passes over the accounts that have been deleted. */
  among(userIds: readonly (string | number)[]): Account[] {
    return userIds.flatMap((userId) => this.find(userId) ?? []);
  }

  create(details: Partial<Account> = {}): Account {
    const userId = details.userId ?? String(this.records.nextId++);
    const account = { ...freshAccount(userId, this.now()), ...details };
    this.records.byId[userId] = account;
    return account;
  }

  remove(account: Account): void {
    this.removed.emit(account);
    this.revokeTokens(account);
    forget(this.records.identities, account);
    delete this.records.byId[account.userId];
  }

  /** A feature's own state on each account, made on first use and saved with it. */
  state<T extends object>(name: string, initial: (account: Account) => T): (account: Account) => T {
    return (account) => {
      account.features[name] ??= initial(account);
      return account.features[name] as T;
    };
  }

  identifiedBy(kind: string, identity: string): Account | undefined {
    return this.find(this.records.identities[digest(`${kind}:${identity}`)]);
  }

  identify(account: Account, kind: string, identity: string): void {
    this.records.identities[digest(`${kind}:${identity}`)] = account.userId;
  }

  issueToken(account: Account): string {
    const token = randomUUID();
    forget(this.records.tokens, account, MOST_TOKENS - 1);
    this.records.tokens[digest(token)] = account.userId;
    return token;
  }

  holderOf(token: string): Account | undefined {
    return this.find(this.records.tokens[digest(token)]);
  }

  isSignedIn({ userId }: Account): boolean {
    return Object.values(this.records.tokens).includes(userId);
  }

  /** Ends the sign-in that a token stands for. On their other devices the player stays signed in. */
  signOut(account: Account, token: string): void {
    delete this.records.tokens[digest(token)];
    if (!this.isSignedIn(account)) this.signedOut.emit(account);
  }

  revokeTokens(account: Account): void {
    forget(this.records.tokens, account);
    this.signedOut.emit(account);
  }
}

/** All of the account's keys but the newest few. */
function forget(owners: Record<string, string>, { userId }: Account, kept = 0): void {
  const own = Object.keys(owners).filter((key) => owners[key] === userId);
  for (const key of own.slice(0, Math.max(0, own.length - kept))) delete owners[key];
}
