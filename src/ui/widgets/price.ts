/** What a tap costs, as it stands on the button that takes it. */
import { Button, type Label, setSubject } from '@/engine';
import { indent } from '@/framework/utils/text';
import {
  type ButtonOptions,
  button,
  type Children,
  column,
  type FlowOptions,
  kitPicture,
  label,
  picture,
  row,
  type Tone,
} from '../kit';

export interface PriceOptions extends FlowOptions {
  currency?: 'coin' | 'diamond';
  size?: number;
  outline?: Tone | 'night';
}

/** `amount` names the label, which `showPrice` fills. */
export const price = <Name extends string, Amount extends string>(
  name: Name,
  amount: Amount,
  { currency = 'coin', size = 28, outline = 'green', ...place }: PriceOptions = {},
) =>
  row(
    name,
    { h: size, gap: 6, ...place },
    picture('Currency', { src: kitPicture(currency), size: Math.round(size * 1.2) }),
    label(amount, { size, outline }),
  );

/** A button's word above its price. While that is hidden, the word stands in the middle. */
export const abovePrice = <Lines extends Children>(...lines: Lines) => column('Lines', { y: 4, gap: 2 }, ...lines);

interface PaidButtonOptions<Caption extends string, Amount extends string>
  extends Omit<ButtonOptions<Caption>, 'glyph' | 'icon'> {
  /** The name of the price's label. */
  amount: Amount;
}

/** `beneath` stands under the price, or in its stead. */
export const paidButton = <
  Name extends string,
  Amount extends string,
  Caption extends string = never,
  Beneath extends Children = [],
>(
  name: Name,
  { text, caption, amount, size = 32, ...options }: PaidButtonOptions<Caption, Amount>,
  ...beneath: Beneath
) => {
  const { tone: outline = 'green', w = 252 } = options;
  const word = label<Caption | 'Word', []>(caption ?? 'Word', { text, size, outline, w: w - 32 });
  return button(name, options, abovePrice(word, price('Price', amount, { outline }), ...beneath));
};

/**
 * What costs nothing bears no price, or the word for that. At another price a button is another one, which takes no tap
 * that was meant for the last.
 */
export function showPrice(amount: Label, fee = 0, whenFree = ''): void {
  const { parent: row } = amount.node;
  amount.string = fee > 0 ? indent(fee) : whenFree;
  if (!row) return;
  row.active = amount.string !== '';
  for (const other of row.children) if (other !== amount.node) other.active = fee > 0;
  const button = row.getComponentInParents(Button);
  if (button) setSubject(button.node, fee);
}
