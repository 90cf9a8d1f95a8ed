/*
 * Lays out a hall with one page area and a bar of five tabs, and derives from it the base class
 * that HallView extends. Each tab holds a normal and a selected look, and HallView switches
 * between them by their position among the children. Names built here become properties there,
 * such as tgShopS and tgFriendSArea, so a renamed part has to be renamed in both places.
 */
import { hallPicture } from '@/ui/hall/hallArt';
import { MENU_HEIGHT } from '@/ui/hall/hallPages';
import { backdrop, type Children, COLORS, fullScreen, group, label, picture, redDot, row, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { chatBubble } from '../shell/chatBubble.layout';
import { HallBase } from '../shell/HallBase';
import { menuBar, menuDot, offerBadge } from '../shell/menu.layout';

/**
 * Bound to no state, so it stays hidden unless code switches it on.
 */
const idleDot = <Name extends string>(name: Name) => redDot(name, { x: 36, y: 42, active: false, turns: 'self' });

/**
 * The page name prefixes every part: 'Shop' gives tgShop, tgShopNor, tgShopS and tgShopSArea. The
 * normal look must stay the first child and the selected one the second, because showSelected
 * takes them by position. It also searches the selected look for 'Sprite' and 'Label' to animate
 * them, so those names matter too.
 */
function tab<Page extends string, Normal extends Children, Selected extends Children>(
  page: Page,
  text: string,
  marks: { normal: Normal; selected: Selected },
) {
  // 'Collect' becomes menu-collect, and both looks share the picture.
  const src = hallPicture(`menu-${page.toLowerCase()}`);
  return tapArea(
    `tg${page}`,
    { h: MENU_HEIGHT, zoomScale: 1 },
    group(
      `tg${page}Nor`,
      {},
      picture('Sprite', { src, y: 18, size: 70 }),
      label('Label', { text, y: -34, w: 130, size: 23, color: COLORS.mist }),
      ...marks.normal,
    ),
    picture(
      `tg${page}S`,
      {
        src: hallPicture('hall-menu-middle-bth'),
        fit: 'stretch',
        h: 150,
        pin: { left: 0, right: 0, bottom: 0 },
        active: false,
      },
      group(
        `tg${page}SArea`,
        {},
        picture('Sprite', { src, y: 24, size: 64 }),
        label('Label', { text, y: -46, w: 130, size: 26 }),
      ),
      ...marks.selected,
    ),
  );
}

/**
 * Every child of menuMc is wired as a tab by HallView, so nothing else belongs in that row. contMc
 * stays empty here and receives the current page.
 */
const layout = fullScreen(
  'HallView',
  backdrop(),
  group('contMc', { pin: 'fill' }),
  menuBar(),
  row(
    'menuMc',
    { h: MENU_HEIGHT, gap: 0, pin: { bottom: 0 }, turns: 'self' },
    tab('Friend', 'lobby_menu_friends', {
      normal: [
        menuDot('friendRedNorOld', 'RED.apply_friends_length'),
        menuDot('friendRedNor', 'REDPOINT.friendPoint.remainTimes'),
        menuDot('socialRedNor', 'REDSOCIAL.social'),
      ],
      selected: [idleDot('friendRedSOld'), menuDot('friendRedS', 'REDPOINT.friendPoint.remain'), idleDot('socialRedS')],
    }),
    tab('Ladder', 'translate_1', {
      normal: [menuDot('RankRedNor', 'REDPOINT.chestRedPoint.remainTimes')],
      selected: [],
    }),
    tab('Home', 'lobby_menu_home', { normal: [], selected: [] }),
    tab('Collect', 'lobby_menu_collections', {
      normal: [menuDot('OldcolleRedNor', 'RED.apply_collect'), menuDot('colleRedNor', 'REDPOINTEXTEND.collectPoints')],
      selected: [idleDot('colleRedS')],
    }),
    tab('Shop', 'lobby_menu_shop', { normal: [offerBadge('star', 78)], selected: [offerBadge('starBig', 92)] }),
  ),
  chatBubble({ nameColor: '#00EB00', afterName: ':' }),
);

export abstract class RelatedHallView extends bindingOf(layout, HallBase) {}
