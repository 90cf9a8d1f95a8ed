import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import { dimmer, fullScreen, group } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { closeButton } from '../look/frame';
import { isWin } from '../outcome';
import { SettlementGoldRushPageReflex } from './SettlementGoldRushPageReflex';

const layout = fullScreen('SettlementGoldRush', dimmer(), group('page'), closeButton());

/** The Gold Rush ranking as a screen of its own. Only the developer's tools open it. */
export class SettlementGoldRush extends bindingOf(layout)<GameResultNotifyResp> {
  override initUI(result: GameResultNotifyResp): void {
    this.page.addReflexSync(SettlementGoldRushPageReflex, { ...result, isWin: isWin(result) });
    // No page comes before this one, so its countdown runs as soon as it has started.
    this.scheduleOnce(() => veltro.message.dispatchEvent(GameEvent.SettlementNext));
  }
}
