import type { Reward } from '../proto/ludo';
import type { Call, Empty, Id, Numeric, Stamped } from './common';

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

export interface CreatedOrder {
  /** The web payment page. */
  mwebUrl?: string;
  /** The store's name for the product. */
  outProductId: string;
  tradeNo: Id;
}

export interface AppleReceipt {
  payType: Numeric;
  tradeNo: string;
  transactionId: string;
  receipt: string;
}

export interface VipDetail {
  vipType: number;
}

export interface SpecialPack {
  /** The row of the shop table. */
  productId: string;
  /** The store's name for it. */
  outerProductId: string;
  reward: Reward[];
  tag?: string;
  rankCode?: number;
}

export interface PackGroup {
  specProducts?: SpecialPack[];
}

export interface PackGroups {
  battlePassPacks?: PackGroup | null;
  levelSpecPacks?: PackGroup | null;
  rankSpecPacks?: PackGroup | null;
}

export interface LuckyBag {
  costType: number;
  costAmount: number;
  dailyLimit: number;
  drawId: number;
  drawType: number;
  remainDrawNum: number;
  rewardContentList: { drawProbability: Numeric; luckyBagDropType: number }[];
}

/** The shop, payment and VIP membership. */
export interface ShopApi {
  '/pay/getRechargeList': Call<undefined>;
  '/order/createOrder': Call<Order, CreatedOrder>;
  '/googlepay/cancelGoogleOrder': Call<{ tradeNo: string; reasonCode: string }>;
  '/vip/detail': Call<Empty, VipDetail>;
  '/vip/receiveDailyRewards': Call<Empty>;
  '/pay/listSpecialPacks': Call<Stamped, SpecialPack[]>;
  '/pay/listSpecialPacksV2': Call<
    Stamped & { selectBattlePassPacks: boolean; selectLevelPacks: boolean; selectRankPacks: boolean },
    PackGroups
  >;
  '/lottery/queryLuckyBag': Call<Stamped & { drawTypeList: number[] }, { drawType: number; infoList: LuckyBag[] }[]>;
  '/lottery/exchangeLuckyBag': Call<Stamped & { drawId: number; userId: Id }, Reward[]>;
  '/googlepay/orderAcknowledge': Call<Stamped & { payReceiptStr: string }>;
  '/applepay/payment': Call<AppleReceipt>;
}
