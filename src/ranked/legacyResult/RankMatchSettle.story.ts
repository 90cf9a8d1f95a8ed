/*
 * Opens the result screen for a win, a promotion and a loss, each held until its replay has played
 * out.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { rankOf } from '@/ui/ranks/ladder';
import { rankedResult } from './result.fixture';

const POINTS = { winnerFixedPoints: 1, winnerWinStreakBonus: 1 };

/**
 * The wait includes the one-second pause before the replay: a promotion needs about 1 + 0.3 + 1 +
 * 0.3 = 2.6 of its 3 seconds, for a cap, the glow and another cap.
 */
const after =
  (seconds: number, ...result: Parameters<typeof rankedResult>) =>
  async (stage: Stage) => {
    await stage.signIn();
    await stage.open(UIID.RankMatchSettle, rankedResult(...result));
    await stage.wait(seconds);
  };

export default {
  win: after(2, true, rankOf(3, 2, 1), rankOf(3, 2, 3), { ...POINTS, chestRewards: [3, 1] }),
  promotion: after(3, true, rankOf(1, 1, 4), rankOf(2, 5, 1), { ...POINTS, chestRewards: [2] }),
  loss: after(2, false, rankOf(4, 3, 3), rankOf(4, 3, 2), { breakWinStreak: true }),
} satisfies Stories;
