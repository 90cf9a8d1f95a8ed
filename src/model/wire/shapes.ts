/**
 * Shapes narrow the JSON that comes from outside. A shape is written once, and gives both the type (`Shaped`) and the
 * check. Reading is forgiving, so that one bad field costs as little as it can:
 *
 * - a field that is missing, null or of another type is blank (0, '', false, empty);
 * - a `maybe` field is absent instead;
 * - without a `needed` field the whole record is nothing;
 * - a list or dictionary drops the entries that are nothing.
 */
import { isRecord, type JsonRecord } from './json';

export interface Shape<T> {
  /** Nothing when the value does not fit. */
  read(value: unknown): T | undefined;
  /** What a field holds in place of a value that does not fit. Nothing spoils the record around it. */
  blank(): T | undefined;
}

interface Maybe<T> extends Shape<T> {
  optional: true;
}

export type Shaped<S> = S extends Shape<infer T> ? T : never;

type Fields = Record<string, Shape<unknown>>;
type Flat<T> = { [K in keyof T]: T[K] };
type RecordOf<F extends Fields> = Flat<
  { [K in keyof F as F[K] extends Maybe<unknown> ? never : K]: Shaped<F[K]> } & {
    [K in keyof F as F[K] extends Maybe<unknown> ? K : never]?: Shaped<F[K]>;
  }
>;

const nothing = () => undefined;
const isText = (value: unknown) => typeof value === 'string';
const isNumber = (value: unknown): value is number => Number.isFinite(value);
const isNumeric = (value: unknown): value is number | string =>
  isNumber(value) || (isText(value) && value.trim() !== '' && isNumber(Number(value)));

/** Servers write their long integers as text, and some switches as true and false. */
export const number: Shape<number> = {
  read: (value) => (isNumeric(value) || typeof value === 'boolean' ? Number(value) : undefined),
  blank: () => 0,
};

/** A number or its text, left as it came. */
export const numeric: Shape<number | string> = {
  read: (value) => (isNumeric(value) ? value : undefined),
  blank: () => 0,
};

export const text: Shape<string> = {
  read: (value) => (isText(value) || isNumber(value) ? String(value) : undefined),
  blank: () => '',
};

/** A text or a number, left as it came. */
export const id: Shape<string | number> = {
  read: (value) => (isText(value) || isNumber(value) ? value : undefined),
  blank: () => '',
};

export const flag: Shape<boolean> = {
  read: (value) => (value == null ? undefined : Boolean(value)),
  blank: () => false,
};

/** For what nothing looks into. */
export const anything: Shape<unknown> = { read: (value) => value ?? undefined, blank: nothing };

export function maybe<T>({ read }: Shape<T>): Maybe<T> {
  return { read, blank: nothing, optional: true };
}

/** As `maybe`, but a field that is sent as null or of another type is blank: it clears what an absent one keeps. */
export function ifSent<T>({ read, blank }: Shape<T>): Maybe<T> {
  return maybe({ read: (value) => (value === undefined ? undefined : (read(value) ?? blank())), blank });
}

/** An empty text does not do either. */
export function needed<T>({ read }: Shape<T>): Shape<T> {
  return { read: (value) => (value === '' ? undefined : read(value)), blank: nothing };
}

export function list<T>({ read }: Shape<T>): Shape<T[]> {
  return {
    read: (value) => (Array.isArray(value) ? value.map(read).filter((entry) => entry !== undefined) : undefined),
    blank: () => [],
  };
}

/** A list that may also come as a record, whose values are then taken in the order of its keys. */
export function listOrValues<T>(entry: Shape<T>): Shape<T[]> {
  const { read, blank } = list(entry);
  return { read: (value) => read(isRecord(value) ? Object.values(value) : value), blank };
}

/** A list whose entries count by their place, so a bad one is null rather than dropped. */
export function slots<T>({ read }: Shape<T>): Shape<(T | null)[]> {
  return list({ read: (value) => read(value) ?? null, blank: nothing });
}

export function dictionary<T>({ read }: Shape<T>): Shape<Record<string, T>> {
  const readEntries = (source: JsonRecord) =>
    Object.entries(source).flatMap(([key, value]) => {
      const entry = read(value);
      return entry === undefined ? [] : [[key, entry] as const];
    });
  return { read: (value) => (isRecord(value) ? Object.fromEntries(readEntries(value)) : undefined), blank: () => ({}) };
}

/** Fields that it does not name pass as they came. */
export function record<F extends Fields>(fields: F): Shape<RecordOf<F>> {
  const read = (value: unknown) => {
    if (!isRecord(value)) return undefined;
    const result = { ...value };
    for (const [name, shape] of Object.entries(fields)) {
      result[name] = shape.read(value[name]) ?? shape.blank();
      if (result[name] !== undefined) continue;
      if (!('optional' in shape)) return undefined;
      delete result[name];
    }
    return result as RecordOf<F>;
  };
  return { read, blank: () => read({}) };
}

/** A record whose every field is a `maybe`. */
export function partial<F extends Fields>(fields: F): Shape<{ [K in keyof F]?: Shaped<F[K]> }> {
  const optional = Object.entries(fields).map(([name, shape]) => [name, maybe(shape)]);
  return record(Object.fromEntries(optional)) as Shape<{ [K in keyof F]?: Shaped<F[K]> }>;
}

/** Several fields of one shape, to spread among a record's. */
export function each<const Name extends string, S>(names: readonly Name[], shape: S): Record<Name, S> {
  return Object.fromEntries(names.map((name) => [name, shape])) as Record<Name, S>;
}
