/** The way onto the match screen, from wherever the player is. */
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import { PopupSystem } from '../queues/PopupSystem';
import { ResManager } from '../res/ResManager';
import { openVital } from '../vital/openVital';

/** Closing the pop-up on screen would bring the next one up over the match, so those that wait go first. */
export function clearForMatch(): void {
  // As it goes, it asks for the display of its collectibles.
  veltro.gui.remove(UIID.RewardEffectPopUp);
  PopupSystem.Ins.clearPopup();
  ResManager.Ins.clear();
}

/** Opens a match in which the server has seated the player already. */
export function openMatch(
  { gRoomId = '', battleId = '', entranceId = '' }: Pick<MatchMsgNotifyResp, 'gRoomId' | 'battleId' | 'entranceId'>,
  startMatchingTime?: number,
): void {
  ModelLocator.roomId = gRoomId;
  ModelLocator.battleId = battleId;
  ModelLocator.entranceId = entranceId;
  ModelLocator.matchingMode = false;
  clearForMatch();
  void openVital(UIID.Ludo, { startMatchingTime });
}
