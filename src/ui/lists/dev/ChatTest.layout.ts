/*
 * Describes the demo screen as one tree: a panel with three scroll views, an input row in its
 * footer, and an overlay for the chat. The scroll views share one area and differ in how their
 * rows get their height. Two more nodes are never shown themselves but serve as templates, which
 * `ChatTest` copies.
 */
import { Layout, ToggleContainer } from '@/engine';
import {
  button,
  checkbox,
  column,
  dialogPanel,
  dimmer,
  embed,
  footerY,
  fullScreen,
  group,
  inputField,
  link,
  row,
  scrollArea,
  tapArea,
  use,
} from '../../kit';
import { bindingOf } from '../../view/bindingOf';
import { virtualList } from '../builders';
import { ChatTestItem, ChatTestItem2, ChatTestItem3, ChatTestItem3Child } from './chatRows';
import { ROW_WIDTH } from './chatRows.layout';

/**
 * Also given to `footerY`, so the input and its button move with the panel's lower edge.
 */
const HEIGHT = 1060;
const AREA = { w: ROW_WIDTH, h: 700, y: 10, gap: 0 };

/**
 * `chatTestItem3` and `itemChild` stay inactive, and their copies are activated on use. The row
 * starts at opacity 0 as well, so that a copy remains invisible until its text has settled.
 */
export const layout = fullScreen(
  'ChatTest',
  tapArea('blackBgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }, dimmer()),
  dialogPanel(
    'panel',
    { h: HEIGHT, caption: 'titleTxt', close: 'closeBtn', footer: true },
    row('Choice', { x: -230, y: 410, gap: 24, with: [use(ToggleContainer)] }, checkbox('toggle1'), checkbox('toggle2')),
    button('openChatBtn', { string: '聊天', tone: 'blue', x: 213, y: 410, w: 150, h: 64 }),
    virtualList('scrollView', { ...AREA, item: ChatTestItem }, { frameByFrameRenderNum: 1 }),
    virtualList('scrollView2', { ...AREA, item: ChatTestItem2, content: 'content' }),
    scrollArea('scrollView3', { ...AREA, content: 'content3' }),
    inputField('chatIpt', { x: -85, y: footerY(HEIGHT), w: 420 }),
    button('sendBtn', { string: '发送', x: 218, y: footerY(HEIGHT), w: 156, h: 84 }),
  ),
  column('chatTestItem3', {
    w: ROW_WIDTH,
    active: false,
    opacity: 0,
    with: [use(ChatTestItem3, { totalLayout: link('chatTestItem3', Layout) })],
  }),
  embed('itemChild', ChatTestItem3Child, { active: false }),
  group(
    'chatNode',
    { pin: 'fill', active: false },
    dimmer(),
    dialogPanel('Overlay', { h: 780, close: 'closeChatBtn' }, group('chatRoomNode', { y: -14 })),
  ),
);

export class RelatedChatTest extends bindingOf(layout) {}
