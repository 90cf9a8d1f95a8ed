import { GameMatchingType } from '@/model/EnumLocator';
import { ENTRANCES, rowOf } from '@/model/tables/shipped';
import { GameStatus, MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { refuse, worded } from '../core/Refusal';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { MINUTE } from '../core/time';
import { seating, type Venue } from '../features/seating';
import { fees } from '../match/fees';
import { matches } from '../match/matches';
import { firstVoiceOf, voicePriceOf } from '../shop/privileges';
import { isInMatch, type Member, Room } from './Room';

/** The chat's invitation cards tell these apart. */
export enum RoomRefusal {
  Closed = 40004,
  Playing = 40005,
  Full = 40011,
}

export const CLOSED = 'This room does not exist, or has closed.';
const LOST_SEAT = 'You are no longer in this room.';
const CODE_DIGITS: Record<number, number> = { [GameMatchingType.VIP]: 5, [GameMatchingType.Privacy]: 6 };
const UNJOINED_MS = 2 * MINUTE;
const OFFLINE_MS = MINUTE;
/** How "/seat/userRoomInfo" calls a room that waits. */
const IN_ROOM = -1;

/** All private and VIP rooms, and who sits where. A person has one seat at most; a robot may have several. */
export function rooms(server: Server) {
  const { accounts, sockets, chance } = server;
  const { venues, requireFree } = server.use(seating);
  const { admit } = server.use(fees);
  const tables = server.use(matches);
  const all = new Map<string, Room>();
  /** After each change of a waiting room's seats or ready states. */
  const changed = new Signal<[room: Room]>();
  /** Whether the player's screen may still show a room. It is saved, because a restart forgets the rooms. */
  const beliefOf = accounts.state('room', () => ({ seated: false }));

  const get = (roomId: string) => all.get(roomId) ?? refuse(CLOSED, RoomRefusal.Closed);
  const isOpen = (room: Room) => all.get(room.roomId) === room;

  function placeOf(person: Account): { room: Room; member: Member } | undefined {
    for (const room of person.robot ? [] : all.values()) {
      const member = room.memberOf(person);
      if (member) return { room, member };
    }
    return undefined;
  }

  /** A code never begins with 0, because the chat posts it as a number. */
  function newCode(digits: number): string {
    const code = String(chance.between(10 ** (digits - 1), 10 ** digits - 1));
    return all.has(code) ? newCode(digits) : code;
  }

  /** Seats nobody, not even the owner. */
  function open(owner: Account, entranceId: string): Room {
    const entrance = rowOf(ENTRANCES, entranceId);
    const digits = entrance?.Open ? CODE_DIGITS[entrance.gameType] : undefined;
    if (!entrance || !digits) return refuse('This table is not open.');
    const room = new Room(sockets, newCode(digits), entranceId, entrance, owner, tables.newBattleId());
    room.friendsUntil = server.uptime() + MINUTE;
    all.set(room.roomId, room);
    server.after(UNJOINED_MS, () => closeIfDeserted(room));
    return room;
  }

  function close(room: Room): void {
    if (isOpen(room)) all.delete(room.roomId);
    for (const { account } of room.people) tellPutOut(account, CLOSED);
    room.members = [];
  }

  function closeIfDeserted(room: Room): void {
    if (!room.house && room.people.length === 0) close(room);
  }

  /** Each push restarts the clients' countdowns, so this is for real changes only. */
  function announce(room: Room, tell = () => room.tellSeats()): void {
    if (!isOpen(room)) return;
    room.changedAt = server.uptime();
    tell();
    changed.emit(room);
  }

  /** Sitting down twice is sitting down once. */
  function seat(room: Room, account: Account): void {
    if (room.isPlaying) refuse('This room’s match has already begun.', RoomRefusal.Playing);
    if (room.memberOf(account)) return;
    const sitNo = (room.isJoinable ? room.freeSeat : undefined) ?? refuse('The room is full.', RoomRefusal.Full);
    if (!account.robot) {
      requireFree(account, venue);
      admit(account, room.entrance);
      leave(account);
      beliefOf(account).seated = true;
    }
    room.add(account, sitNo, firstVoiceOf(server.wallet, account));
    announce(room);
  }

  function unseat(room: Room, { account }: Member): void {
    const { owner } = room;
    room.members = room.members.filter((member) => member.account !== account);
    const heir = room.people[0] ?? room.members[0];
    if (owner === account && heir) {
      room.owner = heir.account;
      // They were ready for a game with those who were there. An owner has no "Cancel", and begins by a tap.
      heir.ready = false;
    }
    // A robot that has asked the player in waits a while for their return, as a friend would.
    if (owner.robot) server.after(UNJOINED_MS, () => closeIfDeserted(room));
    else closeIfDeserted(room);
    announce(room);
  }

  function leave(person: Account): void {
    const place = placeOf(person);
    beliefOf(person).seated = false;
    if (place) unseat(place.room, place.member);
  }

  /** One who is offline hears of it at the next login. */
  function tellPutOut(person: Account, reason: string): void {
    if (sockets.isOnline(person)) beliefOf(person).seated = false;
    sockets.push(person, MsgId.KickedOutRoomNotify, { tips: worded(reason, person.language) });
  }

  function putOut(room: Room, member: Member, reason = LOST_SEAT): void {
    unseat(room, member);
    if (!member.account.robot) tellPutOut(member.account, reason);
  }

  function setReady(room: Room, member: Member, ready: boolean): void {
    if (member.ready === ready) return;
    member.ready = ready;
    announce(room, () => room.tellReadiness());
  }

  const venue: Venue = {
    binds: (account) => (placeOf(account) ? 'You are already in a room.' : undefined),
    fellowsOf: (person) => placeOf(person)?.room.members.map(({ account }) => account) ?? [],
    whereIs(account) {
      const { room, member } = placeOf(account) ?? {};
      if (!room || !member || isInMatch(member)) return undefined;
      const { roomId, entranceId, playNo, lastMatch } = room;
      const seat = member.lostResult ? lastMatch?.seatOf(account) : undefined;
      if (!lastMatch || !seat || seat.left) return { roomId, entranceId, playNo, gameStatus: IN_ROOM };
      // A client that started anew reaches its result through the match screen, which must be told the whole table.
      seat.toldResult = false;
      return { roomId, entranceId, playNo: lastMatch.battleId, gameStatus: GameStatus.GAMING };
    },
    enter(account, { battleId, gRoomId }) {
      const { room, member } = placeOf(account) ?? {};
      if (!room || !member || isInMatch(member) || room.roomId !== gRoomId) return false;
      member.lostResult = false;
      // The match screen under a result asks again after a socket login, and must get that result.
      if (member.at === 'result' && battleId === room.lastMatch?.battleId) return false;
      if (member.at === 'result') room.changedAt = server.uptime();
      room.welcome(member, voicePriceOf(server.wallet, member.account));
      return true;
    },
    leave(account, roomId) {
      // A late leave, such as that of a kicked player, must not cost a seat that was taken since.
      if (roomId === undefined || roomId === placeOf(account)?.room.roomId) leave(account);
    },
  };
  venues.push(venue);

  const absences = new Map<Account, () => void>();

  /** Only the next request tells a dropped socket from a restarted game. */
  function loseResult(person: Account): void {
    const member = placeOf(person)?.member;
    if (member?.at === 'result') member.lostResult = true;
  }

  sockets.online.on(loseResult);
  sockets.offline.on(loseResult);

  sockets.offline.on((person) => {
    const free = () => {
      const place = placeOf(person);
      if (place && !isInMatch(place.member)) putOut(place.room, place.member);
    };
    if (placeOf(person)) absences.set(person, server.after(OFFLINE_MS, free));
  });

  // The hall, which would ask where the player sits, is not always open.
  sockets.online.on((person) => {
    absences.get(person)?.();
    absences.delete(person);
    const place = placeOf(person);
    if (!place && beliefOf(person).seated) tellPutOut(person, LOST_SEAT);
    if (!place || place.member.at === 'match' || place.member.at === 'result') return;
    if (place.member.at === 'called') sockets.push(person, MsgId.GameStatusNotify, { status: 'GAMING' });
    else place.room.welcome(place.member, voicePriceOf(server.wallet, person));
  });

  sockets.on(MsgId.GameRoomPlayerData, (account) => {
    const place = placeOf(account);
    if (place && !isInMatch(place.member)) place.room.tellSeats([place.member]);
  });

  accounts.removed.on(leave);

  return { all, get, isOpen, placeOf, open, close, seat, leave, putOut, setReady, announce, changed, venue };
}
