/** The interface languages, in the chooser's order, each with the key of its name in its own script. */
export const LANGUAGE_WORDS = {
  en: 'language_english',
  ar: 'language_arabic',
  hi: 'language_hindi',
  ur: 'language_urdu',
  id: 'language_indonesia',
  bn: 'language_bangladesh',
  es: 'language_spain',
  fr: 'language_france',
} as const;

export type LanguageCode = keyof typeof LANGUAGE_WORDS;

export const LANGUAGES = Object.keys(LANGUAGE_WORDS) as LanguageCode[];

export const LanguageEvent = {
  CHANGE: 'LanguageEvent.CHANGE',
  RELEASE_RES: 'LanguageEvent.RELEASE_RES',
} as const;

declare module '../events/EventMessage' {
  interface EventPayloads {
    [LanguageEvent.CHANGE]: [code: string];
    [LanguageEvent.RELEASE_RES]: [code: string];
  }
}
