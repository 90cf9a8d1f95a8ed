/*
 * Joins the translated label with the numbers, ending in 3/50, say.
 */
import { LanguageData } from '@/framework/language/LanguageData';

export const friendCount = (num: number, limit: number) => `${LanguageData.getLangByID('friend_nums')}${num}/${limit}`;
