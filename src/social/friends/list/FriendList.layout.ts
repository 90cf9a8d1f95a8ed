/*
 * Builds the friends tab: a list of `FriendListItem` rows, and a picture and a group with an add
 * button for a player without friends. Both start inactive, so the tab does not claim to be empty
 * before the friends have come.
 */
import { button, group, label, picture, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { friendsPicture } from '../friendsArt';
import { pageList, TAB_ROOT } from '../rows/playerRow.layout';
import { FriendListItem } from './FriendListItem';

const layout = prefab(
  'FriendList',
  TAB_ROOT,
  pageList(FriendListItem),
  picture('noFriendBg', { src: friendsPicture('waiting-for-friends'), y: 150, motion: 'bob', active: false }),
  group(
    'noFriend',
    { y: -110, active: false },
    label('Caption', { text: 'translate_112', w: 600, h: 90, size: 34, outline: 'night' }),
    button('addFriendBtn', { text: 'translate_111', glyph: 'friend-add', y: -110, w: 360, motion: 'pulse' }),
  ),
);

export class RelatedFriendList extends bindingOf(layout) {}
