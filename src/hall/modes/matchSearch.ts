/** The part of a public search that outlives mode selection, which is gone before the server answers. */

import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { ask } from '@/net/http/ask';
import { matchRequestOf } from '@/net/matchRequest';
import { tellFailure } from '@/net/tellFailure';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { clearForMatch } from '@/ui/match/openMatch';
import { ResManager } from '@/ui/res/ResManager';

/** Asks only once the match screen is there, so that no fee is paid for a match that cannot be shown. */
export function searchFromMatchScreen(
  entrance: TableQueriesShowings,
  opening: { startMatchingTime: number; newPlayerGame: boolean },
): void {
  ModelLocator.entranceId = String(entrance.id);
  ModelLocator.gameType = entrance.gameType ?? GameMatchingType.Ordinary;
  ModelLocator.gameMode = entrance.gameMode ?? GameMatchingMode.CLASSIC;
  ModelLocator.matchingMode = true;
  clearForMatch();
  veltro.gui.open(UIID.Ludo, opening, { onAdded: () => void search(entrance), onLoadFailure: backToTables });
}

async function search(entrance: TableQueriesShowings): Promise<void> {
  const { entranceId, battleId } = ModelLocator;
  try {
    await ask(Routing.apis.Matching, matchRequestOf(entrance));
    FirebaseAnalysis.analytics(FirebaseEventNames.MATCH_SUCCESS);
  } catch (message) {
    FirebaseAnalysis.analytics(FirebaseEventNames.MATCH_FAIL);
    // A time-out comes late: the player may have gone elsewhere by now, or have been given the match all the same.
    const stillWaits =
      veltro.gui.has(UIID.Ludo) && ModelLocator.entranceId === entranceId && ModelLocator.battleId === battleId;
    if (!stillWaits) return;
    tellFailure(message);
    backToTables();
  }
}

function backToTables(): void {
  ResManager.Ins.clear();
  veltro.gui.open(UIID.Hall);
  veltro.gui.open(UIID.Schema);
}
