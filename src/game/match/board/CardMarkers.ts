/*
 * Keeps one small card node per cell and a map of the same cards, both keyed by the name that
 * cellNameOf gives, so that a landing piece can be matched to its card. Creating, removing and
 * refreshing change nodes and map together. A trigger takes the marker away first and then opens
 * the card's window.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { Card } from '@/model/wire/ludo';
import { addView } from '@/ui/view/addView';
import type { Grid } from '../../rules/LudoDefine';
import { RoundEventCardLitReflex } from '../cards/eventCards';
import { cellNameOf } from '../cards/LudoRoundEventMgr';
import { getServerColor } from '../seating';
import type { ChessboardViewReflex } from './ChessboardViewReflex';

/** The small event cards that lie on the cells. */
export class CardMarkers {
  private readonly cards = new Map<string, Card>();

  constructor(private readonly board: ChessboardViewReflex) {}

  handleRoundEventCreate(card: Card): void {
    // Replaces whatever lies there: a second card for the same cell leaves one entry, not two.
    this.handleRoundEventRemove(card);
    const { node } = addView(this.board.roundEvents, RoundEventCardLitReflex, card);
    node.name = cellNameOf(card);
    node.position = this.board.stepOf(card.areaColor, card.gridIndex).coord;
    this.cards.set(node.name, card);
  }

  handleRoundEventRemove(card: Card): void {
    this.board.roundEvents.child(cellNameOf(card))?.destroy();
    this.cards.delete(cellNameOf(card));
  }

  handleRoundEventRefresh(): void {
    this.board.roundEvents.destroyAllChildren();
    this.cards.clear();
  }

  handleRoundEventTriggered(card: Card): void {
    this.handleRoundEventRemove(card);
    veltro.gui.open(UIID.RoundEventCard, card);
  }

  /** Turns a card over as a piece lands on it, without waiting for the server to say so. */
  checkRoundEventTriggered({ camp, gid }: Grid): void {
    // The keys use server colours, so the camp is converted first; a cell without a card finds
    // nothing and opens nothing.
    const card = this.cards.get(cellNameOf({ areaColor: getServerColor(camp), gridIndex: gid }));
    if (card) this.handleRoundEventTriggered(card);
  }
}
