/** Where a match leads when it is over. */
import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { countNewcomerMatch } from '@/model/player/newcomerSeries';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { backToHall, OR_THE_HALL } from '@/ui/match/backToHall';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { ResManager } from '@/ui/res/ResManager';

function keepNewRank({ gamePlayerResult = [] }: GameResultNotifyResp): void {
  const settled = gamePlayerResult.find(({ userId }) => userId === ModelLocator.userId)?.playerRankSettle;
  if (!settled) return;
  const { rankCode = 0, subRank = 0, currentPoints = 0 } = settled;
  ModelLocator.user.extraInfo.playerRank = { rankCode, subRank, currentPoints };
}

/** Does what a game type needs first, and names the screen that shows its result. */
function prepareFor(result: GameResultNotifyResp, { gameType }: TableQueriesShowings) {
  switch (gameType) {
    case GameMatchingType.Rank:
      ResManager.Ins.clearBut([UIID.Ludo]);
      return UIID.SettlementRankMatch;
    case GameMatchingType.Race:
      Monetary.Ins.enableAlmsVerification = true;
      return UIID.SettlementRace;
    case GameMatchingType.GoldRush:
      // A single row is the player's own early exit; the others play on behind it.
      if ((result.gamePlayerResult?.length ?? 0) > 1) backToHall();
      return UIID.SettlementDialog;
    case GameMatchingType.VIP:
    case GameMatchingType.Privacy:
    case GameMatchingType.Crush:
      return UIID.SettlementDialog;
    default:
      keepNewRank(result);
      return UIID.SettlementDialog;
  }
}

/** The board stays until the result has had its turn, which a banner may delay: the screen is never empty. */
const IN_PLACE_OF_THE_BOARD = { onAdded: () => veltro.gui.remove(UIID.Ludo), onLoadFailure: backToHall };

export function openResult(result: GameResultNotifyResp, entrance: TableQueriesShowings, newPlayerGame: boolean): void {
  Monetary.Ins.enableAlmsVerification = false;
  if (newPlayerGame) {
    countNewcomerMatch();
    veltro.gui.open(UIID.SettlementDialog, result);
    return;
  }
  ModelLocator.canGuidePlayRecommend = false;
  const screen = prepareFor(result, entrance);
  PopupSystem.Ins.open(screen, result, screen === UIID.SettlementRankMatch ? IN_PLACE_OF_THE_BOARD : OR_THE_HALL);
}
