import type { Reward as WireReward } from '@/model/wire/ludo';
import { anything, number, partial, type Shape } from '@/model/wire/shapes';

/** What a request does on the server. */
export enum Effect {
  /** It only reads. */
  None,
  /** It chooses how things are to be from now on, whatever was chosen before. Twice is as good as once. */
  Choice,
  /** It changes a seat, a friendship or the like. */
  Change,
  /** It moves gold, diamonds, items or experience. */
  Goods,
}

/** One path of the API: its verb, what it does, its body, and the shape of its reply's `data`, unknown until it `gives` one. */
export class Call<Path extends string = string, Request = unknown, Reply = unknown> {
  /** Only its type is of use. */
  declare readonly request?: [Request];

  constructor(
    readonly method: 'GET' | 'POST',
    readonly path: Path,
    readonly effect: Effect,
    readonly reply: Shape<Reply>,
  ) {}

  gives<Data>(reply: Shape<Data>): Call<Path, Request, Data> {
    return new Call(this.method, this.path, this.effect, reply);
  }
}

const declares =
  (method: Call['method']) =>
  <Path extends string>(path: Path) => ({
    /** It only reads. The type is that of its body, `undefined` for none. */
    takes: <Body>() => new Call<Path, Body>(method, path, Effect.None, anything),
    /** Likewise, but it changes something. */
    changes: <Body>() => new Call<Path, Body>(method, path, Effect.Change, anything),
    /** Likewise, but the last one of its kind is to hold. */
    chooses: <Body>() => new Call<Path, Body>(method, path, Effect.Choice, anything),
    /** Likewise, but it may take from or give to the player what has a price. */
    trades: <Body>() => new Call<Path, Body>(method, path, Effect.Goods, anything),
  });

/** Sends its body as a query. */
export const get = declares('GET');
export const post = declares('POST');

export type Empty = Record<string, never>;

/** The device's clock in milliseconds. It tells a repeated request from a double tap. */
export interface Stamped {
  time: number;
}

/** Ids travel as text or as numbers, depending on the path; compare them as text. */
export type Id = string | number;

/** A number that may arrive as text. */
export type Numeric = number | string;

export enum RewardType {
  Gold = 1,
  Diamond = 2,
  Exp = 3,
  Chest = 4,
  VipDays = 5,
  Prop = 10,
  Frame = 200,
  Dice = 300,
  Board = 400,
  Token = 500,
  Avatar = 600,
  DiceFragment = 700,
  BoardFragment = 800,
  TokenFragment = 900,
}

/** The same record as on the socket. */
export const Reward: Shape<WireReward> = partial({ rewardType: number, subId: number, reward: number });
