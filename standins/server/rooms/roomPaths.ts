/*
 * Answers what players ask of a room over the API: creating, viewing, joining, leaving, getting
 * ready, starting and removing others. Each route resolves the room from its code, checks the
 * caller's standing and then hands the change to the rooms or room matches feature. Refusals end
 * the request, so the checks stand before the change they guard.
 */
import { GameMatchingType } from '@/model/EnumLocator';
import { ENTRANCES, rowOf } from '@/model/tables/shipped';
import type { Account } from '../core/Accounts';
import { id, typed } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { SECOND } from '../core/time';
import { codes } from '../features/codes';
import { seating } from '../features/seating';
import { fees } from '../match/fees';
import { isInMatch, type Room } from './Room';
import { roomMatches } from './roomMatches';
import { rooms } from './rooms';

/** Blitz for two. */
export const DUEL = '40001';
/** A little short of the clients' ten seconds, which they count in frames. */
const UNREADY_MS = 9.5 * SECOND;

/** What a player may ask of a room. */
export function roomPaths(server: Server): void {
  const { api, accounts, wallet } = server;
  const { all, get, open, seat, putOut, setReady, venue } = server.use(rooms);
  const { start } = server.use(roomMatches);
  const { requireFree } = server.use(seating);
  const { admit } = server.use(fees);
  const looked = server.use(codes);

  const find = (account: Account, code: string) => looked(account, all.get(code)) ?? get(code);

  function seatedIn(code: string, account: Account) {
    const room = find(account, code);
    // Membership is looked up on each request, since the caller may have been put out since their
    // screen last heard from the room.
    return { room, member: room.memberOf(account) ?? refuse('You are no longer in this room.') };
  }

  // The room is opened last, so a refusal at any check leaves no empty room behind. The owner is
  // not seated here.
  function create(owner: Account, entranceId: string) {
    const entrance = rowOf(ENTRANCES, entranceId) ?? refuse('This table is not open.');
    const isBarred = entrance.gameType === GameMatchingType.VIP && wallet.vipTypeOf(owner) === 0;
    if (isBarred) refuse('Only VIP members can host this room.');
    requireFree(owner, venue);
    admit(owner, entrance);
    return { roomId: open(owner, entranceId).roomId };
  }

  api.route('/game/room/create', { entranceId: id }, ({ account, body }) => create(account, body.entranceId));

  api.route('/game/room/invitePlay', { invitedUserId: id }, ({ account, body }) => {
    const partner = accounts.get(body.invitedUserId);
    // An invitation counts only while the room can be joined and the partner still sits in it.
    // Otherwise the caller gets a new duel room of their own.
    const awaits = (room: Room) => room.isJoinable && room.invited.has(account) && room.memberOf(partner);
    const { roomId } = [...all.values()].find(awaits) ?? create(account, DUEL);
    return { roomId };
  });

  // The caller is passed as the viewer, so someone in the match gets the running battle's id and
  // anyone else the next one.
  api.route('/seat/room/info', { roomId: typed }, ({ account, body }) => find(account, body.roomId).recordFor(account));

  api.route('/seat/join', { roomId: typed }, ({ account, body }) => {
    const room = find(account, body.roomId);
    seat(room, account);
    return { roomId: room.roomId, entranceId: room.entranceId };
  });

  api.route('/seat/leave', { roomId: typed }, ({ account, body }) => {
    const member = find(account, body.roomId).memberOf(account);
    // Only members still in the match are held back; someone on the result page may leave.
    if (member && isInMatch(member)) refuse('Finish the match first.');
    venue.leave?.(account, body.roomId);
  });

  for (const [path, ready] of [['/seat/ready', true] as const, ['/seat/cancel/ready', false] as const]) {
    api.route(path, { roomId: typed }, ({ account, body }) => {
      const { room, member } = seatedIn(body.roomId, account);
      // A request during the match is ignored without an error, so it cannot mark a player ready
      // for the next battle.
      if (!isInMatch(member)) setReady(room, member, ready);
    });
  }

  api.route('/seat/game/start', { roomId: typed }, ({ account, body }) => {
    const { room } = seatedIn(body.roomId, account);
    if (room.owner !== account) refuse('Only the room’s owner can start.');
    // Only ownership is checked here; `start` itself looks at the ready states, the free seats and
    // the stakes.
    start(room);
  });

  // Every device posts this when its countdown ends, so most of these come late or are refused.
  api.route('/seat/kickOut', { roomId: typed, kickUserId: id }, ({ account, body }) => {
    const { room } = seatedIn(body.roomId, account);
    const target = room.memberOf(accounts.get(body.kickUserId));
    // Several devices may ask for the same removal, so a target who has already gone is no error.
    if (!target) return;
    const waitedMs = server.uptime() - room.changedAt;
    // The countdown matters only in a full room. If the seats last changed at 20 s, an unready
    // player is overdue from 29.5 s.
    const isOverdue = !target.ready && room.freeSeat === undefined && waitedMs >= UNREADY_MS;
    // A person still reading the result is left to `watchReaders` in the room matches. A robot has
    // nothing to read and can be removed.
    const isReading = target.at === 'result' && !target.account.robot;
    const isSafe = room.match || target.account === room.owner || isReading;
    // The exemptions come first and bind the owner too. Beyond them, any member may remove an
    // overdue player, but only the owner may remove one who is not.
    if (isSafe || !(isOverdue || account === room.owner)) refuse('This player cannot be removed now.');
    putOut(
      room,
      target,
      isOverdue ? 'You were removed for not getting ready.' : 'The owner asked you to leave the room.',
    );
  });
}
