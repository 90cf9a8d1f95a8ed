/*
 * Makes the hub's four cards out of one shared class. A board's id picks its entry in `FACES`,
 * which names the button to wire and the seats to fill. The hub creates a card with its first
 * answer and hands later ones to `updateInfo`, so the same node is refilled; a tap leads on to the
 * board's own screen.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { LeaderboardList } from '@/net/api/ranked';
import { partOf } from '@/ui/nodes/partOf';
import { BaseReflection } from '@/ui/view/BaseReflection';
import { bindingOf } from '@/ui/view/bindingOf';
import type { BoardId } from '../boardArt';
import { fillSeats } from '../seats/RankBestSeatReflex';
import { cardLayout, FACES } from './cards.layout';

interface CardParams {
  rankData: LeaderboardList;
}

/** A board's first three of the last period. A tap opens the board. */
export abstract class BoardCard extends BaseReflection<CardParams> {
  cfg?: CardParams;

  abstract readonly board: BoardId;

  override initUI(params: CardParams): void {
    // A fresh answer may have come before the card's start.
    this.updateInfo(this.cfg ?? params);
  }

  override initEvent(on: boolean): void {
    const open = () => this.cfg && veltro.gui.open(UIID.RankView, { leaderboardId: this.board });
    this.wireTap(on, partOf(this.node, FACES[this.board].button), open);
  }

  /**
   * Keeps the params before drawing, since `initUI` prefers them to those the card was created
   * with. A board without entries is passed on as an empty list, which empties its seats.
   */
  updateInfo(params: CardParams): void {
    this.cfg = params;
    const { button, seats } = FACES[this.board];
    fillSeats(partOf(this.node, `${button}/${seats}`), params.rankData.leaderboards ?? [], false);
  }
}

/**
 * Each call lays out and binds a class of its own, so the four cards share behaviour but no nodes.
 */
const cardOf = (name: string, board: BoardId) =>
  class extends bindingOf(cardLayout(name, board), BoardCard) {
    readonly board = board;
  };

export class RankRichReflex extends cardOf('RankRich', 'rich') {}
export class RankCharmReflex extends cardOf('RankCharm', 'charm') {}
export class RankRookieReflex extends cardOf('RankRookie', 'rookie') {}
export class RankRankMatchReflex extends cardOf('RankRankMatch', 'rank') {}
