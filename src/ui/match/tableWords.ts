/*
 * Builds the labels for a table's player count and mode from translated templates, the first
 * nested in the second; a missing count reads as 0.
 */
import { say } from '@/framework/language/say';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';

export const playersWords = (count: number): string => say('word_players', count);

/** Such as "4 Players Classic Mode". */
export const tableWords = ({ entranceNum = 0, gameMode }: TableQueriesShowings): string =>
  say('word_mode', playersWords(entranceNum), TableUtils.Alias.mode(gameMode));
