/*
 * Builds the tile of one bet option and switches its look, badge and prize. The looks of all
 * options lie on top of each other, and `setBetType` leaves one of them active.
 */
import { COLORS, glyph, group, kitPicture, label, picture, prefab, row, slab, tappable, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { DiceBetType, payoutFactor } from './DiceBetType';
import { factorBadges, OPTIONS } from './options.layout';

const SIZE = { w: 208, h: 252 };

/**
 * The glow is 56 larger than the tile both ways, so 28 of it shows on each side.
 */
const layout = prefab(
  'DiceBetItem',
  { ...SIZE, with: tappable({ zoomScale: 0.97 }) },
  picture('glow', { src: 'ui/gui/diceGame/glow', fit: 'stretch', w: SIZE.w + 56, h: SIZE.h + 56 }),
  group(
    'options',
    {},
    ...OPTIONS.map(({ tone, art }) => slab('Option', { ...SIZE, tone }, picture('Art', { src: art, y: 42 }))),
  ),
  well(
    'Prize',
    { y: -66, w: 184, h: 78, alpha: 0.55 },
    label('Win', { y: 20, w: 160, size: 22, text: 'dice_win' }),
    row(
      'Amount',
      { y: -14, gap: 4 },
      picture('Coin', { src: kitPicture('coin'), size: 32 }),
      label('winTxt', { size: 30, color: COLORS.gold }),
    ),
  ),
  ...factorBadges({ x: -70, y: 118 }),
  slab('check', { tone: 'yellow', x: 80, y: 118, w: 48, h: 48 }, glyph('Tick', 'check', { size: 36, y: 2 })),
);

export class RelatedDiceBetItem extends bindingOf(layout) {}

/** The tile of one option, with what it would pay. */
export class DiceGameBetItem extends RelatedDiceBetItem {
  betType = DiceBetType.Small;

  setBetType(bet: DiceBetType): void {
    this.betType = bet;
    // The looks were made from `OPTIONS` in order, so the same index fits both.
    for (const [index, look] of this.options.children.entries()) look.active = OPTIONS[index]?.bet === bet;
    this.x3.active = bet === DiceBetType.Seven;
    this.x2.active = !this.x3.active;
  }

  /**
   * Uses the current bet type, so call it after `setBetType`, and again when the type changes: 500
   * shows 1500 on Seven and 1000 on the others.
   */
  setBetNum(amount: number): void {
    this.winTxt.string = String(amount * payoutFactor(this.betType));
  }

  setSelected(selected: boolean): void {
    this.check.active = selected;
    this.glow.active = selected;
  }
}
