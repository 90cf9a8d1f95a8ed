/** The five bodies of a message. Each hangs from the top of its node. */
import { Button, type ComponentClass, type Fitting, Label, Layout, links, RichText, Sprite } from '@/engine';
import { EMOJI_PICTURES } from '@/ui/chat/chatMarkup';
import {
  button,
  type Children,
  COLORS,
  glyph,
  group,
  kitPicture,
  label,
  link,
  type Placement,
  picture,
  prefab,
  richText,
  row,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { CARD_HEIGHTS, CARD_WIDTH, chatPicture } from '../chatArt';
import { InviteMsgChatItem, InviteMsgChatItem2 } from './InviteMsgChatItem';
import { NormalStringChatItem, NormalStringChatItem2 } from './NormalStringChatItem';
import { PlayMsgChatItem, PlayMsgChatItem2 } from './PlayMsgChatItem';
import { RaceInviteMsgChatItem, RaceInviteMsgChatItem2 } from './RaceInviteMsgChatItem';
import { SystemMsgChatItem, SystemMsgChatItem2 } from './SystemMsgChatItem';

const SEAT = 76;
/**
 * This order becomes the order of SeatBtnAry, and so decides which player of an invitation sits
 * where.
 */
const SEATS = ['Seat1', 'Seat2', 'Seat3', 'Seat4'];
/** The pop-up leaves this much room between the two sides' avatars. */
const POP_UP_SCALE = 0.76;

/**
 * Bubble and words both hang from the top, so the item only has to set sizes and they grow
 * downwards. The bubble's left anchor matters as well: the item mirrors it around that edge and
 * measures the report button from it.
 */
const textBubble = (type: ComponentClass<NormalStringChatItem>) =>
  prefab(
    type.name,
    {
      anchor_y: 1,
      with: [
        use(type, { RichText: link('RichText', RichText), ChatBg: link('ChatBg'), ReportNode: link('BtnReport') }),
      ],
    },
    picture('ChatBg', { src: chatPicture('bubble-other'), fit: 'stretch', anchor_x: 0, anchor_y: 1 }),
    richText('RichText', { anchor_y: 1, color: COLORS.ink, pictures: EMOJI_PICTURES }),
    tapArea('BtnReport', { y: -36, w: 30, h: 30, src: chatPicture('report'), opacity: 150 }),
  );

/**
 * The label wraps at 460 and grows in height. SystemMsgChatItem then sets the height of the node
 * from it, and the strip, pinned to fill the node, follows.
 */
const systemLine = (type: ComponentClass<SystemMsgChatItem>) =>
  prefab(
    type.name,
    { w: 500, anchor_y: 1, with: [use(type, { Label: link('Label', Label) })] },
    well('Strip', { pin: 'fill' }),
    label('Label', { w: 460, anchor_y: 1, size: 24, overflow: 'grow', color: COLORS.cream }),
  );

/** Children are placed from the card's centre. */
function card(item: Fitting, kind: keyof typeof CARD_HEIGHTS, scale: number, ...children: Children) {
  // The outer node takes the scaled size, which is what GetHeight() reports for the row, while the
  // face is laid out at full size and scaled as a whole. Places and font sizes of the children are
  // thus the same for the page and the pop-up.
  const h = CARD_HEIGHTS[kind];
  // The node hangs from its top but the face is placed by its centre, so it is moved down by half
  // the scaled height. A card 300 high at a scale of 0.76 gets a y of -114.
  const face = picture(
    'ChatBg',
    { src: chatPicture(`card-${kind}`), w: CARD_WIDTH, h, y: (-h * scale) / 2, scale },
    ...children,
  );
  return prefab(item.type.name, { w: CARD_WIDTH * scale, h: h * scale, anchor_y: 1, with: [item] }, face);
}

/**
 * Hidden at first; the card's item switches it on once the invitation has expired. The word is
 * kept 24 narrower than its strip.
 */
const expired = (name: string, text: string, place: Placement & { w: number }) =>
  well(
    name,
    { h: 64, active: false, ...place },
    label('Word', { text, size: 32, w: place.w - 24, color: COLORS.mist }),
  );

/**
 * Its words never change, so the item needs a link to the button and nothing else.
 */
const playCard = (type: ComponentClass<PlayMsgChatItem>, scale: number) =>
  card(
    use(type, { playBtn: link('ChatBg/PlayBtnSpr', Button) }),
    'play',
    scale,
    label('Title', { text: 'chat_play_together', y: 84, w: 336, size: 34, outline: 'violet' }),
    button('PlayBtnSpr', { text: 'chat_play_now', y: -60, w: 196, h: 72 }),
  );

/**
 * A seat neither zooms nor gives other feedback when it is tapped. InviteMsgChatItem finds the
 * holder of the avatar by the name Occupant, so the two must be renamed together.
 */
const seat = (name: string) =>
  tapArea(
    name,
    { w: SEAT, h: SEAT, src: chatPicture('seat'), zoomScale: 1, feedback: 'none' },
    group('Occupant', { scale: 0.75 }),
  );

/**
 * The two lists of pictures must keep the order that ROOM_TYPES and GAME_MODES count on: VIP
 * before private, classic before blitz. The card is built at the height of the private kind, and
 * the item later swaps only the picture, so the VIP picture is shown at that same size.
 */
const roomCard = (type: ComponentClass<InviteMsgChatItem>, scale: number) =>
  card(
    use(type, {
      ...links(['ChatBg', 'InvalidNode']),
      ...links(['RoomTypeTxt', 'GameModeTxt', 'FeeTxt'], Label),
      ChatBgSpr: link('ChatBg', Sprite),
      GameModeIcon: link('GameModeIcon', Sprite),
      LayoutSeat: link('LayoutSeat', Layout),
      SeatBtnAry: SEATS.map((name) => link(name, Button)),
      JoinBtn: link('JoinBtn', Button),
      RoomTypeSprites: [chatPicture('card-vip'), chatPicture('card-private')],
      GameModeSprites: [chatPicture('mode-classic'), chatPicture('mode-blitz')],
    }),
    'private',
    scale,
    label('RoomTypeTxt', { x: 18, y: 120, w: 290, size: 34, outline: 'green' }),
    picture('GameModeIcon', { y: 122, size: 36 }),
    well(
      'Terms',
      { y: 70, w: 336, h: 44, radius: 16, alpha: 0.35 },
      label('GameModeTxt', { x: -74, w: 156, size: 27, align: 'left' }),
      picture('Coin', { src: kitPicture('coin'), x: 42, size: 34 }),
      label('FeeTxt', { x: 112, w: 96, size: 27, align: 'left', color: COLORS.gold }),
    ),
    row('LayoutSeat', { y: -6, h: SEAT }, ...SEATS.map(seat)),
    expired('InvalidNode', 'translate_166', { y: -6, w: 260 }),
    button('JoinBtn', { text: 'btn_join2', tone: 'yellow', y: -98, w: 196, h: 72 }),
  );

/**
 * The expiry mark lies exactly where the join button is, with the same x, y and width.
 * RaceInviteMsgChatItem shows one and hides the other, so moving one means moving both.
 */
const tournamentCard = (type: ComponentClass<RaceInviteMsgChatItem>, scale: number) =>
  card(
    use(type, {
      ...links(['playerTxt', 'numTxt'], Label),
      joinBtn: link('joinBtn', Button),
      invalid: link('invalid'),
    }),
    'race',
    scale,
    label('Title', { text: 'translate_480', y: 91, w: 336, size: 34, outline: 'blue' }),
    well(
      'Terms',
      { x: 76, y: 16, w: 188, h: 88, radius: 16, alpha: 0.35 },
      glyph('Players', 'friends', { x: -66, y: 20, size: 32 }),
      label('playerTxt', { x: 22, y: 20, w: 128, size: 27, align: 'left' }),
      picture('Coin', { src: kitPicture('coin'), x: -66, y: -20, size: 34 }),
      label('numTxt', { x: 22, y: -20, w: 128, size: 27, align: 'left', color: COLORS.gold }),
    ),
    button('joinBtn', { text: 'translate_481', tone: 'yellow', x: 76, y: -72, w: 188, h: 72 }),
    expired('invalid', 'translate_489', { x: 76, y: -72, w: 188 }),
  );

/**
 * The keys do not follow the class names: ShareHeroMsgPrefab, for one, is the card of a room.
 */
export const PAGE_BODIES = {
  NormalStringMsgPrefab: textBubble(NormalStringChatItem),
  SystemMsgPrefab: systemLine(SystemMsgChatItem),
  PlayMsgPrefab: playCard(PlayMsgChatItem, 1),
  ShareHeroMsgPrefab: roomCard(InviteMsgChatItem, 1),
  RaceInviteMsgPrefab: tournamentCard(RaceInviteMsgChatItem, 1),
};

/**
 * The type holds this set to the same keys as the page's, so a body added there must be added here
 * too. The three cards are shrunk to 0.76, whereas bubbles and system lines keep their scale; the
 * bubble's class has narrower measures of its own instead.
 */
export const POP_UP_BODIES: typeof PAGE_BODIES = {
  NormalStringMsgPrefab: textBubble(NormalStringChatItem2),
  SystemMsgPrefab: systemLine(SystemMsgChatItem2),
  PlayMsgPrefab: playCard(PlayMsgChatItem2, POP_UP_SCALE),
  ShareHeroMsgPrefab: roomCard(InviteMsgChatItem2, POP_UP_SCALE),
  RaceInviteMsgPrefab: tournamentCard(RaceInviteMsgChatItem2, POP_UP_SCALE),
};
