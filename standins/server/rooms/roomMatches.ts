import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { refuse } from '../core/Refusal';
import { gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { MINUTE } from '../core/time';
import type { Match } from '../match/Match';
import { matches } from '../match/matches';
import { voiceNoticeOf } from '../match/tableTalk';
import { isInMatch, type Room } from './Room';
import { rooms } from './rooms';

/** The result pages lead back by themselves within half of this. */
const READING_MS = MINUTE;

/** From a room into its match, and back. */
export function roomMatches(server: Server) {
  const { sockets, wallet } = server;
  const tables = server.use(matches);
  const { all, placeOf, leave, putOut, announce } = server.use(rooms);

  const roomOf = (match: Match) => [...all.values()].find((room) => room.lastMatch === match);
  const canPay = ({ entrance }: Room, account: Account) =>
    account.robot || wallet.canPay(account, gold(entrance.entranceFee ?? 0));

  /** Whoever has spent the stake since sitting down is put out instead, and the others wait on. */
  function start(room: Room): void {
    if (room.match) return;
    if (!room.canStart) refuse('Not everyone is ready.');
    const short = room.members.filter(({ account }) => !canPay(room, account));
    for (const member of short) putOut(room, member, 'Not enough gold.');
    if (short.length > 0) return;

    const { members, entranceId, roomId, playNo: battleId, owner } = room;
    const players = members.map(({ account }) => account);
    const seats = members.map(({ sitNo }) => sitNo);
    const match = tables.start({ entranceId, players, seats, roomId, battleId, ownerId: owner.userId });
    for (const seat of match.seats) seat.voice = room.memberOf(seat.account)?.voice ?? seat.voice;
    for (const member of members) Object.assign(member, { ready: false, at: 'called' });
    Object.assign(room, { lastMatch: match, playNo: tables.newBattleId() });
    sockets.push(players, MsgId.GameStatusNotify, { status: 'GAMING' });
  }

  // The match has answered by now. Without this push its screen would never join the voice channel.
  sockets.on(MsgId.EnterRoom, (account) => {
    const { room, member } = placeOf(account) ?? {};
    const seat = room?.match?.seatOf(account);
    if (!room?.match || !member || !seat || !isInMatch(member)) return;
    member.at = 'match';
    room.match.tell(seat, MsgId.PlayerImStatusNotify, voiceNoticeOf(seat, room.match.seats));
  });

  tables.settling.on((match, outcomes) => {
    const room = roomOf(match);
    if (!room) return;
    for (const { seat, row } of outcomes) {
      const member = room.memberOf(seat.account);
      // Whoever was home first, and has left, is judged at the next start.
      if (member && !isInMatch(member)) continue;
      if (member && !seat.gaveUp && canPay(room, seat.account)) {
        Object.assign(member, { voice: seat.voice, at: 'result' });
        continue;
      }
      row.backToRoom = 1;
      if (member) leave(seat.account);
    }
  });

  /** Nobody can kick a reader, so one who lingers is put out here: when gone, or when a person waits in the room. */
  function watchReaders(room: Room, match: Match): void {
    server.after(READING_MS, () => {
      if (room.lastMatch !== match) return;
      const readers = room.people.filter(({ at }) => at === 'result');
      const someoneWaits = readers.length < room.people.length;
      for (const reader of readers) if (someoneWaits || !sockets.isOnline(reader.account)) putOut(room, reader);
      if (readers.length > 0) watchReaders(room, match);
    });
  }

  tables.ended.on((match) => {
    const room = roomOf(match);
    if (!room) return;
    announce(room);
    watchReaders(room, match);
  });

  return { start, canPay };
}
