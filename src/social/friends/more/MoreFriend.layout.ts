/*
 * Lays out the tab of recommended players: id field, list, empty hint, spinner and the button for
 * another batch. The hint and the spinner start hidden; the view shows them as loading and its
 * result require.
 */
import { button, emptyState, group, prefab, spinner } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { PAGE_ROW, pageList, TAB_ROOT } from '../rows/playerRow.layout';
import { idField } from './idField.layout';
import { MoreFriendItem } from './MoreFriendItem';

const layout = prefab(
  'MoreFriend',
  TAB_ROOT,
  idField('friendIptBg', PAGE_ROW.w, { pin: { top: 4 } }),
  pageList(MoreFriendItem, 110, 132),
  emptyState('nobody', { text: 'friend_nobody_new', type: { outline: 'night' }, active: false }),
  group('wait', { active: false }, spinner('waitPrefab')),
  button('anotherBtn', {
    tone: 'orange',
    glyph: 'refresh',
    caption: 'anotherTxt',
    w: 400,
    h: 84,
    size: 30,
    pin: { bottom: 36 },
  }),
);

export class RelatedMoreFriend extends bindingOf(layout) {}
