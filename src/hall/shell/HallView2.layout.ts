/*
 * Describes the nodes of the hall screen and joins them to HallBase, so that HallView2 can use
 * them as typed fields. The order is also the drawing order: pages in contMc lie over the home
 * page in homeMc, and the menu and chat bubble come after both.
 */
import { hallPicture } from '@/ui/hall/hallArt';
import { MENU_HEIGHT } from '@/ui/hall/hallPages';
import { backdrop, type Children, COLORS, fullScreen, group, label, picture, row, slab, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { chatBubble } from './chatBubble.layout';
import { HallBase } from './HallBase';
import { menuBar, menuDot, offerBadge } from './menu.layout';

const BUTTON = { w: 142, h: MENU_HEIGHT };

/**
 * The page name yields the node names: Shop gives menuShop, tgShopNor and the picture menu-shop.
 * HallView2 finds the button as the icon's parent and looks up Chosen and Caption by name, so
 * these names must change together.
 */
function menuButton<Page extends string, Marks extends Children>(page: Page, text: string, ...marks: Marks) {
  return tapArea(
    `menu${page}`,
    { ...BUTTON, zoomScale: 0.97, feedback: 'vibrate' },
    slab('Chosen', { y: -6, w: BUTTON.w, h: 176, active: false }),
    picture(`tg${page}Nor`, { src: hallPicture(`menu-${page.toLowerCase()}`), y: -16, anchor_y: 0, size: 70 }),
    label('Caption', { text, y: -34, w: BUTTON.w - 12, size: 23, color: COLORS.mist }),
    ...marks,
  );
}

const layout = fullScreen(
  'HallView2',
  backdrop(),
  group('homeMc', { pin: 'fill' }),
  group('contMc', { pin: 'fill' }),
  menuBar(),
  row(
    'menuMc',
    { h: MENU_HEIGHT, gap: 0, pin: { bottom: 0 }, turns: 'self' },
    menuButton(
      'Friend',
      'lobby_menu_friends',
      menuDot('friendRedNor', 'REDPOINT.friendPoint.remainTimes'),
      menuDot('socialRedNor', 'REDSOCIAL.social'),
    ),
    menuButton('Cap', 'lobby_menu_events'),
    menuButton('Home', 'lobby_menu_home'),
    menuButton('Collect', 'lobby_menu_collections', menuDot('colleRedNor', 'REDPOINTEXTEND.collectPoints')),
    menuButton('Shop', 'lobby_menu_shop', offerBadge('star', 78)),
  ),
  chatBubble(),
);

export abstract class RelatedHallView2 extends bindingOf(layout, HallBase) {}
