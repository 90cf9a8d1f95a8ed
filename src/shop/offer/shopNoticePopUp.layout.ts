/*
 * Lays out the notice of the offer: a lit window over a dimmer, with the ribbon that counts down,
 * a scrolling shelf for the gold packs, and buttons to go to the shop or close.
 */
import { BlockInput } from '@/engine';
import { banner, button, dimmer, fullScreen, iconButton, picture, scrollArea, use, well } from '@/ui/kit';
import { litWindow } from '@/ui/posters/poster.layout';
import { popUpOf } from '@/ui/view/bindingOf';
import { GOODS_SHELF } from '../goods/ShopItemGoods.layout';
import { offerRibbon } from './offerRibbon.layout';

const PANEL = { w: 672, h: 864 };
/**
 * Centred at 2, the shelf reaches up to 281, and so stays 15 below the ribbon, whose lower edge is
 * at 326 - 30 = 296.
 */
const SHELF = { w: 652, h: 558 };

const layout = fullScreen(
  'shopNoticePopUp',
  dimmer(),
  litWindow(
    'panel',
    { ...PANEL, tone: 'violet', y: -50, with: [use(BlockInput)] },
    picture('Treasure', { src: 'ui/gui/common/texture/icon/new-gold-6', y: 522, size: 200, motion: 'bob' }),
    banner('Heading', { text: 'translate_259', y: PANEL.h / 2 - 12 }),
    offerRibbon({ y: 326, w: SHELF.w }),
    well('Shelf', { ...SHELF, y: 2 }, scrollArea('scrollView', { ...GOODS_SHELF, ...SHELF, padding: 10, gap: 10 })),
    button('goBtn', { text: 'shop_go', y: -348, w: 360, motion: 'pulse' }),
    iconButton('closeBtn', 'close', { tone: 'red', x: PANEL.w / 2 - 24, y: PANEL.h / 2 - 12, turns: 'self' }),
  ),
);

export class RelatedShopNoticePopUp extends popUpOf(layout)<undefined> {}
