import { Component, type Node } from '@/engine';
import { prefab, turnMarked } from '../kit';
import { balanceZones } from './balances.layout';

/** The two balances for a screen's top bar: `embed('currencyMenu', CurrencyMenu)`. The owner says what a tap does. */
export class CurrencyMenu extends Component {
  static readonly layout = prefab('CurrencyMenu', { w: 444, h: 62 }, ...balanceZones());

  onClickGold?: () => void;
  onClickDiamond?: () => void;

  goldZone: Node | null = null;
  gold: Node | null = null;
  goldTxt: Node | null = null;
  goldAdd: Node | null = null;
  diamondZone: Node | null = null;
  diamond: Node | null = null;
  diamondTxt: Node | null = null;
  diamondAdd: Node | null = null;

  override onLoad(): void {
    for (const currency of ['gold', 'diamond'] as const) {
      const zone = this.node.child(`${currency}Zone`);
      this[`${currency}Zone`] = zone;
      for (const part of [currency, `${currency}Txt`, `${currency}Add`] as const)
        this[part] = zone?.child(part) ?? null;
    }
    this.goldZone?.on('click', () => tell(this.onClickGold, 'gold'), this);
    this.diamondZone?.on('click', () => tell(this.onClickDiamond, 'diamond'), this);
  }

  languageLayout(language: string): void {
    turnMarked(this.node, language);
  }
}

function tell(callback: (() => void) | undefined, currency: string): void {
  if (callback) callback();
  else console.log(`[CurrencyMenu] Nothing answers a tap on the ${currency} balance`);
}
