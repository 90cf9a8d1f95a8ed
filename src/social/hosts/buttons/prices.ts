import type { Label, Node } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { ModelLocator } from '@/model/ModelLocator';

export const prices = () => ModelLocator.defaultInitCfg.crushCfgInfo;

/** A greeting that costs nothing shows no price, and its word takes the middle of the button. */
export function showPaidOrFree({ layoutCurrency, voiceWord }: { layoutCurrency: Node; voiceWord: Node }): void {
  layoutCurrency.active = Number(prices().voiceCoin) > 0;
  voiceWord.y = layoutCurrency.active ? -layoutCurrency.y : 0;
}

export function showPrices(view: { crushVoiceNumTxt: Label; crushPlayNumTxt: Label }): void {
  view.crushVoiceNumTxt.string = Utils.Tool.indent(prices().voiceCoin);
  view.crushPlayNumTxt.string = Utils.Tool.indent(prices().inviteDiamond);
}

/** The badge only advertises: the price beside it is what is paid. */
export function showDiscount(view: { crushDiscount: Node; crushDiscountTxt: Label }, applies = true): void {
  const { inviteDiamondDiscount } = prices();
  view.crushDiscount.active = applies && Number(inviteDiamondDiscount) !== 0;
  view.crushDiscountTxt.string = `${Utils.Tool.indent(inviteDiamondDiscount)}%`;
}
