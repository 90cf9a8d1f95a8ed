import { RedPoints } from '@/model/redDots/marks';
import {
  dictionary,
  flag,
  list,
  listOrValues,
  maybe,
  needed,
  number,
  numeric,
  partial,
  record,
  type Shaped,
  text,
} from '@/model/wire/shapes';
import { type Empty, get, post, Reward, type Stamped } from './common';
import { TaskRecord } from './rewards';
import { VipDetail } from './shop';

export const HomePopUp = record({
  popUpId: needed(number),
  show: flag,
  showLevelLimit: maybe(number),
});
export type HomePopUp = Shaped<typeof HomePopUp>;

export const ActivityConfig = partial({
  /** In the order in which they show. */
  homePagePopList: list(HomePopUp),
  /** The client knows an activity by its `id`, whatever the member is called. */
  signActivity: record({ id: number, show: flag }),
  /** The start is in milliseconds, despite its name; 0 when there is no offer. */
  bankruptcyInfo: partial({ bankruptcyBenefitsStartSec: numeric }),
  vipInfo: VipDetail,
  /** `almsCoinTimes` are the plain reliefs left today. */
  alms: record({ almsCoin: number, almsCoinTimes: number, starterPackTimes: number }),
});
export type ActivityConfig = Shaped<typeof ActivityConfig>;

export const Marquee = partial({
  content: text,
  source: number,
  cooldownTime: number,
  playbackSpeed: number,
});
export type Marquee = Shaped<typeof Marquee>;

/** The pages of the home page's banner. */
export enum HomeWindowType {
  Tasks = 2,
  LevelPacks = 4,
}

export const HomeWindow = record({
  /** A `HomeWindowType`. */
  showType: number,
  taskRecords: maybe(listOrValues(TaskRecord)),
});
export type HomeWindow = Shaped<typeof HomeWindow>;

/** By way to earn: whether something waits there, and whether the guide leaves it out. */
export const CapitalRedPoints = dictionary(partial({ remain: flag, hideGuide: flag }));
export type CapitalRedPoints = Shaped<typeof CapitalRedPoints>;

/** The hall: its activities, red dots, announcements and settings. */
export const hallApi = {
  ActivityQuery: get('/index/config').takes<Stamped>().gives(ActivityConfig),
  capitalRedPoint: post('/index/getCapitalRedPoint').takes<undefined>().gives(CapitalRedPoints),
  realTimeInfo: post('/user/profile/realTimeInfo')
    .takes<Stamped>()
    .gives(record({ playNum: number })),
  receiveOfficialCoin: post('/index/receiveOfficialCoin').trades<Empty>().gives(list(Reward)),
  ActivityCode: post('/activityCode/exchange').trades<{ activityCode: string; test?: string }>().gives(list(Reward)),
  showHomeWindow: post('/index/showHomeWindow').takes<Stamped>().gives(list(HomeWindow)),
  randomMarquee: post('/index/randomMarquee')
    .takes<Stamped>()
    .gives(partial({ content: list(Marquee) })),
  finishGuideReport: post('/index/finishGuideReport').changes<Empty>(),
  RedPoint: get('/index/redPoint').takes<undefined>().gives(RedPoints),
  RedPointAck: post('/index/redPointAck').changes<{ module: string; collectionType?: string }>(),
  feedback: post('/user/profile/feedback').trades<{ content: string[]; stay: boolean }>().gives(list(Reward)),
  /** Beside its `data`, the reply says in `availableCoin` whether staying earns a reward. */
  listFeedbackOption: post('/user/profile/listFeedbackOption')
    .takes<undefined>()
    .gives(partial({ options: list(text) })),
};
