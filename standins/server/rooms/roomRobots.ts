import { VoiceStatus } from '@/model/EnumLocator';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { SECOND } from '../core/time';
import { company } from '../features/company';
import { isOfTheCast } from '../features/robots';
import { matches } from '../match/matches';
import { matchmaking } from '../match/matchmaking';
import { Talk } from '../match/tableTalk';
import type { Room } from './Room';
import { roomMatches } from './roomMatches';
import { rooms } from './rooms';
import { roomTalk } from './roomTalk';

const WAIT_MS = {
  ready: 1.5 * SECOND,
  rest: 20 * SECOND,
  invited: 2 * SECOND,
  passerBy: 6 * SECOND,
  countdown: 10 * SECOND,
};
const SMALL_TALK_MS = 12 * SECOND;
const USES_MICROPHONE = 0.25;
const LINES = [
  [Talk.Text, 'Hi 👋'],
  [Talk.Text, 'Let’s play!'],
  [Talk.Emoji, 'emj-happy'],
  [Talk.Emoji, 'emj-like'],
] as const;

/** How robots behave in rooms: they come when asked or when a room is open to all, get ready, start, and talk. */
export function roomRobots(server: Server) {
  const { chance } = server;
  const { isOpen, placeOf, seat, setReady, changed } = server.use(rooms);
  const { start } = server.use(roomMatches);
  const { say, setVoice } = server.use(roomTalk);
  const { freeRobots } = server.use(matchmaking);
  const { isPlaying } = server.use(matches);
  /** Private rooms that were shared to the public channel. */
  const advertised = new WeakSet<Room>();
  /** Robots that a test keeps from getting ready. */
  const dawdlers = new Set<Account>();
  const nextSteps = new WeakMap<Room, () => void>();

  const wantsCompany = (room: Room) =>
    (room.isVip || advertised.has(room)) && room.people.some(({ account }) => !account.leftAlone);

  /** People open a room for friends, and invite them from it. Who shares it with everyone wants anyone. */
  const awaitsFriends = (room: Room) =>
    !room.owner.robot && !advertised.has(room) && server.uptime() < Math.max(room.friendsUntil, room.choosingUntil);

  /** One who is not in the room yet. */
  function strangerTo({ members }: Room): Account | undefined {
    const seated = members.map(({ account }) => account);
    return freeRobots(seated.length + 1, seated).find((robot) => !seated.includes(robot));
  }

  /** Whether there was a seat to take. */
  function come(room: Room, robot = strangerTo(room)): boolean {
    const comes = robot !== undefined && isOpen(room) && room.isJoinable;
    if (comes) seat(room, robot);
    return comes;
  }

  /** A room has one step ahead of it at a time. Each step changes the room, which plans the next. */
  function plan(room: Room): void {
    const next = (ms: number, step: () => void) =>
      nextSteps.set(
        room,
        server.after(ms, () => isOpen(room) && !room.isPlaying && step()),
      );
    nextSteps.get(room)?.();
    const unready = room.robots.find(({ account, ready }) => !ready && !dawdlers.has(account));
    // The host of a friend's room leaves time after a match, in which a guest can back out.
    const rests = room.lastMatch !== undefined && unready?.account === room.owner;
    if (unready) next(rests ? WAIT_MS.rest : WAIT_MS.ready, () => setReady(room, unready, true));
    else if (room.isJoinable && wantsCompany(room))
      next(WAIT_MS.passerBy, () => (awaitsFriends(room) ? plan(room) : come(room)));
    else if (room.owner.robot && room.canStart && room.people.length > 0) next(WAIT_MS.countdown, () => start(room));
  }

  changed.on(plan);

  server.use(company).nowAndThen(SMALL_TALK_MS, (person) => {
    const room = placeOf(person)?.room;
    if (!room || room.match || room.robots.length === 0) return;
    const robot = chance.pick(room.robots);
    const [kind, content] = chance.pick<(typeof LINES)[number]>(LINES);
    const switched = robot.voice === VoiceStatus.OPEN ? VoiceStatus.CLOSE : VoiceStatus.OPEN;
    if (chance.happens(USES_MICROPHONE)) setVoice(room, robot, switched);
    else say(room, robot, kind, new TextEncoder().encode(content));
  });

  function advertise(room: Room): void {
    if (advertised.has(room)) return;
    advertised.add(room);
    if (room.isJoinable) plan(room);
  }

  /** Whoever is asked comes, or else `declines`. */
  function answerInvitation(room: Room, robot: Account, declines: () => void): void {
    server.after(WAIT_MS.invited, () => {
      if (room.memberOf(robot)) return;
      const isFree = isOfTheCast(robot) && !isPlaying(robot);
      if (!isFree || !come(room, robot)) declines();
    });
  }

  return { advertise, answerInvitation, strangerTo, dawdlers };
}
