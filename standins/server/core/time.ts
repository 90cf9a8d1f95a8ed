export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The server's days begin at midnight UTC. */
export const dayOf = (ms: number) => Math.floor(ms / DAY);

/** A time left as the client is told it: a second that has begun counts, and none is left once it is over. */
export const secondsLeft = (ms: number) => Math.max(0, Math.ceil(ms / SECOND));
