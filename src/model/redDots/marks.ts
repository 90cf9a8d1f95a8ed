/** The red dots as the server sends them. */
import { each, flag, list, maybe, needed, number, partial, record, type Shaped, text } from '../wire/shapes';
import { COLLECTIONS, RedMarks } from './records';

const markFields = {
  remain: flag,
  /** How many things wait. */
  remainTimes: number,
};

export const RedMark = record({
  /** The server's name for what is marked; for an item, its id. */
  module: needed(text),
  ...markFields,
});
export type RedMark = Shaped<typeof RedMark>;

const MARK_NAMES = Object.keys(new RedMarks()) as (keyof RedMarks)[];
const ITEM_LISTS = COLLECTIONS.map((collection) => collection.list);

/** Marks by name, and the marked items of each category of the collection. */
export const RedPoints = partial({
  ...each(MARK_NAMES, record({ module: maybe(text), ...markFields })),
  ...each(ITEM_LISTS, list(RedMark)),
});
export type RedPoints = Shaped<typeof RedPoints>;
