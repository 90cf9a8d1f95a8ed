/** A search that is waited for on the match screen, as for every public match. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { matchRequestOf } from '@/net/matchRequest';
import { ResManager } from '../res/ResManager';
import { backToTables } from './backToHall';

interface Search {
  startMatchingTime: number;
  newPlayerGame: boolean;
  /** Whether the server searches. */
  onAnswer(begun: boolean): void;
  /** Where the match screen cannot be shown. */
  onLoadFailure?(): void;
}

/** Asks only once the match screen is there, so that no fee is paid for a match that cannot be shown. */
export function searchFromMatchScreen(
  entrance: TableQueriesShowings,
  { onAnswer, onLoadFailure = () => backToTables('noSearch'), ...opening }: Search,
): void {
  ModelLocator.entranceId = String(entrance.id);
  ModelLocator.gameType = entrance.gameType ?? GameMatchingType.Ordinary;
  ModelLocator.gameMode = entrance.gameMode ?? GameMatchingMode.CLASSIC;
  ModelLocator.matchingMode = true;
  ResManager.Ins.clear();
  veltro.gui.open(UIID.Ludo, opening, { onAdded: () => void search(entrance, onAnswer), onLoadFailure });
}

async function search(entrance: TableQueriesShowings, onAnswer: Search['onAnswer']): Promise<void> {
  const { entranceId, battleId } = ModelLocator;
  // The screen notes it only with its first frame, and by then the search would count as left behind: it is repeated no more.
  ModelLocator.curPlayerPosition = PlayerPosition.Gaming;
  try {
    if (await Apps.seatKeeper.search(matchRequestOf(entrance))) onAnswer(true);
  } catch {
    onAnswer(false);
    // The player may have gone elsewhere by now.
    const stillWaits =
      veltro.gui.has(UIID.Ludo) && ModelLocator.entranceId === entranceId && ModelLocator.battleId === battleId;
    if (stillWaits) backToTables('noSearch');
  }
}
