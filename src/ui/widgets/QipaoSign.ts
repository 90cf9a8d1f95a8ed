import { Component, Layout, type Node, type Vec2 } from '@/engine';
import { COLORS, kitPicture, picture, plate, prefab, row } from '../kit';
import { ResManager } from '../res/ResManager';
import { REWARD_ITEM_SIZE } from '../rewards/RewardPUItem.layout';
import { RewardPUItemReflex } from '../rewards/RewardPUItemReflex';
import type { RewardRecord } from '../rewards/RewardType';
import { showRewardCells } from '../rewards/rewardCells';

const ITEM_SCALE = 0.6;
const ITEM_WIDTH = REWARD_ITEM_SIZE * ITEM_SCALE;
const NARROWEST = 227;
/** How far left of the tapped button a bubble of one or two rewards stands. */
const SHORT_OFFSET = 70;
const TAIL_NUDGE = 5;

/** Lists a sign-in milestone's rewards over its button: `embed('bubble', QipaoSign)`. Its owner hides it again. */
export class QipaoSign extends Component {
  static readonly layout = prefab(
    'QipaoSign',
    { active: false },
    plate(
      'qipao',
      { w: NARROWEST, h: 104, color: COLORS.ink },
      picture('Tail', { src: kitPicture('pointer'), y: -60, color: COLORS.ink, pin: { right: 32 } }),
    ),
    row('qipaoLayout', { gap: 8, padding: 12 }),
  );

  qipaoMinWidth = NARROWEST;
  loaded = false;

  get qipao(): Node {
    return this.node.child('qipao') ?? this.node;
  }

  get qipaoLayout(): Layout {
    return (this.node.child('qipaoLayout') ?? this.node).getOrAddComponent(Layout);
  }

  override onLoad(): void {
    this.qipaoMinWidth = this.qipao.w;
  }

  /** `anchor` is the button's place in the world. The bubble turns to its other side rather than leave `bounds`. */
  async updateInfo(rewards: readonly RewardRecord[], anchor: Vec2, bounds: Node): Promise<void> {
    if (!this.loaded) this.loaded = await ResManager.Ins.loadReflex(RewardPUItemReflex);
    if (!this.isValid) return;
    this.node.active = true;
    const { node: items, spacingX: gap, paddingLeft, paddingRight } = this.qipaoLayout;
    showRewardCells(items, rewards, { scale: ITEM_SCALE });

    const gaps = rewards.length - 1;
    const width = Math.max(paddingLeft + paddingRight + gap * gaps + ITEM_WIDTH * rewards.length, this.qipaoMinWidth);
    const offset = rewards.length <= 2 ? SHORT_OFFSET : ((ITEM_WIDTH + gap) / 2) * gaps + TAIL_NUDGE;
    const { y } = this.node.worldPosition;
    const sticksOut = bounds.toLocal({ x: anchor.x - offset, y }).x - width / 2 < -bounds.w / 2;
    this.qipao.w = width;
    this.qipao.scale_x = sticksOut ? -1 : 1;
    this.node.worldPosition = { x: sticksOut ? anchor.x + offset : anchor.x - offset, y };
  }
}
