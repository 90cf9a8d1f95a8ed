/** The way onto the match screen, from wherever the player is. */
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { isInSeries, newcomerEntrance } from '@/model/player/newcomerSeries';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import { ResManager } from '../res/ResManager';
import { openVital } from '../vital/openVital';

/** Opens a match in which the server has seated the player already. */
export function openMatch(
  { gRoomId = '', battleId = '', entranceId = '' }: Pick<MatchMsgNotifyResp, 'gRoomId' | 'battleId' | 'entranceId'>,
  startMatchingTime?: number,
): void {
  // The socket may not have told it.
  Apps.seatKeeper.noteResult();
  ModelLocator.roomId = gRoomId;
  ModelLocator.battleId = battleId;
  ModelLocator.entranceId = entranceId;
  ModelLocator.matchingMode = false;
  ResManager.Ins.clear();
  const newPlayerGame = isInSeries() && entranceId === newcomerEntrance();
  void openVital(UIID.Ludo, { startMatchingTime, newPlayerGame });
}
