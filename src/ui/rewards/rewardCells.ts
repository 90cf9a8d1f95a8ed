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

/** Shows rewards as standard cells. A cell that is right already stays, since a new one springs up. */
export function showRewardCells(
  holder: Node,
  rewards: readonly RewardItemParams[],
  looks: Looks = {},
  type: ComponentClass<RewardPUItemReflex> = RewardPUItemReflex,
): void {
  const shown = holder.getComponentsInChildren(type);
  for (const [index, reward] of rewards.entries()) {
    const look = typeof looks === 'function' ? looks(reward, index) : looks;
    const cell = { ...reward, subId: reward.subId || NONE, ...look };
    if (JSON.stringify(shown[index]?.params) === JSON.stringify(cell)) continue;
    for (const { node } of shown.splice(index)) node.destroy();
    addView(holder, type, cell);
  }
  for (const { node } of shown.splice(rewards.length)) node.destroy();
}

export function fillRewardArea(
  { row, grid, scroller = grid, mostInRow = 3 }: RewardArea,
  rewards: readonly RewardRecord[],
  looks?: Looks,
): void {
  row.active = rewards.length <= mostInRow;
  scroller.active = !row.active;
  showRewardCells(row.active ? row : grid, rewards, looks);
}
