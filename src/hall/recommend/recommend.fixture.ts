/*
 * Supplies sample data for the stories and tests of recommendations: a lookup from an entrance id
 * to its kind of game, and a ready set of level-up parameters.
 */
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { GamePlay } from '@/net/api/account';
import type { EntranceLvUpParams } from './GuideEntranceLvUp.layout';

export function kindOfEntrance(id: number): GamePlay {
  // Fields that the entrance leaves undefined read as 0.
  const { gameType = 0, gameMode = 0 } = entranceOf(id);
  return { gameType, gameMode };
}

export const LEVEL_UP: EntranceLvUpParams = {
  entranceId1: 10002,
  fee1: 2500,
  reward1: 5000,
  entranceId2: 10003,
  fee2: 10_000,
  reward2: 18_000,
  gameType: GameMatchingType.Ordinary,
  gameMode: GameMatchingMode.QUICK,
  gamePeople: 2,
};
