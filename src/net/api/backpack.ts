import type { Call, Id, Numeric, Stamped } from './common';

export interface PropRecord {
  propId?: number;
  propNum?: number;
}

export interface Equipment {
  diceEquip?: Numeric;
  chessboardEquip?: number;
  chessEquip?: Numeric;
}

/** What a player owns and wears. */
export interface BackpackApi {
  '/user/backpack/listProp': Call<Stamped, { props?: Record<string, PropRecord> }>;
  '/user/backpack/userEquip': Call<undefined, Equipment>;
  '/user/backpack/getProp': Call<{ propId: Id; userId: Id }>;
  '/user/backpack/listHonor': Call<{ propClass: number; version: Id }>;
  '/user/backpack/equipHonor': Call<Stamped & { propId: Id }>;
  '/user/backpack/sendFragment': Call<{ propId: Id; receiveUserId: number }>;
  '/user/backpack/synthesis': Call<{ propId: Id }>;
  '/user/backpack/propRecord': Call<{ type: number; latestId?: Id; limit: number }>;
  '/user/backpack/buyFragment': Call<{ propId: Id; buyNum: number }>;
}
