/*
 * Shows the ladder screen to the gallery at three ranks, one with a dan's tip opened and one with
 * the reward panel unfolded.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';

async function openAt(stage: Stage, curLevelMax: number, curLevelMin: number): Promise<void> {
  await stage.signIn();
  await stage.open(UIID.RankMatchStage, { curLevelMax, curLevelMin });
  // The reward rows come from a server answer, so one is looked for before the pause.
  await stage.find('RMStageRewardItem');
  await stage.wait(0.5);
}

export default {
  gold: (stage) => openAt(stage, 3, 4),
  async legend(stage) {
    await openAt(stage, 6, 1);
    await stage.tap('TipBtn');
  },
  async allRewards(stage) {
    await openAt(stage, 2, 1);
    await stage.tap('btnAllReward');
  },
} satisfies Stories;
