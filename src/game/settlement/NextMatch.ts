import type { Component, Label } from '@/engine';
import { say } from '@/framework/language/say';
import type { TableQueriesShowings } from '@/model/tables/TableQueriesShowings';
import { openTable } from '@/ui/match/entrances';
import { showPrice } from '@/ui/widgets/price';
import { openTables } from './exits';

/** Gold and tickets come and go beneath a result, also by another phone. */
const GLANCE_SECONDS = 0.05;

const feeOf = (table?: TableQueriesShowings) => table?.entranceFee ?? 0;

/** The next public match, as a result's button names it, and as its countdown begins it. */
export class NextMatch {
  private table?: TableQueriesShowings;

  constructor(
    private readonly page: Component & { priceTxt: Label },
    private readonly played: TableQueriesShowings,
    private readonly wanted = () => played,
  ) {
    this.follow();
    page.schedule(() => this.follow(), GLANCE_SECONDS);
  }

  /** The button bears what is paid at the table to which it leads. */
  follow(): void {
    this.table = openTable(this.wanted());
    showPrice(this.page.priceTxt, this.table?.entranceFee, this.table && say('translate_5'));
  }

  /** Mode selection presses the table's play button. Where there is none to enter, it shows what else can be done. */
  begin(): void {
    const { gameType: type, gameMode: mode, entranceNum: person } = this.played;
    openTables(this.table ? { pid: this.table.id } : { type, mode, person });
  }

  /** Without a tap nobody stakes more than before, nor anything that the button does not bear. */
  beginUnasked(): void {
    if (feeOf(this.table) <= feeOf(this.played)) this.begin();
    else openTables({ pid: openTable(this.played)?.id, reason: 'noSearch' });
  }
}
