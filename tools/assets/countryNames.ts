import { LANGUAGES } from '@/framework/language/languages';
import { countryArray } from '@/social/friends/profile/countries';

/** "Global" is no place, and has its text beside the picker. */
const WRITTEN_BY_HAND = 'country_1';

/** The rows whose code is not the standard one of the place that they name. */
const STANDARD_CODES: Record<string, string> = { country_207: 'BQ', country_224: 'TA', country_231: 'PN' };

/** The texts of the countries' names, from the platform's own lists. */
export function countryNames(): Record<string, Record<string, string | undefined>> {
  const lists = LANGUAGES.map(
    (code) => [code, new Intl.DisplayNames(code, { type: 'region', fallback: 'none' })] as const,
  );
  const namesOf = (region: string) => Object.fromEntries(lists.map(([code, list]) => [code, list.of(region)]));
  return Object.fromEntries(
    countryArray
      .filter(({ KeyCode }) => KeyCode !== WRITTEN_BY_HAND)
      .map(({ KeyCode, countryCode }) => [KeyCode, namesOf(STANDARD_CODES[KeyCode] ?? countryCode)]),
  );
}
