import type { ShopRow } from '@/model/tables/rows';
import { COLORS, TONES } from '@/ui/kit/palette';

export const PAYMENT_PAGE = '/pay/page';

const STYLE = `
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: ${COLORS.night};
    color: ${COLORS.ink}; font: 18px system-ui, sans-serif; text-align: center; }
  main { width: 260px; padding: 16px 28px; border-radius: 24px; background: ${COLORS.paper}; }
  button { width: 100%; padding: 14px; border: 0; border-radius: 16px; background: ${TONES.green.base};
    color: white; font: inherit; font-weight: bold; cursor: pointer; }
  small { color: ${COLORS.softInk}; }`;

function contentOf(row: ShopRow | undefined, paid: boolean): string {
  if (!row) return '<h1>No such order</h1>';
  if (paid) return '<h1>Paid</h1><p>Your goods are waiting in the game.</p>';
  return `<h1>${row.price} USD</h1><p>${row.product}</p><form method="post"><button>Pay</button></form>`;
}

/** The web payment page. It shows values of the product table only, never any from a request. */
export function paymentPage(row?: ShopRow, paid = false): string {
  return `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Payment</title>
<style>${STYLE}</style>
<main>${contentOf(row, paid)}<p><small>A stand-in: no money moves.</small></p></main>
</html>`;
}
