/*
 * Turns the text after the first question mark of the page's address into named values, with
 * defaults for the user name and the language.
 */
import { Logger } from '../log/Logger';
import { pageAddress } from '../utils/OS';
import { StringUtil } from '../utils/StringUtil';

/** A mistyped escape in the address must not stop the launch. */
function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function parseQuery(address: string): Record<string, string> {
  // Only the text up to a second question mark is read, and pieces without an equals sign are
  // dropped.
  const pairs = (address.split('?')[1] ?? '').split('&').filter((pair) => pair.includes('='));
  return Object.fromEntries(
    pairs.map((pair) => {
      const [name = '', ...value] = pair.split('=');
      // Only the first equals sign separates, so sum=a=b gives the value a=b. Of two equal names,
      // the later wins.
      return [decoded(name), decoded(value.join('='))];
    }),
  );
}

/** The parameters of the page's address, `veltro.config.query`. Empty outside a browser. */
export class GameQueryConfig {
  readonly data: Record<string, string | undefined>;

  constructor(address = pageAddress()) {
    this.data = parseQuery(address);
    // An empty username is replaced as well.
    if (address) this.data.username ||= StringUtil.guid();
    Logger.logConfig(this.data, '查询参数');
  }

  get debug(): string | undefined {
    return this.data.debug;
  }

  get username(): string | undefined {
    return this.data.username;
  }

  get lang(): string {
    return this.data.lang || 'zh';
  }
}
