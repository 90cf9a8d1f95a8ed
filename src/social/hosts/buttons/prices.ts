/*
 * Writes the configured prices and the discount on a view's labels. The configuration is read anew
 * at each call, so a later change shows at the next one.
 */
import type { Label, Node } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { ModelLocator } from '@/model/ModelLocator';
import { showPrice } from '@/ui/widgets/price';

export const prices = () => ModelLocator.defaultInitCfg.crushCfgInfo;

export function showPrices(view: { crushVoiceNumTxt: Label; crushPlayNumTxt: Label }): void {
  showPrice(view.crushVoiceNumTxt, Number(prices().voiceCoin));
  showPrice(view.crushPlayNumTxt, Number(prices().inviteDiamond));
}

/** The badge only advertises: the price beside it is what is paid. */
export function showDiscount(view: { crushDiscount: Node; crushDiscountTxt: Label }, applies = true): void {
  const { inviteDiamondDiscount } = prices();
  // A discount of 0, as a number or as '0', hides the badge even where it applies.
  view.crushDiscount.active = applies && Number(inviteDiamondDiscount) !== 0;
  view.crushDiscountTxt.string = `${Utils.Tool.indent(inviteDiamondDiscount)}%`;
}
