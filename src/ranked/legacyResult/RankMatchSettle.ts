/*
 * Shows how a ranked match ended: the outcome, the points won, the chests or a new dan's rewards,
 * and the replay of the rank change. `initUI` reads the player's own row and fills everything from
 * its settlement, with the outcome first because later steps depend on `isWin`. A higher dan opens
 * the promotion panel, and otherwise the chests are listed. The replay is prepared last, once the
 * layout is final, and handed to `CapReplay` after a pause.
 */
import { Layout, type Sprite } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { cameFirst, ownRow } from '@/game/settlement/outcome';
import { Apps } from '@/model/Apps';
import { RELIEF_THRESHOLD } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { GameResultNotifyResp, PlayerRankSettle } from '@/model/wire/ludo';
import { button, picture, prefab } from '@/ui/kit';
import { affordsRanked } from '@/ui/ranks/affordsRanked';
import { rankOf } from '@/ui/ranks/ladder';
import { NextFee } from '@/ui/ranks/nextFee';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { RMStageRewardItemReflex } from '../ladder/RMStageRewardItemReflex';
import { danOf, showChest } from '../look/emblem';
import { CapReplay } from './CapReplay';
import { RelatedRankMatchSettle } from './RankMatchSettle.layout';

const PAUSE_SECONDS = 1;
/**
 * Three chests still fit the single row; a fourth moves them all to the scroller.
 */
const MOST_IN_A_ROW = 3;

export interface WonChestParams {
  /** The chest's kind. */
  data: number;
  index: number;
}

const layout = prefab(
  'ChestSettleItem',
  { w: 176, h: 180 },
  picture('chestSpr', { y: 30, size: 124, active: false }),
  button('unlockBtn', { text: 'translate_28', tone: 'blue', y: -60, w: 164, h: 56 }),
);

export class RelatedChestSettleItem extends bindingOf(layout)<WonChestParams> {}

/** One chest that a match has won. */
export class ChestSettleItemReflex extends RelatedChestSettleItem {
  get cfg(): WonChestParams {
    return this.params;
  }

  override initUI(): Promise<void> {
    return showChestOfKind(this.chestSpr, this.cfg.data);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { unlockBtn: leaveForChests });
  }
}

/** The sprite stays hidden when the kind is not known. */
export async function showChestOfKind(sprite: Sprite, chestId: number): Promise<void> {
  // An error is turned into "no configuration", so that a chest without its picture never breaks
  // the result.
  const kinds = await Apps.rankMatchProxy.listChestConfig().catch(() => undefined);
  const grade = kinds?.[chestId]?.grade;
  // The wait may outlive the screen, and a destroyed sprite must not be touched.
  if (grade === undefined || !sprite.isValid) return;
  sprite.node.active = true;
  await showChest(sprite, grade);
}

export function leaveForChests(): void {
  // The result goes first, so that it does not stay open along with the chest screen.
  veltro.gui.remove(UIID.RankMatchSettle);
  Apps.facade.sendNotification(Notices.RankMatch.APP_RankMatch_OpenRankMatchChest);
}

/** No player reaches it, since `SettlementRankMatch` took its place: a ranked result with all that it brought, on one screen. */
export class RankMatchSettle extends RelatedRankMatchSettle {
  isWin = false;
  private readonly nextFee = new NextFee(this);

  get cfg(): GameResultNotifyResp {
    return this.params;
  }

  /** The player's own row of the result. */
  get selfCfg() {
    return ownRow(this.cfg);
  }

  override initUI(): void {
    // With no settlement every field is undefined: the dans compare as equal, no chests are
    // listed, and the points read 0.
    const settle = this.selfCfg.playerRankSettle ?? {};
    this.isWin = cameFirst(this.cfg);
    this.showOutcome(settle);
    // A new sub-rank within the same dan is no promotion: dan 1 to dan 2 opens `rewardPanel2`, but
    // sub-rank 2 to 1 lists the chests.
    if (danOf(settle.rankCode) > danOf(settle.preRankCode)) void this.showPromotion(settle);
    else this.showChests(settle.chestRewards);
    // Both panels are already settled here, as `showPromotion` switches its own on before its
    // first `await`. Moving that line below the request would let the gloom show behind the
    // rewards of a player who did not come first.
    this.gloom.active = !this.isWin && !this.rewardPanel.active && !this.rewardPanel2.active;
    // The replay places its caps by the slots of a row that turns.
    this.languageLayout();
    this.replay(settle);
  }

