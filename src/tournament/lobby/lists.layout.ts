/** The lobby, and the lists of the tournaments that the player has created and joined. */
import { DESIGN_SIZE, Widget } from '@/engine';
import {
  button,
  type Children,
  embed,
  emptyState,
  fullScreen,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  picture,
  redDot,
  row,
  spinner,
  TAB,
  type Tone,
  tabBar,
  tabFaces,
  tapArea,
  use,
} from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import type { ItemPrefab } from '@/ui/lists/itemSource';
import { bindingOf } from '@/ui/view/bindingOf';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { arena, closeButton, heading, podium, TOP_BAR, WIDE } from '../look/arena.layout';
import { racePicture } from '../look/raceArt';
import { RaceHostRoomItem, RaceJoinRoomItem, RaceRoomItem } from '../rows/listRows';
import { RoomListScreen } from './RoomListScreen';

/**
 * Shared out evenly among a screen's tabs: two tabs get 282 units each, three get 188.
 */
const TABS_WIDTH = 564;
/**
 * Both the height of the head and the top pin of the list, so that the rows begin where the head
 * ends.
 */
const HEAD_HEIGHT = 452;
const MENU_HEIGHT = 156;

/**
 * One name makes three node names: `running` gives `runningBtn`, `runningOn` and `runningBtnTxt`.
 * RoomListScreen finds its tabs by the first two, so a new name here must be changed there as
 * well.
 */
function tab<Name extends string, Inner extends Children>(name: Name, text: string, of: number, ...marks: Inner) {
  const w = TABS_WIDTH / of;
  return tapArea(`${name}Btn`, { ...TAB, w }, ...tabFaces(`${name}On`, `${name}BtnTxt`, { text, w }), ...marks);
}

/**
 * The anchor is at the top edge, so offsets run downwards and are negative: the title lies 304
 * units below the top. The refresh button is 76 wide around x 298 and so ends at 336, half of
 * WIDE.
 */
const head = <Tabs extends Children>(title: string, ...tabs: Tabs) =>
  group(
    'Head',
    { w: WIDE, h: HEAD_HEIGHT, anchor_y: 1, pin: { top: 0 } },
    podium({ y: -184, scale: 0.9 }),
    heading({ text: title, y: -304 }),
    tabBar('layoutMenuTop', { x: -44, y: -396 }, ...tabs),
    iconButton('refreshBtn', 'refresh', { tone: 'blue', x: 298, y: -396, w: 76, h: 80 }),
  );

/**
 * The list is pinned at both ends and fills what the head and `bottom` leave over. Spinner and
 * empty text start hidden, as RoomListScreen.load reads `noData.active` to decide whether to show
 * the spinner. The tuple type keeps the node names for the binding.
 */
const rooms = (item: ItemPrefab, bottom: number, empty: string) =>
  [
    virtualList('scrollView', {
      item,
      content: 'content',
      w: WIDE,
      h: DESIGN_SIZE.height - HEAD_HEIGHT - bottom,
      pin: { top: HEAD_HEIGHT, bottom },
    }),
    spinner('waiting', { y: -140, active: false }),
    emptyState('noData', { text: empty, y: -140, active: false, type: { outline: 'night' } }),
  ] as const;

/**
 * The name becomes the field that the screen wires, such as `createBtn`. One tone colours both the
 * plate and the outline of its text.
 */
const menuButton = <Name extends string>(name: Name, tone: Tone, icon: string, text: string) =>
  button(
    `${name}Btn`,
    { tone, w: 159, h: 120 },
    picture('Icon', { src: icon, y: 22, size: 60 }),
    label(`${name}BtnTxt`, { text, y: -28, w: 140, size: 25, outline: tone }),
  );

/**
 * There is no completed tab here, which is why `completedBtn` and `completedOn` are optional in
 * RoomListScreen.
 */
const lobby = fullScreen(
  'RaceRoomList',
  arena({ hasBalances: true }),
  head('home_tournament', tab('recruiting', 'translate_421', 2), tab('running', 'translate_422', 2)),
  ...rooms(RaceRoomItem, MENU_HEIGHT, 'translate_437'),
  row(
    'layoutMenuDown',
    { h: 120, pin: { bottom: MARGIN } },
    menuButton('create', 'green', kitPicture('glyph-plus'), 'translate_423'),
    menuButton('join', 'blue', racePicture('search'), 'translate_424'),
    menuButton('created', 'violet', racePicture('created'), 'translate_425'),
    menuButton('joined', 'orange', racePicture('joined'), 'translate_426'),
  ),
  embed('currencyMenu', CurrencyMenu, { x: -110, with: [use(Widget, TOP_BAR)] }),
  closeButton(),
);

/**
 * Without the lobby's bottom menu the rows may run down to the margin, and without balances the
 * bunting hangs from the top of the glass.
 */
const ownList = <Tabs extends Children>(name: string, title: string, empty: string, item: ItemPrefab, ...tabs: Tabs) =>
  fullScreen(name, arena(), head(title, ...tabs), ...rooms(item, MARGIN, empty), closeButton());

/**
 * The dot sits 14 units inside the tab's right edge: with three tabs at 564 / 3 / 2 - 14 = 80,
 * with two at 127.
 */
const completedTab = (text: string, of: number) =>
  tab('completed', text, of, redDot('redPoint', { x: TABS_WIDTH / of / 2 - 14, y: 28, active: false }));

const hosted = ownList(
  'RaceHostRoomList',
  'translate_438',
  'translate_437',
  RaceHostRoomItem,
  tab('recruiting', 'translate_430', 3),
  tab('running', 'translate_431', 3),
  completedTab('translate_432', 3),
);

/**
 * With no recruiting tab, RoomListScreen.initUI finds no `recruitingBtn` and begins with the
 * running rooms.
 */
const joined = ownList(
  'RaceJoinedRoomList',
  'translate_446',
  'translate_445',
  RaceJoinRoomItem,
  tab('running', 'translate_440', 2),
  completedTab('translate_441', 2),
);

/**
 * The named nodes of each layout become typed fields on top of RoomListScreen. The classes stay
 * abstract because `pages` is still to be given by the screen itself.
 */
export abstract class RelatedRaceRoomList extends bindingOf(lobby, RoomListScreen) {}
export abstract class RelatedRaceHostRoomList extends bindingOf(hosted, RoomListScreen) {}
export abstract class RelatedRaceJoinedRoomList extends bindingOf(joined, RoomListScreen) {}
