import { say } from '@/framework/language/say';
import { Utils } from '@/framework/utils/Utils';
import { type RewardRecord, RewardType } from './RewardType';

/** Its amount counts hours. */
export const DOUBLE_EXP_CARD = 101003;

export const isCurrency = (type: number | undefined) => type === RewardType.Gold || type === RewardType.Diamond;

/** An amount as it stands under a picture: currencies short, the double-experience card in hours. */
export function amountText({ rewardType, subId, reward = 0 }: RewardRecord): string {
  if (isCurrency(rewardType)) return Utils.Tool.indent(Number(reward));
  return rewardType === RewardType.Prop && Number(subId) === DOUBLE_EXP_CARD ? `${reward}h` : String(reward);
}

/** The label of the standard reward item; no amount gives none. */
export function rewardLabel(record: RewardRecord): string {
  if (!Number(record.reward)) return '';
  return record.rewardType === RewardType.VipDays ? say('reward_days', record.reward ?? 0) : amountText(record);
}
