/** What the pages of all packs do alike. */
import type { Node } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { Apps } from '@/model/Apps';
import type { ProductView } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import type { SpecialPack } from '@/net/api/shop';
import { REWARD_ITEM_SIZE } from '@/ui/rewards/RewardPUItem.layout';
import { type RewardRecord, RewardType } from '@/ui/rewards/RewardType';
import { fillRewardArea } from '@/ui/rewards/rewardCells';

export const REWARD_AREA = { w: 576, gap: 16 };
/** The place, among a pack's rewards, of the one that is shown large. */
export const FEATURED = 1;

const FEATURED_SCALE = 2.15;
const CELL_STEP = REWARD_ITEM_SIZE + REWARD_AREA.gap;
/** From the middle of the large cell to that of the nearest small one. */
const FIRST_COLUMN = (REWARD_ITEM_SIZE * (FEATURED_SCALE + 1)) / 2 + REWARD_AREA.gap;

/** A row for a few rewards, and a grid for more. Both start hidden. */
interface RewardArea {
  readonly contentSingle: Node;
  readonly content: Node;
}

/** The rewards with their first chest, if there is one, in the place of the large one. */
export function chestFeatured(rewards: readonly RewardRecord[]): RewardRecord[] {
  const cells = [...rewards];
  const chest = cells.findIndex(({ rewardType }) => rewardType === RewardType.Chest);
  if (chest >= 0 && cells.length > FEATURED) Utils.Tool.swapElements(cells, chest, FEATURED);
  return cells;
}

/** Shows the rewards around a large one. */
export function featureRewards(area: RewardArea, rewards: readonly RewardRecord[], featured = FEATURED): void {
  const looks = (_: RewardRecord, index: number) => ({ scale: index === featured ? FEATURED_SCALE : 1 });
  fillRewardArea({ row: area.contentSingle, grid: area.content }, rewards, looks);
  if (area.content.active) flank(area.content, featured);
}

/** Leaves the large cell in the middle and stands the others on both sides of it, in columns of two. */
function flank(grid: Node, featured: number): void {
  const small = grid.children.toSpliced(featured, 1);
  for (const [index, cell] of small.entries()) {
    const column = Math.floor(index / 2);
    const alone = index === small.length - 1 && index % 2 === 0;
    cell.x = (column % 2 ? 1 : -1) * (FIRST_COLUMN + Math.floor(column / 2) * CELL_STEP);
    cell.y = alone ? 0 : ((index % 2 ? -1 : 1) * CELL_STEP) / 2;
  }
  const width = 2 * Math.max(...small.map(({ x }) => Math.abs(x))) + REWARD_ITEM_SIZE;
  grid.scale = Math.min(1, REWARD_AREA.w / width);
}

export function buyPack({ outerProductId }: SpecialPack, productView: ProductView): void {
  if (!outerProductId) return;
  ModelLocator.curProductView = productView;
  Apps.paymentProxy.buy(String(outerProductId));
}
