/*
 * Lays out the friends page: two doors and a count at the top, a list of friend rows, an empty
 * state and a spinner. The empty state starts inactive, while the spinner is there from the start
 * and goes when the page's reload succeeds.
 */
import { button, COLORS, emptyState, group, label, prefab, spinner } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { markDot } from '../page/tabs.layout';
import { pageList, TAB_ROOT } from '../rows/playerRow.layout';
import { FriendsBuddiesItem } from './FriendsBuddiesItem';

/**
 * Shared by both doors. At x -176 and 176 a width of 336 spans -344 to -8 and 8 to 344, which
 * leaves a gap of 16.
 */
const DOOR = { y: 20, w: 336, h: 84, size: 30 };

const layout = prefab(
  'BuddiesGame',
  TAB_ROOT,
  group(
    'Top',
    { h: 140, pin: { top: 12 }, turns: 'children' },
    button(
      'friendBtn',
      { ...DOOR, x: -176, tone: 'pink', glyph: 'friends', text: 'friend_request' },
      markDot('friendRed', DOOR.w, 'RED.apply_friends_length'),
    ),
    button(
      'moreBtn',
      { ...DOOR, x: 176, tone: 'blue', glyph: 'friend-add', text: 'friend_more' },
      markDot('moreRed', DOOR.w),
    ),
    label('numTxt', { y: -48, w: 664, size: 24, align: 'right', color: COLORS.mist }),
  ),
  pageList(FriendsBuddiesItem, 152),
  emptyState('nobody', { text: 'translate_112', active: false, type: { outline: 'night' } }),
  spinner('waitingMc'),
);

export class RelatedBuddiesGame extends bindingOf(layout) {}
