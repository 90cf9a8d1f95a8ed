/** What there is to win in a match. */
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { succeeds } from '@/net/http/ask';
import { newcomerTasks } from '@/ui/rewards/newcomerRewards';
import { PrizeTitle, type RewardGameItemParams } from '@/ui/rewards/RewardGameItemReflex';
import { RewardType } from '@/ui/rewards/RewardType';
import { isTournament } from '../entrance';

type Reward = RewardGameItemParams['reward'];

/**
 * Empty when the current game has no task record. `MatchExit` relies on that to choose between the
 * newcomer's dialog and the plain question.
 */
export const newcomerRewards = () =>
  Apps.httpProxy.newPlayerTaskRecords[ModelLocator.newPlayerGameIndex]?.rewards ?? [];

/**
 * The position in the list is the place: `[500, 200]` means 500 for the first and 200 for the
 * second. A missing list counts as empty.
 */
const byPlace = (rewardType: number, amounts: readonly number[] = []): Reward[] =>
  amounts.map((reward) => ({ rewardType, subId: 0, reward }));

/** A tournament's prizes by place come from the server, as JSON text. Anything amiss means that none are shown. */
export async function tournamentRewards(): Promise<Reward[]> {
  try {
    await Apps.raceRoomListProxy.fetchTournamentConfig();
    const config = Apps.raceRoomListProxy.getTournamentConfigById(String(Apps.raceMainProxy.raceCfgId));
    // Without a config an empty list is parsed, so that case ends quietly below; broken JSON
    // throws and lands in `catch`, as does a failed fetch.
    const amounts: unknown = JSON.parse(config?.reward ?? '[]');
    return config && Array.isArray(amounts) ? byPlace(config.rewardType, amounts.map(Number)) : [];
  } catch (error) {
    console.warn('The prizes of the tournament are not known', error);
    return [];
  }
}

async function rewardsOf(entrance: TableQueriesShowings, newPlayerGame: boolean): Promise<Reward[]> {
  // Must be awaited first, because `newcomerRewards` reads the records this call is to bring. The
  // outcome is not looked at: without records the list is empty.
  if (newPlayerGame) await succeeds(newcomerTasks());
  if (newPlayerGame) return newcomerRewards().map((reward) => ({ ...reward, reward: Number(reward.reward) }));
  const rewards = isTournament() ? await tournamentRewards() : byPlace(RewardType.Gold, entrance.winAwardList);
  // Drops places that win nothing, and also amounts that were no numbers, since `NaN > 0` is
  // false.
  return rewards.filter(({ reward }) => Number(reward) > 0);
}

export async function prizesOf(
  entrance: TableQueriesShowings,
  newPlayerGame: boolean,
): Promise<RewardGameItemParams[]> {
  const type = newPlayerGame ? PrizeTitle.Text : PrizeTitle.RankBadge;
  // Ranks are counted after the filter: amounts of 500, 200 and 0 give two prizes, ranked 1 and 2.
  return (await rewardsOf(entrance, newPlayerGame)).map((reward, index) => ({ type, rank: index + 1, reward }));
}
