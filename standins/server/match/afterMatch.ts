/*
 * Serves the requests that come once a match has been paid out. Likes, rematch wishes and the
 * bonus all look up the asker's seat through `finishedPlaceOf`, which finds nothing until that
 * seat has its paid result line. Likes and the claimed bonus are recorded on the seat itself, so
 * repeats have no effect. Robots give their likes on a timer started by the match's end.
 */
import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { id, oneOf } from '../core/checks';
import { refuse } from '../core/Refusal';
import { gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { SECOND } from '../core/time';
import { AdClass, claims } from '../features/claims';
import type { Match } from './Match';
import { matches } from './matches';
import type { Seat } from './Seat';

/** What the result page's button promises. */
const BONUS = 500;
const ROBOTS_LIKE = { chance: 0.5, fromMs: 11 * SECOND, toMs: 16 * SECOND };

/** What the result page offers: likes, the wish for a rematch, and a bonus for watching an advertisement. */
export function afterMatch(server: Server): void {
  const { chance } = server;
  const tables = server.use(matches);

  function finishedPlaceOf(account: Account, battleId = '') {
    const match = tables.all.get(battleId);
    const seat = match?.seatOf(account);
    return match && seat?.paidBy ? { match, seat } : undefined;
  }

  /** Everyone counts a like when it comes back from the server, its giver included. */
  function like(match: Match, giver: Seat, liked: Seat | undefined): void {
    // A giver counts once for each seat, and a robot that chose nobody ends here too.
    if (!liked || liked.likedBy.has(giver)) return;
    liked.likedBy.add(giver);
    const present = match.seats.filter(({ account }) => !tables.placeOf(account));
    match.tell(present, MsgId.SettleLikeNotify, { likedUserId: liked.userId });
  }

  // An unknown match or player is passed over in silence here, whereas the rematch and bonus
  // requests are refused.
  server.sockets.on(MsgId.SettleLikeUser, (account, { battleId, likedUserId }) => {
    const place = finishedPlaceOf(account, battleId);
    const liked = place?.match.seats.find(({ userId }) => userId === likedUserId);
    if (place) like(place.match, place.seat, liked);
  });

  server.api.route('/game/handleRematch', { action: oneOf(0, 1), playNo: id }, ({ account, body }) => {
    const { match, seat } = finishedPlaceOf(account, body.playNo) ?? refuse('This match is no longer open.');
    // The wish is only passed on to the other seats; nothing is stored.
    match.tellOthers(seat, MsgId.RematchActionNotify, {
      userId: seat.userId,
      action: body.action,
      roomId: match.roomId,
    });
  });

  tables.ended.on((match) => {
    for (const robot of match.seats.filter(({ account }) => account.robot && !match.quiet)) {
      // Each person in seat order has an even chance, and the first hit ends the search. With two
      // people that makes 50% for the first, 25% for the second and 25% for no like.
      const liked = match.people.find(() => chance.happens(ROBOTS_LIKE.chance));
      server.after(chance.between(ROBOTS_LIKE.fromMs, ROBOTS_LIKE.toMs), () => like(match, robot, liked));
    }
  });

  server.use(claims).ads.set(AdClass.MatchBonus, (account, { playNo }) => {
    const { seat } = finishedPlaceOf(account, playNo) ?? refuse('This match has no bonus.');
    if (seat.tookBonus || seat.gaveUp) refuse('This bonus is no longer available.');
    // Set before the grant, so that a second claim for this seat is refused.
    seat.tookBonus = true;
    return { rewards: server.wallet.grant(account, gold(BONUS)) };
  });
}
