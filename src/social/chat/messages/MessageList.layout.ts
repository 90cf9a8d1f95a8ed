/*
 * Lays out the two lists and the empty notice, and binds them to `ConversationList`. The node
 * names are also the field names that the behaviour reads, so both must change together. The older
 * list and the notice start inactive.
 */
import { Widget } from '@/engine';
import type { VirtualViewListItemType } from '@/model/EnumLocator';
import { emptyState, prefab, use } from '@/ui/kit';
import { virtualList, virtualViewList } from '@/ui/lists/builders';
import { bindingOf } from '@/ui/view/bindingOf';
import { ConversationList } from './ConversationList';
import { ROW } from './MessageListItem.layout';
import { MessageListItem } from './MessageListItem2';

/**
 * Shared by both lists; a row's 672 leaves 48 of the view's 720 free.
 */
const AREA = { w: ROW.w, h: 900, pin: { top: 6, bottom: 6 } };

/** Fills whatever the social page puts it in. */
const layout = prefab(
  'MessageList',
  { w: 720, h: 960, with: [use(Widget, { top: 0, right: 0, bottom: 0, left: 0 })] },
  virtualViewList('verScrollView', { ...AREA, content: 'content' }, { itemSpacing: 12, paddingBottom: 16 }),
  virtualList('scrollView', { ...AREA, item: MessageListItem, active: false }),
  emptyState('noMessage', { text: 'translate_127', type: { outline: 'night' }, active: false }),
);

export type MessageListParams = { listType?: VirtualViewListItemType } | undefined;

/**
 * Still abstract, because `rowPrefab` and `readRows` are left to the subclass.
 */
export abstract class RelatedMessageList extends bindingOf(layout, ConversationList<MessageListParams>) {}
