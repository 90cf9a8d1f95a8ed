/*
 * Lays out one player's seat: the portrait with its countdown ring and seconds, the name plate,
 * the purse, the row of thrown dice and the die with its prompt. Parts that show only at times,
 * such as the purse, the die and the pointer, start inactive and are switched on by the seat's
 * code. The hidden diceTemplate is what that code copies for each value in the row.
 */
import { Sprite } from '@/engine';
import {
  COLORS,
  counter,
  group,
  kitPicture,
  label,
  picture,
  prefab,
  row,
  skeleton,
  slab,
  TONES,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { BoardPicture, BoardSpine } from '../../board/boardArt';
import { NAME_PLATE, NAME_TYPE } from '../../match/seats/heads.layout';

/**
 * Distance from the portrait's centre to the die's. The slot, the die and its pointer share it to
 * stay in line. The row of thrown dice begins 62 further out, at 186, which clears the slot's
 * right edge at 124 + 48 = 172.
 */
const DIE_X = 124;

/** Drawn for the bottom left corner, about the portrait. The view turns it toward the other three. */
const layout = prefab(
  'LudoPlayerItem',
  { w: 112, h: 112 },
  well('dieSlot', { x: DIE_X, w: 96, h: 96, alpha: 0.5 }),
  group(
    'avatarContainer',
    {},
    picture('Disc', { src: kitPicture('disc'), size: 98, color: COLORS.lilac }),
    picture('avatarSpr', { size: 80, y: 2 }),
    picture('frameSpr', { size: 112 }),
    group('range', {
      w: 128,
      h: 128,
      with: [
        use(Sprite, {
          picture: BoardPicture.countdownRing,
          color: TONES.green.light,
          fill: 'radial',
          fillStart: 0.25,
          fillRange: 0,
        }),
      ],
    }),
    label('timeTxt', { size: 44, outline: 'night' }),
  ),
  slab('namePlate', NAME_PLATE, label('nicknameTxt', { ...NAME_TYPE, y: 2 })),
  counter('compound', {
    icon: kitPicture('coin'),
    caption: 'compoundCoinTxt',
    x: 14,
    y: 80,
    w: 156,
    h: 36,
    type: { size: 24 },
    active: false,
  }),
  row('diceList', { x: DIE_X + 62, h: 48, anchor_x: 0, gap: 6 }),
  picture('diceTemplate', { size: 48, active: false }),
  group(
    'touzi',
    { x: DIE_X, active: false },
    skeleton('touziLightSpine', { src: BoardSpine.diceLight, animation: 'animation' }),
    picture('backgroundSpr', { size: 100 }),
    skeleton('touziSpine'),
    skeleton('touziSuper', { active: false }),
    tapArea('throwBtn', { w: 150, h: 140, feedback: 'none' }),
  ),
  picture('arrowSpine', { src: BoardPicture.pointer, x: DIE_X, y: -74, scale_y: -1, active: false }),
);

export class RelatedLudoPlayerItem extends bindingOf(layout) {}
