/*
 * Carries an invitation from the guest's request to a started match or a told failure. A request
 * is checked and stored by guest, then put to the host: a timer answers for the house, a dispatch
 * order asks a person. Every answer or timeout first cancels the stored invitation and then seats
 * both players or gives up the search. A guest has at most one invitation, and a host is asked by
 * at most one guest at a time.
 */
import { GameMatchingType } from '@/model/EnumLocator';
import { OnlineStatus } from '@/model/records/players';
import { ENTRANCES, rowOf } from '@/model/tables/shipped';
import type { Account } from '../core/Accounts';
import { Refusal, refuse } from '../core/Refusal';
import { diamonds } from '../core/rewards';
import type { Server } from '../core/Server';
import { SECOND } from '../core/time';
import { presence } from '../features/friends/presence';
import { seating, type Venue } from '../features/seating';
import { startup } from '../features/startup';
import { dispatch } from '../match/dispatch';
import { fees } from '../match/fees';
import { matchmaking } from '../match/matchmaking';
import { ALWAYS_DECLINES } from './cast';
import { hostTables } from './tables';

interface Invitation {
  guest: Account;
  host: Account;
  entranceId: string;
  /** Calls off the wait for her answer. */
  withdraw: () => void;
}

/** Longer than the three seconds after which the client offers to cancel. */
const HOUSE_ANSWERS_MS = [4 * SECOND, 6 * SECOND] as const;
const PATIENCE_MS = 20 * SECOND;
const UNAVAILABLE = 'This host cannot play now.';

/** A player's paid invitation to one host. Nothing is charged before the match starts. */
export function hostInvitations(server: Server): void {
  const { accounts, sockets, chance } = server;
  const searches = server.use(matchmaking);
  const orders = server.use(dispatch);
  const { admit, tariffs } = server.use(fees);
  const { statusOf } = server.use(presence);
  const { venues, isFree, requireFree } = server.use(seating);
  const { config } = server.use(startup);
  const { hasLeft } = server.use(hostTables);
  const byGuest = new Map<Account, Invitation>();

  // Marks a guest as busy while an invitation waits. Starting a new one names this venue to the
  // check for being free, so that the guest's own wait does not block its replacement.
  const waiting: Venue = { binds: (account) => (byGuest.has(account) ? 'You are searching for a match.' : undefined) };
  venues.push(waiting);
  // Read at each use, so it follows the current configuration; a missing price counts as 0.
  tariffs.set(GameMatchingType.Crush, () => diamonds(Number(config.crushCfgInfo?.inviteDiamond ?? 0)));

  const canPlay = (host: Account) => statusOf(host) === OnlineStatus.InHall && isFree(host);
  // The same guest does not count, which lets them invite the same host again.
  const isAskedByAnother = (host: Account, guest: Account) =>
    [...byGuest.values()].some((other) => other.host === host && other.guest !== guest);

  // Does nothing for a guest without an invitation, so the ways to an end may call it twice.
  function cancel(guest: Account): void {
    byGuest.get(guest)?.withdraw();
    byGuest.delete(guest);
  }

  function fail({ guest }: Invitation, reason: string): void {
    cancel(guest);
    searches.giveUp({ account: guest }, reason);
  }

  /** Either may have gone, or the diamonds been spent, while she thought it over. */
  function seat(invitation: Invitation): void {
    const { guest, host, entranceId } = invitation;
    // Comes first, so that the timers stop and the waiting venue no longer binds the guest when
    // the match starts.
    cancel(guest);
    try {
      if (!canPlay(host) || !sockets.isOnline(guest)) refuse(UNAVAILABLE);
      searches.startAndTell({ entranceId, players: [guest, host], hostId: host.userId });
    } catch (error) {
      // Only a refusal is an outcome to tell the guest; other errors go on to the caller.
      if (!(error instanceof Refusal)) throw error;
      fail(invitation, error.message);
      // A person accepts through a request of her own, which has to fail too. A house host answers
      // from a timer, where nobody waits for a reply.
      if (!host.robot) refuse('This invitation has expired.');
    }
  }

  function answered(invitation: Invitation, accepted: boolean): void {
    if (accepted) seat(invitation);
    else fail(invitation, 'The host has declined your invitation.');
  }

  function askHouse(invitation: Invitation): () => void {
    const accepts = invitation.host.nickname !== ALWAYS_DECLINES;
    return server.after(chance.between(...HOUSE_ANSWERS_MS), () => answered(invitation, accepts));
  }

  function askPerson(invitation: Invitation): () => void {
    const { guest, host, entranceId } = invitation;
    // A delay of 0 lets `start` store the withdrawal first, and the guest's request is answered
    // before the failure arrives.
    if (hasLeft(host, guest)) return server.after(0, () => fail(invitation, UNAVAILABLE));
    const order = { entranceId, fromUserId: guest.userId };
    const takeBack = orders.put(host, { ...order, answered: (accepted) => answered(invitation, accepted) });
    const stopWaiting = server.after(PATIENCE_MS, () => fail(invitation, 'The host did not answer.'));
    // Both must end together: an answer stops the timeout, and a timeout takes back the order.
    return () => {
      takeBack();
      stopWaiting();
    };
  }

  /** A guest's new invitation replaces the one that still waits. */
  function start(guest: Account, entranceId: string, hostId: string): void {
    const entrance = rowOf(ENTRANCES, entranceId);
    if (!entrance?.Open || entrance.gameType !== GameMatchingType.Crush) refuse('This table is not open.');
    const host = accounts.find(hostId);
    if (!host?.host || host === guest || !canPlay(host) || isAskedByAnother(host, guest)) refuse(UNAVAILABLE);
    // All checks precede the cancel below, so a refused request leaves the earlier invitation
    // waiting.
    requireFree(guest, waiting);
    admit(guest, entrance);
    cancel(guest);
    // The empty withdrawal is filled in below, because asking the host needs the invitation before
    // it can return the way to call it off.
    const invitation: Invitation = { guest, host, entranceId, withdraw() {} };
    byGuest.set(guest, invitation);
    invitation.withdraw = host.robot ? askHouse(invitation) : askPerson(invitation);
  }

  searches.direct = { start, cancel };
  accounts.removed.on(cancel);
}
