/*
 * Builds room data for tests and stories in two shapes: the pushed player data, made from a short
 * seating list, and the records of the room API, made from defaults that a caller overrides.
 */
import type { GameRoomPlayerDataNotifyResp, PlayerSeatInfo } from '@/model/wire/ludo';
import type { RoomPlayer, RoomRecord } from '@/net/api/rooms';

export const MEMBER = { vipUntil: Number.MAX_SAFE_INTEGER };
export const ROBOTS = { amira: '9000001', omar: '9000002', priya: '9000003', ravi: '9000004', layla: '9000005' };

/** A player by id, with "+" for one who is ready; null for a free seat. */
export type Seating = readonly (string | null)[];

/**
 * The index in the list is the seat number, so a null still counts: [null, '7+'] gives one entry,
 * user 7 on seat 1 with readyStatus 1.
 */
export const readyStates = (seating: Seating): PlayerSeatInfo[] =>
  seating.flatMap((who, sitNo) =>
    who ? { userId: who.replace('+', ''), sitNo, readyStatus: +who.includes('+') } : [],
  );

/**
 * The three lists come from the same seats in the same order, because readers pair equipment with
 * players by position.
 */
export function playerData(ownerId: string | undefined, seating: Seating): GameRoomPlayerDataNotifyResp {
  const playerSeatInfo = readyStates(seating);
  const playerGameData = playerSeatInfo.map(({ userId, sitNo }) => ({ userId, sitNo, nickName: `P${userId}` }));
  const playerEquipInfo = playerSeatInfo.map(() => ({ avatarEquip: 106001, chessboardEquip: 104000 }));
  return { ownerId, roomPlayerGameData: { playerGameData, playerEquipInfo, playerSeatInfo } };
}

export function roomPlayer(userId: string, more: Partial<RoomPlayer> = {}): RoomPlayer {
  const looks = { nickname: `P${userId}`, avatar: '', presetAvatar: 106001, frameId: 0 };
  return { userId, ...looks, readyStatus: 0, isMaster: false, ...more };
}

/**
 * Fields in more win over the defaults, as they are spread last.
 */
export function roomRecord(more: Partial<RoomRecord> = {}): RoomRecord {
  return { roomId: '12345', entranceId: '30001', playNo: '17', gameStatus: 0, playerList: [], ...more };
}
