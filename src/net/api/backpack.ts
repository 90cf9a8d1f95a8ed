/*
 * Describes the calls for a player's items, worn equipment and collectibles, and sends none of
 * them. `post` fixes the verb and path, the next link fixes the effect and the body's type, and
 * `gives` returns a new `Call` with a reply shape. Wearing a collectible is a `Choice`, because
 * repeating it leaves the same state, while sending, buying and synthesis count as `Goods`.
 */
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
import { type Id, post, type Stamped } from './common';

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

/** What the player holds of one collection class. */
export const HonorListData = record({
  version: id,
  /** The collectibles that the player owns. */
  userHonor: list(record({ propId: needed(number), isWear: flag })),
  /** Counts by fragment id. */
  fragment: maybe(dictionary(numeric)),
});
/**
 * `HonorList` and `HonorSynthesis` both reply with this, so a change here reaches both.
 */
export type HonorListData = Shaped<typeof HonorListData>;

/**
 * The reply of `HonorPropRecord` is a bare list with no separate cursor, so the `latestId` for the
 * next page has to come from a record's `id`. The first request can omit it.
 */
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
  PropList: post('/user/backpack/listProp')
    .takes<Stamped>()
    .gives(partial({ props: dictionary(PropRecord) })),
  userEquip: post('/user/backpack/userEquip').takes<undefined>().gives(Equipment),
  getProp: post('/user/backpack/getProp')
    .takes<{ propId: Id; userId: Id }>()
    .gives(partial({ propNum: numeric })),
  HonorList: post('/user/backpack/listHonor').takes<{ propClass: number; version: Id }>().gives(HonorListData),
  HonorEquip: post('/user/backpack/equipHonor').chooses<Stamped & { propId: Id }>(),
  HonorSendFragment: post('/user/backpack/sendFragment').trades<{ propId: Id; receiveUserId: number }>(),
  HonorSynthesis: post('/user/backpack/synthesis').trades<{ propId: Id }>().gives(HonorListData),
  HonorPropRecord: post('/user/backpack/propRecord')
    .takes<{ type: number; latestId?: Id; limit: number }>()
    .gives(list(FragmentGiftRecord)),
  buyFragment: post('/user/backpack/buyFragment').trades<{ propId: Id; buyNum: number }>(),
};
