import { ModelLocator } from '@/model/ModelLocator';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import type { MatchRequest } from './api/match';

type Entrance = Pick<TableQueriesShowings, 'gameType' | 'gameMode'> & { id: number | string };

/** The body of both a search for a match and its cancellation. */
export function matchRequestOf({ id, gameType, gameMode }: Entrance): MatchRequest {
  const { userId, gameId } = ModelLocator;
  return { userId, gameId, entranceId: String(id), gameType, matchType: gameMode };
}
