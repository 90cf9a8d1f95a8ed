/** What may be said at a table. The stand-in server holds players to it too. */

const keys = (...numbers: number[]) => numbers.map((number) => `emoji_words_${number}`);

export const PHRASES = keys(22, 23, 24, 25, 26, 1);
export const HOST_PHRASES = keys(28, 29, 30);
/** Of typed text, in UTF-16 units. */
export const LONGEST_MESSAGE = 80;
