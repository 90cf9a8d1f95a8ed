/*
 * Lays out the two kinds of grid cells, for items and for portraits. The cell classes reach the
 * nodes by the names given here, so a name must change in both places. Later children lie on top
 * of earlier ones.
 */
import { AVATAR_SIZE } from '@/ui/avatar/AvatarView.layout';
import {
  COLORS,
  glyph,
  group,
  label,
  picture,
  plate,
  prefab,
  redDot,
  row,
  slab,
  tapArea,
  tappable,
  well,
} from '@/ui/kit';
import { collectPicture } from '../looks';

const CELL = { w: 216, h: 264 };
/**
 * One place for the use button, the well and the row of words; `showState` in `CollectPropItem`
 * picks what is seen there.
 */
const STATE = { w: 172, h: 52, y: -90 };
const AVATAR_CELL = { w: 159, h: 164 };

export const propCell = prefab(
  'CollectPropItem',
  { ...CELL, with: tappable({ zoomScale: 0.97 }) },
  picture('qualitySpr', { src: collectPicture('cell-1'), ...CELL }),
  group('iconMc', { y: 10, scale: 0.92 }),
  plate('darkMask', { ...CELL, color: COLORS.shade, alpha: 0.12 }),
  label('titleTxt', { y: 102, w: 176, size: 26, outline: 'night' }),
  well('stateWell', { ...STATE, alpha: 0.6 }),
  tapArea('useBtn', STATE, slab('Slab', { tone: 'green', w: STATE.w, h: STATE.h + 4 })),
  row(
    'stateRow',
    { y: STATE.y + 1, h: STATE.h, gap: 4 },
    glyph('lockMark', 'lock', { size: 28, color: COLORS.cream }),
    label('stateTxt', { size: 26, outline: 'night' }),
    picture('badgeSpr', { size: 36 }),
  ),
  picture('adBanner', { src: collectPicture('ad-banner'), x: -82, y: STATE.y + 2 }),
  picture('checkMark', { src: collectPicture('worn'), y: STATE.y, size: 64 }),
  redDot('redPoint', { x: 96, y: 120 }),
);

/**
 * The division by `AVATAR_SIZE` makes the portrait 116 across whatever size the widget is built
 * in, which leaves a margin inside the 159 of the cell.
 */
export const avatarCell = prefab(
  'CollectAvatarItem',
  AVATAR_CELL,
  picture('Niche', { src: collectPicture('niche'), ...AVATAR_CELL }),
  group('avatarMc', { y: 2, scale: 116 / AVATAR_SIZE }),
  picture('checkMark', { src: collectPicture('worn'), x: 50, y: -50, size: 56, active: false }),
  redDot('redPoint', { x: 64, y: 68 }),
  // On top, since the portrait's own button would keep a tap from one around it.
  tapArea('chooseBtn', AVATAR_CELL),
);
