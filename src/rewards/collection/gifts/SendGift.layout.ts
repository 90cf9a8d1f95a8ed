/*
 * Lays out the pop-up for giving a fragment away: a picture of the parcel, a note, and the list of
 * friends below. The view class built from it gives `SendGift` its named nodes and the type of its
 * parameters.
 */
import { COLORS, dialog, emptyState, group, paragraph, picture, spinner } from '@/ui/kit';
import { virtualList } from '@/ui/lists/builders';
import { popUpOf } from '@/ui/view/bindingOf';
import { collectPicture } from '../looks';
import { SendGiftItem } from './SendGiftItem';

export interface SendGiftParams {
  /** The item whose fragment is given, not the fragment. */
  propId: number;
  /** How many of them the player holds. */
  remainFragNum: number;
}

/**
 * It opens with the spinner visible and the empty notice hidden; once the friends are loaded, the
 * spinner goes and the notice depends on their number.
 */
const layout = dialog(
  'SendGift',
  { veil: 'stacked', h: 940, y: -20, title: 'collect_send_title', tone: 'pink', close: 'closeBtn' },
  picture('Scene', { src: collectPicture('gift-scene'), y: 322, w: 584, h: 140 }),
  group('Parcel', { y: 322, motion: 'bob' }, picture('fragmentSpr', { size: 124 })),
  paragraph('Limit', { text: 'translate_32', y: 222, w: 570, h: 48, size: 24, color: COLORS.softInk }),
  virtualList('friends', { w: 584, h: 620, y: -118, gap: 10, item: SendGiftItem }),
  spinner('waitingMark', { y: -90, color: COLORS.softInk }),
  emptyState('noFriends', { text: 'collect_no_friends', y: -90, active: false }),
);

export class RelatedSendGift extends popUpOf(layout)<SendGiftParams> {}
