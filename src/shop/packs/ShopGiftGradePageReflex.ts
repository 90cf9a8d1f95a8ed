import type { Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { TableShopList } from '@/model/tables/TableShopList';
import { UIID } from '@/model/UIID';
import { mirror } from '@/ui/kit';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { REWARD_ITEM_SIZE } from '@/ui/rewards/RewardPUItem.layout';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { arrangeRewards, lookOf, WELCOME_PACK } from './levelPacks';
import { type PackPageParams, REWARD_AREA, RelatedShopGiftGradePage } from './ShopGiftGradePage.layout';

const FEATURED_SCALE = 2.15;
const LONGEST_ROW = 3;
const CELL_STEP = REWARD_ITEM_SIZE + REWARD_AREA.gap;
/** From the middle of the large cell to that of the nearest small one. */
const FIRST_COLUMN = (REWARD_ITEM_SIZE * (FEATURED_SCALE + 1)) / 2 + REWARD_AREA.gap;

/** One level pack on offer: its rewards, its value and its price. */
export class ShopGiftGradePageReflex extends RelatedShopGiftGradePage {
  private closeButtonChosen = false;

  override initUI({ data, showCloseButton = true }: PackPageParams): void {
    const { title, background } = lookOf(data.productId);
    if (!this.closeButtonChosen) this.showCloseButton(showCloseButton);
    if (data.productId !== WELCOME_PACK) this.showRewards(data.reward ?? []);
    this.discountTxt.string = data.tag ?? '';
    this.discountBadge.active = Boolean(data.tag);
    this.priceTxt.string = Apps.paymentProxy.getProductPriceStr(new TableShopList().init(data.productId));
    this.titleTxt.string = LanguageData.getLangByID(title);
    mirror(LanguageData.current, this.closeBtn, this.discountBadge);
    void showWhenLoaded(this.bgSpr, ResCtrl.Ins.getShopSpriteAsync(`giftGrade/gift-grade-${background}`));
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { buyBtn: this.onClickBuyBtn, closeBtn: () => veltro.gui.remove(UIID.ShopGiftGrade) });
  }

  /** Holds over the page's parameters, also when called before the page has filled itself. */
  showCloseButton(visible: boolean): void {
    this.closeButtonChosen = true;
    this.closeBtn.node.active = visible;
  }

  private showRewards(rewards: readonly RewardRecord[]): void {
    const { cells, featured } = arrangeRewards(rewards);
    const container = cells.length <= LONGEST_ROW ? this.contentSingle : this.content;
    this.welcomeGold.active = false;
    container.active = true;
    for (const [index, { rewardType, subId, reward }] of cells.entries()) {
      const scale = index === featured ? FEATURED_SCALE : 1;
      container.addReflexSync(RewardPUItemReflex, { rewardType, subId: subId || -1, reward: reward || -1, scale });
    }
    if (container === this.content) flank(container, featured);
  }

  private onClickBuyBtn(): void {
    const { data, productView } = this.params;
    if (!data.outerProductId) return;
    ModelLocator.curProductView = productView;
    Apps.paymentProxy.buy(String(data.outerProductId));
  }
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
