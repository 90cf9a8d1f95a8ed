/** What stands at the seats while the search runs. */
import { type Blueprint, Mask } from '@/engine';
import { shortName } from '@/framework/utils/StringUtil';
import { COLORS, group, kitPicture, label, picture, prefab, slab, use } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

export const REEL = { top: 97.5, length: 760, portraits: 8 };
/** Where a seat's name stands, from the middle of its portrait. */
export const NAME_PLATE = { y: -82, w: 136, h: 38 };
export const NAME_TYPE = { y: NAME_PLATE.y + 2, w: NAME_PLATE.w - 16, size: 22, outline: 'night' } as const;

export const PLAIN_FRAME = 102000;
const LONGEST_NAME = 12;

export const seatName = (nickname: string) => shortName(nickname, LONGEST_NAME);

const FIRST_PORTRAIT = 106001;
const PITCH = REEL.length / REEL.portraits;

const porthole = { w: 100, h: 100, with: [use(Mask, { shape: 'ellipse' })] };
const ground = picture('Ground', { src: kitPicture('disc'), size: 104, color: COLORS.well });

const portraits = Array.from(
  { length: REEL.portraits },
  (_, index): Blueprint =>
    picture('Portrait', {
      src: `ui/gui/common/texture/avatars/${FIRST_PORTRAIT + index * 2}`,
      fit: 'stretch',
      w: 100,
      h: PITCH + 1,
      y: -index * PITCH,
    }),
);

const reel = prefab(
  'LudoMatchingPlayerHeadItem',
  { w: 100, h: 100 },
  ground,
  group('Mask', porthole, group('layout', {}, ...portraits)),
  picture('frameSpr', { size: 140 }),
);

const ownHead = prefab(
  'LudoMatchPlayerHeadItem',
  { w: 100, h: 100 },
  ground,
  group('Mask', porthole, picture('avatarSpr', { size: 100, fit: 'stretch' })),
  picture('frameSpr', { size: 140 }),
  slab('Plate', { ...NAME_PLATE, tone: 'red' }),
  label('nickNameTxt', NAME_TYPE),
);

export class RelatedLudoMatchingPlayerHeadItem extends bindingOf(reel) {}
export class RelatedLudoMatchPlayerHeadItem extends bindingOf(ownHead) {}
