import type { KeyPress } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp, PlayerRankSettle } from '@/model/wire/ludo';
import { OR_THE_HALL } from '@/ui/match/backToHall';
import { RewardType } from '@/ui/rewards/RewardType';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { showRewards } from '@/ui/rewards/showRewards';
import { announce, either } from '../look/effects';
import { cameFirst, ownRow } from '../outcome';
import { RelatedSettlementRankMatch, statesOf } from './RankScreen';

const Y_WITHOUT_CHESTS = -100;

/** Changes of rank to try the replay with. */
const SAMPLES: readonly ReturnType<typeof statesOf>[] = [
  [1, 3, 3, 1, 5, 1],
  [2, 1, 5, 2, 5, 1],
  [4, 5, 3, 3, 5, 1],
  [5, 2, 5, 4, 5, 1],
  [5, 5, 1, 5, 1, 3],
  [1, 5, 0, 6, 5, 1],
];

/** The first screen after a ranked match: it replays the change of rank and hands out the chests. */
export class SettlementRankMatch extends RelatedSettlementRankMatch {
  override initUI(result: GameResultNotifyResp): void {
    const won = cameFirst(result);
    super.initUI(result);
    const settle = ownRow(result).playerRankSettle;
    this.showChests(settle?.chestRewards, () => settle && this.replay.danAni(...statesOf(settle)));
    either(won, [this.cheers], [this.gloom]);
    announce(this.panelMain, won);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { bgCloseBtn: this.close });
  }

  /** No screen lies beneath, so the back key leads on as well. */
  override normalDo(): void {
    this.close();
  }

  /** For development, when attached to `input`: a number key replays its sample. */
  onKeyDown({ key }: KeyPress): void {
    const sample = SAMPLES[Number.parseInt(key, 10)];
    if (sample) void this.replay.danAni(...sample);
  }

  protected showRank({ preRankCode, preSubRank, preCurrentPoints }: PlayerRankSettle): void {
    this.replay.rankShow(preRankCode, preSubRank, preCurrentPoints);
  }

  /** What follows would go unseen beneath them. */
  private showChests(chestIds: readonly number[] = [], then: () => unknown): void {
    const rewards = chestIds.map((subId) => ({ rewardType: RewardType.Chest, subId, reward: 1 }));
    this.tip2.active = rewards.length > 0;
    this.panelMain.y = this.tip2.active ? 0 : Y_WITHOUT_CHESTS;
    showRewardCells(this.rewardNode, rewards);
    if (rewards.length > 0) showRewards(rewards, then);
    else then();
  }

  private close(): void {
    veltro.gui.remove(UIID.SettlementRankMatch);
    veltro.gui.open(UIID.SettlementDialog, this.params, OR_THE_HALL);
  }
}
