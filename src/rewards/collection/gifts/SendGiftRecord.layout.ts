/*
 * Builds the gift records dialog: two tabs over one shared virtual list, with a text for when
 * there are no records. SendGiftRecord extends the class made here and reaches the parts by their
 * names, so a part renamed here must be renamed there too.
 */
import { COLORS, dialog, emptyState, label, picture, tab, tabBar } from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import { popUpOf } from '@/ui/view/bindingOf';
import { collectPicture } from '../looks';
import { SendGiftRecordItem } from './SendGiftRecordItem';

const TAB_WIDTH = 280;

/**
 * `receivedBtn` starts checked because SendGiftRecord starts with its received tab shown.
 */
const layout = dialog(
  'SendGiftRecord',
  { veil: 'stacked', h: 920, y: -70, title: 'collect_records_title', tone: 'pink', close: 'closeBtn' },
  picture('Crest', { src: collectPicture('gift-crest'), y: 548, motion: 'bob' }),
  tabBar(
    'tabs',
    { y: 336, turns: 'self' },
    tab('receivedBtn', { text: 'translate_33', icon: collectPicture('received'), w: TAB_WIDTH, checked: true }),
    tab('sentBtn', { text: 'translate_34', icon: collectPicture('sent'), w: TAB_WIDTH }),
  ),
  virtualList('records', { w: 584, h: 700, y: -70, gap: 8, item: SendGiftRecordItem }),
  emptyState('noRecords', { text: 'collect_no_records', y: -40, active: false }),
  label('tip', { text: 'friend_no_one_invite', w: 480, color: COLORS.softInk, active: false }),
);

export class RelatedSendGiftRecord extends popUpOf(layout) {}
