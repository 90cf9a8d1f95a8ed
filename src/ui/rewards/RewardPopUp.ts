import { Button, guard, input, type KeyPress, type Node, ScrollView, tween } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { handOn } from './handOn';
import { GRID, RelatedRewardPopUp } from './RewardPopUp.layout';
import type { RewardPopUpParams, RewardRecord } from './RewardType';
import { showRewardCells } from './rewardCells';

const SECONDS_BETWEEN_ITEMS = 0.02;
/** By the number of items in the single row: the fewer, the larger. */
const ROW_ZOOM = [1, 1.9, 1.7, 1.5, 1.24, 1];
const VISIBLE_GRID_ROWS = 3;

/** Shows what the player was granted, until a tap sends it on. */
export class RewardPopUp extends RelatedRewardPopUp {
  private rewards: readonly RewardRecord[] = [];
  private closing = false;

  override initUI({ rewards = [] }: RewardPopUpParams): void {
    this.rewards = rewards;
    this.updateUI(this.arrange(rewards.length));
    veltro.audio.playEffect('audios/hall/get_reward');
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { blackBgBtn: this.onClickCloseBtn, contentMost: this.onClickCloseBtn });
    if (veltro.config.game.environment !== 'production') this.wire(on, input, 'key-down', this.onKeyDown);
  }

  override normalDo(): void {
    this.onClickCloseBtn();
  }

  onClickCloseBtn(): void {
    if (this.closing) return;
    this.closing = true;
    handOn(this.rewards);
    guard(() => this.params.backFunc?.());
    veltro.gui.remove(UIID.RewardPopUp);
  }

  /** Chooses between the row and the grid, and answers with the one to fill. */
  private arrange(count: number): Node {
    const zoom = ROW_ZOOM[count];
    this.contentSingle.active = zoom !== undefined;
    this.contentSingle.scale = zoom ?? 1;
    this.scroller.active = zoom === undefined;
    // As a button, the grid tells a tap from the end of a drag.
    this.contentMost.addComponent(Button, { zoomScale: 1 });
    const rows = Math.ceil(count / GRID.columns);
    this.scroller.getOrAddComponent(ScrollView).vertical = rows > VISIBLE_GRID_ROWS;
    this.scroller.y = (Math.min(rows - VISIBLE_GRID_ROWS, 0) * GRID.h) / VISIBLE_GRID_ROWS / 2;
    return zoom === undefined ? this.contentMost : this.contentSingle;
  }

  private updateUI(container: Node): void {
    const reveal = tween(this.node);
    for (const index of this.rewards.keys())
      reveal.call(() => showRewardCells(container, this.rewards.slice(0, index + 1))).delay(SECONDS_BETWEEN_ITEMS);
    reveal.start();
  }

  /** Development keys. The fly-in that they play grants nothing. */
  private onKeyDown({ key }: KeyPress): void {
    if (key === '1') console.log(Utils.Tool.RangeFloat(-1, 1));
    if (key === '2') veltro.gui.open(UIID.RewardEffectPopUp, { goldNum: 100, diamondNum: 200, rewards: this.rewards });
  }
}
