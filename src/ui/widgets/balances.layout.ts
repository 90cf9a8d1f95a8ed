import type { VMPath } from '@/framework/vm/VM';
import { bindText } from '@/framework/vm/VMLabel';
import { glyph, kitPicture, label, type Placement, picture, slab, tappable, well } from '../kit';

const ZONE = { w: 208, h: 50 };
const GAP = 28;

/** One balance: its icon, the bound amount and a plus mark. */
export function balanceZone<Currency extends string>(currency: Currency, icon: string, amount: VMPath, at: Placement) {
  return well(
    `${currency}Zone`,
    { ...ZONE, turns: 'both', ...at },
    picture(currency, { src: icon, x: -84, size: 62 }),
    label(`${currency}Txt`, { x: 4, w: 104, size: 30, align: 'left', with: [bindText(amount)] }),
    slab(`${currency}Add`, { tone: 'green', x: 82, w: 46, h: 48 }, glyph('Plus', 'plus', { size: 32, y: 2 })),
  );
}

/** The gold and the diamond balance, either side of their parent's centre. */
export function balanceZones({ tapped = true } = {}) {
  const x = (ZONE.w + GAP) / 2;
  const fittings = tapped ? tappable({}) : [];
  return [
    balanceZone('gold', kitPicture('coin'), 'MONEY.str_coin', { x: -x, with: fittings }),
    balanceZone('diamond', kitPicture('diamond'), 'MONEY.str_diamond', { x, with: fittings }),
  ] as const;
}
