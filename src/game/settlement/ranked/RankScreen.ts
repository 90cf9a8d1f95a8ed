/*
 * Holds what both ranked result screens do alike: it hands the emblem's nodes to the replay, picks
 * the winning or losing look and writes the change in points. Drawing the rank is left to the
 * subclass through `showRank`, which runs after the replay has its nodes. A result without
 * `playerRankSettle` still shows the outcome, but no emblem and no points.
 */
import { say } from '@/framework/language/say';
import type { GameResultNotifyResp, PlayerRankSettle } from '@/model/wire/ludo';
import { prefab } from '@/ui/kit';
import { RankMatchSettleLogic } from '@/ui/ranks/RankMatchSettleLogic';
import { bindingOf } from '@/ui/view/bindingOf';
import { either } from '../look/effects';
import { cameFirst, ownRow, type PageParams } from '../outcome';
import { emblem, page, popUp } from './ranked.layout';

const layout = prefab('RankScreen', {}, emblem);

/**
 * These objects are copied onto the label as they are, so their keys must be names of label
 * properties.
 */
const POINTS_LOOK = {
  won: { color: '#FEF9D1', outlineColor: '#611023' },
  lost: { color: '#DBDBDB', outlineColor: '#303030' },
};

/** The rank before the match and the rank after it, as the replay takes them. */
export function statesOf(settle: PlayerRankSettle): Parameters<RankMatchSettleLogic['danAni']> {
  const { preRankCode, preSubRank, preCurrentPoints, rankCode, subRank, currentPoints } = settle;
  // The order is the contract: three values from before the match, then the same three from after
  // it. Swapping two numbers would still compile and replay a wrong change.
  return [preRankCode, preSubRank, preCurrentPoints, rankCode, subRank, currentPoints];
}

/** What the two screens of a ranked result share: the emblem, the outcome and the points. */
export abstract class RankScreen<Params extends GameResultNotifyResp> extends bindingOf(layout)<Params> {
  protected readonly replay = new RankMatchSettleLogic();

  override initUI(result: Params): void {
    const won = cameFirst(result);
    const settle = ownRow(result).playerRankSettle;
    this.replay.init(
      this.node,
      this.cap1,
      this.layoutCaps,
      this.capIcon,
      this.caps,
      this.danTxt,
      this.danSpr,
      this.light,
    );
    either(
      won,
      [this.settleBgSuc, this.tipsSuc, this.winTitleTxt],
      [this.settleBgFail, this.tipsFail, this.loseTitleTxt],
    );
    Object.assign(this.pointChangeTxt, won ? POINTS_LOOK.won : POINTS_LOOK.lost);
    this.tips.active = settle !== undefined;
    this.caps.active = settle !== undefined;
    // Leaves before `showRank` and the points text, both of which need the settlement.
    if (!settle) return;
    this.showRank(settle);
    const points = this.replay.calTotalPoint(...statesOf(settle));
    // The total carries no sign of its own here. A loss of 25 reads "-25" and a loss of 0 reads
    // "0" instead of "-0", while a win of 0 reads "+0".
    const loss = points > 0 ? `-${points}` : '0';
    this.pointChangeTxt.string = say('settle_points', won ? `+${points}` : loss);
  }

  override destroying(): void {
    this.replay.destroy();
  }

  /**
   * Called from `initUI` once the replay is initialised, so an implementation may draw through
   * `replay` but must not count on the points text being set.
   */
  protected abstract showRank(settle: PlayerRankSettle): void;
}

export abstract class RelatedSettlementRankMatch extends bindingOf(popUp, RankScreen<GameResultNotifyResp>) {}
export abstract class RelatedSettlementRankMatchPage extends bindingOf(page, RankScreen<PageParams>) {}
