import { LANGUAGES } from '@/framework/language/languages';
import { countryArray } from '@/social/friends/profile/countries';

/** These have their texts beside the picker: "Global" is no place, and the lists shorten two names to "US" and "UK". */
const WRITTEN_BY_HAND = ['country_1', 'country_2', 'country_9'];

/** The rows whose code is not the standard one of the place that they name. */
const STANDARD_CODES: Record<string, string> = { country_207: 'BQ', country_224: 'TA', country_231: 'PN' };

/** The texts of the countries' names, from the platform's own lists. Their long forms are those of officials. */
export function countryNames(): Record<string, Record<string, string | undefined>> {
  const lists = LANGUAGES.map(
    (code) => [code, new Intl.DisplayNames(code, { type: 'region', style: 'short', fallback: 'none' })] as const,
  );
  const namesOf = (region: string) => Object.fromEntries(lists.map(([code, list]) => [code, list.of(region)]));
  return Object.fromEntries(
    countryArray
      .filter(({ KeyCode }) => !WRITTEN_BY_HAND.includes(KeyCode))
      .map(({ KeyCode, countryCode }) => [KeyCode, namesOf(STANDARD_CODES[KeyCode] ?? countryCode)]),
  );
}
