/** The part of a public search that outlives mode selection, which is gone before the server answers. */
import { veltro } from '@/framework/veltro';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { ask } from '@/net/http/ask';
import { matchRequestOf } from '@/net/matchRequest';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { ResManager } from '@/ui/res/ResManager';

const UNSTABLE_NETWORK = 'translate_604';

/** A request that no server answered has no message of its own. */
export function toastFailure(message: unknown): void {
  if (typeof message === 'string' && message) veltro.gui.toast(message);
  else veltro.gui.toast(UNSTABLE_NETWORK, true);
}

/** Opens the match screen before it asks, so that even a quick notice finds somebody waiting. */
export async function searchFromMatchScreen(
  entrance: TableQueriesShowings,
  opening: { startMatchingTime: number; newPlayerGame: boolean },
): Promise<void> {
  ModelLocator.entranceId = String(entrance.id);
  ModelLocator.gameType = entrance.gameType ?? GameMatchingType.Ordinary;
  ModelLocator.gameMode = entrance.gameMode ?? GameMatchingMode.CLASSIC;
  ModelLocator.matchingMode = true;
  ResManager.Ins.clear();
  veltro.gui.open(UIID.Ludo, opening);
  try {
    await ask(Routing.apis.Matching, matchRequestOf(entrance));
    FirebaseAnalysis.analytics(FirebaseEventNames.MATCH_SUCCESS);
  } catch (message) {
    toastFailure(message);
    ResManager.Ins.clear();
    veltro.gui.open(UIID.Hall);
    veltro.gui.open(UIID.Schema);
    FirebaseAnalysis.analytics(FirebaseEventNames.MATCH_FAIL);
  }
}
