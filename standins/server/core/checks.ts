/** Checks for the fields of a request. Each gives the value in one dependable type, or refuses the request. */

import { isRecord } from '@/model/wire/json';
import { Failure, refuse } from './Refusal';

export type Check<T> = (value: unknown, field: string) => T;
export type Shape = Record<string, Check<unknown>>;
export type Checked<S extends Shape> = { [Field in keyof S]: ReturnType<S[Field]> };

const LONGEST_LIST = 500;

const bad = (field: string, expected: string) => refuse(`${field} must be ${expected}`, Failure.BadRequest);

const textUpTo =
  (longest: number): Check<string> =>
  (value, field) =>
    typeof value === 'string' && value.length <= longest ? value : bad(field, `text of up to ${longest} characters`);

export const text = textUpTo(16_384);
/** What a person writes in a form. Only a receipt is longer. */
export const note = textUpTo(500);

/** A whole number, also when written as text: a query has nothing else. */
export const integer: Check<number> = (value, field) => {
  const number = typeof value === 'string' && /^-?\d+$/.test(value) ? Number(value) : value;
  return typeof number === 'number' && Number.isSafeInteger(number) ? number : bad(field, 'a whole number');
};

export const positive: Check<number> = (value, field) => {
  const number = integer(value, field);
  return number > 0 ? number : bad(field, 'above 0');
};

/** Decimal digits, sent as text or as a number; always text from here on. */
export const id: Check<string> = (value, field) => {
  const digits = typeof value === 'number' ? String(value) : value;
  return typeof digits === 'string' && /^\d{1,20}$/.test(digits) ? digits : bad(field, 'an id');
};

/** An id or a code as somebody typed it. It may be anything, and then finds nothing. */
export const typed: Check<string> = (value, field) => text(typeof value === 'number' ? String(value) : value, field);

export const flag: Check<boolean> = (value, field) =>
  typeof value === 'boolean' ? value : bad(field, 'true or false');

export const oneOf =
  <const T>(...allowed: T[]): Check<T> =>
  (value, field) =>
    allowed.find((one) => one === value) ?? bad(field, `one of ${allowed.join(', ')}`);

export const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value, field) =>
    value == null || value === '' ? undefined : check(value, field);

export const list =
  <T>(check: Check<T>, longest = LONGEST_LIST): Check<T[]> =>
  (value, field) =>
    Array.isArray(value) && value.length <= longest ? value.map((item) => check(item, field)) : bad(field, 'a list');

/** Only the fields of the shape come through. */
export function checkBody<S extends Shape>(shape: S, body: unknown): Checked<S> {
  if (!isRecord(body)) return bad('The body', 'a JSON object');
  const fields = Object.entries(shape).map(([field, check]) => [field, check(body[field], field)]);
  return Object.fromEntries(fields);
}
