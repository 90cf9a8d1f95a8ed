/**
 * Reduces the battle pass's two reward lists to one number, kept in an object that is never
 * replaced.
 */
const CLAIMABLE = 2;

export interface BattlePassRewards {
  freeRewardLists?: { status: number }[];
  battlePassRewardLists?: { status: number }[];
}

/** The battle pass's dot: 1 while one of its rewards can be claimed. */
export class RedDotVMData {
  static readonly Ins = new RedDotVMData();

  private readonly passesRed = { haveRewards: 0 };

  get PassesRed(): { haveRewards: number } {
    return this.passesRed;
  }

  set PassesRed({ freeRewardLists = [], battlePassRewardLists = [] }: BattlePassRewards) {
    // A missing list counts as empty, so `{}` gives 0, while statuses 3 and 2 give 1.
    this.passesRed.haveRewards = Number(
      [...freeRewardLists, ...battlePassRewardLists].some(({ status }) => status === CLAIMABLE),
    );
  }
}
