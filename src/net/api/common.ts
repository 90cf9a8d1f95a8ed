import type { Reward as WireReward } from '@/model/wire/ludo';
import { anything, number, partial, type Shape } from '@/model/wire/shapes';

/** One path: its body, and the shape of its reply's `data`. */
export interface Call<Request, Reply> {
  /** Only its type is of use. */
  request?: [Request];
  reply: Shape<Reply>;
}

/** Declares a path by its body, `undefined` for none. Unless it `gives` a shape, its `data` is unknown. */
export function takes<Request>(): Call<Request, unknown> & { gives<Reply>(reply: Shape<Reply>): Call<Request, Reply> } {
  return { reply: anything, gives: (reply) => ({ reply }) };
}

export type Empty = Record<string, never>;

/** The device's clock in milliseconds. It tells a repeated request from a double tap. */
export interface Stamped {
  time: number;
}

/** Ids travel as text or as numbers, depending on the path; compare them as text. */
export type Id = string | number;

/** A number that may arrive as text. */
export type Numeric = number | string;

/** The same record as on the socket. */
export const Reward: Shape<WireReward> = partial({ rewardType: number, subId: number, reward: number });
