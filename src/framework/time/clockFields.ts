export const SECONDS_PER_MINUTE = 60;
export const SECONDS_PER_HOUR = 3600;
export const SECONDS_PER_DAY = 86_400;

/** A leading zero below ten; larger numbers keep all their digits. */
export function twoDigits(value: number): string {
  return value < 10 ? `0${value}` : `${value}`;
}

/** The local date, as 2024-03-07. */
export function calendarDay(date: Date): string {
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** The local time of day with its milliseconds, as 09:05:03.042. */
export function preciseTime(date: Date, beforeMilliseconds = '.'): string {
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':');
  return `${time}${beforeMilliseconds}${String(date.getMilliseconds()).padStart(3, '0')}`;
}

/** As [09:05:03:042]. */
export const logStamp = (date: Date) => `[${preciseTime(date, ':')}]`;
