import { veltro } from '@/framework/veltro';
import { SettleSound } from '@/game/settlement/look/settlementArt';
import { Apps } from '@/model/Apps';
import type { SeasonResult } from '@/model/records/popupMessages';
import { isLegend, numberOf } from '@/ui/ranks/ladder';
import { fillRewardArea } from '@/ui/rewards/rewardCells';
import { danName, danOf, NEVER_PLAYED, showEmblem } from '../look/emblem';
import { NUMBER_Y, RelatedRankMatchSettleSeason } from './RankMatchSettleSeason.layout';

const MOST_IN_ROW = 4;
/** The request for the season's rewards that carries it tells the server that the result has been shown. */
const RESULT_SEEN = 1;

/** The dan on which the player finished a season, and what it has paid. */
export class RankMatchSettleSeason extends RelatedRankMatchSettleSeason {
  override initUI({ data }: { data: SeasonResult }): void {
    void showEmblem(this.danSpr, data.rankCode);
    this.danNameTxt.string = danName(data.rankCode);
    this.danTxt.string = danOf(data.rankCode) === NEVER_PLAYED ? '' : String(numberOf(data));
    this.danTxt.node.y = isLegend(data) ? NUMBER_Y.legend : NUMBER_Y.dan;
    this.rewards.active = data.rewards.length > 0;
    const area = { row: this.contentSingle, grid: this.contentMost, scroller: this.scroller, mostInRow: MOST_IN_ROW };
    fillRewardArea(area, data.rewards);
    void veltro.audio.playEffect(SettleSound.win);
    Apps.rankMatchProxy.reqSeasonRewardConfig(RESULT_SEEN).catch(() => {});
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { goodBtn: this.uiAniClose });
  }
}
