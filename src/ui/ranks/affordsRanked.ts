import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';

/** A ranked match needs its fee in the purse even while it is free. Who has less is told so, over the shop. */
export function affordsRanked(fee: number): boolean {
  const affords = Monetary.Ins.consumptionVerification(fee, Money.Gold);
  if (!affords) veltro.gui.toast(say('ranked_purse', fee));
  return affords;
}
