/** The enumerations that every feature shares. Most of these values reach the server or the local store. */
import { setting } from '@/framework/settings';

export enum PayChannel {
  Apple = 1,
  Google = 2,
  PaymentMax = 3,
  Huawei = 4,
}

export enum EnvironmentType {
  debug = 'debug',
  local = 'local',
  test = 'test',
  production = 'production',
}

/** Where this copy of the game was distributed. */
export enum ChannelKey {
  Wap = 'wap',
  Pellicor = 'pellicor',
  Google = 'google',
  Apple = 'apple',
}

export enum StorageKey {
  TOKEN = 'LUDO_TOKEN',
  MatchRecord = 'MatchRecord',
  OperatingTime = 'OperatingTime',
  LastUserId = 'LastUserId',
  HotUpdateVersion = 'HotUpdateVersion',
  AppVersion = 'AppVersion',
  /** A request that may have made an account has had no answer. */
  SignInAsked = 'SignInAsked',
  /** How far a new player has come in their first matches. Followed by their id. */
  NewcomerSeries = 'NewcomerSeries',
}

/** The tags under which records are registered for screen bindings. */
export enum TogVM {
  MONEY = 'MONEY',
  USER = 'USER',
  RED = 'RED',
  REDPASSES = 'REDPASSES',
  REDPOINT = 'REDPOINT',
  REDPOINTEXTEND = 'REDPOINTEXTEND',
  REDSOCIAL = 'REDSOCIAL',
}

export enum VoiceStatus {
  LOCK = 0,
  OPEN = 1,
  CLOSE = 2,
}

/** The currency of a price. Mind that `GoodsType` numbers the same two differently. */
export enum Money {
  Gold = 1,
  Diamond = 2,
}

/** A kind of shop goods, and the shop's tab for it. */
export enum GoodsType {
  Gold = 2,
  Diamond = 3,
  ShopLucky = 4,
}

export enum TypePerson {
  P2 = 2,
  P4 = 4,
}

/** The entrance ids of matches with a host. */
export enum CrushTypeID {
  Random = 20001,
  Filter = 20002,
}

export enum GameMatchingType {
  Ordinary = 0,
  Crush = 1,
  VIP = 2,
  Privacy = 3,
  Rank = 4,
  GoldRush = 5,
  Race = 6,
}

export enum GameMatchingMode {
  CLASSIC = 0,
  /** Players know it as Blitz. */
  QUICK = 2,
  GOLD_RUSH = 4,
  MAGIC = 5,
  ARROW = 6,
}

export enum FriendInviteType {
  FRIEND = 0,
  GAME = 1,
  FRIEND_ASK = 2,
  GAME_ASK = 3,
  GAME_RACE_ASK = 4,
}

/** The collection's categories; equal to `propType` in the item table. */
export enum CollectType {
  Frame = 200,
  Dice = 300,
  Board = 400,
  Token = 500,
  Avatar = 600,
}

export const ExternalLinks = {
  TERMS: setting('TERMS_URL', 'https://ludo.example/terms'),
  PRIVACY: setting('PRIVACY_URL', 'https://ludo.example/privacy'),
  Join: setting('COMMUNITY_URL', 'https://ludo.example/community'),
  ChatGroup: setting('CHAT_GROUP_URL', 'https://chat.example/ludo'),
  Site: setting('SITE_URL', 'https://ludo.example'),
} as const;

/** How a board picture follows the seat rotation. */
export enum ApproachType {
  Rotation = 1,
  Translation = 2,
}

/** While a guide runs, pop-ups and the back key wait. */
export enum GameStatus {
  Gaming = 0,
  Guiding = 1,
}

export enum HallPageType {
  Home = 'Home',
  Friend = 'Friend',
  Cap = 'Cap',
  Collect = 'Collect',
  Shop = 'Shop',
  Rank = 'Rank',
}

/** Where the player is; sent with a purchase order. */
export enum PlayerPosition {
  HallHome = 'HallHome',
  HallShop = 'HallShop',
  HallChat = 'HallChat',
  Gaming = 'Gaming',
  Room = 'Room',
}

/** The screen that started a purchase; sent with its order. */
export enum ProductView {
  VIPBuyView = 'VIPBuyView',
  ShopQuickPage = 'ShopQuickPage',
  ShopPage = 'ShopPage',
  ShopGiftGrade = 'ShopGiftGrade',
  ShopGiftDan = 'ShopGiftDan',
  ShopNoticePopUp = 'ShopNoticePopUp',
  LudoBankruptChargeDialog = 'LudoBankruptChargeDialog',
}

/** The row kinds of the mixed lists of rooms, hosts and messages. */
export enum VirtualViewListItemType {
  VipViewListItem = 'VipViewListItem',
  CrusherItem = 'CrusherItem',
  MessageListItem = 'MessageListItem',
  MessageCrushListItem = 'MessageCrushListItem',
  CrushMessageListItem = 'CrushMessageListItem',
}
