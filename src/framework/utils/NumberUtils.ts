import { getRandomElement, Range } from './chance';

/** Random picks, and the decimals of a number. */
export class NumberUtils {
  static readonly getRandomElement = getRandomElement;
  static readonly getRandomNum = Range;

  /** How many decimals a number is printed with. */
  static countNumberPlace(value: number): number {
    return String(value).split('.')[1]?.length ?? 0;
  }
}
