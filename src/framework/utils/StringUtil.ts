import { Range } from './chance';

const characters = new Intl.Segmenter();

/** Makes ids and cuts texts. The other tools for texts are `StringUtils` and `Utils.Tool`. */
export class StringUtil {
  /** A random id that is unique for all practical purposes. Not a secret. */
  static guid(): string {
    return 'xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx'.replace(/x/g, () => Range(0, 15).toString(16));
  }

  /** At most `length` characters as a reader counts them, so that no emoji or accent is cut in two. The mark is extra. */
  static sub(text: string, length: number, ellipsis = false): string {
    const firstCut = [...characters.segment(text)][Math.max(length, 0)];
    return firstCut ? text.slice(0, firstCut.index) + (ellipsis ? '…' : '') : text;
  }
}

/** A player's name where there is room for `limit` characters. */
export const shortName = (name: string, limit: number): string => StringUtil.sub(name, limit, true);
