/** What kind of match is on the screen. */

import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { isNewcomerEntrance } from '@/model/player/newcomerTable';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';

const { Ordinary, GoldRush, Crush, VIP, Privacy, Rank, Race } = GameMatchingType;

export const isGoldRush = () => ModelLocator.gameMode === GameMatchingMode.GOLD_RUSH;

export const isTournament = () => ModelLocator.gameType === Race;

/** A table that anyone finds by a search. It has neither typed chat nor voice. */
export const isPublicTable = () => [Ordinary, GoldRush].includes(ModelLocator.gameType);

export const isTournamentFinal = (entranceId: string | undefined) => entranceId === '70002';

export const hasVoice = () => [Crush, VIP, Privacy, Rank, Race].includes(ModelLocator.gameType);

/** The voice state of a match that has no voice. */
export const NO_VOICE = -1;

export const isHost = (): boolean => ModelLocator.user.isCrush > 0;

/** An analytics event that counts only at the newcomers' table. */
export function reportNewcomer(event: string): void {
  if (isNewcomerEntrance()) FirebaseAnalysis.analytics(event);
}
