/*
 * Lays out the social page: two titles on top, a bar of tabs for each title, and one empty content
 * area that the page's class fills. Both bars lie in the same place, so only one may be active at
 * a time; the chat's is at first. The gold button and the marquee's strip also start inactive and
 * are shown by the page's class when there is something to show.
 */
import { TO_GLASS } from '@/engine';
import { hallPicture } from '@/ui/hall/hallArt';
import { type FriendsPageParams, MENU_HEIGHT } from '@/ui/hall/hallPages';
import { ACROSS, fullScreen, group, picture, scene, TAB, tabFaces, tapArea, well } from '@/ui/kit';
import { lampTrack } from '@/ui/marquee/HorseRaceLamp.layout';
import { bindingOf } from '@/ui/view/bindingOf';
import { friendsPicture } from '../friendsArt';
import { markDot, SUB_BAR_HEIGHT, subTab } from './tabs.layout';

/** Where the content area begins, and how much further down under the marquee's strip. */
export const CONTENT_TOP = 220;
/**
 * The strip starts at 218 and is 44 high, so it ends at 262. Content pushed down by 52 begins at
 * 272, which leaves 10 between them.
 */
export const STRIP_HEIGHT = 52;

/**
 * Two titles of 236, centred at -120 and 120, leave a gap of 4 between them and 7 at either end of
 * the 490 wide well. The 14 added to the well's height gives the same 7 above and below.
 */
const TITLE = { ...TAB, w: 236 };
const SUB_BAR = { w: 688, h: SUB_BAR_HEIGHT, pin: { top: 136 }, turns: 'children' } as const;

const layout = fullScreen(
  'FriendsPage',
  scene('Sky', friendsPicture('sky')),
  picture('Garland', { src: friendsPicture('garland'), h: 150, fit: 'stretch', pin: { ...ACROSS, top: TO_GLASS } }),
  group('contMc', { pin: { top: CONTENT_TOP, bottom: MENU_HEIGHT, left: 0, right: 0 } }),
  well(
    'Titles',
    { w: 490, h: TITLE.h + 14, radius: 32, alpha: 0.9, pin: { top: 38 }, turns: 'children' },
    tapArea(
      'chatBtn',
      { ...TITLE, x: -120 },
      ...tabFaces('onChatState', 'Caption', { w: TITLE.w, text: 'translate_108', icon: hallPicture('menu-friend') }),
      markDot('chatRed', TITLE.w, 'REDSOCIAL.chat'),
    ),
    tapArea(
      'friendsBtn',
      { ...TITLE, x: 120 },
      ...tabFaces('onFriendsState', 'Caption', { w: TITLE.w, text: 'translate_109', icon: friendsPicture('pals') }),
      markDot('friendsRed', TITLE.w, 'REDPOINT.friendPoint.remainTimes'),
    ),
  ),
  tapArea('goldReceiveBtn', {
    src: friendsPicture('free-gold'),
    x: 302,
    w: 104,
    h: 104,
    active: false,
    pin: { top: 26 },
    turns: 'self',
  }),
  well(
    'chatTop',
    SUB_BAR,
    subTab(
      'publicBtn',
      'onPublicState',
      { text: 'translate_106', x: -170, w: 336, twin: 'public2Btn' },
      markDot('publicRed', 336, 'REDSOCIAL.chatPublic'),
    ),
    subTab(
      'messageBtn',
      'onMessageState',
      { text: 'translate_107', x: 170, w: 336, twin: 'message2Btn' },
      markDot('messageRed', 336, 'REDSOCIAL.chatMessage'),
    ),
  ),
  well(
    'friendTop',
    { ...SUB_BAR, active: false },
    subTab('facebookBtn', 'onFacebookState', { text: 'translate_105', x: -226, w: 224 }),
    subTab(
      'friendBtn',
      'onFriendState',
      { text: 'friend_request', x: -2, w: 220 },
      markDot('friendRed', 220, 'RED.apply_friends_length'),
    ),
    subTab('moreBtn', 'onMoreState', { text: 'friend_more', x: 226, w: 224 }, markDot('moreRed', 224)),
  ),
  group('lampNode', { w: 672, h: 44, active: false, pin: { top: CONTENT_TOP - 2 } }, lampTrack()),
);

/**
 * The page's class reaches the nodes by the names given in the layout, such as `contMc` or
 * `onChatState`, so a name changed above must change there too. The parameters may be missing, in
 * which case the public chat opens.
 */
export class RelatedFriendsPage extends bindingOf(layout)<FriendsPageParams | undefined> {}
