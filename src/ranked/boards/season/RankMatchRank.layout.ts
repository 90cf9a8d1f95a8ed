/*
 * Lays out the season leaderboard's pop-up: a panel with a ribbon for the list's name, column
 * headings, the virtual list and a footer button, and above it a row of test buttons. The headings
 * take their offsets from the row's own columns, so both move together. The empty-state text and
 * the test buttons start inactive, and the view built on this layout switches them on.
 */
import { settlePicture } from '@/game/settlement/look/settlementArt';
import {
  button,
  COLORS,
  dialogPanel,
  dimmer,
  emptyState,
  footerY,
  fullScreen,
  iconButton,
  label,
  picture,
  row,
} from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import { popUpOf } from '@/ui/view/bindingOf';
import { boardPicture } from '../boardArt';
import { COLUMN, NAME_WIDTH, RMRankItem, ROW } from './RMRankItem';

/**
 * Used for the panel and for footerY alike, so the closing button follows when the height changes.
 */
const HEIGHT = 1120;
/**
 * The cap, the list's name and the switch button share this height; the ribbon's picture hangs 6
 * lower, at 438.
 */
const RIBBON_Y = 444;
const HEADING = { y: 376, size: 24, color: COLORS.softInk };

/**
 * These captions are passed as plain strings, not as translation keys like the other buttons'
 * texts.
 */
const testButton = <Name extends string>(name: Name, string: string) =>
  button(name, { string, tone: 'slate', w: 224, h: 52, size: 21 });

const layout = fullScreen(
  'RankMatchRank',
  dimmer(),
  dialogPanel(
    'panel',
    { y: -24, h: HEIGHT, title: 'translate_11', tone: 'blue', footer: true, turns: 'children' },
    picture('sidai', { src: boardPicture('ribbon'), x: -112, y: RIBBON_Y - 6, turns: 'flip' }),
    picture('cap', { src: settlePicture('cap'), x: -284, y: RIBBON_Y, size: 60, motion: 'sway' }),
    label('rankTypeTxt', { x: -94, y: RIBBON_Y, w: 304, size: 32, align: 'left', outline: 'red' }),
    iconButton('switchBtn', 'refresh', { x: 244, y: RIBBON_Y, w: 96, h: 72, tone: 'green' }),
    label('danLabel', { ...HEADING, text: 'translate_14', x: COLUMN.dan, w: 116 }),
    label('nickLabel', { ...HEADING, text: 'translate_15', x: COLUMN.name, w: NAME_WIDTH, align: 'left' }),
    label('pointLabel', { ...HEADING, text: 'translate_16', x: COLUMN.points, w: 110 }),
    virtualList('scrollView', { item: RMRankItem, y: -20, w: ROW.w, h: 748, gap: 8 }),
    emptyState('nobody', { text: 'rank_nobody', active: false }),
    button('closeBtn', { text: 'translate_17', tone: 'blue', y: footerY(HEIGHT) }),
  ),
  row(
    'Test',
    { h: 52, gap: 8, pin: { top: 4 }, active: false },
    testButton('test1Btn', 'google banner'),
    testButton('test2Btn', 'google reward'),
    testButton('test3Btn', 'google banner close'),
  ),
);

export class RelatedRankMatchRank extends popUpOf(layout)<undefined> {}
