import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { dimmer, fullScreen, group } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { either } from '../look/effects';
import { closeButton, RATE_HEIGHT } from '../look/frame';
import { NextMatch } from '../NextMatch';
import { isWin, type PageParams } from '../outcome';
import { RelatedSettlementGoldRushPage } from './pages.layout';
import { SECONDS_TO_NEXT_MATCH } from './RankingPage';

/** The end of a Gold Rush; or, with the player's row alone, of their part in one that goes on. */
export class SettlementGoldRushPageReflex extends RelatedSettlementGoldRushPage {
  declare private next: NextMatch;

  override initUI({ globalMultiplier = 0, entranceId }: PageParams): void {
    this.showRanking(RATE_HEIGHT);
    this.rateTxt.string = `x ${globalMultiplier}`;
    const goesOn = this.rows.length === 1;
    either(goesOn, [this.spectateBtn], [this.newOpponentBtn]);
    this.next = new NextMatch(this, entranceOf(entranceId));
    if (!goesOn) this.countDown(SECONDS_TO_NEXT_MATCH, this.countdownTxt, () => this.next.beginUnasked());
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTaps(on, { newOpponentBtn: () => this.next.begin(), spectateBtn: spectate });
  }
}

function spectate(): void {
  veltro.gui.remove(UIID.SettlementDialog);
  veltro.gui.remove(UIID.SettlementGoldRush);
  Monetary.Ins.enableAlmsVerification = true;
}

const layout = fullScreen('SettlementGoldRush', dimmer(), group('page'), closeButton());

/** The Gold Rush ranking as a screen of its own. Only the developer's tools open it. */
export class SettlementGoldRush extends bindingOf(layout)<GameResultNotifyResp> {
  override initUI(result: GameResultNotifyResp): void {
    this.page.addReflexSync(SettlementGoldRushPageReflex, { ...result, isWin: isWin(result) });
    // No page comes before this one, so its countdown runs as soon as it has started.
    this.scheduleOnce(() => veltro.message.dispatchEvent(GameEvent.SettlementNext));
  }
}
