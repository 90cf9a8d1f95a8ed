/** What `SeatKeeper.sit` takes a seat by. Each is repeated until the server has answered, or nobody wants the seat. */
import { clock } from '@/engine';
import type { RequestOf } from '@/net/api/Api';
import type { Id } from '@/net/api/common';
import type { UserRoomInfo } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { stamped } from '@/net/http/ask';
import { obtain } from './insist';
import { isInRoom } from './reEntry';

export interface Seat {
  roomId: string;
  entranceId: string;
  /** A new room seats nobody, and has yet to be joined. */
  isNew?: boolean;
}

/** Rejects with the code of a refusal, of which the player has been told. */
export type Take = (isWanted: () => boolean) => Promise<Seat | undefined>;

const { CreateRoom, invitePlay, RandomJoin, SeatJoin } = Routing.apis;

export function joinRoom(roomId: string, joinType = 0): Take {
  return async (isWanted) => {
    let entranceId = '';
    let isGivenUp = false;
    const seat = await obtain(SeatJoin, stamped({ roomId, joinType }), (place) => {
      const isTaken = place.roomId === roomId;
      entranceId = place.entranceId ?? '';
      isGivenUp = !isTaken && !isWanted();
      return isTaken || isGivenUp;
    });
    return isGivenUp ? undefined : { roomId, entranceId: seat?.entranceId ?? entranceId };
  };
}

/** The server picks the room. */
export const joinAnyRoom: Take = async (isWanted) => {
  let place: UserRoomInfo = {};
  const seat = await obtain(RandomJoin, {}, (found) => {
    place = found;
    return isInRoom(found) || !isWanted();
  });
  const { roomId, entranceId = '' } = seat ?? place;
  return roomId ? { roomId, entranceId } : undefined;
};

function openRoom<P extends typeof CreateRoom | typeof invitePlay>(path: P, body: RequestOf<P>): Take {
  return async (isWanted) => {
    const room = await obtain(path, body, () => !isWanted());
    return room && { roomId: room.roomId, entranceId: '', isNew: true };
  };
}

export const createRoom = (entranceId: string, gameMode: number, gameType: number) =>
  openRoom(CreateRoom, { entranceId, gameMode, gameType, imGroupId: '' });

/** A private room for a game with one partner. */
export const createRoomWith = (partnerId: Id) => openRoom(invitePlay, { invitedUserId: partnerId, time: clock.now() });
