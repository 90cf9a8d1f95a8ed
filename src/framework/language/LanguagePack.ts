import { director, JsonAsset, typeface } from '@/engine';
import { GameResPath } from '../config/Config';
import { JsonUtil } from '../config/JsonUtil';
import { veltro } from '../veltro';
import { LanguageData, type LanguageTable, type TextPack } from './LanguageData';
import { Multilingual } from './Localized';

const FALLBACK_TABLE = 'Language';

const logLoaded = (path: string, kind: string) => veltro.log.logConfig(path, `下载语言包 ${kind} 资源`);

function loadFolder(folder: string, kind: string): Promise<void> {
  return new Promise((resolve) => {
    veltro.res.loadDir(folder, (error) => {
      if (error) console.error(error);
      else logLoaded(folder, kind);
      resolve();
    });
  });
}

async function loadTexts(path: string): Promise<TextPack | null> {
  const json = (await veltro.res.loadAsync(path, JsonAsset))?.json;
  if (typeof json !== 'object' || !json) return null;
  logLoaded(path, 'json');
  return json as TextPack;
}

async function loadTable(): Promise<void> {
  LanguageData.excel = (await JsonUtil.loadAsync(FALLBACK_TABLE)) as LanguageTable | null;
  console.log('[LoadTable]', LanguageData.excel);
  if (LanguageData.excel) logLoaded(GameResPath.getConfigPath(FALLBACK_TABLE), 'table');
}

/** Loads and releases the assets of one language. Each lies at a root below, followed by "/" and its code. */
export class LanguagePack {
  json = 'language/json';
  texture = 'language/texture';
  spine = 'language/spine';

  /** Loads all of a language and answers with its texts, without putting them in use. A step that fails is passed over. */
  async load(code: string): Promise<TextPack | null> {
    const path = `${this.json}/${code}`;
    // The font is the largest file by far, so it is on its way while the others load.
    const font = typeface.prepare(code).then(
      () => logLoaded(path, 'ttf'),
      () => {},
    );
    await loadFolder(`${this.texture}/${code}`, 'textures');
    await loadFolder(`${this.spine}/${code}`, 'spine');
    const texts = await loadTexts(path);
    await loadTable();
    await font;
    return texts;
  }

  /** Loads a language and puts its texts in use. */
  async loadLanguageAssets(code: string, done?: (code: string) => void): Promise<void> {
    LanguageData.json = (await this.load(code)) ?? LanguageData.json;
    done?.(code);
  }

  releaseLanguageAssets(code: string): void {
    const [pictures, texts, animations] = [`${this.texture}/${code}`, `${this.json}/${code}`, `${this.spine}/${code}`];
    veltro.res.releaseDir(pictures);
    veltro.log.logView(pictures, '释放语言 texture 资源');
    veltro.res.release(texts);
    veltro.log.logView(texts, '释放语言文字资源');
    veltro.res.releaseDir(animations);
    veltro.log.logView(animations, '释放语言 spine 资源');
  }

  /** Shows every localized text, picture and animation of the scene anew, and turns its layouts. */
  updateLanguage(): void {
    for (const component of director.scene.getComponentsInChildren(Multilingual)) component.language();
  }
}
