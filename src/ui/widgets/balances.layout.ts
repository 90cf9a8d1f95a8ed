import { bindText } from '@/framework/vm/VMLabel';
import { glyph, kitPicture, label, type Placement, picture, slab, tappable, well } from '../kit';

const ZONE = { w: 208, h: 50 };
const GAP = 28;

function zone<Currency extends 'gold' | 'diamond'>(currency: Currency, icon: 'coin' | 'diamond', at: Placement) {
  return well(
    `${currency}Zone`,
    { ...ZONE, ...at },
    picture(currency, { src: kitPicture(icon), x: -84, size: 62 }),
    label(`${currency}Txt`, { x: 4, w: 104, size: 30, align: 'left', with: [bindText(`MONEY.str_${icon}`)] }),
    slab(`${currency}Add`, { tone: 'green', x: 82, w: 46, h: 48 }, glyph('Plus', 'plus', { size: 32, y: 2 })),
  );
}

/** The gold and the diamond balance, either side of their parent's centre. */
export function balanceZones({ tapped = true } = {}) {
  const x = (ZONE.w + GAP) / 2;
  const fittings = tapped ? tappable({}) : [];
  return [zone('gold', 'coin', { x: -x, with: fittings }), zone('diamond', 'diamond', { x, with: fittings })] as const;
}
