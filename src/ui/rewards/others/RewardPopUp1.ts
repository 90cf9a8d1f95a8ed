/*
 * Reveals rewards in a masked two-column grid, then lets the player drag through them. `initUI`
 * sizes the window and places the content at its top, and `playRewards` builds a single tween that
 * fills the cells in turn and slides the content at page breaks. Until that tween ends, `canTouch`
 * holds back dragging and closing by touch, though the close button works throughout. `slack`
 * links the opening position, the end of the reveal and the drag limits.
 */
import { clamp, type Effect, Layout, Mask, screen, type Touch, tween } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { dimmer, fullScreen, group, iconButton, label, picture, prefab, rays, row, skeleton, use } from '../../kit';
import { ResCtrl } from '../../res/ResCtrl';
import { ResManager } from '../../res/ResManager';
import { bindingOf } from '../../view/bindingOf';
import type { RewardPopUpParams, RewardRecord } from '../RewardType';
import { amountText, isCurrency } from '../rewardLabel';
import { showProp, showWhenLoaded } from '../showProp';

const CELL_SIZE = 300;

const cell = prefab(
  'RewardPopUpItem',
  { w: CELL_SIZE, h: CELL_SIZE },
  group(
    'container',
    { active: false },
    rays('Rays', { y: 20, size: 280 }),
    group('Item', { y: 20 }, picture('iconSpr', { size: 150 }), skeleton('iconSpine', { active: false })),
    label('labelTxt', { y: -100, w: 240, size: 44, outline: 'night' }),
  ),
);

export class RelatedRewardPopUpItem extends bindingOf(cell)<RewardRecord | undefined> {}

/** One cell of `RewardPopUp1`, empty until it is revealed. */
export class RewardPopUpItemReflex extends RelatedRewardPopUpItem {
  getLabel(rewardType: number, reward: number | string, subId?: string): string {
    return amountText({ rewardType, reward, subId });
  }

  playAni(record: RewardRecord): Promise<void> {
    // The cell is created without a record, so it takes its own here, at the moment of its reveal.
    this.params = record;
    this.container.active = true;
    Utils.Nodes.uiAniOpen(this.container, 0.2);
    this.labelTxt.string = amountText(record);
    if (!isCurrency(record.rewardType)) return showProp(this, Number(record.subId));
    return showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsIconAsync(record.rewardType));
  }
}

const COLUMNS = 2;
const MOST_ROWS = 3;
const REVEAL_SECONDS = 0.1;
const PAGE_SECONDS = 0.5;

/**
 * An odd last cell still takes a whole row: 5 cells need 3 rows, so 900.
 */
const heightOf = (cells: number) => Math.ceil(cells / COLUMNS) * CELL_SIZE;

const layout = fullScreen(
  'RewardPopUp1',
  dimmer('blackBgSpr', 0.85),
  group(
    'panel',
    {},
    group(
      'rewardView',
      { w: COLUMNS * CELL_SIZE, h: MOST_ROWS * CELL_SIZE },
      group('view', { pin: 'fill', with: [use(Mask)] }, row('content', { gap: 0 })),
    ),
    iconButton('closeBtn', 'close', { y: -530 }),
  ),
);

export class RelatedRewardPopUp1 extends bindingOf(layout)<RewardPopUpParams> {}

/** Rewards in two columns of large cells, revealed one by one and a page at a time. */
export class RewardPopUp1 extends RelatedRewardPopUp1 {
  /** Whether the reveal is over. */
  canTouch = false;

  /** How far the content can move from the middle, either way. */
  private slack = 0;

  override initUI({ rewards }: RewardPopUpParams): void {
    // Whole rows only, so that no cell is cut at rest: a height of 1280 has room for 4, and the
    // cap makes it 3.
    const rows = Math.min(Math.floor(screen.size.height / CELL_SIZE), MOST_ROWS);
    this.rewardView.h = rows * CELL_SIZE;
    if (rewards.length > 1) Object.assign(this.content.getOrAddComponent(Layout), { type: 'grid', columns: COLUMNS });
    // For 14 cells in 3 visible rows this is (2100 - 900) / 2 = 600. Content that fits gives 0,
    // which also turns dragging off.
    this.slack = Math.max(heightOf(rewards.length) - this.rewardView.h, 0) / 2;
    // The content is centred, so moving it down by the slack brings its first row to the top of
    // the window.
    this.content.y = -this.slack;
    this.playRewards(rewards, rows * COLUMNS);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.onClickCloseBtn });
    this.wire(on, this.view, 'touch-start', this.onTouchStart);
    this.wire(on, this.view, 'touch-move', this.onTouchMove);
  }

  glassSp(effect: Effect): void {
    const { width, height } = this.blackBgSpr.node.size;
    this.blackBgSpr.material = ResManager.Ins.material(
      effect,
      { texSize: [width, height], slidView: [0, 0, width, height] },
      {},
    );
  }

  private playRewards(records: readonly RewardRecord[], pageSize: number): void {
    // One chain holds the entire reveal, so a cell cannot appear before the slide that brings its
    // page into view.
    const show = tween(this.content).delay(REVEAL_SECONDS);
    for (const [index, record] of records.entries()) {
      // The cells are added at once and stay hidden, so the grid has its final size before the
      // first slide.
      const cell = this.content.addReflexSync(RewardPopUpItemReflex);
      const startsPage = index > 0 && index % pageSize === 0;
      // The last slide covers just the rows that are left. With 14 cells and pages of 6, index 6
      // moves 900 and index 12 moves 300, which takes the content from -600 to 600.
      if (startsPage) show.by(PAGE_SECONDS, { y: heightOf(Math.min(records.length - index, pageSize)) });
      show.delay(REVEAL_SECONDS).call(() => cell?.playAni(record));
    }
    show
      .call(() => {
        // Earlier drags would shift the content under the relative slides, and it would come to
        // rest out of bounds.
        this.canTouch = true;
      })
      .start();
  }

  private onTouchStart(): void {
    // Only content that fits closes on a touch. With slack, the same touch may be the start of a
    // drag.
    if (this.canTouch && this.slack === 0 && this.params.rewards.length > 0) this.onClickCloseBtn();
  }

  private onTouchMove({ delta }: Touch): void {
    if (this.canTouch) this.content.y = clamp(this.content.y + delta.y, -this.slack, this.slack);
  }

  private onClickCloseBtn(): void {
    veltro.gui.remove(UIID.RewardPopUp);
  }
}
