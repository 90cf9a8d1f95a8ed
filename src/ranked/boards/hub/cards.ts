import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { LeaderboardList } from '@/net/api/ranked';
import { partOf } from '@/ui/nodes/partOf';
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

  /** The names of its button, and of the seats that lie on that. */
  protected abstract readonly face: { board: BoardId; button: string; seats: string };

  override initUI(params: CardParams): void {
    // A fresh answer may have come before the card's start.
    this.updateInfo(this.cfg ?? params);
  }

  override initEvent(on: boolean): void {
    const { board, button } = this.face;
    this.wireTap(
      on,
      partOf(this.node, button),
      () => this.cfg && veltro.gui.open(UIID.RankView, { leaderboardId: board }),
    );
  }

  updateInfo(params: CardParams): void {
    this.cfg = params;
    const { button, seats } = this.face;
    fillSeats(partOf(this.node, `${button}/${seats}`), params.rankData.leaderboards ?? [], false);
  }
}

export class RankRichReflex extends bindingOf(richCard, BoardCard) {
  protected readonly face = { board: 'rich', button: 'rankBillionaireBtn', seats: 'bestSeatNodes1' } as const;
}

export class RankCharmReflex extends bindingOf(charmCard, BoardCard) {
  protected readonly face = { board: 'charm', button: 'rankLuxuryBtn', seats: 'bestSeatNodes2' } as const;
}

export class RankRookieReflex extends bindingOf(rookieCard, BoardCard) {
  protected readonly face = { board: 'rookie', button: 'rankRookieBtn', seats: 'bestSeatNodes3' } as const;
}

export class RankRankMatchReflex extends bindingOf(ladderCard, BoardCard) {
  protected readonly face = { board: 'rank', button: 'rankRankMatchBtn', seats: 'bestSeatNodes4' } as const;
}
