import { MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { refuse } from '../core/Refusal';
import { gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { MINUTE } from '../core/time';
import type { Match } from '../match/Match';
import { matches } from '../match/matches';
import { voiceNoticeOf } from '../match/tableTalk';
import type { Room } from './Room';
import { rooms } from './rooms';

/** The result pages lead back by themselves within half of this. */
const READING_MS = MINUTE;

/** From a room into its match, and back. */
export function roomMatches(server: Server) {
  const { sockets, wallet } = server;
  const tables = server.use(matches);
  const { all, placeOf, leave, putOut, announce } = server.use(rooms);

  const roomOf = (match: Match) => [...all.values()].find((room) => room.match === match);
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
    room.match = tables.start({ entranceId, players, seats, roomId, battleId, ownerId: owner.userId });
    for (const seat of room.match.seats) seat.voice = room.memberOf(seat.account)?.voice ?? seat.voice;
    for (const member of members) member.ready = false;
    sockets.push(players, MsgId.GameStatusNotify, { status: 'GAMING' });
  }

  // The match has answered by now. Without this push its screen would never join the voice channel.
  sockets.on(MsgId.EnterRoom, (account) => {
    const { room, member } = placeOf(account) ?? {};
    const seat = room?.match?.seatOf(account);
    if (!room?.match || !member || !seat || seat.left) return;
    member.at = 'match';
    room.match.tell(seat, MsgId.PlayerImStatusNotify, voiceNoticeOf(seat, room.match.seats));
  });

  tables.settling.on((match, outcomes) => {
    const room = roomOf(match);
    if (!room) return;
    for (const { seat, row } of outcomes) {
      const member = room.memberOf(seat.account);
      // Home first, and gone while the others play on.
      if (member && match.stage !== 'over') Object.assign(member, { voice: seat.voice, at: 'result' });
      // Who waits in the room already is judged at its next start.
      const waits = match.stage === 'over' && seat.left;
      if (member && seat.rank > 0 && (waits || canPay(room, seat.account))) continue;
      row.backToRoom = 1;
      if (placeOf(seat.account)?.room === room) leave(seat.account);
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
    Object.assign(room, { match: undefined, lastMatch: match, playNo: tables.newBattleId() });
    for (const member of room.members) {
      const seat = match.seatOf(member.account);
      if (!seat?.left) Object.assign(member, { voice: seat?.voice ?? member.voice, at: 'result' });
    }
    announce(room);
    watchReaders(room, match);
  });

  return { start, canPay };
}
