/*
 * Lays out the pink panel of host conversations and its rows, and binds them to classes. The
 * panel's measures are the base from which the wall, the scroll view and the heading are derived,
 * so a change of `PANEL` moves them together. The panel blocks input, so touches on it do not
 * reach what lies beneath.
 */
import { BlockInput } from '@/engine';
import { banner, dimmer, emptyState, fullScreen, iconButton, picture, plate, slab, use } from '@/ui/kit';
import { virtualViewList } from '@/ui/lists/builders';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { bindingOf } from '@/ui/view/bindingOf';
import { ConversationList } from '../../chat/messages/ConversationList';
import { conversationRow } from '../../chat/messages/MessageListItem.layout';
import { hostPicture } from '../look/hostArt';

const ROW_WIDTH = 584;
const PANEL = { w: 648, h: 900 };
/**
 * Gives 612 by 808. The scroll view takes 28 off the height, and `ROW_WIDTH` is 28 less than the
 * width, so a change here needs a matching row width.
 */
const WALL = { y: -18, w: PANEL.w - 36, h: PANEL.h - 92 };
const HEADING_Y = PANEL.h / 2 - 6;

const layout = fullScreen(
  'CrushMessageList',
  dimmer(),
  slab(
    'panel',
    { ...PANEL, tone: 'pink', with: [use(BlockInput)] },
    plate('Wall', { ...WALL, radius: 32, color: '#43123F' }),
    virtualViewList(
      'verScrollView',
      { y: WALL.y, w: ROW_WIDTH, h: WALL.h - 28, content: 'content' },
      { itemSpacing: 12 },
    ),
    emptyState('noMessage', { text: 'translate_127', type: { outline: 'night' }, active: false }),
    banner('Heading', { text: 'translate_601', tone: 'violet', y: HEADING_Y }),
    picture('Heart', { src: hostPicture('heart'), x: -234, y: HEADING_Y + 30, angle: 16, motion: 'pulse' }),
    iconButton('closeBtn', 'close', { x: PANEL.w / 2 - 30, y: HEADING_Y, turns: 'self' }),
  ),
);

/**
 * Joins the nodes named in the layout to the shared conversation list. `CrushMessageList` supplies
 * the row prefab and the data.
 */
export abstract class RelatedCrushMessageList extends bindingOf(layout, ConversationList) {}

export class RelatedCrushMessageListItem extends itemOf(conversationRow('CrushMessageListItem', ROW_WIDTH)) {}
