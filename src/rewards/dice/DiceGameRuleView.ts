/*
 * Lays out the rules dialog, whose examples are built from the same OPTIONS and payoutFactor that
 * the game uses, so that a changed option or payout shows up here without an edit.
 */
import { badge, dialog, label, paragraph, picture, row, slab, TONES } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { payoutFactor } from './DiceBetType';
import { OPTIONS } from './options.layout';

/**
 * One card for each option: a bet on Seven shows ×3, the other two ×2. The picture's address is
 * the option's art with "-example" appended, so a new option needs that second picture too.
 */
const example = ({ bet, tone, art, text }: (typeof OPTIONS)[number]) =>
  slab(
    'Example',
    { tone, w: 184, h: 250 },
    label('Name', { text, y: 88, w: 164, outline: tone }),
    picture('Dice', { src: `${art}-example`, y: 4 }),
    badge('Factor', { string: `×${payoutFactor(bet)}`, tone: 'red', y: -78, w: 76, h: 46, type: { size: 30 } }),
  );

const layout = dialog(
  'DiceGameRuleView',
  { veil: 'stacked', h: 800, title: 'translate_410', tone: 'red', close: 'closeBtn' },
  paragraph('Game', { y: 244, w: 560, h: 140, size: 28, text: 'translate_411' }),
  paragraph('Payouts', { y: 96, w: 560, h: 140, size: 28, text: 'translate_412' }),
  label('Examples', { y: -30, w: 400, size: 34, text: 'translate_413', color: TONES.red.base }),
  row('Picture', { y: -204 }, ...OPTIONS.map(example)),
);

export class RelatedDiceGameRuleView extends popUpOf(layout)<undefined> {}

export class DiceGameRuleView extends RelatedDiceGameRuleView {}
