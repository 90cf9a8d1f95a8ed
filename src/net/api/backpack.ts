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

/** A collectible that the player owns. */
export interface HonorEntry {
  propId: number;
  isWear: boolean;
}

/** What the player holds of one collection class. */
export interface HonorListData {
  version: Id;
  userHonor: HonorEntry[];
  /** Counts by fragment id. */
  fragment?: Record<string, Numeric>;
}

export interface FragmentGiftRecord {
  /** The paging cursor. */
  id: number;
  createTime: Numeric;
  friendNickname: string;
  propId: number;
}

/** What a player owns and wears. */
export interface BackpackApi {
  '/user/backpack/listProp': Call<Stamped, { props?: Record<string, PropRecord> }>;
  '/user/backpack/userEquip': Call<undefined, Equipment>;
  '/user/backpack/getProp': Call<{ propId: Id; userId: Id }, { propNum?: Numeric }>;
  '/user/backpack/listHonor': Call<{ propClass: number; version: Id }, HonorListData>;
  '/user/backpack/equipHonor': Call<Stamped & { propId: Id }>;
  '/user/backpack/sendFragment': Call<{ propId: Id; receiveUserId: number }>;
  '/user/backpack/synthesis': Call<{ propId: Id }, HonorListData>;
  '/user/backpack/propRecord': Call<{ type: number; latestId?: Id; limit: number }, FragmentGiftRecord[]>;
  '/user/backpack/buyFragment': Call<{ propId: Id; buyNum: number }>;
}
