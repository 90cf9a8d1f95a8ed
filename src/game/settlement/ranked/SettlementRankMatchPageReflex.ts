import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { RELIEF_THRESHOLD } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { PlayerRankSettle } from '@/model/wire/ludo';
import { hallPage } from '@/ui/hall/rest';
import { affordsRanked } from '@/ui/ranks/affordsRanked';
import { NextFee } from '@/ui/ranks/nextFee';
import { RelatedSettlementRankMatchPage } from './RankScreen';

/** After this the wish lapses: a later visit to the ranked page must not start a paid match by itself. */
const PAGE_PATIENCE_MS = 10_000;

/** The second page of a ranked result: the new rank at rest, and another match. */
export class SettlementRankMatchPageReflex extends RelatedSettlementRankMatchPage {
  private readonly nextFee = new NextFee(this);

  override initEvent(on: boolean): void {
    this.wireTaps(on, { againBtn: () => playAgain(this.nextFee) });
  }

  override reload(): Promise<void> {
    return this.nextFee.read();
  }

  protected showRank({ rankCode, subRank, currentPoints }: PlayerRankSettle): void {
    this.replay.rankShow(rankCode, subRank, currentPoints);
  }
}

/** Only the hall's ranked page can search, and only once it has its data. */
function playAgain(nextFee: NextFee): void {
  veltro.gui.remove(UIID.SettlementDialog);
  veltro.gui.open(UIID.Hall, { page: ModelLocator.RankPageIndex });
  if (!affordsRanked(RELIEF_THRESHOLD)) return;
  const stopWaiting = () => veltro.message.off(GameEvent.RankPageReady, search);
  const search = () => {
    stopWaiting();
    const hasStayed = hallPage.choice <= 1 && veltro.gui.place?.id === UIID.Hall;
    if (hasStayed) nextFee.search();
  };
  veltro.message.on(GameEvent.RankPageReady, search);
  clock.setTimeout(stopWaiting, PAGE_PATIENCE_MS);
}
