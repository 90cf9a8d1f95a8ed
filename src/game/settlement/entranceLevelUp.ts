/** The suggestion, once a day, of a table whose stake suits the player's gold better. */

import { TimeUtils } from '@/framework/time/TimeUtils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { type EntranceTier, Exceptionals } from '@/model/tables/Exceptionals';
import { entranceOf, type TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { isWin } from './outcome';

type Tiers = (gold: number) => EntranceTier;

/** By mode, then by the number of players. */
const ORDINARY_TIERS: Record<number, Record<number, Tiers> | undefined> = {
  [GameMatchingMode.CLASSIC]: { 2: Exceptionals.getClassicP2EntranceId, 4: Exceptionals.getClassicP4EntranceId },
  [GameMatchingMode.QUICK]: { 2: Exceptionals.getBlitzP2SuggestEntranceId, 4: Exceptionals.getBlitzP4EntranceId },
};

function tiersOf({ gameMode = -1, entranceNum = 0 }: TableQueriesShowings): Tiers | undefined {
  if (ModelLocator.gameType === GameMatchingType.GoldRush) return Exceptionals.getBleedEntranceId;
  return ModelLocator.gameType === GameMatchingType.Ordinary ? ORDINARY_TIERS[gameMode]?.[entranceNum] : undefined;
}

function suggestionAfter(played: TableQueriesShowings) {
  const { gameType, gameMode } = ModelLocator;
  const candidate = tiersOf(played)?.(Monetary.Ins.coin);
  if (!candidate || candidate.entranceId === played.id) return undefined;
  const { entranceId: entranceId2, entranceFee: fee2 } = candidate;
  const fee1 = (gameType === GameMatchingType.GoldRush ? played.bets : played.entranceFee) ?? 0;
  const reward1 = played.winAwardList?.[0];
  const reward2 = entranceOf(entranceId2).winAwardList?.[0];
  if (reward1 === undefined || reward2 === undefined || reward2 <= reward1 || fee2 <= fee1) return undefined;
  const gamePeople = played.entranceNum ?? 0;
  return { fee1, fee2, entranceId1: played.id, entranceId2, reward1, reward2, gameType, gameMode, gamePeople };
}

/** After a win alone, since it congratulates. Whether it is made: who comes back from it to the result has declined. */
export function entranceLevelUp(result: GameResultNotifyResp): boolean {
  const dayMark = `${ModelLocator.userId}-GuideEntranceLvUp`;
  const today = TimeUtils.getCurrentDate();
  if (!isWin(result) || veltro.storage.get(dayMark) === today) return false;
  const suggestion = suggestionAfter(entranceOf(result.entranceId));
  if (!suggestion) return false;
  veltro.storage.set(dayMark, today);
  veltro.gui.open(UIID.GuideEntranceLvUp, suggestion);
  return true;
}

/** As a one-screen result goes. The hall may make a suggestion of its own from the next time on. */
export function handOverSuggestions(): void {
  if (ModelLocator.canGuidePlayRecommend) Apps.facade.sendNotification(Notices.Hall.APP_HALL_GUIDEPLAYRECOMMEND);
  ModelLocator.canGuidePlayRecommend = true;
}
