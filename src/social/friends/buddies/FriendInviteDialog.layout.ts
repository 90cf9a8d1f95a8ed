/*
 * Lays out the dialog for pending requests: a titled panel with a recycling list of cards and an
 * empty state. The title has no text here, because the dialog class picks it by the
 * FriendInviteType it is opened with.
 */
import type { FriendInviteType } from '@/model/EnumLocator';
import { dialog, emptyState } from '@/ui/kit';
import { recycleScroll } from '@/ui/lists/builders';
import { popUpOf } from '@/ui/view/bindingOf';
import { CARD_WIDTH } from '../invitations/BuddyListItem.layout';
import { BuddyListItemReflex } from '../invitations/BuddyListItemReflex';

const layout = dialog(
  'FriendInviteDialog',
  { veil: 'layer', w: 692, h: 860, caption: 'titleTxt', tone: 'pink', close: 'closeBtn' },
  recycleScroll(
    'scrollView',
    { w: CARD_WIDTH, h: 740, y: -22 },
    { itemPrefab: BuddyListItemReflex, spacing: { x: 0, y: 10 } },
  ),
  emptyState('nobody', { text: 'friend_no_one', caption: 'tipsTxt' }),
);

export class RelatedFriendInviteDialog extends popUpOf(layout)<FriendInviteType> {}
