/** What kind of match is on the screen. */
import { GameMatchingMode, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';

const NEWCOMER_ENTRANCE = 10000;
const { Crush, VIP, Privacy, Rank, Race } = GameMatchingType;

export const entranceOf = (id: string | undefined) => new TableQueriesShowings().init(Number(id));

export const isGoldRush = () => ModelLocator.gameMode === GameMatchingMode.GOLD_RUSH;

export const isTournament = () => ModelLocator.gameType === Race;

export const hasVoice = () => [Crush, VIP, Privacy, Rank, Race].includes(ModelLocator.gameType);

export const isNewcomerEntrance = () => Number(ModelLocator.entranceId) === NEWCOMER_ENTRANCE;

/** An analytics event that counts only at the newcomers' table. */
export function reportNewcomer(event: string): void {
  if (isNewcomerEntrance()) FirebaseAnalysis.analytics(event);
}
