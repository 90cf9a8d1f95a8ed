import { join } from 'node:path';
import { asSentence, isRightToLeftLanguage } from '@/engine/text/direction';
import { LANGUAGES, type LanguageCode } from '@/framework/language/languages';
import { countryNames } from './countryNames';
import { filesIn, PROJECT_ROOT, readJson } from './files';
import type { Site } from './Site';

/** One texts.json: key, then language, to text. */
export type Texts = Record<string, Record<string, unknown>>;

const placeholdersOf = (text: string) => [...new Set(text.match(/\{+\w+\}+|%[sd]/g))].sort().join(' ');

function faultsOf(row: Texts[string]): string[] {
  const english = typeof row.en === 'string' ? row.en : '';
  const strangers = Object.keys(row).filter((code) => !LANGUAGES.some((language) => language === code));
  const faults = LANGUAGES.flatMap((code) => {
    const text = row[code];
    // A text may be empty on purpose, but then it is so in every language.
    if (typeof text !== 'string' || (text === '') !== (english === '')) return [`lacks "${code}"`];
    if (/[\uff01-\uff5e]/.test(text)) return [`has a full-width mark in "${code}"`];
    return placeholdersOf(text) === placeholdersOf(english) ? [] : [`has other placeholders in "${code}" than in "en"`];
  });
  // Its mark would stand alone on a line.
  if (/ [!?:;»]/.test(String(row.fr))) faults.push('needs a no-break space before a mark in "fr"');
  return [...faults, ...strangers.map((code) => `has the unknown language "${code}"`)];
}

/** An Arabic or Urdu sentence that begins with "VIP" would else run from the left. */
function asRead(text: unknown, code: LanguageCode): unknown {
  const isMixed = typeof text === 'string' && isRightToLeftLanguage(code) && /\p{sc=Arabic}/u.test(text);
  return isMixed ? asSentence(text, true) : text;
}

/** One flat pack for each language. Throws, listing every fault, unless all texts are sound. */
export function mergeTexts(files: Record<string, Texts>): Map<LanguageCode, Record<string, unknown>> {
  const rows = new Map<string, { file: string; row: Texts[string] }>();
  const faults: string[] = [];
  for (const [file, texts] of Object.entries(files)) {
    for (const [key, row] of Object.entries(texts)) {
      const earlier = rows.get(key);
      if (earlier) faults.push(`${file}: "${key}" is already defined in ${earlier.file}`);
      faults.push(...faultsOf(row).map((fault) => `${file}: "${key}" ${fault}`));
      rows.set(key, { file, row });
    }
  }
  if (faults.length > 0) throw new Error(faults.join('\n'));
  return new Map(
    LANGUAGES.map((code) => [
      code,
      Object.fromEntries([...rows].map(([key, { row }]) => [key, asRead(row[code], code)])),
    ]),
  );
}

export function buildTexts(site: Site): void {
  const files = filesIn(join(PROJECT_ROOT, 'src'), 'texts.json').map((file) => `src/${file}`);
  const written = Object.fromEntries(files.map((file) => [file, readJson<Texts>(join(PROJECT_ROOT, file))]));
  const packs = mergeTexts({ ...written, 'tools/assets/countryNames.ts': countryNames() });
  // The language service falls back to "zh" for a code that it does not know; that pack has no texts of its own.
  for (const [code, pack] of [...packs, ['zh', {}] as const]) {
    site.add({ path: `language/json/${code}`, kind: 'json', file: site.json('resources', `texts-${code}`, pack) });
  }
}
