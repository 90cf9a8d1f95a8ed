import { LanguageData } from '@/framework/language/LanguageData';

export const secondsText = (left: number): string => `(${left}s)`;

/** The caption of a button that is locked for `left` more seconds, on one line. */
export function lockedCaption(key: string, left: number): string {
  const words = LanguageData.getLangByID(key);
  return left > 0 ? `${words}\u00a0${secondsText(left)}` : words;
}
