import { type EnterRoomReq, MsgId } from '@/model/wire/ludo';
import type { UserRoomInfo } from '@/net/api/match';
import type { Account } from '../core/Accounts';
import { id, optional } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { failure } from '../core/Sockets';

/** A kind of place where a player can sit: a search, a match, a room, a tournament. */
export interface Venue {
  /** The refusal that the player meets elsewhere while bound to this venue; nothing when free to go. */
  binds(account: Account): string | undefined;
  /** What the player needs to find the way back here; nothing when not seated. */
  whereIs?(account: Account): UserRoomInfo | undefined;
  /** Everybody who sits here with the player. */
  fellowsOf?(account: Account): readonly Account[];
  /** Answers an `EnterRoom` and returns true, when it names a place of this venue. */
  enter?(account: Account, request: EnterRoomReq): boolean;
  /** Like `enter`, for a place that has closed. Asked only when no venue took the request. */
  revisit?(account: Account, request: EnterRoomReq): boolean;
  /** The player gives up any seat in this room. */
  leave?(account: Account, roomId: string | undefined): void;
}

/** The questions that every venue is asked alike. Where venues differ, the one added first is right. */
export function seating({ api, sockets }: Server) {
  const venues: Venue[] = [];

  const whereIs = (account: Account): UserRoomInfo =>
    Object.assign({ gameStatus: 0 }, ...venues.map((venue) => venue.whereIs?.(account)).reverse());

  const fellowsOf = (account: Account) => venues.flatMap((venue) => venue.fellowsOf?.(account) ?? []);

  const bondOf = (account: Account, except?: Venue) =>
    venues.map((venue) => (venue === except ? undefined : venue.binds(account))).find(Boolean);

  /** In no search, match, room or tournament. A venue that moves its own players about names itself as `except`. */
  const isFree = (account: Account, except?: Venue) => bondOf(account, except) === undefined;

  /** Refuses the request unless the player is free. */
  function requireFree(account: Account, except?: Venue): void {
    const bond = bondOf(account, except);
    if (bond) refuse(bond);
  }

  api.route('/seat/userRoomInfo', {}, ({ account }) => whereIs(account));

  api.route('/game/room/leave', { roomId: optional(id) }, ({ account, body }) => {
    for (const venue of venues) venue.leave?.(account, body.roomId);
  });

  sockets.on(MsgId.EnterRoom, (account, request) => {
    if (venues.some((venue) => venue.enter?.(account, request))) return;
    if (venues.some((venue) => venue.revisit?.(account, request))) return;
    sockets.push(account, MsgId.EnterRoom, { ...failure(account, 'This match is no longer open.'), battleId: '' });
  });

  return { venues, whereIs, fellowsOf, isFree, requireFree };
}
