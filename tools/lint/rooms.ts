/**
 * Keeps the import directions of ARCHITECTURE.md, keeps time and chance behind the engine's clock, and has a key for
 * whatever players read.
 */
import { posix } from 'node:path';

export const FEATURES = ['game', 'hall', 'rooms', 'social', 'shop', 'rewards', 'ranked', 'tournament'];

const LEVELS = [['engine'], ['framework'], ['model'], ['net'], ['platform'], ['ui'], FEATURES, ['startup']];

/** Every way to name another module: for values or for types, at once or later, or to add to its declarations. */
export const IMPORT = /^(?:(?:import|export)\s+(?:[^;']*?from\s+)?|declare module )'([^']+)'|\bimport\('([^']+)'\)/gm;
const AMBIENT =
  /\bDate\.now\(|\bnew Date\(\)|\bMath\.random\(|\bperformance\.now\(|(?<![.\w])set(?:Timeout|Interval)\(/;
/** Written on a label or a toast as it is, or where a layout wants a key, which has no space. Slate buttons are for developers. */
const ENGLISH =
  /(?:(?:\bstring: |Txt\.string = |\btoast\()['`][^'`$]*(?:[a-z]{4}|[A-Z][a-z]{2})|\b(?:text|title): ['`][^'`$ ]+ )[^'`]*['`](?!, (?:tone: 'slate'|true))/;
const FOR_DEVELOPERS = /\/(dev|launch|preview)\//;
export const OUTSIDE_THE_PRODUCT = /\.(test|story|fixture|bench)\.ts$|\/testing\//;
const KNOWN_TO_THE_RULES = /^src\/(game\/rules|model\/wire\/ludo$)/;
const MAY_READ_THE_DEVICE_CLOCK = /^src\/engine\/(clock\.ts|browser\/|render\/)/;

const levelOf = (path: string) => LEVELS.findIndex((rooms) => rooms.includes(path.split('/')[1] ?? ''));

export function resolve(file: string, specifier: string): string {
  if (specifier.startsWith('.')) return posix.join(posix.dirname(file), specifier);
  return specifier.replace(/^@\//, 'src/').replace(/^@(?=(assets|standins|tools)\/)/, '');
}

function importFault(file: string, target: string): string | undefined {
  if (/^(standins|tools|e2e)\//.test(target)) return 'the client never imports what lies outside it';
  if (!target.startsWith('src/')) return undefined;
  if (file.startsWith('src/game/rules/') && !KNOWN_TO_THE_RULES.test(target)) return 'the rules stand alone';
  return levelOf(target) > levelOf(file) ? 'a room imports only from the rooms before it' : undefined;
}

/** `file` is a path from the project's root, with forward slashes. */
export function faultsOf(file: string, source: string): string[] {
  if (OUTSIDE_THE_PRODUCT.test(file)) return [];
  const faults = [...source.matchAll(IMPORT)].flatMap(([, fixed, lazy]) => {
    const specifier = fixed ?? lazy ?? '';
    const fault = importFault(file, resolve(file, specifier));
    return fault ? [`${file}: imports ${specifier}, but ${fault}`] : [];
  });
  const ambient = MAY_READ_THE_DEVICE_CLOCK.test(file) ? null : AMBIENT.exec(source);
  if (ambient) faults.push(`${file}: "${ambient[0]}" goes round the engine's clock`);
  const english = FOR_DEVELOPERS.test(file) ? null : ENGLISH.exec(source);
  if (english) faults.push(`${file}: ${english[0]} is English in every language`);
  return faults;
}
