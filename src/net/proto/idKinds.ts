/**
 * A server may write an id as a text or as an integer. The game knows the ids of items, and those in this list, as
 * numbers, and all others as texts, since a battle id has more digits than a number holds.
 */
const NUMBERS = [/(^|[a-z])([fF]rame|event|[cC]hess|sub|prop)Id$/, /^(sender|receiver|anchor)Id$/];
const RECORDS_WITH_NUMBERS = /^(FriendStatus|InviteSeat)/;

/** Nothing for a field that is no such id. */
export function idKind(record: string, field: string): 'string' | 'number' | undefined {
  if (!field.endsWith('Id')) return undefined;
  return RECORDS_WITH_NUMBERS.test(record) || NUMBERS.some((ids) => ids.test(field)) ? 'number' : 'string';
}
