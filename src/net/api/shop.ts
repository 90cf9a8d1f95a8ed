import {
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
import { type Empty, type Id, type Numeric, post, Reward, type Stamped } from './common';

export interface Order {
  /** A `PayChannel`, as text. */
  payChannel: string;
  payType: string;
  payedBackUrl: string;
  productId: Id;
  region: string;
  userId: Id;
  sourceLocation: string;
  sourcePage: string;
}

export const CreatedOrder = record({
  /** The web payment page. */
  mwebUrl: maybe(text),
  /** The store's name for the product. */
  outProductId: text,
  tradeNo: id,
});
export type CreatedOrder = Shaped<typeof CreatedOrder>;

export interface AppleReceipt {
  payType: Numeric;
  tradeNo: string;
  transactionId: string;
  receipt: string;
}

export const VipDetail = record({
  /** 0 for a player who is no member. */
  vipType: number,
  leftSeconds: maybe(number),
  /** The row of the shop table that is on offer, the store's name for it, and its price in dollars. */
  productId: maybe(text),
  product: maybe(text),
  price: maybe(numeric),
  discountVipRemainSec: maybe(number),
  /** The daily rewards that wait. */
  availableDays: maybe(number),
  firstPurchase: maybe(flag),
});
export type VipDetail = Shaped<typeof VipDetail>;

export const SpecialPack = record({
  /** The row of the shop table. */
  productId: needed(text),
  /** The store's name for it. */
  outerProductId: text,
  reward: list(Reward),
  tag: maybe(text),
  rankCode: maybe(number),
});
export type SpecialPack = Shaped<typeof SpecialPack>;

export const PackGroup = partial({
  specProducts: list(SpecialPack),
});
export type PackGroup = Shaped<typeof PackGroup>;

export const PackGroups = partial({
  battlePassPacks: PackGroup,
  levelSpecPacks: PackGroup,
  rankSpecPacks: PackGroup,
});
export type PackGroups = Shaped<typeof PackGroups>;

export const LuckyBag = record({
  costType: number,
  costAmount: number,
  dailyLimit: number,
  drawId: number,
  drawType: number,
  remainDrawNum: number,
  rewardContentList: list(record({ drawProbability: numeric, luckyBagDropType: number })),
});
export type LuckyBag = Shaped<typeof LuckyBag>;

/** The shop, payment and VIP membership. */
export const shopApi = {
  RechargeList: post('/pay/getRechargeList').takes<undefined>(),
  CreateOrder: post('/order/createOrder').changes<Order>().gives(CreatedOrder),
  CancelOrder: post('/googlepay/cancelGoogleOrder').changes<{ tradeNo: string; reasonCode: string }>(),
  VIPDetail: post('/vip/detail').takes<Empty>().gives(VipDetail),
  ReceiveVIPRewards: post('/vip/receiveDailyRewards').trades<Empty>().gives(list(Reward)),
  listSpecialPacks: post('/pay/listSpecialPacks').takes<Stamped>().gives(list(SpecialPack)),
  listSpecialPacksV2: post('/pay/listSpecialPacksV2')
    .takes<Stamped & { selectBattlePassPacks: boolean; selectLevelPacks: boolean; selectRankPacks: boolean }>()
    .gives(PackGroups),
  queryLuckyBag: post('/lottery/queryLuckyBag')
    .takes<Stamped & { drawTypeList: number[] }>()
    .gives(list(record({ drawType: number, infoList: list(LuckyBag) }))),
  exchangeLuckyBag: post('/lottery/exchangeLuckyBag')
    .trades<Stamped & { drawId: number; userId: Id }>()
    .gives(list(Reward)),
  GoogleBuy: post('/googlepay/orderAcknowledge').trades<Stamped & { payReceiptStr: string }>(),
  AppleBuy: post('/applepay/payment').trades<AppleReceipt>(),
};