  override reload(): Promise<void> {
    return this.nextFee.read();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { danUpUnlockBtn: leaveForChests, backBtn: close, closeBtn: close, againBtn: this.playAgain });
  }

  private playAgain(): void {
    // The result closes even when the player cannot afford another match.
    close();
    if (affordsRanked(RELIEF_THRESHOLD)) this.nextFee.search();
  }

  private showOutcome(settle: PlayerRankSettle): void {
    // The defaults stand in for fields the message leaves out, so that the labels read 0 and not
    // "undefined".
    const { winnerFixedPoints = 0, winnerWinStreakBonus = 0, inheritBonus = 0, breakWinStreak = false } = settle;
    for (const sprite of [this.bgPanelSpr, this.bg2Spr, this.titleBgSpr]) sprite.grey = !this.isWin;
    this.titleTxt.string = LanguageData.getLangByID(this.isWin ? 'translate_24' : 'translate_25');
    this.streakBreakTxt.node.active = breakWinStreak;
    this.points.active = this.isWin;
    this.winCapTxt.string = String(winnerFixedPoints);
    this.winStreakTxt.string = String(winnerWinStreakBonus);
    this.winExtraTxt.string = String(inheritBonus);
  }

  /**
   * Only the first chest is shown on a promotion; without one the picture and its button stay
   * hidden.
   */
  private async showPromotion({ rankCode, chestRewards: [chestId] = [] }: PlayerRankSettle): Promise<void> {
    const dan = danOf(rankCode);
    this.rewardPanel2.active = true;
    this.danUpUnlockBtn.node.active = chestId !== undefined;
    if (chestId !== undefined) void showChestOfKind(this.danUpchestSpr, chestId);
    const rewards = await Apps.rankMatchProxy.reqSeasonRewardConfig().catch(() => undefined);
    // If the request fails, the panel keeps its heading and chest but has no reward row. Passing
    // the new dan as `curDan` too makes the row that of the player's current dan.
    if (rewards && this.isValid)
      addView(this.danUpRewardSeason, RMStageRewardItemReflex, { curDan: dan, dan, rewards: rewards[dan] });
  }

  private showChests(chestIds: readonly number[] = []): void {
    const fitsARow = chestIds.length <= MOST_IN_A_ROW;
    const contentContainer = fitsARow ? this.contentSingle : this.contentMost;
    // An empty list hides the panel, and this is what lets the gloom appear after a loss.
    this.rewardPanel.active = chestIds.length > 0;
    this.scroller.active = !fitsARow;
    for (const [index, data] of chestIds.entries()) addView(contentContainer, ChestSettleItemReflex, { data, index });
  }

  private replay(settle: PlayerRankSettle): void {
    // `rankOf` makes a full rank of what may be missing fields, so that the replay has a definite
    // start and end to count between.
    const from = rankOf(danOf(settle.preRankCode), settle.preSubRank, settle.preCurrentPoints);
    const to = rankOf(danOf(settle.rankCode), settle.subRank, settle.currentPoints);
    const replay = new CapReplay(this);
    // The slots must have their final places before the caps copy them, and `show` may switch the
    // row of slots off.
    this.layoutCaps.getOrAddComponent(Layout).updateLayout();
    replay.placeCaps();
    // The plain dan code is put back for the still look, so that a player without a rank first
    // sees the default emblem and no number. The replay itself starts from `from`.
    replay.show({ ...from, rankCode: danOf(settle.preRankCode) });
    // The old rank stays on view for a second before it changes.
    this.scheduleOnce(() => (this.isWin ? replay.win(from, to) : replay.loss(from, to)), PAUSE_SECONDS);
  }
}

function close(): void {
  veltro.gui.remove(UIID.RankMatchSettle);
}
