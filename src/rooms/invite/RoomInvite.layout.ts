/*
 * Lays out the invitation dialog: two tabs, a search tool with the list of friends, and a panel of
 * suggested players. The friends and the suggestions share the same area, and the suggestions
 * start out of sight. `bindingOf` turns the node names into typed fields, through which the
 * dialog's class reaches them, so renaming a node here changes that class too.
 */
import { InviteRecentItem, InviteRecItem } from '@/social/friends/inviting/suggestionRows';
import { DIALOG_ROW } from '@/social/friends/rows/playerRow.layout';
import {
  button,
  COLORS,
  dialog,
  emptyState,
  group,
  inputField,
  label,
  picture,
  plate,
  tabBar,
  tabFaces,
  tapArea,
} from '@/ui/kit';
import { recycleScroll, virtualList } from '@/ui/lists/builders';
import { bindingOf } from '@/ui/view/bindingOf';
import type { RoomInviteParams } from '../prefabs';
import { roomPicture } from '../roomArt';
import { RoomInviteItem } from './RoomInviteItem';

const { w: WIDTH } = DIALOG_ROW;
const TAB = { w: 278, h: 72 };
/**
 * Spans 64 to 288, between the headings at 314 and 36.
 */
const RECENT = { w: WIDTH, h: 224, y: 176 };
/**
 * Spans -478 to 10, and so ends level with the list of friends.
 */
const ACTIVE = { w: WIDTH, h: 488, y: -234 };

/**
 * The `on…State` faces mark the tab on show. The dialog's class switches them, and reads them to
 * know which tab it is.
 */
const tabs = tabBar(
  'Top',
  { y: 394 },
  tapArea('friendBtn', TAB, ...tabFaces('onFriendState', 'Caption', { text: 'translate_151', w: TAB.w })),
  tapArea('recPlayerBtn', TAB, ...tabFaces('onRecPlayerState', 'Caption', { text: 'translate_152', w: TAB.w })),
);

const searchTool = group(
  'searchTool',
  { y: 300, turns: 'children' },
  plate(
    'iptBg',
    { w: WIDTH, h: 76, turns: 'children' },
    picture('Glass', { src: roomPicture('search'), size: 36, x: -252, color: COLORS.softInk }),
  ),
  inputField('nameIpt', {
    x: -52,
    w: 364,
    size: 24,
    placeholder: 'enter_id_or_name_to_search',
    maxLength: 30,
    turns: 'children',
  }),
  button('searchBtn', { text: 'vip_search', tone: 'blue', w: 156, h: 76, size: 26, x: 210 }),
);

/**
 * Centred at -114 with a height of 728, the list reaches from 250 down to -478, just below the
 * search tool.
 */
const friends = group(
  'listMc',
  { y: -114 },
  recycleScroll('scrollView', { w: WIDTH, h: 728 }, { itemPrefab: RoomInviteItem }),
  emptyState('frendsTip', { text: 'friend_no_one_invite', y: 60 }),
);

const header = <Name extends string>(name: Name, text: string, y: number) =>
  label(name, { text, y, w: WIDTH - 16, align: 'left', color: COLORS.ink, turns: 'self' });

/**
 * Starts aside and transparent instead of inactive, as the dialog's class also does with a tab
 * that is not on show. Both tips start hidden, since nothing is known before the first reply.
 */
const suggestions = group(
  'recPanel',
  { x: 1000, opacity: 0 },
  header('recentGamesTxt', 'translate_162', 314),
  emptyState('noRecentTip', { text: 'translate_165', y: RECENT.y, scale: 0.75, active: false }),
  virtualList('scrollViewRecent', { ...RECENT, gap: 0, item: InviteRecentItem }),
  header('recPlayerTxt', 'translate_163', 36),
  emptyState('noRecTip', { text: 'translate_164', y: ACTIVE.y, active: false }),
  virtualList('scrollViewRec', { ...ACTIVE, gap: 0, item: InviteRecItem }),
);

const layout = dialog(
  'RoomInvite',
  { veil: 'stacked', h: 1040, y: -16, title: 'room_specify_friends', tone: 'green', close: 'closeBtn' },
  tabs,
  searchTool,
  friends,
  suggestions,
);

export class RelatedRoomInvite extends bindingOf(layout)<RoomInviteParams | undefined> {
  get iptTxt() {
    return this.nameIpt.textLabel;
  }

  get placeholderTxt() {
    return this.nameIpt.placeholderLabel;
  }
}
