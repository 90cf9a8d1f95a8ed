import type { Reward as WireReward } from '@/model/wire/ludo';
import { anything, number, partial, type Shape } from '@/model/wire/shapes';

/** What a request does on the server. */
export enum Effect {
  /** It only reads. */
  None,
  /** It changes a seat, a friendship, a profile or the like. */
  Change,
  /** It moves gold, diamonds, items or experience. */
  Goods,
}

/** One path: its body, what it does, and the shape of its reply's `data`. */
export interface Call<Request, Reply> {
  /** Only its type is of use. */
  request?: [Request];
  effect: Effect;
  reply: Shape<Reply>;
}

type Declared<Request> = Call<Request, unknown> & { gives<Reply>(reply: Shape<Reply>): Call<Request, Reply> };

const declares =
  (effect: Effect) =>
  <Request>(): Declared<Request> => ({ effect, reply: anything, gives: (reply) => ({ effect, reply }) });

/** Declares a path that only reads, by its body, `undefined` for none. Unless it `gives` a shape, its `data` is unknown. */
export const takes = declares(Effect.None);
/** Likewise one that changes something. */
export const changes = declares(Effect.Change);
/** Likewise one that may take from or give to the player what has a price. */
export const trades = declares(Effect.Goods);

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
