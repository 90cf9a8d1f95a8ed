/*
 * Fills a reward cell with its background, icon, badge and amount. `initUI` sets sizes, label and
 * colors at once, then starts the pictures, which `showPictures` picks by reward type. Each branch
 * ends in promises, and the one that `initUI` returns waits for them all, but not for the growing
 * animation.
 */
import { tween } from '@/engine';
import { TablePropsList } from '@/model/tables/TablePropsList';
import { TableUtils } from '@/model/tables/TableUtils';
import { ResCtrl } from '../res/ResCtrl';
import { RelatedRewardPUItem, type RewardItemParams } from './RewardPUItem.layout';
import { type RewardRecord, RewardType } from './RewardType';
import { rewardLabel } from './rewardLabel';
import { showProp, showWhenLoaded } from './showProp';

export type { RewardItemParams };

const GROW_SECONDS = 0.2;
/** The amount is read in the smallest cell, too. */
const SMALLEST_AMOUNT = 24;
const CHEST_BACKGROUND = 4;
const PLAIN_BACKGROUND = 5;

const LABEL_COLORS = {
  normal: { color: '#FFED41', outlineColor: '#93300F' },
  gray: { color: '#D5D5D5', outlineColor: '#202020' },
};

/** The picture of one reward: background, icon or animation, fragment badge and amount. */
export class RewardPUItemReflex extends RelatedRewardPUItem {
  /**
   * Typed as a plain number, so a subclass can set another minimum for `enlargeAmount`.
   */
  protected readonly smallestAmount: number = SMALLEST_AMOUNT;

  override initUI(params: RewardItemParams): Promise<unknown> {
    const { scale = 1, hideBg = 0, showTxt = 1 } = params;
    // Multiplies the size that the node has now, so it expects one still at its layout size: 128
    // at scale 1.5 becomes 192. The layout around it gets the final room while the container still
    // grows.
    this.node.setSize(this.node.w * scale, this.node.h * scale);
    this.bgSpr.node.active = Number(hideBg) <= 0;
    this.container.scale = 0;
    tween(this.container).to(GROW_SECONDS, { scale }).start();
    this.enlargeAmount(scale);
    this.labelTxt.string = showTxt === 1 ? rewardLabel(params) : '';
    // Applies the icon's present state again, which brings background, badge and label colors in
    // line with it.
    this.grayEnable(this.iconSpr.grey);
    return Promise.all(this.showPictures(params));
  }

  getLabel(rewardType: number, reward: number | string, subId?: string): string {
    return rewardLabel({ rewardType, reward, subId });
  }

  grayEnable(gray: boolean): void {
    for (const sprite of [this.bgSpr, this.iconSpr, this.fragSpr]) sprite.grey = gray;
    Object.assign(this.labelTxt, gray ? LABEL_COLORS.gray : LABEL_COLORS.normal);
  }

  /**
   * Counters the container's scale where it would make the text too small. With font size 28 and
   * scale 0.5, the zoom is 24 / 14, about 1.71, and the text appears at 24. Dividing the width by
   * the zoom keeps the label as wide as before within the cell. From a scale of about 0.86 up, the
   * zoom stays 1.
   */
  private enlargeAmount(scale: number): void {
    const { node, fontSize } = this.labelTxt;
    const zoom = Math.max(this.smallestAmount / (fontSize * scale), 1);
    Object.assign(node, { scale: zoom, w: node.w / zoom });
  }

  private showPictures({ rewardType, subId }: RewardRecord): Promise<void>[] {
    const catalog = ResCtrl.Ins;
    const named = (name: string) => showWhenLoaded(this.iconSpr, catalog.getPropsIconByNameAsync(name));
    switch (rewardType) {
      case RewardType.Gold:
      case RewardType.Diamond:
      case RewardType.Exp:
        return [showWhenLoaded(this.iconSpr, catalog.getAssetsIconAsync(rewardType)), this.showBackground()];
      case RewardType.Chest:
        return [named(`icon-prop-chest-${subId}`), this.showBackground(CHEST_BACKGROUND)];
      case RewardType.VipDays:
        return [named('icon-prop-vip'), this.showBackground()];
      case RewardType.DiceFragment:
      case RewardType.BoardFragment:
      case RewardType.TokenFragment:
        return this.showFragment(Number(subId));
      default:
        return this.showItem(Number(subId));
    }
  }

  /** A fragment shows the skin that it builds, with a badge of its own quality. */
  private showFragment(id: number): Promise<void>[] {
    // Every item that is built from nothing names the fragment 0.
    const skinId = id && Number(TableUtils.Query.keysResult('PropsList', [{ subId: id }]));
    // A lookup that gives 0 or NaN ends here too: the item shows as itself, without a badge.
    if (!skinId) return this.showItem(id);
    this.fragSpr.node.active = true;
    const badge = ResCtrl.Ins.getRankMatchChestSpriteFrameAsync(`rm-skin-${new TablePropsList().init(id).quality}`);
    return [showWhenLoaded(this.fragSpr, badge), ...this.showItem(skinId)];
  }

  private showItem(id: number): Promise<void>[] {
    return [showProp(this, id), this.showBackground(new TablePropsList().init(id).rewardBg)];
  }

  /**
   * The default steps in only for `undefined`, so a 0 from the table is asked for as it is.
   */
  private showBackground(number = PLAIN_BACKGROUND): Promise<void> {
    return showWhenLoaded(this.bgSpr, ResCtrl.Ins.getRewardBgAsync(number));
  }
}
