import type { Button, Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { LeaderboardList } from '@/net/api/ranked';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { bindingOf } from '@/ui/view/bindingOf';
import type { BoardId } from '../boardArt';
import { fillSeats } from '../seats/RankBestSeatReflex';
import { charmCard, ladderCard, richCard, rookieCard } from './cards.layout';

interface CardParams {
  rankData: LeaderboardList;
}

/** A board's first three of the last period. A tap opens the board. */
export abstract class BoardCard extends BaseReflection<CardParams> {
  cfg?: CardParams;

  protected abstract get face(): { board: BoardId; button: Button; seats: Node };

  override initUI(params: CardParams): void {
    // A fresh answer may have come before the card's start.
    this.updateInfo(this.cfg ?? params);
  }

  override initEvent(on: boolean): void {
    const { board, button } = this.face;
    this.wireTap(on, button, () => this.cfg && veltro.gui.open(UIID.RankView, { leaderboardId: board }));
  }

  updateInfo(params: CardParams): void {
    this.cfg = params;
    fillSeats(this.face.seats, params.rankData.leaderboards ?? [], false);
  }
}

const RelatedRankRich = bindingOf(richCard, BoardCard);
const RelatedRankCharm = bindingOf(charmCard, BoardCard);
const RelatedRankRookie = bindingOf(rookieCard, BoardCard);
const RelatedRankRankMatch = bindingOf(ladderCard, BoardCard);

export class RankRichReflex extends RelatedRankRich {
  protected override get face() {
    return { board: 'rich', button: this.rankBillionaireBtn, seats: this.bestSeatNodes1 } as const;
  }
}

export class RankCharmReflex extends RelatedRankCharm {
  protected override get face() {
    return { board: 'charm', button: this.rankLuxuryBtn, seats: this.bestSeatNodes2 } as const;
  }
}

export class RankRookieReflex extends RelatedRankRookie {
  protected override get face() {
    return { board: 'rookie', button: this.rankRookieBtn, seats: this.bestSeatNodes3 } as const;
  }
}

export class RankRankMatchReflex extends RelatedRankRankMatch {
  protected override get face() {
    return { board: 'rank', button: this.rankRankMatchBtn, seats: this.bestSeatNodes4 } as const;
  }
}
