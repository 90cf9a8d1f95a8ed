/** A private room for two in Blitz, and the cheapest VIP room. */
export const [PRIVATE_ENTRANCE, VIP_ENTRANCE] = ['40001', '30001'];

/** The id of the stand-in's robot of this number, from 1. */
export const robot = (number: number) => String(9_000_000 + number);

export const robots = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => robot(first + index));
