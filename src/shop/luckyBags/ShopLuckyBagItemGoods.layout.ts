/*
 * Lays out one lucky bag card with its buy button, info button and odds bubble, and derives from
 * it the typed base class that the card's logic extends. The buy button holds two faces in the
 * same place, `buyNor` and `buyLock`, of which the logic shows one at a time. The sizes exported
 * here are shared with `OddsBubble`, so the bubble's arithmetic follows the drawn layout.
 */
import { Label, Sprite } from '@/engine';
import type { LuckyBag } from '@/net/api/shop';
import {
  COLORS,
  glyph,
  group,
  kitPicture,
  label,
  link,
  picture,
  prefab,
  row,
  slab,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { ShopLuckyInfoItem } from './ShopLuckyInfoItem';

export interface BagParams {
  /** A `BagCost`. */
  costType: number;
  /** The card waits for the server without. */
  data?: LuckyBag;
}

export const BAG_CARD = { w: 204, h: 344 };
/**
 * `OddsBubble` clamps by this width and fits the odds into it, so a change here moves both.
 */
export const BUBBLE = { w: 340, h: 140 };
export const ODDS_CELL_WIDTH = 76;

const FACE = { w: 180, h: 68 };

/**
 * A template that stays inactive: `OddsBubble` clones it for each prize, activates the clone and
 * puts it into `layoutInfo`. The picture set here remains for a prize type that
 * `ShopLuckyInfoItem` does not know.
 */
const oddsRow = group(
  'shopLuckyInfoItem',
  {
    w: ODDS_CELL_WIDTH,
    h: 76,
    active: false,
    with: [use(ShopLuckyInfoItem, { icon: link('Icon', Sprite), rateTxt: link('Rate', Label) })],
  },
  picture('Icon', { src: 'ui/gui/shop/texture/luckyBag/luckyBag-icon-unknown', y: 12 }),
  label('Rate', { y: -24, w: ODDS_CELL_WIDTH - 4, size: 23, color: COLORS.ink }),
);

/** Above the cards, since beside them a later card would cover it. */
const bubble = group(
  'info',
  { y: (BAG_CARD.h + BUBBLE.h) / 2 + 6, active: false },
  tapArea(
    'infoNode',
    { ...BUBBLE, zoomScale: 1 },
    picture('infoBg', { src: 'ui/gui/shop/texture/luckyBag/bubble', ...BUBBLE }),
    label('Title', { text: 'translate_319', y: 48, w: 300, size: 22, color: COLORS.softInk }),
    row('layoutInfo', { y: -4, turns: 'self' }),
    oddsRow,
  ),
);

/**
 * The bubble comes last, and so is drawn over the rest of its own card.
 */
const layout = prefab(
  'ShopLuckyBagItemGoods',
  BAG_CARD,
  slab('faceSpr', { tone: 'slate', ...BAG_CARD }),
  picture('Halo', { src: kitPicture('halo'), y: 34, size: 200, alpha: 0.8 }),
  label('titleTxt', { y: 138, w: 136, size: 30, outline: 'night' }),
  picture('iconSpr', { y: 32, size: 168, motion: 'sway' }),
  well('Draws', { y: -62, w: 172, h: 32, radius: 16, alpha: 0.45 }, label('timesTxt', { w: 160, size: 21 })),
  tapArea(
    'buyBtn',
    { y: -120, w: FACE.w, h: 76 },
    slab(
      'buyNor',
      { tone: 'green', ...FACE },
      row(
        'cost',
        { y: 4, gap: 6, turns: 'self' },
        picture('iconBtnSpr', { size: 44 }),
        label('numTxt', { size: 32, outline: 'green' }),
        label('free', { text: 'shop_bonus_free', outline: 'green', active: false }),
      ),
    ),
    slab(
      'buyLock',
      { tone: 'slate', ...FACE, active: false, turns: 'children' },
      glyph('Lock', 'lock', { x: -64, y: 4, size: 30 }),
      label('buyLockTxt', { x: 18, y: 4, w: 128, h: 54, size: 22, lineHeight: 23, outline: 'slate' }),
    ),
  ),
  tapArea(
    'infoBtn',
    { x: 88, y: 158, w: 72, h: 72, turns: 'self' },
    slab('Slab', { w: 46, h: 46 }, glyph('Mark', 'info', { y: 2, size: 32 })),
  ),
  bubble,
);

export class RelatedShopLuckyBagItemGoods extends bindingOf(layout)<BagParams> {}
