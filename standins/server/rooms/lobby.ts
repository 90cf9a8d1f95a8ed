/*
 * Keeps a fixed set of house rooms furnished with robots and offers them beside the VIP rooms that
 * people have opened. No timer drives this: a search first retires some rooms, and any look at the
 * house's rooms then refills the gaps. `kept` runs parallel to `HOUSE`, so each replacement takes
 * its predecessor's place in the list.
 */
import { integer, list } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { SECOND } from '../core/time';
import { robots } from '../features/robots';
import { startup } from '../features/startup';
import type { Room } from './Room';
import { roomMatches } from './roomMatches';
import { rooms } from './rooms';

/** The house keeps a room at each of these, in this order. */
const HOUSE: [entranceId: string, kind: NonNullable<Room['house']>][] = [
  ['30001', 'open'],
  ['30111', 'open'],
  ['30012', 'gaming'],
  ['30102', 'open'],
  ['30011', 'open'],
  ['30113', 'fake'],
  ['30003', 'open'],
  ['30104', 'open'],
  ['30015', 'open'],
];
/**
 * As a wanted value this lets every room through the filter.
 */
const ALL = -1;
const REFRESH_SECONDS = 5;
const TURNOVER_MS = 8 * SECOND;

/** The VIP rooms on offer: those of people, then the house's. The house's change as they are looked at. */
export function lobby(server: Server) {
  const { api, chance } = server;
  const { all, isOpen, open, close, seat } = server.use(rooms);
  const { canPay } = server.use(roomMatches);
  const cast = server.use(robots);
  // Index for index with `HOUSE`; an entry stays empty until the rooms are first looked at.
  const kept: (Room | undefined)[] = [];
  let turnedOverAt = server.uptime();

  server.use(startup).config.obtainChatRoomConfig = { obtainSwitchFlag: 1, updateRoomTimeBase: REFRESH_SECONDS };

  function furnish(entranceId: string, kind: Room['house']): Room {
    const seated = [...all.values()].flatMap(({ members }) => members.map(({ account }) => account));
    // Subtracting the flags puts unseated robots first, and the stable sort keeps the shuffle
    // within each group. Robots already seated elsewhere are used only once the idle ones run out.
    const idleFirst = chance.shuffled(cast.all).sort((a, b) => +seated.includes(a) - +seated.includes(b));
    const room = open(idleFirst[0] ?? chance.pick(cast.all), entranceId);
    const size = room.entrance.entranceNum;
    // A gaming room is filled completely. The others get at least one robot and at most `size -
    // 1`, so a table for four keeps a free seat.
    for (const robot of idleFirst.slice(0, kind === 'gaming' ? size : chance.between(1, size - 1))) seat(room, robot);
    // Set after the seating, because a gaming or fake room no longer counts as joinable from here
    // on.
    room.house = kind;
    return room;
  }

  function houseRooms(): Room[] {
    return HOUSE.map(([entranceId, kind], index) => {
      const room = kept[index];
      // Reading the list is what repairs it: a missing or closed room is opened anew on the spot.
      kept[index] = room && isOpen(room) ? room : furnish(entranceId, kind);
      return kept[index];
    });
  }

  /** Robots make way for others: in a room that they fill by themselves at once, and now and then in any. */
  function turnOver(): void {
    // Rooms with a person in them or a match under way are never turned over.
    const idle = houseRooms().filter((room) => room.people.length === 0 && !room.match);
    for (const room of idle) if (room.house === 'open' && !room.isJoinable) close(room);
    // At most one random room goes per interval. After a turnover at 20 s, a search at 25 s closes
    // none and one at 28 s may. With nothing idle the clock is not reset, so the next search can
    // try at once.
    if (server.uptime() - turnedOverAt < TURNOVER_MS || idle.length === 0) return;
    turnedOverAt = server.uptime();
    close(chance.pick(idle));
  }

  const onOffer = () => [
    ...[...all.values()].filter((room) => room.isVip && !room.house && room.people.length > 0),
    ...houseRooms(),
  ];

  api.route('/game/room/search', { entranceFees: list(integer), gameModes: list(integer) }, ({ body }) => {
    // A room without a fee or mode counts as 0. An empty wanted list matches nothing.
    const passes = (wanted: number[], value = 0) => wanted.includes(ALL) || wanted.includes(value);
    // Comes before `onOffer`, which refills the closed places, so the reply lists their
    // replacements.
    turnOver();
    return onOffer()
      .filter(({ entrance }) => passes(body.entranceFees, entrance.entranceFee))
      .filter(({ entrance }) => passes(body.gameModes, entrance.gameMode))
      .map((room) => room.recordFor(undefined));
  });

  api.route('/game/room/random', {}, ({ account }) => {
    const joinable = onOffer().filter((room) => room.isJoinable);
    const affordable = joinable.filter((room) => canPay(room, account));
    // `refuse` does not return, so the pick below always has a room to choose from. The message
    // tells a lack of gold from a lack of seats.
    if (affordable.length === 0) refuse(joinable.length > 0 ? 'Not enough gold.' : 'The room is full.');
    const room = chance.pick(affordable);
    seat(room, account);
    return { roomId: room.roomId, entranceId: room.entranceId };
  });

  /** The first of the house's rooms that has a free seat; the cheapest come first. */
  const openHouseRoom = () => houseRooms().find((room) => room.isJoinable);

  return { openHouseRoom };
}
