/** What the match screen tells analytics. */
import { clock } from '@/engine';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { isNewcomerEntrance } from '@/model/player/newcomerTable';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { AppBackgroundParam, AppBackgroundType } from '@/platform/analytics/TADefine';
import type { LudoViewParams } from '../LudoView.layout';

/**
 * The words used in event names. A mode that is not listed here gives `undefined`, and its event
 * is skipped.
 */
const MODE_NAMES: Record<number, string> = { [GameMatchingMode.CLASSIC]: 'classic', [GameMatchingMode.QUICK]: 'blitz' };

export function reportMatchFound(entrance: TableQueriesShowings, params: LudoViewParams = {}): void {
  // Without a start time the present moment stands in, so the reported wait is about 0.
  const { startMatchingTime = clock.uptime(), newPlayerGame } = params;
  FirebaseAnalysis.analytics('complete_match');
  // Sent as text, in thousandths of the clock's difference: from 12000 to 15500 gives `3.5`.
  FirebaseAnalysis.analytics('match_2players', { time: String((clock.uptime() - startMatchingTime) / 1000) });
  // `false` for a match that is not ordinary, which skips the event below just as an unknown mode
  // does. An ordinary quick match with an `entranceNum` of 4 sends `4players_blitz_suc`.
  const mode = entrance.gameType === GameMatchingType.Ordinary && MODE_NAMES[Number(entrance.gameMode)];
  if (mode) FirebaseAnalysis.analytics(`${entrance.entranceNum}players_${mode}_suc`);
  if (!newPlayerGame) return;
  FirebaseAnalysis.analytics('newPlayer_matched_suc');
  // Sent besides the general event, with the game counted from 1: index 0 ends in `_1`.
  FirebaseAnalysis.analytics(`newPlayer_matched_suc_${ModelLocator.newPlayerGameIndex + 1}`);
}

export function reportBackground(): void {
  FirebaseAnalysis.analytics(FirebaseEventNames.APP_BACKGROUND);
  // The general event goes out for everybody; the two below are for a newcomer's match alone.
  if (!isNewcomerEntrance()) return;
  FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_app_background);
  TABizUtils.appBackground(AppBackgroundType.NewPlayerGame, AppBackgroundParam.newPlayer_app_background);
}
