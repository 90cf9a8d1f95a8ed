/*
 * Converts the API's record of a finished tournament into the shape of a socket notification, so
 * that one reader can serve both. `completedRoomOf` builds the whole and uses `playerOf` and
 * `gameOf` for its parts; ids become text, and gaps are filled with defaults on the way.
 */
import {
  type TourGroupGameData,
  TournamentTransferStatusEnum,
  type TourPlayerData,
  type TourRoomDataNotifyResp,
} from '@/model/wire/ludo';
import type { Id } from '@/net/api/common';
import type { TournamentDetailGame, TournamentDetailReply, TournamentDetailUser } from '@/net/api/tournament';

/**
 * Only null and undefined become empty text; an id of 0 stays '0'.
 */
const textOf = (id: Id | undefined) => String(id ?? '');
/**
 * The loose `!=` drops undefined along with null. An absent list becomes an empty one, so the
 * callers can map it directly.
 */
const present = <T>(list: (T | null)[] | undefined) => (list ?? []).filter((entry) => entry != null);

export function playerOf(user: TournamentDetailUser): TourPlayerData {
  return {
    userId: textOf(user.userId),
    nickName: user.nickname ?? '',
    avatar: user.avatar ?? '',
    presetAvatar: user.avatarEquip ?? 0,
    frameId: user.frameEquip ?? 0,
  };
}

/**
 * Serves the preliminary groups and the final alike, as both have the same form.
 */
function gameOf({ playNo, roomId, playerList }: TournamentDetailGame): TourGroupGameData {
  const tourPlayerGameData = present(playerList).map(({ userId, rank, sitNo }) => ({
    userId: textOf(userId),
    rank: rank ?? 0,
    sitNo: sitNo ?? 0,
  }));
  return { battleId: textOf(playNo), gRoomId: textOf(roomId), tourPlayerGameData };
}

/** The API's record of a finished tournament, in the form in which the socket describes a room. */
export function completedRoomOf(detail: TournamentDetailReply): TourRoomDataNotifyResp {
  // `|| 0` after `Number` catches a time that is absent or unreadable, since NaN counts as false.
  return {
    tourTransferStatus: TournamentTransferStatusEnum.COMPLETED,
    recruitEndTime: Number(detail.recruitEndTime) || 0,
    startTime: Number(detail.startTime) || 0,
    battleId: textOf(detail.tournamentPlayNo),
    tournamentRoomId: textOf(detail.tournamentRoomId),
    tournamentId: textOf(detail.tournamentId),
    tournamentName: detail.tournamentName,
    tourRoomPlayerGameData: {
      tourPlayerData: present(detail.tournamentUserList).map(playerOf),
      tourGroupGameData: present(detail.preliminaryGroupList).map(gameOf),
      tourFinalsGameData: detail.finalsGroup ? gameOf(detail.finalsGroup) : undefined,
    },
  };
}
