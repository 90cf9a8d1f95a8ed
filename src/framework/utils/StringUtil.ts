import { Range } from './chance';

/** Makes ids. The tools for texts are `StringUtils` and `Utils.Tool`. */
export class StringUtil {
  /** A random id that is unique for all practical purposes. Not a secret. */
  static guid(): string {
    return 'xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx'.replace(/x/g, () => Range(0, 15).toString(16));
  }
}
