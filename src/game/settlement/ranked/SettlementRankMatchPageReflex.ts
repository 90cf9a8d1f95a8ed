import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { PlayerRankSettle } from '@/model/wire/ludo';
import { rankedFee } from '@/ui/ranks/fee';
import { showPrice } from '@/ui/widgets/price';
import type { PageParams } from '../outcome';
import { RelatedSettlementRankMatchPage } from './RankScreen';

/** Also before a free match. */
const LEAST_BALANCE = 500;
/** After this the wish lapses: a later visit to the ranked page must not start a paid match by itself. */
const PAGE_PATIENCE_MS = 10_000;

/** The second page of a ranked result: the new rank at rest, and another match. */
export class SettlementRankMatchPageReflex extends RelatedSettlementRankMatchPage {
  /** As the button names it, once the server has told. */
  private fee?: number;

  override initUI(result: PageParams): void {
    super.initUI(result);
    void this.reload();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { againBtn: () => playAgain(this.fee) });
  }

  override async reload(): Promise<void> {
    const record = await Apps.rankMatchProxy.rankUserRank(true).catch(() => undefined);
    if (!record || !this.isValid) return;
    this.fee = rankedFee(record);
    showPrice(this.numTxt, this.fee);
    this.freeTxt.node.active = this.fee === 0;
  }

  protected showRank({ rankCode, subRank, currentPoints }: PlayerRankSettle): void {
    this.replay.rankShow(rankCode, subRank, currentPoints);
  }
}

/** Only the hall's ranked page can search, and only once it has its data. At any other fee it waits for a tap there. */
function playAgain(fee?: number): void {
  veltro.gui.remove(UIID.SettlementDialog);
  veltro.gui.open(UIID.Hall, { page: ModelLocator.RankPageIndex });
  if (!Monetary.Ins.consumptionVerification(LEAST_BALANCE, Money.Gold)) return;
  const stopWaiting = () => veltro.message.off(GameEvent.RankPageReady, search);
  const search = () => {
    stopWaiting();
    const { rankUserRankData: record } = Apps.rankMatchProxy;
    if (record && rankedFee(record) === fee)
      Apps.facade.sendNotification(Notices.RankMatch.APP_RankMatch_StartMatching);
  };
  veltro.message.on(GameEvent.RankPageReady, search);
  clock.setTimeout(stopWaiting, PAGE_PATIENCE_MS);
}
