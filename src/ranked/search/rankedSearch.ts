/** A ranked search runs while the player moves about the hall, so it belongs to neither the page nor the overlay. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { countSameGame } from '@/model/player/sameGameCount';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { MatchMsgNotifyResp } from '@/model/wire/ludo';
import { openMatch } from '@/ui/match/openMatch';

export function startSearch(entranceId: string): void {
  const search = Apps.rankMatchProxy.reqMatching(entranceId);
  // Only now, because the search that this one replaces ends as it begins.
  ModelLocator.isRankMatching = true;
  search.catch(endSearch);
  veltro.gui.open(UIID.SystemRankMatching);
}

/** The search goes on if the server refuses. */
export function cancelSearch(entranceId: string): void {
  Apps.rankMatchProxy.reqMatchingCancel(entranceId).then(endSearch, () => {});
}

/** Ends a search without a match. An answer that comes after the match was found leaves the overlay to its bar. */
export function endSearch(): void {
  if (!ModelLocator.isRankMatching) return;
  ModelLocator.isRankMatching = false;
  veltro.gui.remove(UIID.SystemRankMatching);
  Apps.facade.sendNotification(Notices.RankMatch.APP_RankMatch_CancelMatching);
}

/** Ends a search with a match, which the caller then opens. */
export function acceptMatch({ entranceId }: MatchMsgNotifyResp): void {
  const { gameType = GameMatchingType.Rank, gameMode = GameMatchingMode.QUICK } = entranceOf(entranceId);
  ModelLocator.isRankMatching = false;
  void veltro.audio.playEffect('audios/hall/match_suc');
  countSameGame(gameType, gameMode);
}

/** The screen is in this very match, as after a reconnection, or waits for one at its table. */
function isMatchScreenFor({ battleId, entranceId }: MatchMsgNotifyResp): boolean {
  const waits = ModelLocator.matchingMode && ModelLocator.entranceId === entranceId;
  return veltro.gui.has(UIID.Ludo) && (waits || ModelLocator.battleId === battleId);
}

/**
 * For the result of any search. A ranked match has been paid for by now, so where no overlay is there to lead into it,
 * as after a refused cancel or a reload, it opens at once.
 */
export function hearSearchResult(result: MatchMsgNotifyResp): void {
  const isRanked = entranceOf(result.entranceId).gameType === GameMatchingType.Rank;
  if (result.respCode?.errCode !== 'SUCC' || !isRanked || isMatchScreenFor(result)) endSearch();
  else if (!Apps.facade.hasMediator('SystemRankMatchingMediator')) {
    acceptMatch(result);
    openMatch(result);
  }
}
