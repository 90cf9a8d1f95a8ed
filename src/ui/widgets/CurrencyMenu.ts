import { prefab, turnMarked } from '../kit';
import { componentOf } from '../view/bindingOf';
import { balanceZones } from './balances.layout';

const layout = prefab('CurrencyMenu', { w: 444, h: 62 }, ...balanceZones());

/** The two balances for a screen's top bar: `embed('currencyMenu', CurrencyMenu)`. The owner says what a tap does. */
export class CurrencyMenu extends componentOf(layout) {
  onClickGold?: () => void;
  onClickDiamond?: () => void;

  override start(): void {
    this.goldZone.on('click', () => tell(this.onClickGold, 'gold'), this);
    this.diamondZone.on('click', () => tell(this.onClickDiamond, 'diamond'), this);
  }

  languageLayout(language: string): void {
    turnMarked(this.node, language);
  }
}

function tell(callback: (() => void) | undefined, currency: string): void {
  if (callback) callback();
  else console.log(`[CurrencyMenu] Nothing answers a tap on the ${currency} balance`);
}
