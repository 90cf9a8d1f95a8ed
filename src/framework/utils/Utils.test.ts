/*
 * Compares the text, number, list, rectangle, duration and date tools with fixed expected results.
 * The cases sit at limits where a result changes, such as 9,999 against 10,000. Tools that draw
 * random numbers are checked by what holds for any draw, so the random source is not replaced.
 */
import { expect, test } from 'vitest';
import { formatLocal, formatUTC } from '../time/dates';
import { TimeUtil } from '../time/TimeUtil';
import { StringBuilder } from './StringBuilder';
import { StringUtil } from './StringUtil';
import { StringUtils } from './StringUtils';
import { Utils } from './Utils';

const { Tool, TimeUtils } = Utils;

// The decimal is cut: 19,999 / 100 is floored to 199, then divided by 10, which gives 19.9K. A
// negative amount is below each threshold and so stays whole.
test.each([
  [9999, '9999'],
  [10_000, '10K'],
  [19_999, '19.9K'],
  [1_050_000, '1M'],
  [1.5e12, '1500B'],
  [-50_000, '-50000'],
  ['0012abc', '12'],
  ['free', 'free'],
])('the amount %s is shown as %s', (amount, shown) => expect(Tool.indent(amount)).toBe(shown));

test('thousands are separated in the whole part only', () => {
  expect([999, 1000, -1000.5, 0.12345].map(Tool.digit)).toEqual(['999', '1,000', '-1,000.5', '0.12345']);
});

test('long texts are cut by width, and never through an emoji', () => {
  expect(Tool.exceed('abcdefghijklmn', 14)).toBe('abcdefghijklmn');
  expect(Tool.exceed('abcdefghijklmnopq', 14)).toBe('abcdefghijk...');
  // Each of these characters is 2 wide. Five of them and the three dots take 13 of 14; a sixth
  // would make 15.
  expect(Tool.exceed('一二三四五六七八', 14)).toBe('一二三四五...');
  expect(Tool.exceed('abcd', 1)).toBe('...');
  // In the last name the cut after 8 code units falls inside the emoji, so its first half is
  // dropped and 7 digits remain.
  expect(['123456789', '1234567890', '1234567🎲0'].map(Tool.formatNickname)).toEqual([
    '123456789',
    '12345678...',
    '1234567...',
  ]);
});

test('placeholders are filled in one pass', () => {
  // An inserted "{1}" is not filled again, and "$&" stays literal because the replacement comes
  // from a function. "{01}" is no placeholder.
  expect(Tool.stringFormat('{0} {0} {1} {2} {01}', '{1}$&', 0)).toBe('{1}$& {1}$& 0 {2} {01}');
});

test('list tools', () => {
  expect([Tool.equivalent([1, 2], [2, 1]), Tool.equivalent([1], [1, 1])]).toEqual([false, true]);
  expect(Tool.getRandomElements([1, 2, 3, 4], 4).sort()).toEqual([1, 2, 3, 4]);
  expect(() => Tool.getRandomElements([1], 2)).toThrow('Count cannot');
  expect(() => Tool.swapElements([1], 0, 1)).toThrow('索引超出范围');
  // 0 and 2 get sort keys raised by 1, so 1 and 3 come first whatever is drawn.
  expect(Tool.randList(4, 2, [0, 2]).sort()).toEqual([1, 3]);
});

test('a text builder joins anew after each change', () => {
  const builder = new StringBuilder().append(1, 'a');
  expect(`${builder}|${builder.append(2.5)}|${builder.length}`).toBe('1a|1a2.5|5');
});

test('rectangles that only touch do not intersect', () => {
  const box = Tool.rectAxis(0, 0, 100, 50);
  expect(box).toEqual([-50, 25, 50, -25]);
  expect([49, 50].map((left) => Tool.rectIntersect(box, [left, 10, 60, 0]))).toEqual([true, false]);
});

test('durations', () => {
  const seconds = [0, 3599.9, 3600, 360_000];
  expect(seconds.map(TimeUtils.FormatTimeToHHMMSS)).toEqual(['00:00', '59:59', '01:00:00', '100:00:00']);
  // Unlike the toolbox's formatter above, this one keeps the hours when they are zero.
  expect(seconds.map(TimeUtil.FormatTimeToHHMMSS)).toEqual(['00:00:00', '00:59:59', '01:00:00', '100:00:00']);
  expect(TimeUtil.FormatTimeToDDHHMMSS(90_061)).toBe('1D 01:01:01');
  expect(TimeUtils.ParseTime2FormatWithUnits(90_061, 'h:m', true)).toBe('25h:01m');
  // The largest unit in the format takes in what is left out above it: 3725 seconds are 62 minutes
  // and 5 seconds.
  expect(['h:m:s', 'm:s', 'h:s', 's'].map((format) => TimeUtils.ParseTime2Format(3725, format))).toEqual([
    '01:02:05',
    '62:05',
    '01:125',
    '3725',
  ]);
});

test('dates', () => {
  const evening = new Date(2024, 2, 7, 21, 5, 3, 42);
  expect(TimeUtils.formatDateToDateTime(evening)).toBe('07-03-2024 09.05PM');
  expect(TimeUtils.formatTimestampToMMDDHHMM(new Date(2024, 2, 7, 0, 5).getTime())).toBe('07-03 12.05AM');
  expect(StringUtils.formatTime(evening.getTime())).toBe('2024-03-07 21:05:03');
  expect(formatLocal('yy M/d hh:mm q SSS', evening)).toBe('24 3/7 21:05 1 42SS');
  expect(formatUTC('hh:mm:ss', new Date(3_725_000))).toBe('01:02:05');
  // Under four hours lie between the two, but the date changes once.
  expect(TimeUtil.daysBetween(evening, new Date(2024, 2, 8, 1))).toBe(1);
});

test.each([
  ['02:30', 0, '22:30'],
  ['20:45', 5.5, '22:15'],
  ['24:00', 4, '00:00'],
  ['7:05', 4, '07:05'],
  ['25:00', 4, ''],
  ['12:5', 4, ''],
])('the server time %s at UTC+%s is "%s"', (time, offset, local) => {
  expect(Tool.convertUTCPlus4ToAllTimeZones(time, offset)).toBe(local);
});

// The family and the flag count as one character each, though both consist of several code points.
test.each([
  ['Amira', 5, true, 'Amira'],
  ['Amira', 4, true, 'Amir…'],
  ['Amira', 4, false, 'Amir'],
  ['👨‍👩‍👧🇪🇬🎲', 2, true, '👨‍👩‍👧🇪🇬…'],
  ['Rene\u0301e', 4, false, 'Rene\u0301'],
])('%s cut to %i characters (mark: %s) is %s', (text, length, mark, cut) => {
  expect(StringUtil.sub(text, length, mark)).toBe(cut);
});
