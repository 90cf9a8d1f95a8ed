import type { Label } from '@/engine';
import { Apps } from '@/model/Apps';
import { TableShopList } from '@/model/tables/TableShopList';
import type { Id } from '@/net/api/common';

/** The store may quote its prices only when a screen is open already, and those are what it charges. */
export function showPrice(label: Label, productId: Id): void {
  const row = new TableShopList().init(productId);
  const write = () => {
    label.string = Apps.paymentProxy.getProductPriceStr(row);
  };
  write();
  label.schedule(write, 1);
}
