import { instantiate, Prefab } from '@/engine';
import { GameMatchingType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { AnchorWishlistNotifyResp } from '@/model/wire/ludo';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { isWishHere, loadData, roomData } from '../hostWishes';
import type { WishBar } from './WishBar';
import { type Wish, wishIn } from './wish';

const BAR_PREFAB = 'ui/listings/crush/HostTask';
const WITH_WISHES: readonly (number | undefined)[] = [GameMatchingType.Crush, GameMatchingType.Privacy];

/** On a node of the match screen: follows a host's wish. Most matches have none, so the bar is fetched with the first. */
export class HostTaskView extends BaseReflection {
  static readonly roomData = roomData;
  static readonly loadData = loadData;

  private wish?: Wish;
  private bar?: WishBar | null;

  /** It listens from the screen's first moment, as the views beside it do. */
  override onLoad(): void {
    super.onLoad();
    this.___complete();
  }

  override initUI(): void {
    if (isWishHere() && WITH_WISHES.includes(entranceOf(ModelLocator.entranceId).gameType))
      this.wish = wishIn(roomData);
    else roomData.anchorId = 0;
  }

  override initEvent(on: boolean): void {
    this.wireEvents(on, { [GameEvent.AnchorWishListNotify]: this.onGift });
  }

  /** Without the gifts' catalogue the bar has not shown. */
  override reload(): Promise<void> {
    return this.updateUI();
  }

  override destroying(): void {
    roomData.anchorId = 0;
  }

  onGift(notice: AnchorWishlistNotifyResp): void {
    this.wish = wishIn(notice);
    void this.updateUI();
  }

  async updateUI(): Promise<void> {
    if (this.wish && !this.bar) await this.fetchBar();
    if (this.isValid) await this.bar?.show(this.wish);
  }

  private async fetchBar(): Promise<void> {
    const prefab = await ResCtrl.Ins.loadCustomAssetAsync(BAR_PREFAB, Prefab);
    if (!prefab || !this.isValid || this.bar) return;
    const node = instantiate(prefab);
    this.node.addChild(node);
    this.bar = node.getComponent(BaseReflection) as WishBar | null;
  }
}
