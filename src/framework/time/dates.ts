import { twoDigits } from './clockFields';

const MINUTES_PER_DAY = 1440;
const SERVER_UTC_OFFSET_HOURS = 4;

/** Fills the first occurrence of the year token, then of "mm" (month), "dd", "hh", "mm" (minutes) and "ss". */
export function fillDate(pattern: string, date: Date, yearToken: string): string {
  return pattern
    .replace(yearToken, String(date.getFullYear()))
    .replace('mm', twoDigits(date.getMonth() + 1))
    .replace('dd', twoDigits(date.getDate()))
    .replace('hh', twoDigits(date.getHours()))
    .replace('mm', twoDigits(date.getMinutes()))
    .replace('ss', twoDigits(date.getSeconds()));
}

export const DateExt = {
  /** "yy" stands for the whole year. */
  format: (date: Date, pattern: string) => fillDate(pattern, date, 'yy'),
};

/** Fills the first run of y, M (month), d, h, m, s and q (quarter), and the first S (milliseconds), from UTC fields. */
export function formatUTC(pattern: string, date: Date): string {
  const fields = {
    M: date.getUTCMonth() + 1,
    d: date.getUTCDate(),
    h: date.getUTCHours(),
    m: date.getUTCMinutes(),
    s: date.getUTCSeconds(),
    q: Math.floor(date.getUTCMonth() / 3) + 1,
  };
  let text = pattern.replace(/y+/, (run) => String(date.getUTCFullYear()).slice(-run.length));
  for (const [letter, value] of Object.entries(fields)) {
    text = text.replace(new RegExp(`${letter}+`), (run) => (run.length > 1 ? twoDigits(value) : String(value)));
  }
  return text.replace('S', String(date.getUTCMilliseconds()));
}

/** As `formatUTC`, in the device's time zone. */
export function formatLocal(pattern: string, date: Date): string {
  return formatUTC(pattern, new Date(date.getTime() - date.getTimezoneOffset() * 60_000));
}

/** One of the server's times of day ("20:45") at an offset from UTC in hours; empty when it is malformed. */
export function convertUTCPlus4ToAllTimeZones(time: string, offsetHours: number): string {
  const match = /^([01]?\d|2[0-4]):([0-5]\d)$/.exec(time);
  if (!match) {
    console.log('时间格式不正确');
    return '';
  }
  const shifted = Math.round((Number(match[1]) - SERVER_UTC_OFFSET_HOURS + offsetHours) * 60) + Number(match[2]);
  const minutes = ((shifted % MINUTES_PER_DAY) + MINUTES_PER_DAY) % MINUTES_PER_DAY;
  return `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
}
