/*
 * Lays out the full-screen pop-up that celebrates granted rewards. The row and the scrolling grid
 * share the middle of the panel, and the pop-up activates one of them by the number of items. The
 * panel comes after the full-screen tap area and so lies above it, which is why the pop-up wires
 * taps on the grid's content as well.
 */
import { ParticleSystem } from '@/engine';
import {
  banner,
  COLORS,
  dimmer,
  fullScreen,
  group,
  kitPicture,
  label,
  picture,
  rays,
  row,
  scrollArea,
  TONES,
  tapArea,
  use,
} from '../kit';
import { popUpOf } from '../view/bindingOf';
import type { RewardPopUpParams } from './RewardType';

/**
 * Fits cells of 128: 4 * 128 + 3 * 20 = 572 across, and three rows, 3 * 128 + 2 * 20 = 424, down.
 */
export const GRID = { columns: 4, gap: 20, w: 572, h: 424 };

/** What rains down where something is celebrated. */
export const sparkles = use(ParticleSystem, {
  picture: kitPicture('sparkle'),
  burst: 28,
  rate: 5,
  life: [0.9, 1.6],
  speed: [180, 420],
  spin: [-120, 120],
  gravity: -160,
  startScale: 0.9,
  endScale: 0.3,
  colors: [COLORS.gold, COLORS.white, TONES.pink.light, TONES.blue.light],
});

const layout = fullScreen(
  'RewardPopUp',
  // Nearly opaque, since what lies beneath may have a button where the hint is.
  dimmer('Dimmer', 0.94),
  tapArea('blackBgBtn', { pin: 'fill', zoomScale: 1, feedback: 'none' }),
  group(
    'panel',
    { y: 40 },
    rays('Rays', { size: 900 }),
    picture('Halo', { src: kitPicture('halo'), size: 640, color: COLORS.gold, alpha: 0.4 }),
    group('Sparkles', { w: 200, h: 120, with: [sparkles] }),
    picture('Present', { src: 'ui/gui/reward/texture/present', y: 420, motion: 'bob' }),
    banner('heading', { y: 300, w: 480, h: 104, text: 'translate_579' }),
    row('contentSingle', { gap: 8, turns: 'self' }),
    scrollArea('scroller', { ...GRID, content: 'contentMost', turns: 'children' }),
    label('Hint', { y: -330, w: 600, size: 30, text: 'reward_tap_to_continue', color: COLORS.mist, motion: 'pulse' }),
  ),
);

export class RelatedRewardPopUp extends popUpOf(layout)<RewardPopUpParams> {}
