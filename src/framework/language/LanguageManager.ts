import { typeface } from '@/engine';
import { EventDispatcher } from '../events/EventDispatcher';
import { Logger } from '../log/Logger';
import { LanguageData } from './LanguageData';
import { LanguagePack } from './LanguagePack';
import { LANGUAGE_WORDS, LANGUAGES, LanguageEvent } from './languages';

const DEFAULT_LANGUAGE = 'zh';

/** `veltro.language`: the list of languages, and the switch between them. */
export class LanguageManager extends EventDispatcher {
  languages: readonly string[] = LANGUAGES;
  /** The keys of the languages' names, parallel to `languages`. */
  readonly languageWords: readonly string[] = Object.values(LANGUAGE_WORDS);
  readonly pack = new LanguagePack();

  private fallback = DEFAULT_LANGUAGE;
  private switches = 0;
  /** The first switch found no texts, so choosing that language again is worth a load. */
  textsMissing = false;

  get current(): string {
    return LanguageData.current;
  }

  /** What an unsupported code turns into. */
  get default(): string {
    return this.fallback;
  }
  set default(code: string) {
    this.fallback = code || DEFAULT_LANGUAGE;
  }

  /**
   * Answers true when the language has been switched. False means that it was in force already (`done` then runs
   * within the call), that its texts could not be loaded, or that a later switch overtook this one.
   */
  async setLanguage(wanted?: string | null, done?: (switched: boolean) => void): Promise<boolean> {
    const code = this.supported(wanted);
    const turn = ++this.switches;
    const switched = (code !== this.current || this.textsMissing) && (await this.switchTo(code, turn));
    done?.(switched);
    return switched;
  }

  getLangByID(key: string): string {
    return LanguageData.getLangByID(key);
  }

  isExist(code: string): boolean {
    return this.languages.includes(code);
  }

  getNextLang(): string | undefined {
    return this.languages[(this.languages.indexOf(this.current) + 1) % this.languages.length];
  }

  loadLanguageAssets(code: string, done?: (code: string) => void): Promise<void> {
    return this.pack.loadLanguageAssets(code.toLowerCase(), done);
  }

  releaseLanguageAssets(code: string): void {
    this.pack.releaseLanguageAssets(code.toLowerCase());
    this.dispatchEvent(LanguageEvent.RELEASE_RES, code.toLowerCase());
  }

  private supported(wanted?: string | null): string {
    const code = wanted?.toLowerCase() || this.fallback;
    if (this.isExist(code)) return code;
    console.log(`当前不支持【${code}】语言，将自动切换到【${this.fallback}】语言`);
    return this.fallback;
  }

  private async switchTo(code: string, turn: number): Promise<boolean> {
    const texts = await this.pack.load(code);
    // The first switch completes even without texts, or the game would never start.
    if (turn !== this.switches || (!texts && this.current)) return false;
    this.textsMissing = !texts;
    LanguageData.json = texts ?? {};
    LanguageData.current = code;
    typeface.setLanguage(code).catch(console.warn);
    Logger.logConfig(`当前语言为【${code}】`);
    this.pack.updateLanguage();
    this.dispatchEvent(LanguageEvent.CHANGE, code);
    return true;
  }
}
