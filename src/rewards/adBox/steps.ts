/** What each of the day's advertisements is shown to pay. The server does not send it. */
export const AD_BOX_STEPS: readonly { coinReward?: number; diamondReward?: number }[] = [
  { coinReward: 200 },
  { coinReward: 400 },
  { diamondReward: 2 },
  { coinReward: 800 },
  { coinReward: 1200 },
  { diamondReward: 5 },
];
