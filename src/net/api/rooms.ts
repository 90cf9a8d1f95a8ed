import { id, list, number, partial, record, type Shaped, text } from '@/model/wire/shapes';
import { type Empty, type Id, type Stamped, takes } from './common';
import { PlayerSummary } from './friends';

export const RoomRecord = record({
  roomId: text,
  entranceId: text,
  playNo: text,
  gameStatus: number,
  playerList: list(record({ userId: id })),
});
export type RoomRecord = Shaped<typeof RoomRecord>;

export interface RoomSearch extends Stamped {
  entranceFees: number[];
  gameModes: number[];
  gameType: number;
  manualOperation: boolean | number;
}

/** Private and VIP rooms. */
export const roomsApi = {
  '/game/room/close': takes<{ roomId: Id }>(),
  '/seat/room/info': takes<Stamped & { roomId: Id }>().gives(RoomRecord),
  '/seat/leave': takes<{ userId: Id; roomId: Id }>(),
  '/game/room/create': takes<{ entranceId: Id; gameMode: number; gameType: number; imGroupId: string }>(),
  '/seat/join': takes<Stamped & { roomId: Id; joinType: number }>().gives(record({ roomId: text, entranceId: text })),
  '/seat/ready': takes<{ roomId: Id }>(),
  '/seat/cancel/ready': takes<{ roomId: Id }>(),
  '/seat/game/start': takes<{ roomId: Id }>(),
  '/game/room/random': takes<Empty>(),
  '/game/room/invitePlay': takes<Stamped & { invitedUserId: Id }>().gives(record({ roomId: text })),
  '/game/room/search': takes<RoomSearch>(),
  '/game/listRecUserInfo': takes<Stamped>().gives(
    partial({ recentPlayers: list(PlayerSummary), recPlayers: list(PlayerSummary) }),
  ),
  '/seat/kickOut': takes<{ kickUserId: Id; roomId: Id }>(),
};
