/*
 * Lays out the shop page: a wall, a scrolling list, an awning over the top of the list, and the
 * currency menu. The list's column starts empty and is filled while the page runs.
 */
import { Widget } from '@/engine';
import type { GoodsType } from '@/model/EnumLocator';
import { MENU_HEIGHT } from '@/ui/hall/hallPages';
import { ACROSS, column, embed, fullScreen, group, picture, scene, scrollArea, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';

/** The list slides away under the awning's scallops. */
const LIST_TOP = 100;

/**
 * The awning is 148 high and the list starts at 100, so they overlap by 48. The awning has to come
 * after the list to cover it.
 */
const layout = fullScreen(
  'ShopPage',
  scene('Wall', 'ui/gui/shop/texture/page/wall'),
  scrollArea(
    'scrollView',
    { w: 720, h: 1060, gap: 20, padding: 72, content: 'content', pin: { top: LIST_TOP, bottom: MENU_HEIGHT } },
    column('giftContainer', {}),
  ),
  group(
    'Awning',
    { w: 720, h: 148, pin: { ...ACROSS, top: 0 } },
    picture('Cloth', { src: 'ui/gui/shop/texture/page/awning', fit: 'stretch', pin: 'glassAbove' }),
  ),
  embed('currencyMenu', CurrencyMenu, { with: [use(Widget, { top: 19 })] }),
);

export class RelatedShopPage extends bindingOf(layout)<GoodsType | undefined> {}
