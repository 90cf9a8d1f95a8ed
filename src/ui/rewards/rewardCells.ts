import type { ComponentClass, Node } from '@/engine';
import { addView } from '../view/addView';
import { type RewardItemParams, RewardPUItemReflex } from './RewardPUItemReflex';
import type { RewardRecord } from './RewardType';

type Look = Omit<RewardItemParams, keyof RewardRecord>;
/** One look for all cells, or each reward's own. */
type Looks = Look | ((reward: RewardRecord, index: number) => Look);

/** A row for a few rewards, and a grid for more. */
interface RewardArea {
  row: Node;
  grid: Node;
  /** Hidden along with the grid, which it holds. */
  scroller?: Node;
  mostInRow?: number;
}

/** The id of what has none. */
const NONE = -1;

const cellsOf = (rewards: readonly RewardItemParams[], looks: Looks): RewardItemParams[] =>
  rewards.map((reward, index) => {
    const look = typeof looks === 'function' ? looks(reward, index) : looks;
    return { ...reward, subId: reward.subId || NONE, ...look };
  });

/** Shows rewards as standard cells. One without an amount gets no label. */
export function addRewardCells(holder: Node, rewards: readonly RewardItemParams[], looks: Looks = {}): void {
  for (const cell of cellsOf(rewards, looks)) addView(holder, RewardPUItemReflex, cell);
}

/** Shows them in place of the last ones. What is the same stays, since each new cell springs up. */
export function showRewardCells(
  holder: Node,
  rewards: readonly RewardItemParams[],
  looks: Looks = {},
  type: ComponentClass<RewardPUItemReflex> = RewardPUItemReflex,
): void {
  const cells = cellsOf(rewards, looks);
  const shown = holder.getComponentsInChildren(type).map(({ params }) => params);
  if (JSON.stringify(cells) === JSON.stringify(shown)) return;
  holder.destroyAllChildren();
  for (const cell of cells) addView(holder, type, cell);
}

export function fillRewardArea(
  { row, grid, scroller = grid, mostInRow = 3 }: RewardArea,
  rewards: readonly RewardRecord[],
  looks?: Looks,
): void {
  row.active = rewards.length <= mostInRow;
  scroller.active = !row.active;
  addRewardCells(row.active ? row : grid, rewards, looks);
}
