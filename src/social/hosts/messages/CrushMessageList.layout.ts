import { dialogPanel, dimmer, emptyState, FULL_SCREEN, prefab } from '@/ui/kit';
import { virtualViewList } from '@/ui/lists/builders';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { bindingOf } from '@/ui/view/bindingOf';
import { conversationRow } from '../../chat/messages/MessageListItem.layout';

const ROW_WIDTH = 592;
const HEIGHT = 1000;

const layout = prefab(
  'CrushMessageList',
  FULL_SCREEN,
  dimmer(),
  dialogPanel(
    'panel',
    { h: HEIGHT, title: 'translate_601', tone: 'pink', close: 'closeBtn' },
    virtualViewList(
      'verScrollView',
      { y: -20, w: ROW_WIDTH, h: HEIGHT - 116, content: 'content' },
      { itemSpacing: 12 },
    ),
    emptyState('noMessage', { text: 'translate_127', active: false }),
  ),
);

export class RelatedCrushMessageList extends bindingOf(layout) {}

export class RelatedCrushMessageListItem extends itemOf(conversationRow('CrushMessageListItem', ROW_WIDTH)) {}
