import { addRewardCells } from '@/ui/rewards/rewardCells';
import { danName, showEmblem } from '../look/emblem';
import { RelatedRMStageRewardItem, type RewardRowParams } from './RMStageRewardItem.layout';

const CELL_SCALE = 0.86;

/** One dan, and what it is paid at the end of a season. */
export class RMStageRewardItemReflex extends RelatedRMStageRewardItem {
  private get isOwn(): boolean {
    return this.params.dan === this.params.curDan;
  }

  override initUI({ dan, rewards = [] }: RewardRowParams): void {
    addRewardCells(this.content, rewards, { scale: CELL_SCALE });
    void showEmblem(this.danSpr, dan, 'rm-dan-icon');
    this.danNameTxt.string = danName(dan);
    this.selfBg.active = this.isOwn;
    // The cells keep to the edge that is far from the emblem.
    Object.assign(this.content, { anchor_x: 1, x: this.rewardPanel.w / 2 });
  }

  updateState(highlighted: boolean): void {
    if (this.isOwn) this.select.active = highlighted;
  }
}
