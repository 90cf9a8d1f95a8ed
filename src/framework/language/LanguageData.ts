export type TextPack = Readonly<Record<string, string>>;
export type LanguageTable = Readonly<Record<string, TextPack>>;

/** Keys can come from the server, and "constructor" is no text of ours. */
const entry = <T>(record: Readonly<Record<string, T>>, key: string) =>
  Object.hasOwn(record, key) ? record[key] : undefined;

/** The texts of the language in force. */
export class LanguageData {
  /** Empty until the first switch completes. */
  static current = '';
  static json: TextPack = {};
  /** The table "Language": texts by key and language, for keys that no pack has. */
  static excel: LanguageTable | null = null;

  /** The pack's text, else the table's, else the key itself. */
  static getLangByID(key: string): string {
    const text = entry(LanguageData.json, key);
    if (text) return text;
    const row = entry(LanguageData.excel ?? {}, key);
    return row ? (row[LanguageData.current] ?? '') : key;
  }
}
