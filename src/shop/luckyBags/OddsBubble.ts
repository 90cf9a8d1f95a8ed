/*
 * Keeps the speech bubble of one card: where it stands, which odds it lists, and whether it is
 * open. It holds no state of its own; the active flag of the view's `info` node is the answer to
 * `isOpen`. `place` and `showOdds` prepare the bubble while the card is filled, and `open`
 * corrects its position just before showing it.
 */
import { clamp, instantiate, Layout, screen } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Utils } from '@/framework/utils/Utils';
import type { LuckyBag } from '@/net/api/shop';
import type { BagKind } from './bagKinds';
import { BUBBLE, ODDS_CELL_WIDTH, type RelatedShopLuckyBagItemGoods } from './ShopLuckyBagItemGoods.layout';
import { ShopLuckyInfoItem } from './ShopLuckyInfoItem';

const FEW_ROWS = 3;
const GAP_OF_FEW = 15;
const ROOM = BUBBLE.w - 28;

/** The bubble over a lucky bag, with the chance of each kind of prize. */
export class OddsBubble {
  constructor(private readonly view: RelatedShopLuckyBagItemGoods) {}

  get isOpen(): boolean {
    return this.view.info.active;
  }

  /**
   * In a mirrored language both the offset and the picture flip: an x of 220 becomes -220.
   */
  place({ x, tailAtRight }: BagKind['bubble']): void {
    const side = Utils.Tool.isMirrorLayoutByLanguage(LanguageData.current) ? -1 : 1;
    this.view.infoNode.x = side * x;
    this.view.infoBg.scale_x = tailAtRight ? -side : side;
  }

  showOdds(odds: LuckyBag['rewardContentList']): void {
    const { layoutInfo, shopLuckyInfoItem } = this.view;
    layoutInfo.destroyAllChildren();
    for (const { drawProbability, luckyBagDropType } of odds) {
      const row = instantiate(shopLuckyInfoItem);
      row.active = true;
      layoutInfo.addChild(row);
      row.getComponent(ShopLuckyInfoItem)?.updateInfo(drawProbability, luckyBagDropType);
    }
    layoutInfo.getOrAddComponent(Layout).spacingX = odds.length <= FEW_ROWS ? GAP_OF_FEW : 0;
    // Four cells take 304 of the 312 in ROOM and keep full size; ten take 760 and shrink to about
    // 0.41. An empty list divides by zero, and the minimum then gives 1.
    layoutInfo.scale = Math.min(1, ROOM / (layoutInfo.children.length * ODDS_CELL_WIDTH));
  }

  /** A server may list the bags in another order, which would push a bubble off the side of the screen. */
  open(): void {
    const { info, infoNode } = this.view;
    const { x } = infoNode.worldPosition;
    // The centre stays half a bubble, 170, away from either edge: at a world x of 100 the node
    // moves 70 to the right.
    infoNode.x += clamp(x, BUBBLE.w / 2, screen.size.width - BUBBLE.w / 2) - x;
    info.active = true;
  }

  close(): void {
    this.view.info.active = false;
  }
}
