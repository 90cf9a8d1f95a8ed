/** An entrance: one mode, player count and stake at which a match can be entered. */
export interface EntranceRow {
  Open: number;
  SixMechanics: number;
  /** Absent where a ticket, the ladder or a tournament takes its place. */
  entranceFee?: number;
  entranceFeeRRP?: number;
  entranceFeeType?: number;
  /** Players. */
  entranceNum: number;
  expKill: number;
  /** By finishing place. */
  expAward: number[];
  finishConditions: number;
  visibility?: number;
  gameMode: number;
  gameType: number;
  skin?: number;
  eventNum?: number;
  /** The kinds of card on the board. */
  event?: number[];
  eventWeight?: number[];
  rankPoint?: number;
  /** Gold by finishing place. */
  winAwardList?: number[];
  winAwardType: number;
  chestDrop?: number;
  chestRate?: number;
  chestReduce?: number;
  /** The lowest balance admitted and, when there is one, the highest. */
  limitFee?: number[];
  /** The item that pays instead of the fee. */
  matchingCoupon?: number;
  /** The Gold Rush stake. */
  bets?: number;
  /** The products offered to a bankrupt player. */
  recommendedItems?: number[];
}

/** An item: a collectible, a fragment of one, or a consumable. */
export interface PropRow {
  propType: number;
  default: number;
  propName: string;
  holding_limit?: number;
  quality: number;
  fragments: number;
  /** The fragment that the item is built from, or 0. */
  subId: number;
  /** Fragments cost 1 gold, 2 diamonds, or 3 cannot be bought. */
  subExchangeType: number;
  fragmentValue: number;
  describe?: string;
  getWay: string;
  rewardBg: number;
  animation?: string;
}

export enum ProductType {
  Vip = 1,
  Gold = 2,
  Diamond = 3,
  BattlePass = 5,
  LevelPack = 6,
  RankPack = 7,
}

/** A product of the shop. */
export interface ShopRow {
  /** A `ProductType`. */
  type: number;
  /** The store's name for it. */
  product: string;
  code?: number;
  title?: string;
  /** US dollars. */
  price: number;
  amount: number;
  describtion?: string;
  times: number;
  days?: number;
  orderBy: number;
  status: number;
  hot?: number;
}

/** A text of the fallback dictionary. */
export interface LanguageRow {
  zh: string;
  en: string;
}

/** A prompt. */
export interface PromptWindowRow {
  title: string;
  describe: string;
  hp: number;
  array: number[];
}

/** A character class. */
export interface RoleJobRow {
  armsName: string;
  weaponType: number[];
  power: number;
  agile: number;
}

/** A character level. */
export interface RoleLevelUpRow {
  needexp: number;
  hp: number;
}

export interface Rows {
  QueriesShowings: EntranceRow;
  PropsList: PropRow;
  ShopList: ShopRow;
  Language: LanguageRow;
  PromptWindow: PromptWindowRow;
  RoleJob: RoleJobRow;
  RoleLevelUp: RoleLevelUpRow;
}

export type TableName = keyof Rows;
export type Table<Row> = Readonly<Record<string, Row>>;
