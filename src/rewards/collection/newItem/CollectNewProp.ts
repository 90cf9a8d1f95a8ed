import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { collectionOf } from '@/model/redDots/records';
import { UIID } from '@/model/UIID';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { popOut } from '@/ui/view/popUpMotion';
import { RelatedCollectNewProp } from './CollectNewProp.layout';

/** Greets the first of the items that a reward brought, and offers to put it on. The others follow in turn. */
export class CollectNewProp extends RelatedCollectNewProp {
  private item?: RewardRecord;

  override initUI([first]: RewardRecord[]): void {
    this.item = first;
    if (this.item) showRewardCells(this.propMc, [{ ...this.item, reward: 0 }]);
    veltro.audio.playEffect('audios/collect/new_item');
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { useBtn: this.wear, cancelBtn: this.close, closeBtn: this.close, outsideBtn: this.close });
  }

  override normalDo(): void {
    this.close();
  }

  private wear(): void {
    const { rewardType = 0, subId } = this.item ?? {};
    const propClass = collectionOf(rewardType)?.type;
    if (propClass && subId) {
      void Apps.collectsProxy.wear(propClass, Number(subId));
      Apps.redProxy.redPointAckProp(String(subId), propClass);
    }
    this.close();
  }

  /** Only the player's own closing leads on: when all screens are cleared, the next would come up over a match. */
  private close(): void {
    const others = this.params.slice(1);
    popOut(this, () => others.length > 0 && PopupSystem.Ins.open(UIID.CollectNewProp, others));
  }
}
