import { clock } from '@/engine/clock';
import { calendarDay, logStamp, SECONDS_PER_DAY, SECONDS_PER_HOUR, twoDigits } from './clockFields';
import { formatLocal } from './dates';
import { TimeUtil } from './TimeUtil';

/** A date by a pattern, then the time on a 12-hour clock: 09.05PM. */
function withTwelveHourTime(pattern: string, instant: number): string {
  const date = new Date(instant);
  const hours = date.getHours();
  const time = `${twoDigits(hours % 12 || 12)}.${twoDigits(date.getMinutes())}${hours < 12 ? 'AM' : 'PM'}`;
  return `${formatLocal(pattern, date)} ${time}`;
}

/** Duration and date texts, reached as `Utils.TimeUtils`. */
export class TimeUtils {
  static ParseTime2Format(seconds: number, format = 'h:m:s'): string {
    return TimeUtils.ParseTime2FormatWithUnits(seconds, format, false);
  }

  /** Fills the letters d, h, m and s. A unit that the format leaves out is carried into the next smaller one. */
  static ParseTime2FormatWithUnits(seconds: number, format = 'h:m:s', withUnits = false): string {
    const carried = (letter: string, amount: number) => (format.includes(letter) ? 0 : amount);
    const d = Math.floor(seconds / SECONDS_PER_DAY);
    const h = (Math.floor(seconds / SECONDS_PER_HOUR) % 24) + carried('d', 24 * d);
    const m = Math.floor((seconds % SECONDS_PER_HOUR) / 60) + carried('h', 60 * h);
    const s = /[hm]/.test(format) ? (seconds % 60) + carried('m', 60 * m) : seconds;
    const values: Record<string, number> = { d, h, m, s };
    return format.replace(/[dhms]/g, (letter) => twoDigits(values[letter] ?? 0) + (withUnits ? letter : ''));
  }

  /** 05:09 below an hour, 01:05:09 from then on. */
  static FormatTimeToHHMMSS(seconds: number): string {
    return TimeUtil.FormatTimeToHHMMSS(seconds).replace(/^00:/, '');
  }

  /** Now, as [09:05:03:042]. */
  static getDateString(): string {
    return logStamp(clock.date());
  }

  /** Today's local date, as 2024-03-07: the key of once-a-day prompts. */
  static getCurrentDate(): string {
    return calendarDay(clock.date());
  }

  /** 07-03-2024 09.05PM */
  static formatTimestampToDDMMYYHHMM(instant: number): string {
    return withTwelveHourTime('dd-MM-yyyy', instant);
  }

  /** 07-03 09.05PM: the day comes first, whatever the name says. */
  static formatTimestampToMMDDHHMM(instant: number): string {
    return withTwelveHourTime('dd-MM', instant);
  }

  static formatDateToDateTime(date: Date): string {
    return TimeUtils.formatTimestampToDDMMYYHHMM(date.getTime());
  }

  static waitForSeconds(seconds: number): Promise<void> {
    return clock.wait(seconds * 1000);
  }
}
