/** The parts of a player's row that the result screens have in common. */
import type { Color } from '@/engine';
import {
  badge,
  type Children,
  COLORS,
  group,
  iconButton,
  kitPicture,
  label,
  type Placement,
  picture,
  plate,
  skeleton,
  TONES,
  tapArea,
} from '@/ui/kit';
import { ROW } from '../look/frame';
import { SettleSpine, settlePicture } from '../look/settlementArt';

/**
 * Centres of the columns, measured from the middle of the row. Parts inside a column's group must
 * subtract its x: the friend button sits in the avatar group at 262 + 166 - 80 = 348, which is 182
 * in the row, 80 to the left of the like.
 */
export const COLUMN = { place: -260, avatar: -166, text: -106, like: 262 };
/**
 * Shared by both faces, so an avatar has the same size in either.
 */
export const AVATAR_SCALE = 0.78;
export const OWN_LOSS = '#D9EBFF';

/** The type of what a player has won or lost in a Gold Rush. */
export const TAKINGS = {
  gain: { color: '#FEDF23', outlineColor: '#611023' },
  loss: { color: '#DADADA', outlineColor: '#515151' },
} as const;

/**
 * Inactive unless asked otherwise, because a row stacks several plates in one place and shows one.
 * The generic `Name` keeps the literal name in the type, which lets a binding offer the part as a
 * typed member; the other helpers here do the same.
 */
export const rowPlate = <Name extends string>(name: Name, color: Color, active = false) =>
  plate(name, { ...ROW, color, active });

/**
 * The file names count from 1 and the list from 0, so place 1 is found at index 0.
 */
export const MEDALS = [1, 2, 3, 4].map((place) => `ui/gui/roomView/texture/rank-${place}`);

/**
 * `place` must be from 1 to 4, as there is no picture beyond that. `placement` is spread last and
 * may replace the size of 76.
 */
export const medal = <Name extends string>(name: Name, place: number, placement: Placement = {}) =>
  picture(name, { src: MEDALS[place - 1], size: 76, ...placement });

/**
 * A label is placed by its middle, so half the width is added to make the text begin at the
 * column. With w 240 the middle is at -106 + 120 = 14, and the left edge stays at -106 whatever
 * the width.
 */
export const nameLabel = <Name extends string>(name: Name, w: number, y = 0) =>
  label(name, { size: 30, color: COLORS.ink, align: 'left', x: COLUMN.text + w / 2, y, w });

export const friendButton = <Name extends string>(name: Name, placement: Placement) =>
  iconButton(name, 'friend-add', { tone: 'green', w: 58, h: 58, ...placement });

/**
 * Hidden at first, since most rows do not need it; `placement` comes last and can change that as
 * well as the size.
 */
export const bankruptMark = <Name extends string, Word extends string = never>(
  name: Name,
  text: string,
  placement: Placement & { caption?: Word },
) => badge(name, { text, tone: 'red', w: 140, h: 34, type: { size: 21 }, active: false, ...placement });

/**
 * Sits 40 below the middle of whatever holds it. Inside `likeBtn` x stays 0, while a label placed
 * straight in the row passes COLUMN.like.
 */
export const likeCount = <Name extends string>(name: Name, x = 0) =>
  label(name, { size: 22, color: TONES.pink.base, x, y: -40, w: 64 });

/**
 * Used by the dark and the light thumb alike, so that one replaces the other without a shift.
 */
const thumb = { src: settlePicture('like'), y: 4 };

/** A row with a medal, a friend request and a like that bursts into hearts. */
export const plainRow = <Inner extends Children>(...inAvatar: Inner) =>
  [
    group(
      'bg',
      {},
      rowPlate('winMyself', COLORS.cream),
      rowPlate('loseMyself', OWN_LOSS),
      rowPlate('winOther', COLORS.lilac),
      rowPlate('loseOther', COLORS.lilac),
    ),
    group(
      'ranking',
      { x: COLUMN.place },
      medal('ranking1', 1),
      medal('ranking2', 2),
      medal('ranking3', 3),
      medal('ranking4', 4),
    ),
    group(
      'avatar',
      { x: COLUMN.avatar },
      group('avatarContainer', { scale: AVATAR_SCALE }),
      bankruptMark('bankruptcy', 'translate_401', { y: -40 }),
      friendButton('addFriendBtn', { x: COLUMN.like - COLUMN.avatar - 80, y: 4, turns: 'self' }),
      ...inAvatar,
    ),
    tapArea(
      'likeBtn',
      { x: COLUMN.like, w: 72, h: 72 },
      picture('likeDark', { ...thumb, grey: true }),
      picture('likeLight', { ...thumb, active: false }),
      likeCount('likeTxt'),
    ),
    skeleton('likeSke', { src: SettleSpine.like, loop: false, x: COLUMN.like, y: 4, active: false }),
  ] as const;

/**
 * Size 36 is a default that `placement` may override.
 */
export const coinIcon = <Name extends string>(name: Name, placement: Placement = {}) =>
  picture(name, { src: kitPicture('coin'), size: 36, ...placement });
