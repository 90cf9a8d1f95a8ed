import { Apps } from '@/model/Apps';
import { addView } from '@/ui/view/addView';
import { RelatedRacePlayeListView } from './players.layout';
import { RacePlayerItemReflex } from './RacePlayerItemReflex';

/** The room's players, as they were when the list opened. */
export class RacePlayerListView extends RelatedRacePlayeListView {
  override initUI(): void {
    for (const player of Apps.raceMainProxy.playerGameData?.tourPlayerData ?? [])
      addView(this.content, RacePlayerItemReflex, player);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { mask: this.uiAniClose });
  }
}
