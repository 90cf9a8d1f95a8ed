import {
  dictionary,
  flag,
  id,
  list,
  maybe,
  needed,
  number,
  numeric,
  partial,
  record,
  type Shaped,
  text,
} from '@/model/wire/shapes';
import { changes, type Id, type Stamped, takes, trades } from './common';

export const PropRecord = partial({
  propId: number,
  propNum: number,
});
export type PropRecord = Shaped<typeof PropRecord>;

export const Equipment = partial({
  diceEquip: numeric,
  chessboardEquip: number,
  chessEquip: numeric,
});
export type Equipment = Shaped<typeof Equipment>;

/** A collectible that the player owns. */
export const HonorEntry = record({
  propId: needed(number),
  isWear: flag,
});
export type HonorEntry = Shaped<typeof HonorEntry>;

/** What the player holds of one collection class. */
export const HonorListData = record({
  version: id,
  userHonor: list(HonorEntry),
  /** Counts by fragment id. */
  fragment: maybe(dictionary(numeric)),
});
export type HonorListData = Shaped<typeof HonorListData>;

export const FragmentGiftRecord = record({
  /** The paging cursor. */
  id: needed(number),
  createTime: numeric,
  friendNickname: text,
  propId: needed(number),
});
export type FragmentGiftRecord = Shaped<typeof FragmentGiftRecord>;

/** What a player owns and wears. */
export const backpackApi = {
  '/user/backpack/listProp': takes<Stamped>().gives(partial({ props: dictionary(PropRecord) })),
  '/user/backpack/userEquip': takes<undefined>().gives(Equipment),
  '/user/backpack/getProp': takes<{ propId: Id; userId: Id }>().gives(partial({ propNum: numeric })),
  '/user/backpack/listHonor': takes<{ propClass: number; version: Id }>().gives(HonorListData),
  '/user/backpack/equipHonor': changes<Stamped & { propId: Id }>(),
  '/user/backpack/sendFragment': trades<{ propId: Id; receiveUserId: number }>(),
  '/user/backpack/synthesis': trades<{ propId: Id }>().gives(HonorListData),
  '/user/backpack/propRecord': takes<{ type: number; latestId?: Id; limit: number }>().gives(list(FragmentGiftRecord)),
  '/user/backpack/buyFragment': trades<{ propId: Id; buyNum: number }>(),
};
