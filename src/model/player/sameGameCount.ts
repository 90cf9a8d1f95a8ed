import type { GameMatchingMode, GameMatchingType } from '../EnumLocator';
import { ModelLocator } from '../ModelLocator';

/** Counts a found match toward the run of matches of one kind, after which the hall recommends another. */
export function countSameGame(type: GameMatchingType, mode: GameMatchingMode): void {
  const same = type === ModelLocator.guidePlayType && mode === ModelLocator.guidePlayMode;
  ModelLocator.guidePlaySameGameTimes = same ? ModelLocator.guidePlaySameGameTimes + 1 : 1;
  ModelLocator.guidePlayType = type;
  ModelLocator.guidePlayMode = mode;
}
