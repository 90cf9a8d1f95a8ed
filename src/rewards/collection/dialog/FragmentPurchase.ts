import { setSubject } from '@/engine';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { succeeds } from '@/net/http/ask';
import { kitPicture } from '@/ui/kit';
import { type CollectEntry, itemRow } from '../entries';
import { currencyOf } from '../itemTerms';
import type { RelatedCollectPropDialog } from './CollectPropDialog.layout';

/** The dialog's buying of fragments: how many, at what cost, and the order. What it brings arrives as pushes. */
export class FragmentPurchase {
  buyNum = 0;
  buyMaxNum = 0;

  private item = itemRow(0);
  /** What was missing when the server last took an order. Until the new count comes, another would buy the same again. */
  private paid?: { id: number; missing: number };

  private isOrdering = false;

  constructor(private readonly view: RelatedCollectPropDialog) {}

  /** Starts at all the missing fragments, and never raises what the player sees. Gives whether there are any that can be bought. */
  offer({ config: { propId, unlock, debris, debrisNeed } }: CollectEntry): boolean {
    const missing = Math.max(debrisNeed - debris, 0);
    const isInSight = propId === this.item.id && this.view.buyGroup.active;
    this.item = itemRow(propId);
    const currency = currencyOf(this.item.subExchangeType);
    const icon = kitPicture(currency === Money.Gold ? 'coin' : 'diamond');
    this.view.buyMarkSpr.picture = icon;
    this.view.currencySpr.picture = icon;
    this.buyMaxNum = missing;
    this.setCount(isInSight ? Math.min(this.buyNum, missing) : missing);
    setSubject(this.view.confirmBtn.node, missing);
    return !unlock && this.buyMaxNum > 0 && currency !== undefined;
  }

  step(by: 1 | -1): void {
    this.setCount(Math.min(Math.max(this.buyNum + by, 0), this.buyMaxNum));
  }

  async confirm(): Promise<void> {
    const order = { propId: this.item.id, buyNum: this.buyNum };
    const missing = this.buyMaxNum;
    this.isOrdering = true;
    if (await succeeds(Apps.httpProxy.buyFragment(order))) this.paid = { id: order.propId, missing };
    this.isOrdering = false;
  }

  /** For every frame, since the balances may change. */
  refreshButtons(): void {
    const { buyNum, view } = this;
    const currency = currencyOf(this.item.subExchangeType);
    const affordable = currency !== undefined && Monetary.Ins.consumptionVerification(this.cost, currency, false);
    const isPaid = this.paid?.id === this.item.id && this.paid.missing === this.buyMaxNum;
    view.minusBtn.interactable = buyNum > 0;
    view.plusBtn.interactable = buyNum < this.buyMaxNum;
    view.confirmBtn.interactable = buyNum > 0 && affordable && !isPaid && !this.isOrdering;
  }

  private get cost(): number {
    return this.buyNum * (this.item.fragmentValue ?? 0);
  }

  private setCount(count: number): void {
    this.buyNum = count;
    this.view.countTxt.string = String(count);
    this.view.costTxt.string = String(this.cost);
  }
}
