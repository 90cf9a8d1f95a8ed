/*
 * Puts the list of rows and the offer to connect into one tab. The offer and the plate behind it
 * start hidden, and the view shows them when its list is empty.
 */
import { COLORS, plate, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { pageList, TAB_ROOT } from '../rows/playerRow.layout';
import { FacebookOffer } from './FacebookOffer';
import { FriendFbListItem } from './FriendFbListItem';
import { facebookOffer, OFFER_HEIGHT } from './facebookOffer.layout';

const layout = prefab(
  'FriendFbList',
  TAB_ROOT,
  pageList(FriendFbListItem),
  plate('noFriendBg', { y: 30, w: 624, h: OFFER_HEIGHT, radius: 40, color: COLORS.paper, active: false }),
  facebookOffer({ y: 30, active: false }),
);

export abstract class RelatedFriendFbList extends bindingOf(layout, FacebookOffer) {}
