/** The player's career totals: fetched as a match opens, and advanced by its result. */
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';

const STATS_REGION = 3;
const COUNT_STAGES = [10, 100, 500, 2000, 5000];
const STAGES = {
  winGold: [1000, 10_000, 500_000, 5_000_000, 50_000_000],
  defeatNum: COUNT_STAGES,
  winNum: COUNT_STAGES,
};

export type CareerStat = keyof typeof STAGES;
export type Career<Value = number> = Record<CareerStat, Value>;

export interface Stage {
  total: number;
  /** The next goal; past the last one, still the last. */
  threshold: number;
  index: number;
}

const totals: Career = { winGold: 0, defeatNum: 0, winNum: 0 };
/** Whose totals they are. */
let player = '';

const eachStat = <Value>(value: (stat: CareerStat) => Value): Career<Value> => ({
  winGold: value('winGold'),
  defeatNum: value('defeatNum'),
  winNum: value('winNum'),
});

const setTotals = (value: (stat: CareerStat) => number) => Object.assign(totals, eachStat(value));

export async function updateStatsInfo(): Promise<void> {
  const { userId } = ModelLocator.user;
  if (player !== userId) setTotals(() => 0);
  player = userId;
  try {
    const stats = (await Apps.httpProxy.getUserInfoCard(userId, [STATS_REGION]))?.userStatsInfo;
    if (stats && player === userId) setTotals((stat) => Number(stats[stat]) || 0);
  } catch (message) {
    console.log('The career totals could not be refreshed', message);
  }
}

/** Adds a match's gains to the totals, at every call. */
export function calculateStages(gains: Career): Career<Stage> {
  return eachStat((stat) => {
    totals[stat] += gains[stat];
    const total = totals[stat];
    const index = STAGES[stat].slice(0, -1).filter((threshold) => threshold <= total).length;
    return { total, index, threshold: STAGES[stat][index] ?? 0 };
  });
}

export const getStatsInfo = (): Readonly<Career> => totals;
