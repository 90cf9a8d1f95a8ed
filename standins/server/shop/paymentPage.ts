import type { ShopRow } from '@/model/tables/rows';
import { webPage } from '../core/webPage';

export const PAYMENT_PAGE = '/pay/page';

function contentOf(row: ShopRow | undefined, paid: boolean): string {
  if (!row) return '<h1>No such order</h1>';
  if (paid) return '<h1>Paid</h1><p>Your goods are waiting in the game.</p>';
  return `<h1>${row.price} USD</h1><p>${row.product}</p><form method="post"><button>Pay</button></form>`;
}

/** The web payment page. It shows values of the product table only, never any from a request. */
export function paymentPage(row?: ShopRow, paid = false): string {
  return webPage('Payment', `${contentOf(row, paid)}<p><small>A stand-in: no money moves.</small></p>`);
}
