/*
 * Moves gold between friends in two steps: sending only counts a gift for the receiver, and
 * collecting turns the count into coins. The giver's list for the day stops a second gift to the
 * same friend, and nothing is taken from the giver's wallet. `canSend` is also handed to
 * `friends`, whose list uses it for each friend.
 */
import type { Account } from '../../core/Accounts';
import { id } from '../../core/checks';
import { refuse } from '../../core/Refusal';
import { gold } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { Signal } from '../../core/Signal';
import { friends } from './friends';

const GOLD_PER_GIFT = 100;

/** Once a day a player may give each friend some gold, at the house's cost. It waits until the friend collects it. */
export function freeGold(server: Server) {
  const { api, accounts, wallet } = server;
  const circle = server.use(friends);
  const today = server.dailyState('freeGoldSent', () => ({ to: [] as string[] }));
  const waitingFor = accounts.state('freeGold', () => ({ gifts: 0 }));
  const given = new Signal<[giver: Account, friend: Account]>();

  const canSend = (giver: Account, friend: Account) =>
    circle.areFriends(giver, friend) && !today(giver).to.includes(friend.userId);

  function send(giver: Account, friend: Account): void {
    // Checked apart from `canSend`, which is false for either reason, so that each reason gets its
    // own message.
    if (!circle.areFriends(giver, friend)) refuse('This player is not your friend.');
    if (!canSend(giver, friend)) refuse('You have already sent this friend gold today.');
    today(giver).to.push(friend.userId);
    waitingFor(friend).gifts++;
    given.emit(giver, friend);
  }

  api.route('/friend/sendFreeCoin', { friendUserId: id }, ({ account, body }) =>
    send(account, accounts.get(body.friendUserId)),
  );

  api.route('/friend/getAvailableFreeCoin', {}, ({ account }) => waitingFor(account).gifts * GOLD_PER_GIFT);

  api.route('/friend/receiveFreeCoin', {}, ({ account }) => {
    // The count is read before it is cleared: two gifts pay 200, and a second call finds 0 and
    // returns an empty list.
    const { gifts } = waitingFor(account);
    waitingFor(account).gifts = 0;
    return gifts > 0 ? wallet.grant(account, gold(gifts * GOLD_PER_GIFT)) : [];
  });

  circle.canSendGold = canSend;

  return { canSend, send, given, giftsFor: (account: Account) => waitingFor(account).gifts };
}
