/*
 * Lays out the player card: banner, name and marks at the top, three tabs with their panels in the
 * middle, and a row of actions at the foot. Parts that depend on whose card it is, such as
 * editBtn, addFriendBtn and the gender marks, start inactive, so they do not show before the
 * player is known. The class at the end gives the card's code typed access to the named nodes and
 * sets the params an opener passes, of which only viewedUserId is required.
 */
import type { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import {
  badge,
  button,
  COLORS,
  column,
  dialog,
  footerY,
  glyph,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  progressBar,
  row,
  slab,
  spinner,
  TAB,
  tapArea,
  tappable,
  well,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { avatarHolder, infoIcon, infoPicture } from './infoArt';
import { giftPanel, rankPanel, statsPanel } from './panels.layout';

export interface PlayerInfoParams {
  viewedUserId: number;
  /**
   * The template type accepts the enum's values as plain text, such as 'Crush' or 'MoreFriends'.
   */
  source?: `${PlayerInfoSource}`;
  /** The player's presence, as far as the opener knew it. */
  onLineStatus?: number;
}

/**
 * Sets the dialog's height and, through footerY, the place of the action row, so the two move
 * together.
 */
const HEIGHT = 960;
const TAB_WIDTH = 130;
/**
 * The closing cross sits here and the menu button at the same height with x negated, -262, so a
 * change keeps them symmetric.
 */
const CORNER = { x: 262, y: 418 };

/**
 * Name keeps the literal type, such as 'genderMan'. Widened to string, it could no longer become a
 * named member of the bound class.
 */
const mark = <Name extends string>(name: Name, icon: string, size = 46) =>
  picture(name, { src: infoIcon(icon), size, active: false });

/**
 * editBtn and expProgressBar are for the player's own card and stay inactive on anybody else's.
 */
const identity = group(
  'Identity',
  {},
  picture('Banner', { src: infoPicture('banner'), y: 309 }),
  avatarHolder({ y: 452, scale: 1.6 }),
  spinner('loading', { y: 330, size: 52 }),
  label('nickTxt', { y: 328, w: 350, size: 40, outline: 'blue' }),
  button('editBtn', { icon: infoIcon('edit'), x: 96, y: 392, w: 56, h: 56, active: false, turns: 'self' }),
  well(
    'Id',
    { y: 276, w: 250, h: 44, radius: 16, alpha: 0.4, turns: 'children' },
    label('idTxt', { string: 'ID:', x: -20, w: 186, size: 24 }),
    tapArea('copyIdBtn', { x: 100, w: 44, h: 44 }, glyph('Icon', 'copy', { size: 30, color: COLORS.gold })),
  ),
  row(
    'Marks',
    { y: 222, gap: 8, turns: 'self' },
    picture('vipSpr', { src: infoIcon('vip'), size: 54, grey: true }),
    badge('Level', { tone: 'orange', caption: 'lvTxt', string: 'Lv.' }),
    mark('genderMan', 'gender-1'),
    mark('genderWoman', 'gender-2'),
    picture('countrySpr', { w: 48, h: 36 }),
    mark('promoterSpr', 'promoter'),
    mark('familyLeader', 'family'),
  ),
  progressBar('expProgressBar', { y: 179, w: 300, h: 22, active: false, turns: 'self' }),
);

/**
 * Places count from the middle one: -1, 0 and 1 give x -130, 0 and 130.
 */
const tab = <Name extends string>(name: Name, icon: string, place: number) =>
  tapArea(
    name,
    { x: place * TAB_WIDTH, w: TAB_WIDTH, h: TAB.h },
    picture('Icon', { src: infoIcon(icon), y: 4, size: 54 }),
  );

/**
 * The plate is 3 * 130 + 14 = 404 wide, a margin of 7 on either side of the tabs. btnInfoState
 * marks the chosen tab: it starts at -130 with the ranks and stands at 130 for the gifts.
 */
const tabs = plate(
  'Tabs',
  { y: 100, w: 3 * TAB_WIDTH + 14, h: TAB.h + 14, radius: 32, color: COLORS.ink, turns: 'children' },
  slab('btnInfoState', { tone: 'blue', x: -TAB_WIDTH, w: TAB_WIDTH, h: TAB.h }),
  tab('btnInfoRank', 'tab-rank', -1),
  tab('btnInfoStats', 'tab-stats', 0),
  tab('btnInfoGift', 'gift', 1),
);

const ACTION = { w: 186 };

/**
 * A stranger's card shows addFriendBtn and a friend's shows deleteFriendBtn, so both start
 * inactive. With one of them the row has three buttons and is 3 * 186 + 2 * 14 = 586 wide.
 */
const bottomBar = row(
  'Actions',
  { y: footerY(HEIGHT), gap: 14, turns: 'self' },
  button('greateBtn', { ...ACTION, tone: 'pink', icon: infoIcon('like'), caption: 'greateTxt', string: '-' }),
  button('giftBtn', { ...ACTION, tone: 'yellow' }, picture('Icon', { src: infoIcon('gift'), y: 6, motion: 'sway' })),
  button('addFriendBtn', { ...ACTION, glyph: 'friend-add', active: false }),
  button('deleteFriendBtn', { ...ACTION, tone: 'red', icon: infoIcon('unfriend'), active: false }),
);

/**
 * Children are placed from the group's height of 418, so the menu's top edge lies at 418 - 44 =
 * 374. Its anchor_y of 1 lets it hang down from that edge, whichever of its buttons are active.
 */
const topBar = group(
  'TopBar',
  { y: CORNER.y },
  iconButton('menuBtn', 'menu', { x: -CORNER.x, turns: 'self' }),
  column(
    'menuQipao',
    { x: -CORNER.x - 33, y: -44, w: 210, anchor_y: 1, active: false, turns: 'both' },
    button('warnBtn', { tone: 'red', icon: infoIcon('report'), text: 'report', x: 105, w: 210, h: 72, active: false }),
    iconButton('shareBtn', 'share', { x: 33, active: false }),
  ),
  plate(
    'guideQipao',
    { x: 204, y: 76, w: 240, h: 72, color: COLORS.cream, active: false, turns: 'both', with: tappable({}) },
    picture('Pointer', { src: kitPicture('pointer'), x: -92, y: -45, color: COLORS.cream }),
    label('Hint', { text: 'translate_474', w: 216, h: 64, size: 22, color: COLORS.ink }),
  ),
);

const layout = dialog(
  'PlayerInfo',
  { veil: 'stacked', y: -48, h: HEIGHT, footer: true },
  identity,
  tabs,
  rankPanel,
  statsPanel,
  giftPanel,
  bottomBar,
  topBar,
  iconButton('closeBtn', 'close', { ...CORNER, turns: 'self' }),
);

export class RelatedPlayerInfo extends popUpOf(layout)<PlayerInfoParams> {}
