/** What a run of wins adds to each of them. The ranked page prints this table, and the stand-in server plays by it. */
export const STREAK_BONUSES = [
  { wins: 3, bonus: 1 },
  { wins: 5, bonus: 2 },
  { wins: 8, bonus: 3 },
] as const;
