/*
 * Sets up the level-up pop-up, the reward preview and single reward cells for the gallery. The
 * pop-up stories pass their data in directly, while the preview signs a player in first, because
 * it reads the level from the user model.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { row } from '@/ui/kit';
import { RewardType } from '@/ui/rewards/RewardType';
import { LevelRewardItem } from './LevelRewardItem';

const gold = { rewardType: RewardType.Gold, reward: 1250 };
const frame = { rewardType: RewardType.Frame, subId: 102006, reward: 1 };

export default {
  levelUp: (stage) =>
    stage.open(UIID.LevelReward, {
      oldLevel: 4,
      currentLevel: 5,
      rewards: [gold, { rewardType: RewardType.Diamond, reward: 10 }, { rewardType: RewardType.VipDays, reward: 3 }],
      unlockLevel: 10,
      unlockRewards: [frame],
    }),
  // Leaves out unlockLevel and unlockRewards, so this is the pop-up with nothing further to
  // unlock.
  topLevel: (stage) => stage.open(UIID.LevelReward, { oldLevel: 59, currentLevel: 60, rewards: Array(5).fill(gold) }),
  async preview(stage) {
    await stage.signIn({ level: 3 });
    await stage.open(UIID.LevelRewardPreview);
    // Waits for a row's text, as the list stays empty until the table has come.
    await stage.find('levelTxt');
  },
  cells(stage) {
    const cells = stage.show(row('Cells', {}));
    const add = () => {
      const cell = stage.show(LevelRewardItem);
      cells.addChild(cell);
      return cell.getComponent(LevelRewardItem);
    };
    add()?.updateInfo(25_000, RewardType.Gold, 0);
    add()?.updateInfo(2, RewardType.Prop, 101003);
    // Goes through updateInfoNext, the form for a reward still to come, which hides the amount.
    add()?.updateInfoNext(1, frame.rewardType, frame.subId);
  },
} satisfies Stories;
