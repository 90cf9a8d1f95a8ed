/*
 * Draws one day of the sign-in calendar. `fill` puts in the day's title and rewards, or hides the
 * cell when there is no day, and `mark` then shows whether the day is received, open to claim or
 * neither. `mark` needs a real day, so it is not for a cell that `fill` has hidden.
 */
import { Button } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import type { SignDay } from '@/net/api/rewards';
import { COLORS, glyph, kitPicture, label, picture, plate, prefab, rays, row, slab, TONES, tappable } from '@/ui/kit';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { bindingOf } from '@/ui/view/bindingOf';
import { isReceived } from './calendar';
import { RewardSignItemReflex, SIGN_ITEM } from './RewardSignItemReflex';

export const DAY_CELL = { w: 144, h: 188 };

const OUTLINES = { reached: '#58A702', ahead: '#FF8700' };
const PADDING = 12;

const layout = prefab(
  'SignDay',
  { ...DAY_CELL, with: tappable({ zoomScale: 0.98, feedback: 'none' }) },
  plate('Card', { pin: 'fill', color: COLORS.paper }),
  plate(
    'highlight',
    { pin: 'fill', color: TONES.yellow.base, active: false },
    rays('Rays', { y: -10, size: 140, color: COLORS.white }),
    picture('Rim', {
      src: kitPicture('rim-24'),
      fit: 'stretch',
      color: TONES.green.light,
      pin: { top: -4, bottom: -4, left: -4, right: -4 },
    }),
  ),
  plate('Band', { h: 44, radius: 16, color: TONES.orange.lip, pin: { top: 6, left: 6, right: 6 } }),
  row('rewards', { y: -22, gap: 0, turns: 'self' }),
  plate(
    'mask',
    { pin: 'fill', color: COLORS.ink, alpha: 0.55, active: false },
    slab('Seal', { tone: 'green', y: -10, w: 64, h: 64 }, glyph('Tick', 'check', { y: 2 })),
  ),
  label('dayTxt', { y: 66, w: 128, size: 30, outline: 'orange' }),
);

/** One day of the calendar. */
export class SignDayCell extends bindingOf(layout) {
  fill(signDay?: SignDay): void {
    this.node.active = signDay !== undefined;
    if (!signDay) return;
    const { day, reward: rewards } = signDay;
    this.dayTxt.string = `${LanguageData.getLangByID('translate_339')} ${day}`;
    // Shrinks the rewards to fit the cell's width but never enlarges them. At a width of 144, 132
    // is usable: one reward of 92 keeps scale 1, two get 132 / 184, about 0.72, and three about
    // 0.48.
    const scale = Math.min((this.node.w - PADDING) / (rewards.length * SIGN_ITEM.w), 1);
    showRewardCells(this.rewards, rewards, { scale, hideBg: 1 }, RewardSignItemReflex);
  }

  /**
   * Sets every state both ways, so it can be called again after a claim: the mask comes on, while
   * the highlight and the tap go off.
   */
  mark(day: SignDay, isCurrent: boolean): void {
    this.mask.active = isReceived(day);
    // A tap on any other day would do nothing.
    this.node.getOrAddComponent(Button).interactable = isCurrent && !isReceived(day);
    this.highlight.active = isCurrent && !isReceived(day);
    // A received day keeps the green outline even when it is no longer the current one.
    this.dayTxt.outlineColor = isCurrent || isReceived(day) ? OUTLINES.reached : OUTLINES.ahead;
  }
}
