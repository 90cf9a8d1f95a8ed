/*
 * Lays out a frame with two titles, one bar of two tabs and an empty content area. Unlike the
 * social page, it keeps no room for the hall's menu: its content reaches down to the bottom edge.
 */
import { fullScreen, group, tab, tabBar, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { markDot, SUB_BAR_HEIGHT, subTab } from './tabs.layout';

/**
 * Centred at -170 and 170, the two halves leave 4 between them and 6 at either end of the 688 wide
 * bar.
 */
const HALF = 336;

const layout = fullScreen(
  'FriendsView',
  tabBar(
    'Navigation',
    { pin: { top: 38 } },
    tab('chatTog', { text: 'translate_108', checked: true }),
    tab('buddiesTog', { text: 'friend_request' }),
  ),
  well(
    'Top',
    { w: 688, h: SUB_BAR_HEIGHT, pin: { top: 136 } },
    subTab('friendBtn', 'onFriendState', { text: 'translate_109', x: -170, w: HALF }, markDot('friendRed', HALF)),
    subTab('moreBtn', 'onMoreState', { text: 'friend_more', x: 170, w: HALF }, markDot('moreRed', HALF)),
  ),
  group('contMc', { pin: { top: 220, bottom: 0, left: 0, right: 0 } }),
);

/** A plainer frame for the social tabs. No view is built on it. */
export class RelatedFriendsView extends bindingOf(layout) {}
