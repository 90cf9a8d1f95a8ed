/*
 * Gathers helpers from their own modules into one object, so that a feature needs a single import.
 * It holds references and adds no behaviour; `as const` makes the entries read-only for the
 * compiler alone.
 */
import { convertUTCPlus4ToAllTimeZones } from '../time/dates';
import { TimeUtils } from '../time/TimeUtils';
import { chineseWords, getRandomElements, Range, RangeFloat, randList } from './chance';
import { clipboard } from './clipboard';
import { equivalent, swapElements } from './lists';
import { convertNodeSpace, Nodes } from './Nodes';
import { OS } from './OS';
import { Physics } from './Physics';
import { rectAxis, rectIntersect } from './rects';
import { Trick } from './Trick';
import { digit, exceed, formatNickname, indent, isMirrorLayoutByLanguage, str_len, stringFormat } from './text';

/**
 * `getRandomElement` and `cutAt` are exported by their modules but not listed here, so they must
 * be imported directly.
 */
const Tool = {
  indent,
  digit,
  str_len,
  exceed,
  formatNickname,
  stringFormat,
  isMirrorLayoutByLanguage,
  equivalent,
  swapElements,
  randList,
  Range,
  RangeFloat,
  getRandomElements,
  chineseWords,
  clipboard,
  convertUTCPlus4ToAllTimeZones,
  rectAxis,
  rectIntersect,
  convertNodeSpace,
} as const;

/** The toolbox of every feature. */
export const Utils = { Tool, TimeUtils, Nodes, Trick, Physics, OS } as const;
