import { CommonNotifyEvent, MsgId } from '@/model/wire/ludo';
import type { HomePopUp } from '@/net/api/hall';
import type { Account } from '../../core/Accounts';
import type { Server } from '../../core/Server';
import { DAY, dayOf } from '../../core/time';
import { profiles } from '../profiles';
import { startup } from '../startup';

const [HOST_POSTER, LEVEL_PACKS, SIGN_IN, DAILY_MATCH] = [1, 2, 5, 8];

/** The poster of the lucky bags is not among them: it promises a free hour, which the house does not give. */
const OFFERS = [HOST_POSTER, LEVEL_PACKS];

/**
 * A player's very first visit is left in peace. From the second day on, the sign-in waits for no level,
 * and the offers take turns, one a day.
 */
function popUpsOf(daysSinceJoining: number): HomePopUp[] {
  const isFirstDay = daysSinceJoining === 0;
  const offers = isFirstDay ? [] : OFFERS.filter((_, turn) => turn === (daysSinceJoining - 1) % OFFERS.length);
  return [SIGN_IN, DAILY_MATCH, ...offers].map((popUpId) => ({
    popUpId,
    show: true,
    showLevelLimit: popUpId === SIGN_IN && !isFirstDay ? 1 : 2,
  }));
}

/** What the home page shows a player as it opens. */
export function home(server: Server) {
  const { careerOf } = server.use(profiles);
  const { activities } = server.use(startup);
  const homeOf = server.accounts.state<{ popUps?: HomePopUp[]; offerStart: number }>('home', () => ({ offerStart: 0 }));

  /** When the shop's offer for a bankrupt player opened. It lasts a day; 0 without one. */
  function offerStartOf(account: Account): number {
    const { offerStart } = homeOf(account);
    return server.now() < offerStart + DAY ? offerStart : 0;
  }

  activities.push((account) => ({
    homePagePopList: homeOf(account).popUps ?? popUpsOf(dayOf(server.now()) - dayOf(account.createdAt)),
    bankruptcyInfo: { bankruptcyBenefitsStartSec: offerStartOf(account) },
  }));

  server.api.route('/index/finishGuideReport', {}, () => true);
  server.api.route('/user/profile/realTimeInfo', {}, ({ account }) => ({ playNum: careerOf(account).playNum }));

  /** Opens the shop's offer for a bankrupt player from this moment on, or with 0 ends it. */
  function setBankruptcyOffer(account: Account, start: number): void {
    homeOf(account).offerStart = start;
    server.sockets.push(account, MsgId.EventCommonNotify, {
      event: CommonNotifyEvent.USER_BANKRUPTCY_BENEFITS,
      extra: JSON.stringify({ bankruptcyBenefitsStartSec: start }),
    });
  }

  return { homeOf, offerStartOf, setBankruptcyOffer };
}
