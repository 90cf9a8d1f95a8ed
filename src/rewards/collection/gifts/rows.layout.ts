/*
 * Lays out the rows of the two gift lists: a friend with a send button, and a past gift. The item
 * classes extend these prefabs and reach the parts by name.
 */
import { use } from '@/engine';
import { button, COLORS, Facing, group, kitPicture, label, picture, plate, prefab } from '@/ui/kit';
import { collectPicture } from '../looks';

const FRIEND_ROW = { w: 584, h: 112 };
/** Nine of them, one page, are taller than their list: only then can it be pulled for the next page. */
const RECORD_ROW = { w: 584, h: 76 };
export const LONGEST_NICKNAME = 14;
const TURNING = { with: [use(Facing, { turns: 'children' })] };
/**
 * With the anchor at the left, `x` is where a text begins: the friend's nickname runs from -166 to
 * 94, short of the send button's edge at 108.
 */
const INK = { anchor_x: 0, align: 'left', color: COLORS.ink } as const;

export const friendRow = prefab(
  'SendGiftItem',
  { ...FRIEND_ROW, ...TURNING },
  plate('Plate', FRIEND_ROW),
  group('avatarMc', { x: -230, scale: 0.76 }),
  label('nickTxt', { ...INK, x: -166, y: 20, w: 260, size: 28 }),
  picture('stateSpr', { x: -154, y: -22, size: 24 }),
  label('stateTxt', { ...INK, x: -134, y: -22, w: 200, size: 24, color: COLORS.softInk }),
  button('goldBtn', { tone: 'yellow', icon: kitPicture('coin'), x: 60, w: 72, h: 72, active: false }),
  button('sendBtn', { text: 'friend_send', icon: collectPicture('gift'), x: 194, w: 172, h: 76, size: 28 }),
);

/**
 * Nine rows of 76 with eight gaps of 8 make 748, against a list 700 high.
 */
export const recordRow = prefab(
  'SendGiftRecordItem',
  { ...RECORD_ROW, ...TURNING },
  plate('Plate', RECORD_ROW),
  label('timeTxt', { ...INK, x: -272, y: -24, w: 230, size: 21, active: false }),
  label('nickTxt', { ...INK, x: -272, w: 230, size: 28 }),
  label('fragmentTxt', { x: 218, anchor_x: 1, align: 'right', w: 250, size: 24, color: COLORS.softInk }),
  picture('badgeSpr', { x: 252, size: 48 }),
);
