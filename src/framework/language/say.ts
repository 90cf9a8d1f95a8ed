import { stringFormat } from '../utils/text';
import { LanguageData } from './LanguageData';

type Value = string | number;

/** The text of a key in the language in force, with its places filled. */
export const say = (key: string, ...values: Value[]): string => stringFormat(LanguageData.getLangByID(key), ...values);

/** Such as "Entry: 500", with the colon as the language sets it. */
export const captioned = (key: string, value: Value): string => say('caption_and_value', say(key), value);
