/** What the room's status means for the player who looks at it. */
import { TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import type { RaceMainProxy } from '../RaceMainProxy';

export type Tip = 'recruiting' | 'waiting' | 'eliminated' | 'ended';

const FREE_TO_CLOSE: number[] = [Status.RECRUITING, Status.COMPLETED, Status.DISMISSED];

export function tipFor(room: RaceMainProxy, userId: string): Tip | undefined {
  switch (room.raceRoomStatus) {
    case Status.RECRUITING:
      return 'recruiting';
    case Status.RUNNING_GROUP:
      if (room.isPlayerInPreliminaryGroupWaitingFinal(userId)) return 'waiting';
      return room.getPlayerInfo(userId) && room.isPlayerEliminated(userId) ? 'eliminated' : undefined;
    case Status.RUNNING_FINAL:
      return !room.isPlayerInFinalRace(userId) || room.isPlayerEliminated(userId) ? 'eliminated' : undefined;
    case Status.COMPLETED:
      return 'ended';
    default:
      return undefined;
  }
}

/** The seconds that are left to recruit, or that have been played. Nothing in a status without a clock. */
export function clockAt({ raceRoomStatus, autoStartOrDisbandTime, beginTime }: RaceMainProxy, serverTime: number) {
  if (raceRoomStatus === Status.RECRUITING) return Math.max(autoStartOrDisbandTime - serverTime, 0);
  const isPlayed = raceRoomStatus === Status.RUNNING_GROUP || raceRoomStatus === Status.RUNNING_FINAL;
  if (!isPlayed) return undefined;
  return beginTime > 0 ? Math.max(serverTime - beginTime, 0) : 0;
}

export const mayClose = (room: RaceMainProxy, userId: string): boolean =>
  FREE_TO_CLOSE.includes(room.raceRoomStatus) || room.isPlayerEliminated(userId);
