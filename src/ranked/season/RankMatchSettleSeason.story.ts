/*
 * Shows the season result in two states, each signed in first and then opened with made-up data.
 */
import { chest, diamonds, experience, gold, vipDays } from '@standins/server/core/rewards';
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import type { SeasonResult } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { rankOf } from '@/ui/ranks/ladder';

/**
 * Three rewards stay in the single row. The legend story adds three more, and six need the
 * scrolling grid.
 */
const REWARDS = [gold(18_000), diamonds(30), chest(3)];

const finishedAs = (data: SeasonResult) => async (stage: Stage) => {
  await stage.signIn();
  await stage.open(UIID.RankMatchSettleSeason, { data });
};

export default {
  gold: finishedAs({ ...rankOf(3, 2), rewards: REWARDS }),
  legend: finishedAs({ ...rankOf(6, 1, 42), rewards: [...REWARDS, chest(6), vipDays(3), experience(500)] }),
} satisfies Stories;
