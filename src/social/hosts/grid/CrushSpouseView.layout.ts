/*
 * Lays out the screen of hosts: a backdrop, a list of cards in two columns, and a header with the
 * way back and the messages. The list fills what the header leaves, and its cards are registered
 * at run time. The class at the end turns the named nodes into typed fields for the view to
 * extend.
 */
import { bindState } from '@/framework/vm/VMState';
import { button, fullScreen, group, iconButton, label, MARGIN, picture, redDot } from '@/ui/kit';
import { virtualViewList } from '@/ui/lists/builders';
import { ViewLayoutType } from '@/ui/lists/virtual-view-list/VirtualListTypes';
import { bindingOf } from '@/ui/view/bindingOf';
import { hostPicture } from '../look/hostArt';
import { lounge } from '../look/lounge.layout';

/**
 * Both the header's height and the list's distance from the top, so the two must change together.
 * The list is given 1280 - 168 = 1112 of height.
 */
const HEADER = 168;
const GAP = 16;

const header = group(
  'header',
  { w: 720, h: HEADER, pin: { top: 0 }, turns: 'children' },
  iconButton('closeBtn', 'back', { x: -298, y: 22, w: 76, h: 76, tone: 'pink', turns: 'flip' }),
  picture('Heart', { src: hostPicture('heart'), x: -206, y: 26, size: 72, angle: 12, motion: 'pulse' }),
  label('Title', { text: 'game_crush', x: -26, y: 24, w: 270, size: 60, align: 'left', outline: 'pink' }),
  button(
    'messageBtn',
    { tone: 'pink', glyph: 'chat', text: 'translate_107', x: 232, y: 22, w: 208, h: 76, size: 28, turns: 'children' },
    redDot('messageDot', { x: 94, y: 32, active: false, with: [bindState('REDSOCIAL.chatCrushMessage')] }),
  ),
  label('Motto', { text: 'translate_561', y: -50, w: 720 - 2 * MARGIN, size: 28, color: '#FFD3E8' }),
);

const layout = fullScreen(
  'CrushSpouseView',
  lounge(),
  virtualViewList(
    'gridScrollView',
    { w: 720, h: 1280 - HEADER, pin: { top: HEADER, bottom: 0 }, content: 'content' },
    {
      layoutType: ViewLayoutType.GRID,
      cols: 2,
      girdVertColsSpacing: GAP,
      girdVertRowsSpacing: GAP,
      paddingBottom: MARGIN,
    },
  ),
  header,
);

export class RelatedCrushSpouseView extends bindingOf(layout) {}
