/*
 * Brings players into the tournament they follow and lets them out again. It tells the seating who
 * is bound to a tournament, who their fellows are and where they are, and answers the messages for
 * entering and quitting the room. All of it starts from followedBy, so someone who has stopped
 * following counts as being in no tournament.
 */
import { MsgId } from '@/model/wire/ludo';
import { RaceHttpErrCodeDefine as Code } from '@/net/api/tournament';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { failure, SUCCESS } from '../core/Sockets';
import { seating, type Venue } from '../features/seating';
import { idsOf, roomDataOf } from './records';
import { REFUSALS } from './refusals';
import { register } from './register';
import { rounds } from './rounds';
import { gamesOf, isInTheRunning } from './Tournament';

const STILL_PLAYING = 'You are still in a tournament.';

/** The way into a tournament's room, and out of it. Leaving one of its games leaves the player in the tournament. */
export function tournamentRoom(server: Server) {
  const { accounts, sockets } = server;
  const book = server.use(register);
  const { matchOf, callTo, cameBack } = server.use(rounds);
  const { venues, isFree } = server.use(seating);

  // Bound until a game is lost or the tournament closes.
  function isContender(account: Account): boolean {
    const tournament = book.followedBy(account);
    return tournament !== undefined && isInTheRunning(tournament, account.userId);
  }

  const venue: Venue = {
    binds: (account) => (isContender(account) ? STILL_PLAYING : undefined),
    fellowsOf: (account) => accounts.among(book.followedBy(account)?.players ?? []),
    whereIs(account) {
      const tournament = book.followedBy(account);
      // One who is out may have sat down elsewhere, and the client would take that seat for the tournament's.
      const isElsewhere = !matchOf(account) && !isFree(account, venue);
      return tournament && !isElsewhere ? { tournamentRoom: true, ...idsOf(tournament) } : undefined;
    },
  };
  venues.push(venue);

  sockets.on(MsgId.TourEnterRoom, (account, { battleId }) => {
    const tournament = book.followedBy(account);
    const match = matchOf(account);
    // The client may name the tournament itself or any of its games, the final included.
    const isNamed =
      tournament && (battleId === tournament.playNo || gamesOf(tournament).some((game) => game.battleId === battleId));
    if (!isNamed) {
      sockets.push(account, MsgId.TourEnterRoom, failure(account, REFUSALS[Code.USER_NOT_IN_TOURNAMENT_ROOM]));
    } else if (match) {
      // A match in progress goes before the room: the player is called back to the table.
      callTo(match, account);
    } else {
      sockets.push(account, MsgId.TourRoomDataNotify, { ...SUCCESS, ...roomDataOf(tournament, accounts) });
      cameBack(tournament, account);
    }
  });

  sockets.on(MsgId.TourRoomQuitGame, (account, { battleId }) => {
    const isOwn = book.followedBy(account)?.playNo === battleId;
    const mustStay = isOwn && isContender(account);
    // Quitting ends the following only; the player stays in the list of players. An id that is not
    // their tournament's changes nothing and still succeeds.
    if (isOwn && !mustStay) book.stopFollowing(account);
    sockets.push(account, MsgId.TourRoomQuitGame, mustStay ? failure(account, STILL_PLAYING) : SUCCESS);
  });
}
