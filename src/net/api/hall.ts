import type { Reward } from '../proto/ludo';
import type { Call, Empty, Stamped } from './common';
import type { TaskRecord } from './rewards';

export interface Alms {
  almsCoin: number;
  /** Plain reliefs left today. */
  almsCoinTimes: number;
  starterPackTimes: number;
}

export interface ActivityConfig {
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

/** The hall: its activities, red dots, announcements and settings. */
export interface HallApi {
  '/index/config': Call<Stamped, ActivityConfig>;
  '/index/getCapitalRedPoint': Call<undefined>;
  '/user/profile/realTimeInfo': Call<Stamped>;
  '/index/receiveOfficialCoin': Call<Empty, Reward[]>;
  '/activityCode/exchange': Call<{ activityCode: string }>;
  '/index/showHomeWindow': Call<Stamped, HomeWindow[]>;
  '/index/randomMarquee': Call<Stamped, { content?: Marquee[] }>;
  '/index/finishGuideReport': Call<Empty>;
  '/index/redPoint': Call<Empty>;
  '/index/redPointAck': Call<{ module: number | string; collectionType?: number }>;
  '/user/profile/feedback': Call<{ content: unknown; stay: unknown }>;
  '/user/profile/listFeedbackOption': Call<undefined>;
}
