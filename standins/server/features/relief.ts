import type { Account } from '../core/Accounts';
import { flag, optional } from '../core/checks';
import { refuse } from '../core/Refusal';
import { gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { startup } from './startup';

const POVERTY_LINE = 500;
const RELIEF = 500;
const CLAIMS_A_DAY = 3;

/** A little gold, a few times a day, for a player who can no longer pay for the cheapest table. */
export function relief(server: Server) {
  const { api, wallet } = server;
  const today = server.dailyState('relief', () => ({
    plain: CLAIMS_A_DAY,
    watched: CLAIMS_A_DAY,
    goldRush: CLAIMS_A_DAY,
    /** The pop-up claims as it opens, and once more when the player answers OK. */
    awaitingOk: false,
  }));
  const offer = {
    /** The shop says how many starter packs it still offers a player. */
    starterPacksOf: (_account: Account) => 0,
    /** The matches say who has lost all that lay on a Gold Rush table. */
    isRuined: (_account: Account) => false,
  };

  function claim(account: Account, kind: 'plain' | 'watched' | 'goldRush') {
    if (today(account)[kind] <= 0) refuse('No more help is available today.');
    today(account)[kind]--;
    return wallet.grant(account, gold(RELIEF));
  }

  function requirePoverty(account: Account, line = POVERTY_LINE): void {
    if (account.coin >= line) refuse('You still have enough gold to play.');
  }

  const goldRushCounts = (account: Account) => ({
    receiveTimes: today(account).goldRush,
    totalReceiveTimes: CLAIMS_A_DAY,
  });

  server.use(startup).activities.push((account) => ({
    alms: { almsCoin: RELIEF, almsCoinTimes: today(account).plain, starterPackTimes: offer.starterPacksOf(account) },
  }));

  api.route('/userCapital/receiveAlms', { watchAd: optional(flag) }, ({ account, body }) => {
    if (!body.watchAd && today(account).awaitingOk && account.coin >= POVERTY_LINE) {
      today(account).awaitingOk = false;
      return [];
    }
    // An advertisement may follow the plain claim, which has already lifted the balance.
    requirePoverty(account, body.watchAd ? POVERTY_LINE + RELIEF : POVERTY_LINE);
    const rewards = claim(account, body.watchAd ? 'watched' : 'plain');
    today(account).awaitingOk = !body.watchAd;
    return rewards;
  });

  api.route('/userCapital/queryGrAlmsRecTimes', {}, ({ account }) => goldRushCounts(account));

  api.route('/userCapital/goldRushAlmsRec', {}, ({ account }) => {
    if (!offer.isRuined(account)) requirePoverty(account);
    return { rewardList: claim(account, 'goldRush'), ...goldRushCounts(account) };
  });

  return offer;
}
