/*
 * Lays out one seat of a room: chair, avatar, ready mark, name row with the voice mark, the
 * owner's options, and chat. Marks and buttons that depend on who sits there start inactive, so an
 * unfilled seat shows just its chair and an empty name row until the code behind it switches parts
 * on.
 */
import { BlockInput } from '@/engine';
import { playerChat } from '@/game/match/chat/playerChat.layout';
import { Lamp } from '@/game/match/Lamp';
import { MatchPicture } from '@/game/match/matchArt';
import {
  button,
  COLORS,
  glyph,
  group,
  label,
  link,
  notice,
  picture,
  prefab,
  row,
  slab,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { roomPicture } from '../roomArt';

/**
 * The name's width follows from this: 176 + 2 × 7.5 = 191, so the row reaches past both edges of
 * the seat.
 */
export const SEAT = { w: 176, h: 176 };
/** How far the row of the name reaches past the seat's outer edge. */
const ROW_MARGIN = -7.5;
/**
 * Two of these stand at y 39 and -39 in the options notice. Each is 72 high, which leaves a gap of
 * 6 between them; a taller button needs new positions.
 */
const OPTION = { w: 136, h: 72, size: 26 };

/**
 * The faded microphone lies beneath, and the green slab, slightly larger at 46 against 44, covers
 * it while voiceTog is active. The lamp starts checked, so activating voiceTog is enough to show
 * an open microphone. It takes no taps, as it only marks the state of the player on the seat.
 */
const voice = tapArea(
  'voiceBtn',
  { w: 44, h: 44, interactable: false },
  well(
    'Well',
    { w: 44, h: 44, radius: 16 },
    picture('Muted', { src: MatchPicture.microphoneOff, size: 28, alpha: 0.45 }),
  ),
  group(
    'voiceTog',
    { active: false, with: [use(Lamp, { checkMark: link('On'), isChecked: true })] },
    slab(
      'On',
      { tone: 'green', w: 46, h: 46 },
      picture('Open', { src: MatchPicture.microphone, size: 30, y: 2, motion: 'pulse' }),
    ),
  ),
);

/**
 * Drawn for the left half of the screen: what opens from the seat opens to its right. It invites nobody until it is known to
 * be empty.
 */
const layout = prefab(
  'SeatView',
  SEAT,
  picture('chairSpr', SEAT),
  tapArea(
    'seatBtn',
    { ...SEAT, interactable: false },
    glyph('vacancy', 'friend-add', { size: 60, motion: 'pulse', active: false }),
  ),
  group('avatarMc', { scale: 1.24 }),
  picture('readyMc', { src: roomPicture('ready'), x: 60, y: -52, active: false }),
  row(
    'layoutMc',
    { y: -112, h: 44, gap: 6, anchor_x: 0, pin: { left: ROW_MARGIN } },
    well(
      'nickname',
      { w: SEAT.w - 2 * ROW_MARGIN, h: 44, radius: 16 },
      label('nicknameTxt', { w: 170, size: 26, overflow: 'clamp' }),
      label('inviteHint', { text: 'room_friend_invite', w: 170, size: 24, color: COLORS.mist, active: false }),
      picture('vipHomeowner', { src: roomPicture('owner'), x: -62, y: 178, angle: 28, active: false }),
    ),
    group('voice', { w: 44, h: 44, active: false }, voice),
  ),
  button('optionsBtn', { tone: 'violet', icon: roomPicture('more'), w: 52, h: 52, x: 72, y: 62, active: false }),
  notice(
    'options',
    { w: 160, h: 176, x: 186, y: 6, active: false, with: [use(BlockInput)] },
    button('infoBtn', { text: 'room_seat_info', tone: 'blue', ...OPTION, y: 39 }),
    button('kickBtn', { text: 'room_seat_kick', tone: 'red', ...OPTION, y: -39 }),
  ),
  group('playerChat', {}, playerChat()),
);

export class RelatedSeatView extends bindingOf(layout)<number> {}
