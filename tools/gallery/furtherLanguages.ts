/** Measures an open story in further languages, which is far cheaper than opening it again. */
import { director, TextGraphic } from '@/engine';
import { LanguageData, type TextPack } from '@/framework/language/LanguageData';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { PHRASES, textDefects } from '../handle/inspect';

const PLACE = /\{\d\}/;

const escaped = (text: string) => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
const shorter = (one: string, other: string) => (other.length < one.length ? other : one);

/** Knows a text by its words. Where several keys read the same, none is blamed for the longer one of another. */
function translator(from: TextPack, to: TextPack): (text: string) => string {
  const phrases = new Map<string, string>();
  for (const [key, text] of Object.entries(from)) {
    const translated = to[key] ?? text;
    phrases.set(text, shorter(phrases.get(text) ?? translated, translated));
  }
  const templates = [...phrases]
    .filter(([text]) => PLACE.test(text))
    // "{0}: {1}" must not take what a longer text says.
    .sort(([one], [other]) => other.length - one.length)
    .map(([text, translated]) => ({
      pattern: new RegExp(`^${text.split(PLACE).map(escaped).join('(.+)')}$`),
      translated,
    }));
  const translate = (text: string): string => {
    const whole = phrases.get(text);
    if (whole !== undefined) return whole;
    for (const { pattern, translated } of templates) {
      const values = pattern.exec(text)?.slice(1);
      if (values) return Utils.Tool.stringFormat(translated, ...values.map(translate));
    }
    return text.replace(PHRASES, (phrase) => phrases.get(phrase) ?? phrase);
  };
  return translate;
}

/** Labels with a key follow the switch by themselves; what code has written is put into each language here. */
export async function defectsInLanguages(codes: readonly string[]): Promise<string[]> {
  const { json } = LanguageData;
  const written = director.scene.getComponentsInChildren(TextGraphic).flatMap((graphic) => {
    const key = graphic.getComponent(LanguageLabel)?.dataID;
    return key && json[key] === graphic.string ? [] : [{ graphic, string: graphic.string }];
  });
  const defects: string[] = [];
  for (const code of codes) {
    await veltro.language.setLanguage(code);
    const translate = translator(json, LanguageData.json);
    for (const { graphic, string } of written) graphic.string = translate(string);
    director.flushLayout();
    defects.push(...textDefects().map((defect) => `in "${code}", ${defect}`));
  }
  return defects;
}
