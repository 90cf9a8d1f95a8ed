import type { ItemListName, RedMarks } from '@/model/redDots/records';
import type { Reward } from '../proto/ludo';
import type { Call, Empty, Numeric, Stamped } from './common';
import type { TaskRecord } from './rewards';
import type { VipDetail } from './shop';

export interface Alms {
  almsCoin: number;
  /** Plain reliefs left today. */
  almsCoinTimes: number;
  starterPackTimes: number;
}

export interface HomePopUp {
  popUpId: number;
  show: boolean;
  showLevelLimit?: number;
}

export interface ActivityConfig {
  /** In the order in which they show. */
  homePagePopList?: HomePopUp[];
  /** The client knows an activity by its `id`, whatever the member is called. */
  signActivity?: { id: number; show: boolean };
  /** The start is in milliseconds, despite its name; 0 when there is no offer. */
  bankruptcyInfo?: { bankruptcyBenefitsStartSec?: Numeric };
  vipInfo?: VipDetail;
  alms?: Alms;
}

export interface Marquee {
  content: string;
  source: number;
  cooldownTime: number;
  playbackSpeed: number;
}

export interface HomeWindow {
  showType: number;
  taskRecords?: TaskRecord[];
}

export interface RedMark {
  /** The server's name for what is marked; for an item, its id. */
  module: string;
  remain: boolean;
  /** How many things wait. */
  remainTimes: number;
}

/** Marks by name, and the marked items of each category of the collection. */
export type RedPoints = Partial<Record<keyof RedMarks, RedMark | null> & Record<ItemListName, RedMark[] | null>>;

/** By way to earn: whether something waits there, and whether the guide leaves it out. */
export type CapitalRedPoints = Record<string, { remain?: boolean; hideGuide?: boolean }>;

/** The hall: its activities, red dots, announcements and settings. */
export interface HallApi {
  '/index/config': Call<Stamped, ActivityConfig>;
  '/index/getCapitalRedPoint': Call<undefined, CapitalRedPoints>;
  '/user/profile/realTimeInfo': Call<Stamped, { playNum: number }>;
  '/index/receiveOfficialCoin': Call<Empty, Reward[]>;
  '/activityCode/exchange': Call<{ activityCode: string }, Reward[]>;
  '/index/showHomeWindow': Call<Stamped, HomeWindow[]>;
  '/index/randomMarquee': Call<Stamped, { content?: Marquee[] }>;
  '/index/finishGuideReport': Call<Empty>;
  '/index/redPoint': Call<undefined, RedPoints>;
  '/index/redPointAck': Call<{ module: string; collectionType?: string }>;
  '/user/profile/feedback': Call<{ content: string[]; stay: boolean }, Reward[]>;
  /** Beside its `data`, the reply says in `availableCoin` whether staying earns a reward. */
  '/user/profile/listFeedbackOption': Call<undefined, { options?: string[] }>;
}
