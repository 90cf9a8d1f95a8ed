/*
 * Lays out the collection page: a wall, the content area, a valance with the title and the way to
 * the gift records, and a menu of item classes. The menu buttons and the toggles of the hidden
 * older head are both built from `MENU_CLASSES`, so a class added there appears in both. Part
 * names are put together from the class's `name`.
 */
import { bindState } from '@/framework/vm/VMState';
import { collectionOf } from '@/model/redDots/records';
import { MENU_HEIGHT } from '@/ui/hall/hallPages';
import {
  ACROSS,
  COLORS,
  fullScreen,
  group,
  iconButton,
  label,
  picture,
  redDot,
  scene,
  slab,
  slabPicture,
  spinner,
  tab,
  tabBar,
  tapArea,
  use,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { collectPicture } from '../looks';
import { CHOSEN, GrowingMenu, RESTING } from './GrowingMenu';
import { MENU_CLASSES, type MenuClass } from './menuClasses';

/** In one place: one is lit until the class is chosen, the other until each of its new items has been tapped. */
function redMarks({ type }: MenuClass) {
  // A class may have no collection record. Its dots are then made without a binding, so no red dot
  // state drives them.
  const marks = collectionOf(type);
  const pin = { top: -8, right: -4 };
  return group(
    'Marks',
    { pin: 'fill', turns: 'children' },
    redDot('ClassDot', { pin, with: marks && [bindState(`RED.${marks.count}`)] }),
    redDot('ItemsDot', { pin, with: marks && [bindState(`REDPOINTEXTEND.${marks.list}Num`)] }),
  );
}

/**
 * A button holds two faces, one for rest and a larger one for the chosen class, which starts at
 * opacity 0. The red marks come last, so that neither face covers them. The class's `name` also
 * picks the picture, so a new class needs a `menu-` picture of that name.
 */
function menuButton(entry: MenuClass) {
  const { name, text } = entry;
  const src = collectPicture(`menu-${name}`);
  return tapArea(
    `menu${name}`,
    { ...RESTING, zoomScale: 1 },
    picture('Rest', { src: collectPicture('menu-rest'), fit: 'stretch', pin: 'fill' }),
    picture('Icon', { src, size: 50, y: 18 }),
    label('Caption', { text, size: 21, y: -16, w: RESTING.w - 14, color: COLORS.cream, outline: 'night' }),
    slab(
      'Highlight',
      { tone: 'yellow', ...CHOSEN, pin: 'fill', opacity: 0 },
      group(
        'Face',
        {},
        picture('Icon', { src, size: 80, y: 28 }),
        label('Caption', { text, size: 28, y: -23, w: CHOSEN.w - 24, outline: 'yellow' }),
      ),
    ),
    redMarks(entry),
  );
}

/** The page's earlier head: a row of toggles, which lead nowhere, and a second way to the gift records. */
const olderHead = group(
  'olderHead',
  { pin: { top: 150 }, active: false },
  iconButton('olderRecordBtn', 'clock', { x: 0, y: 96 }),
  tabBar(
    'toggleRow',
    {},
    ...MENU_CLASSES.map((entry) => tab(`toggle${entry.name}`, { text: entry.text, w: 132 }, redMarks(entry))),
  ),
);

/**
 * The content is pinned from 232 below the top down to the hall menu's height. The class menu
 * starts at 152 and stands later in the order, so it is drawn over the content where its buttons
 * reach that far.
 */
const layout = fullScreen(
  'CollectPage',
  scene('Wall', collectPicture('wall')),
  group(
    'content',
    { w: 720, h: 930, pin: { top: 232, bottom: MENU_HEIGHT } },
    spinner('waitingMark', { y: 60, color: COLORS.cream }),
  ),
  group(
    'Valance',
    { w: 720, h: 120, pin: { ...ACROSS, top: 0 } },
    picture('Cloth', { src: collectPicture('valance'), fit: 'stretch', pin: 'glassAbove' }),
    label('Title', { text: 'lobby_menu_collections', y: 12, w: 300, size: 40, outline: 'yellow' }),
    tapArea(
      'giftRecordBtn',
      { x: -300, y: 12, w: 76, h: 76, turns: 'self' },
      picture('Slab', { src: slabPicture('violet', 76), fit: 'stretch', pin: 'fill' }),
      picture('Icon', { src: collectPicture('records'), size: 60, y: 4 }),
    ),
  ),
  group('menu', { w: 720, h: RESTING.h, pin: { top: 152 }, with: [use(GrowingMenu)] }, ...MENU_CLASSES.map(menuButton)),
  olderHead,
);

export class RelatedCollectPage extends bindingOf(layout) {}
