/** The guides to three features. Each is told how to finish, which its last step does. */
import { OnceOnlyGuideConfig, pointOut, press } from './GuideConfig';
import { GuideHighlightShape } from './GuideStep';

/**
 * Two groups, because pressing unlock uses up the first. The second is asked for later without
 * `trigger`, and shows only if the guide is still under way.
 */
export enum GuideGroupRMChest {
  ClickUnlock = 0,
  GuideTaskInfo = 1,
}

export enum GuideGroupPasses {
  PassesEnter = 0,
  PassesGuide = 1,
}

export enum GuideGroupRank {
  RankBillionaire = 0,
  RankGuide = 1,
}

const POP_UPS = 'root/gui/LayerPopUp';
/**
 * The sample chest in the fixture repeats the node names below this path, so a rename must be made
 * in both.
 */
const CHEST = `${POP_UPS}/RankMatchChest/Panel`;
const PASS = `${POP_UPS}/PassesPopUp/Panel/Container`;
const BOARD = `${POP_UPS}/RankView/Panel`;

const SKIPPABLE = { canSkip: true };
/**
 * A tap anywhere on the overlay then counts as a tap on the step's first target.
 */
const TAP_ANYWHERE = { ...SKIPPABLE, clickScreenToNext: true };
const LAST_BUTTON = { ...SKIPPABLE, shape: GuideHighlightShape.roundRect };

/** How a ranked chest is unlocked. */
export class GuideConfigRMChest extends OnceOnlyGuideConfig<GuideGroupRMChest> {
  constructor(callback: () => void) {
    // The unlock step cannot be skipped, so the player goes on by pressing the button. Only the
    // last step carries `callback`: given any earlier, it would mark the guide as seen before the
    // remaining steps were shown.
    super('GuideRMChest', {
      [GuideGroupRMChest.ClickUnlock]: [press(`${CHEST}/chestBtns/unlockBtn`, 'translate_40', -400)],
      [GuideGroupRMChest.GuideTaskInfo]: [
        pointOut(`${CHEST}/GuideUnlockTimeNode`, 'translate_41', -400, TAP_ANYWHERE),
        pointOut(`${CHEST}/chestBtns/forceBtn`, 'translate_42', -400, TAP_ANYWHERE),
        pointOut(`${CHEST}/layoutRewardNode`, 'translate_43', -400, { ...TAP_ANYWHERE, callback }),
      ],
    });
  }
}

/** What the battle pass holds. */
export class GuideConfigPasses extends OnceOnlyGuideConfig<GuideGroupPasses> {
  /**
   * `callback` runs after the real purchase button has been pressed. A skip on an earlier step
   * finishes the guide through the overlay's own skip callback instead.
   */
  constructor(callback: () => void) {
    super('GuidePassesPopUp', {
      [GuideGroupPasses.PassesGuide]: [
        pointOut(`${PASS}/Title/Container/SliderBox`, 'guide_pass_progress', 0, TAP_ANYWHERE),
        pointOut(`${PASS}/GuideNodeFree`, 'guide_pass_free', 400, TAP_ANYWHERE),
        pointOut(`${PASS}/GuideNodeBonus`, 'guide_pass_bonus', 400, TAP_ANYWHERE),
        press(`${PASS}/Title/Container/RightBox/purchaseBtn`, 'guide_pass_unlock_bonus', 0, {
          ...LAST_BUTTON,
          callback,
        }),
      ],
    });
  }
}

/** How to read a leaderboard. */
export class GuideConfigRank extends OnceOnlyGuideConfig<GuideGroupRank> {
  constructor(callback: () => void) {
    const richList = `${POP_UPS}/Rank/MainPanel/ScrollViewType/view/content/RankRich/rankBillionaireBtn`;
    // These steps leave out `clickScreenToNext`, so a tap on the shade does nothing and the player
    // must tap the target or skip.
    super('RankGuide', {
      [GuideGroupRank.RankBillionaire]: [press(richList, 'guide_rank_click_list', 0, SKIPPABLE)],
      [GuideGroupRank.RankGuide]: [
        pointOut(`${BOARD}/titleBgSpr/GuideNodeLastWeek`, 'guide_rank_last_week', -100, SKIPPABLE),
        pointOut(`${BOARD}/GuideNodeThisWeek`, 'guide_rank_this_week', 300, SKIPPABLE),
        pointOut(`${BOARD}/rankGlobal/rankItemSelfT`, 'guide_rank_yourself', -300, SKIPPABLE),
        press(`${BOARD}/infoBtn`, 'guide_rank_info', 300, { ...LAST_BUTTON, callback }),
      ],
    });
    // Carries the stored mark over from earlier sessions. It must follow `super`, which sets
    // `mark` and resets `HasGuided` to false.
    this.HasGuided = this.isMarkedDone;
  }
}
