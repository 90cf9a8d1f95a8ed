/** The ways back from a match, or from the search for one. */
import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { leaveSeries } from '@/model/player/newcomerSeries';
import { UIID } from '@/model/UIID';
import type { HallParams } from '../hall/hallPages';
import { ResManager } from '../res/ResManager';
import { openVital } from '../vital/openVital';

/** A match is on screen: an online one, which may be over, or one on this device. */
export const isAtBoard = () => veltro.gui.isAt('board');

/** Turning the hall would leave the player's seat unseen: at a board, in a room or in a tournament. */
export const isSeated = () => veltro.gui.isAt('board', 'room');

export function backToHall(): void {
  ResManager.Ins.clear();
  void openVital(UIID.Hall);
}

/**
 * The way home that players choose themselves, from a screen that may have taken the hall's place. That ends a newcomer's first
 * matches. Who has only looked at something over the hall plays them yet.
 */
export function closeToHall(id: UIID, params?: HallParams): void {
  veltro.gui.remove(id);
  if (veltro.gui.has(UIID.Hall)) return;
  ModelLocator.newPlayerGaming = false;
  leaveSeries();
  void openVital(UIID.Hall, params);
}

/** A search that has failed leads back to the table that was chosen, so that the next "Play" costs the same. */
export function backToTables(reason: 'matchFail' | 'noSearch'): void {
  backToHall();
  veltro.gui.open(UIID.Schema, { pid: ModelLocator.entranceId, reason });
}

/** The search for a host keeps its screen. */
export function leaveFailedSearch(): void {
  if (ModelLocator.gameType !== GameMatchingType.Crush) backToTables('matchFail');
}

/** Where everything else has been closed, the hall stands in for a screen that is gone or cannot be loaded. */
export function hallIfNothingElse(): void {
  if (!veltro.gui.has(UIID.Ludo) && !veltro.gui.has(UIID.Hall)) veltro.gui.open(UIID.Hall);
}

export const OR_THE_HALL = { onLoadFailure: hallIfNothingElse };
