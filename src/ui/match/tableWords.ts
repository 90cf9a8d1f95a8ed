import { LanguageData } from '@/framework/language/LanguageData';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';

const { getLangByID } = LanguageData;

/** Such as "4 Players Classic Mode". Arabic names each thing before its value, so there the words go the other way. */
export function tableWords({ entranceNum = 0, gameMode }: TableQueriesShowings): string {
  const words = [entranceNum, getLangByID('word_players'), TableUtils.Alias.mode(gameMode), getLangByID('word_mode')];
  return (LanguageData.current === 'ar' ? words.reverse() : words).join(' ');
}
