import { fillDate } from '../time/dates';
import { pageAddress } from './OS';
import { cutAt } from './text';

/** The page's parameters, shortened texts and date texts. */
export class StringUtils {
  /** A parameter of the page's address: null when it has none of that name, empty outside a browser. */
  static getQueryString(name: string): string | null {
    const address = pageAddress();
    return address ? new URL(address).searchParams.get(name) : '';
  }

  static getEllipsisStr(text: string, max = 12, suffix = '...'): string {
    return text.length > max ? cutAt(text, max, suffix) : text;
  }

  static formatTime(instant: number, pattern = 'yyyy-mm-dd hh:mm:ss'): string {
    return fillDate(pattern, new Date(instant), 'yyyy');
  }
}
