import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';

/** Where the player's choice of language is stored. */
export const LANGUAGE_KEY = 'language';

/** Makes the layouts, and the server's answers, go by this language. */
export function useLanguage(code: string): void {
  ModelLocator.curlanguage = code;
  veltro.http.addHeader('X-Language', code);
}
