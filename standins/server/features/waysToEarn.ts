import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';

const WAYS = [
  'facebookItem',
  'rechargeItem',
  'adItem',
  'vipItem',
  'dailyTaskItem',
  'realtimeTaskItem',
  'friendItem',
] as const;

type Way = (typeof WAYS)[number];

/** The red points of the ways-to-earn guide. A feature that has something waiting for a player says so in `waiting`. */
export function waysToEarn(server: Server) {
  const waiting = new Map<Way, (account: Account) => boolean>([
    ['facebookItem', (account) => account.accountType === 'guest'],
    ['vipItem', (account) => account.vipUntil <= server.now()],
  ]);

  server.api.route('/index/getCapitalRedPoint', {}, ({ account }) => {
    const pointOf = (way: Way) => ({
      remain: waiting.get(way)?.(account) ?? false,
      hideGuide: way === 'facebookItem' && account.accountType === 'facebook',
    });
    return Object.fromEntries(WAYS.map((way) => [way, pointOf(way)]));
  });

  return { waiting };
}
