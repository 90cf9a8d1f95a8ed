import { type Node, subjectOf } from '@/engine';

/**
 * Tells which record an item shows, by an identity that lasts, such as its id. By this a refilled row keeps its node
 * and takes a tap at once, while a row that shows another record does not pass for the one that the player saw.
 */
export type IdentityAt = (index: number) => unknown;

/** For each record, the first of these that shows it already. None is taken twice. */
export function findShown<Holder>(
  holders: readonly Holder[],
  nodeOf: (holder: Holder) => Node,
  records: readonly unknown[],
): (Holder | undefined)[] {
  const shown = new Map(holders.toReversed().map((holder) => [subjectOf(nodeOf(holder)), holder]));
  shown.delete(undefined);
  return records.map((record) => {
    const holder = shown.get(record);
    shown.delete(record);
    return holder;
  });
}
