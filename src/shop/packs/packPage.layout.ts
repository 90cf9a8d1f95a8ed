/** What the pages of all packs are made of. */
import { button, group, iconButton, label, picture, row } from '@/ui/kit';
import { REWARD_AREA } from './packContents';

/**
 * The pager measures by this too: taps count up to 320 from the middle, and the dots stand at -640
 * / 2 - 20 = -340.
 */
export const PACK_PAGE = { w: 640, h: 640 };
export const REWARDS_Y = -58;

/**
 * The row and the grid share one place and both start hidden; filling the area shows the one that
 * suits the number of rewards.
 */
export const rewardArea = () =>
  [row('contentSingle', { gap: REWARD_AREA.gap, active: false }), group('content', { active: false })] as const;

export const valueBadge = () =>
  picture(
    'discountBadge',
    { src: 'ui/gui/shop/texture/value-burst', x: -246, y: 222, size: 140, angle: 12, motion: 'pulse', turns: 'self' },
    label('discountTxt', { y: 2, w: 96, size: 44, outline: 'red' }),
  );

export const priceButton = () => button('buyBtn', { y: -256, w: 320, h: 88, size: 38, caption: 'priceTxt' });

export const pageClose = () => iconButton('closeBtn', 'close', { x: 282, y: 222, turns: 'self' });
