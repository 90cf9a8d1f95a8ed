/*
 * Builds the node tree of the VIP lobby: a backdrop, two list areas, a foot with three buttons,
 * and a top bar from which a pass banner and a filter bar hang. The view reaches its nodes by the
 * names given here, so a renamed node must be renamed in VIPView as well. The list's insets are
 * computed from the heights of the parts around it, so a change to one height carries through. The
 * top bar comes last, so that the filter's popup lies over the lists and the foot.
 */
import { BlockInput, DESIGN_SIZE } from '@/engine';
import {
  ACROSS,
  button,
  COLORS,
  emptyState,
  fullScreen,
  glyph,
  grid,
  group,
  iconButton,
  kitPicture,
  label,
  notice,
  picture,
  row,
  scene,
  spinner,
  tab,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { virtualList, virtualViewList } from '@/ui/lists/builders';
import { bindingOf } from '@/ui/view/bindingOf';
import { balanceZones } from '@/ui/widgets/balances.layout';
import { BAR_HEIGHT, topBar } from '../look.layout';
import { ROOM_LOOKS, roomPicture } from '../roomArt';
import { ROW } from './roomRow.layout';
import { VIPListItem } from './VIPListItem';

const PASS = { w: ROW.w, h: 132 };
const SIFT = { w: ROW.w, h: 88 };
/** What hangs beneath the top bar moves with it. */
const BELOW_BAR = { pass: -(BAR_HEIGHT + PASS.h) / 2, sift: -(BAR_HEIGHT + SIFT.h) / 2 - PASS.h - 8 };
/**
 * The banner, the gap and the filter bar: 132 + 8 + 88 = 228. The view needs it as well, since
 * these parts hang outside the bar's own height.
 */
export const HANGING_HEIGHT = PASS.h + 8 + SIFT.h;
const FOOT_HEIGHT = 132;
const LIST = { w: ROW.w, h: 800 };
/**
 * The top inset is 104 + 228 = 332 and the bottom one 132, so the list fills what lies between the
 * filter bar and the foot.
 */
const LIST_PLACE = { ...LIST, pin: { top: BAR_HEIGHT + HANGING_HEIGHT, bottom: FOOT_HEIGHT } };
const POP = { w: ROW.w, h: 470 };
const [goldZone] = balanceZones();

/**
 * Positions count from the centre of the bar: y is -(104 + 132) / 2 = -118, which puts the
 * banner's top edge at -52, the lower edge of the bar.
 */
const pass = tapArea(
  'buyBtn',
  { ...PASS, y: BELOW_BAR.pass, zoomScale: 0.98, turns: 'children' },
  picture('passArt', { src: roomPicture('vip-pass'), ...PASS, turns: 'flip' }),
  label('Title', { text: 'title_vip_pass', x: -6, y: 4, w: 236, size: 50, color: COLORS.gold, outline: 'night' }),
  well(
    'Call',
    { x: 222, y: 4, w: 180, h: 60, color: COLORS.gold, alpha: 1, motion: 'pulse' },
    label('Words', { text: 'label_buy_now', w: 156, color: COLORS.ink }),
  ),
);

/**
 * Tabs are named tog-0, tog-1 and so on. Their captions start blank, since what they offer is
 * worked out from the entrances when the view is made.
 */
const toggles = <Name extends string>(name: Name, count: number, y: number) =>
  grid(
    name,
    { columns: 3, gap: 8, y, turns: 'self' },
    ...Array.from({ length: count }, (_, index) =>
      tab(
        `tog-${index}`,
        { w: 200, string: ' ' },
        picture('Rim', { src: kitPicture('rim-24'), fit: 'stretch', pin: 'fill', alpha: 0.2 }),
      ),
    ),
  );

const popHeading = (text: string, y: number) => label('Heading', { text, y, w: 400, color: COLORS.mist });

/**
 * Starts closed. Its x of 48 undoes the -48 of switchMc, and y is -(88 + 470) / 2 - 8 = -287, so
 * the top edge at -52 leaves 8 below the filter bar. BlockInput keeps touches from reaching the
 * list behind it.
 */
const filterPop = notice(
  'switchPop',
  { ...POP, x: 48, y: -(SIFT.h + POP.h) / 2 - 8, active: false, turns: 'self', with: [use(BlockInput)] },
  popHeading('vip_entry_fee', 194),
  toggles('entryGroup', 6, 90),
  popHeading('vip_variation', -22),
  toggles('variationGroup', 3, -84),
  button('popCloseBtn', { text: 'btn_ok', w: 240, h: 76, y: -178 }),
);

/**
 * Only the value's label takes a name of its own, because the view rewrites it. It starts as
 * vip_all since the view's filter starts with ALL.
 */
const filterFact = <Name extends string>(name: Name, text: string, x: number) =>
  group(
    'Fact',
    { x },
    label('Word', { text, y: 20, w: 220, size: 21, color: COLORS.mist }),
    label(name, { text: 'vip_all', y: -14, w: 220, size: 30, color: COLORS.gold }),
  );

/**
 * With y at -(104 + 88) / 2 - 132 - 8 = -236 the top edge is at -192, 8 below the banner. The
 * popup sits beside switchBtn and not inside it, so a tap on a toggle is not also a tap on that
 * button.
 */
const filterBar = group(
  'siftMc',
  { ...SIFT, y: BELOW_BAR.sift, turns: 'children' },
  iconButton('refreshBtn', 'refresh', { tone: 'blue', w: 84, h: 84, x: 294 }),
  group(
    'switchMc',
    { x: -48 },
    tapArea(
      'switchBtn',
      { w: 576, h: SIFT.h, zoomScale: 0.98, turns: 'children' },
      well('Well', { pin: 'fill' }),
      filterFact('entryTxt', 'vip_entry_fee', -160),
      filterFact('variationTxt', 'vip_variation', 90),
      glyph('Chevron', 'down', { x: 244 }),
    ),
    filterPop,
  ),
);

const FOOT_BUTTON = { w: 216, h: 96, size: 30 };

/**
 * The view loads its rooms into scrollView2, so listMc2 is shown from the start while listMc stays
 * inactive.
 */
const layout = fullScreen(
  'VIPView',
  scene('Backdrop', roomPicture('lobby-bg')),
  group(
    'listMc',
    { ...LIST_PLACE, active: false },
    virtualList('scrollView', { ...LIST, pin: 'fill', item: VIPListItem, content: 'contentRoom' }),
    spinner('waitingMc', { active: false }),
  ),
  group(
    'listMc2',
    LIST_PLACE,
    emptyState('emptyTip', { text: 'vip_no_rooms', type: { outline: 'night' }, active: false }),
    virtualViewList('scrollView2', { ...LIST, pin: 'fill', content: 'contentRoom2' }),
    well('waitingMc2', { w: 140, h: 140, radius: 32, active: false }, spinner('Spinner')),
  ),
  group(
    'Foot',
    { w: DESIGN_SIZE.width, h: FOOT_HEIGHT, pin: { ...ACROSS, bottom: 0 } },
    well('Ground', { radius: 0, pin: 'glassBelow' }),
    row(
      'footButtons',
      { turns: 'self' },
      button('hostBtn', { text: 'vip_host', tone: 'yellow', icon: roomPicture('owner'), ...FOOT_BUTTON }),
      button('searchBtn', { text: 'vip_search', tone: 'blue', icon: roomPicture('search'), ...FOOT_BUTTON }),
      button('randomBtn', { text: 'vip_random', icon: roomPicture('shuffle'), ...FOOT_BUTTON }),
    ),
  ),
  topBar(
    group('balances', { x: -110, turns: 'self' }, goldZone),
    label('heading', {
      text: ROOM_LOOKS.vip.title,
      x: 72,
      w: 350,
      size: 48,
      outline: ROOM_LOOKS.vip.tone,
      turns: 'self',
    }),
    iconButton('closeBtn', 'close', { x: 303, turns: 'self' }),
    pass,
    filterBar,
  ),
);

export class RelatedVIPView extends bindingOf(layout)<undefined> {}
