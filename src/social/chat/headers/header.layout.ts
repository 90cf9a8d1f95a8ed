/*
 * Lays out the two headers that ChatRoomUser and ChatRoomCrusher bind to. The names given to the
 * parts are the fields those classes use, so a renamed part must be renamed there too.
 */
import {
  button,
  COLORS,
  counter,
  Facing,
  group,
  iconButton,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
  row,
  TONES,
  use,
  well,
} from '@/ui/kit';
import { chatPicture, VIP_PICTURE } from '../chatArt';

const WIDTH = 688;
/**
 * Lets the children change sides in a right-to-left language, where the avatar stands on the
 * right.
 */
const TURNING = [use(Facing, { turns: 'children' })];
/**
 * Shared by the host's button and its mask, so that the mask covers the button exactly. The button
 * ends 16 + 264 = 280 from the right edge, and the price at 300 leaves a gap of 20.
 */
const PLAY = { w: 264, h: 72, y: -42, pin: { right: 16 } };

/** The parts that both headers have, with the name at this height. They hold to the edges, so the width may change. */
const identity = (nameY: number) =>
  [
    group('avaMc', { w: 100, h: 100, scale: 0.86, pin: { left: 16 } }),
    picture('stateSpr', { y: -32, size: 28, pin: { left: 86 } }),
    row(
      'layoutInfo',
      { y: nameY, h: 44, gap: 6, anchor_x: 0, pin: { left: 132 } },
      label('nickTxt', { size: 30, color: COLORS.ink }),
      picture('vipIcon', { src: VIP_PICTURE, size: 36 }),
      picture('rankIconSpr', { size: 40 }),
    ),
    iconButton('backBtn', 'back', { y: nameY, pin: { right: 16 }, turns: 'flip' }),
  ] as const;

export const playerHeader = prefab(
  'ChatRoomUser',
  { w: WIDTH, h: 120, with: TURNING },
  plate('Plate', { radius: 32, color: COLORS.paper, pin: 'fill' }),
  ...identity(0),
  button('battleBtn', { icon: chatPicture('duel'), w: 92, h: 76, greyWhenDisabled: true, pin: { right: 94 } }),
);

/**
 * Taller than the player's header: the name moves up to 40 and leaves the lower line, at -42, to
 * the price and the button.
 */
export const hostHeader = prefab(
  'ChatRoomCrusher',
  { w: WIDTH, h: 182, with: TURNING },
  plate('Plate', { radius: 32, color: '#FFE9F3', pin: 'fill' }),
  ...identity(40),
  counter('price', {
    icon: kitPicture('diamond'),
    caption: 'crushPlayNumTxt',
    y: PLAY.y,
    w: 136,
    h: 44,
    pin: { right: 300 },
  }),
  button('battleBtn', { ...PLAY, tone: 'pink', caption: 'playTxt' }),
  well('battleBtnMask', { ...PLAY, color: TONES.slate.lip, alpha: 0.65, active: false }),
);
