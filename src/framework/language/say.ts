import { typeface } from '@/engine';
import { asName } from '@/engine/text/direction';
import { stringFormat } from '../utils/text';
import { LanguageData } from './LanguageData';

type Value = string | number;

/** A name as it goes into a sentence, which keeps its own direction whatever the name's is. */
export const inSentence = (name: Value): string => asName(String(name), typeface.rightToLeft);

/** The text of a key in the language in force, with its places filled. */
export const say = (key: string, ...values: Value[]): string =>
  stringFormat(LanguageData.getLangByID(key), ...values.map(inSentence));

/** Such as "Entry: 500", with the colon as the language sets it. */
export const captioned = (key: string, value: Value): string => say('caption_and_value', say(key), value);
