/** The ways on from a result that several screens share. None of them sends the leave request. */
import { clock, input } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import type { ParamsOf } from '@/model/screenParams';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { backToHall, OR_THE_HALL } from '@/ui/match/backToHall';
import { ResManager } from '@/ui/res/ResManager';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { ownRow } from './outcome';

/** When a match last went on without the player. */
let absentAt = Number.NEGATIVE_INFINITY;

/** A match that asks nothing of the player cannot tell whether they are there. From here on only a touch does. */
export function noteAbsence(): void {
  absentAt = clock.uptime();
}

/** The way on that a result takes by itself. Whoever has put the phone down is led home, and pays nothing more. */
export function leadOn(goOn: () => void): void {
  const { place } = veltro.gui;
  if (input.touchedAt >= absentAt) goOn();
  else if (place) place.node?.getComponent(BaseReflection)?.normalDo(place.id);
}

/** Mode selection turns to the table of a `pid` and presses its play button, unless there is a `reason` to be there. */
export function openTables(choice: ParamsOf<UIID.Schema>): void {
  ResManager.Ins.clear();
  veltro.gui.open(UIID.Schema, choice, OR_THE_HALL);
}

/** Despite its name, any value but 0 keeps the player out of the room, as one who can no longer pay for it. */
const isKeptOut = (result: GameResultNotifyResp) => Boolean(ownRow(result).backToRoom);

/** What "Again" stakes in the room. */
export const againPrice = (result: GameResultNotifyResp) =>
  isKeptOut(result) ? 0 : entranceOf(result.entranceId).entranceFee;

/** False when the server has sent the player out of the room instead: to the hall, and with `lobby` to the VIP rooms. */
export function returnToRoom(result: GameResultNotifyResp, { autoReady = false, lobby = true } = {}): boolean {
  backToHall();
  if (isKeptOut(result)) {
    if (lobby) veltro.gui.open(UIID.VIP);
    return false;
  }
  ModelLocator.leftBattleId = ModelLocator.battleId;
  Apps.pageProxy.openRoom({ roomId: ModelLocator.roomId, entranceId: result.entranceId ?? '', autoReady });
  return true;
}
