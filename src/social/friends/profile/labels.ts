/** The labels that a player may carry, as language keys. The stand-in reads this too. */
export const LABEL_KEYS = Array.from({ length: 8 }, (_, index) => `label_00${index + 1}`);

export const MOST_LABELS = 3;
