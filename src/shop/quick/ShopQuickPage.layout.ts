/*
 * Lays out the quick shop: a sheet at the bottom with two currency tabs over a scrolling shelf,
 * and room for the level packs above it. A tap area fills the screen behind both.
 */
import type { GoodsType } from '@/model/EnumLocator';
import {
  dialogPanel,
  dimmer,
  fullScreen,
  group,
  headingY,
  kitPicture,
  scrollArea,
  tab,
  tabBar,
  tapArea,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { GOODS_SHELF } from '../goods/ShopItemGoods.layout';

/**
 * The packs stand on the sheet: their lower edge is at 14 + 668 + 36 = 718, so a higher sheet
 * moves them up.
 */
const SHEET = { w: 696, h: 668, bottom: 14 };
const PACKS_HEIGHT = 580;

const layout = fullScreen(
  'ShopQuickPage',
  dimmer('Dimmer', 0.8),
  tapArea('bgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  group('levelGift', { h: PACKS_HEIGHT, pin: { bottom: SHEET.bottom + SHEET.h + 36 } }),
  dialogPanel(
    'panel',
    { w: SHEET.w, h: SHEET.h, pin: { bottom: SHEET.bottom }, close: 'closeBtn' },
    scrollArea('scrollView', { ...GOODS_SHELF, y: -19, w: 652, h: 556, padding: 8 }),
    tabBar(
      'currencyTabs',
      { y: headingY(SHEET.h), allowSwitchOff: true, turns: 'self' },
      tab('goldToggle', { icon: kitPicture('coin'), text: 'word_gold' }),
      tab('diamondToggle', { icon: kitPicture('diamond'), text: 'word_diamond' }),
    ),
  ),
);

export class RelatedShopQuickPage extends popUpOf(layout)<GoodsType> {}
