/*
 * Turns tournaments into chat cards and carries invitations from one user to another. Cards and
 * personal invitations are given only while the tournament takes players; sharing and inviting
 * must also pass mayInvite, while opening a card needs just its code. A person who is invited gets
 * a message and still has to join, whereas a robot of the cast is enrolled after a short delay.
 */
import { MsgId } from '@/model/wire/ludo';
import type { Server } from '../core/Server';
import { failure, SUCCESS } from '../core/Sockets';
import { SECOND } from '../core/time';
import { chatCards } from '../features/chat/chatCards';
import { inviterOf } from '../features/profiles';
import { isOfTheCast } from '../features/robots';
import { house } from './house';
import { cardOf } from './records';
import { register } from './register';
import { mayInvite, type Tournament, takesPlayers } from './Tournament';

const ROBOT_ACCEPTS_MS = 2 * SECOND;
const NOT_RECRUITING = 'This tournament takes no more players.';

/** Invitations, in person and as chat cards. Anyone may share a public room: the lobby does so before joining. */
export function tournamentInvitations(server: Server) {
  const { accounts, sockets, chance } = server;
  const book = server.use(register);
  const { restock, hosted } = server.use(house);

  const cardIfOpen = (tournament: Tournament | undefined) =>
    tournament && takesPlayers(tournament) ? cardOf(tournament) : undefined;

  server.use(chatCards).tournaments = {
    shared(sender, playNo) {
      const tournament = book.withPlayNo(playNo);
      return tournament && mayInvite(tournament, sender.userId) ? cardIfOpen(tournament) : undefined;
    },
    open: (code) => cardIfOpen(book.withCode(code)),
    anyOfHouse() {
      restock();
      return cardOf(chance.pick(hosted().filter(takesPlayers)));
    },
  };

  sockets.on(MsgId.TourInviteGame, (inviter, { invitedUserId, tourRoomId }) => {
    const tournament = book.withCode(tourRoomId);
    const invited = accounts.find(invitedUserId);
    // An unknown code, a full room and a private one closed to the inviter get the same answer, so
    // the reply does not tell which it was.
    if (!tournament || !takesPlayers(tournament) || !mayInvite(tournament, inviter.userId)) {
      sockets.push(inviter, MsgId.TourInviteGame, failure(inviter, NOT_RECRUITING));
      return;
    }
    if (!invited || invited === inviter) return;
    // A function and not a value, since the robot's answer comes two seconds later, when the last
    // seat may be gone. The enrolment checks neither seats nor duplicates.
    const hasPlace = () => takesPlayers(tournament) && !tournament.players.includes(invited.userId);
    if (isOfTheCast(invited)) server.after(ROBOT_ACCEPTS_MS, () => hasPlace() && book.enrol(tournament, invited));
    else if (hasPlace())
      sockets.push(invited, MsgId.InviteTourNotify, {
        ...SUCCESS,
        ...inviterOf(inviter),
        tournamentId: String(tournament.kind.id),
        tourRoomId: tournament.code,
      });
  });
}
