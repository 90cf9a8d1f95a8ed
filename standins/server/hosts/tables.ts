import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { gifts } from '../features/gifts';
import { seating } from '../features/seating';
import type { Match } from '../match/Match';
import { matches } from '../match/matches';

/** Ten coffees, which one of the hosts' phrases asks for. */
const WISH = { giftId: '100003', targetGiftNum: 10 };
const NO_REMATCH = 0;

/** What only a match with a host has: her wish, and the news that the other player has left its result. */
export function hostTables(server: Server) {
  const tables = server.use(matches);
  const granted = new WeakMap<Match, number>();
  /** The finished match at whose result a player still is. */
  const lingering = new Map<Account, Match>();

  const wishOf = (match: Match) => ({
    anchorId: Number(match.hostId),
    wishlist: [{ ...WISH, giftNum: granted.get(match) ?? 0 }],
  });

  tables.started.on((match) => {
    for (const { account } of match.seats) lingering.delete(account);
    if (match.hostId) match.entered.on((seat) => match.tell(seat, MsgId.AnchorWishlistNotify, wishOf(match)));
  });

  server.use(gifts).sent.on(({ sender, receiver, giftId, giftNum, battleId = '' }) => {
    const match = tables.all.get(battleId);
    if (!match?.running || !match.seatOf(sender) || receiver.userId !== match.hostId || giftId !== WISH.giftId) return;
    granted.set(match, (granted.get(match) ?? 0) + giftNum);
    match.tellAll(MsgId.AnchorWishlistNotify, wishOf(match));
  });

  tables.ended.on((match) => {
    if (match.hostId) for (const { account } of match.people) lingering.set(account, match);
  });

  function leave(account: Account): void {
    const match = lingering.get(account);
    if (!match) return;
    lingering.delete(account);
    const others = match.seats.filter((seat) => lingering.get(seat.account) === match);
    match.tell(others, MsgId.RematchActionNotify, { userId: account.userId, action: NO_REMATCH, roomId: match.roomId });
  }

  server.use(seating).venues.push({ binds: () => undefined, leave });

  // A guest who has closed the game at a result comes back to the hall, where every host can be asked anew.
  server.sockets.offline.on((account) => {
    if (lingering.get(account)?.hostId !== account.userId) lingering.delete(account);
  });

  /** Whether a person who plays as a host has left the result at which this guest still is. */
  function hasLeft(host: Account, guest: Account): boolean {
    const match = lingering.get(guest);
    return match?.hostId === host.userId && lingering.get(host) !== match;
  }

  return { hasLeft };
}
