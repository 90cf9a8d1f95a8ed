/*
 * Holds the four seats and finds the one that belongs to a camp. Seats are fixed to corners while
 * camps turn with the board, so lookups go through playerOf, which applies the stored rotation. On
 * top of that it passes the turn round and plays coin payments between seats.
 */
import { embed, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { type CoinStream, flyCoins, timePayment } from '../../board/coinFlight';
import { componentAt } from '../../board/nodeAt';
import { RotationOfCamp } from '../../rules/geometry';
import { CAMPS, CampIndex } from '../../rules/LudoDefine';
import type { PlayerData } from '../channel/EventDefine';
import { LudoPlayerItemReflex } from './LudoPlayerItemReflex';

const [X, Y] = [280, 458];

/** Clockwise from the bottom left, each beside its yard. */
const layout = prefab(
  'LofPlayerView',
  {},
  embed('seatPlayer0', LudoPlayerItemReflex, { x: -X, y: -Y }),
  embed('seatPlayer1', LudoPlayerItemReflex, { x: -X, y: Y }),
  embed('seatPlayer2', LudoPlayerItemReflex, { x: X, y: Y }),
  embed('seatPlayer3', LudoPlayerItemReflex, { x: X, y: -Y }),
);

export class RelatedLofPlayerView extends bindingOf(layout) {}

/** The four seats of an offline match, by camp. */
export class LofPlayerViewReflex extends RelatedLofPlayerView {
  /**
   * Index of the board's angle in RotationOfCamp.
   */
  private quarterTurns = 0;

  private get players(): LudoPlayerItemReflex[] {
    return CAMPS.map((camp) => this.playerOf(camp));
  }

  playerOf(camp: CampIndex): LudoPlayerItemReflex {
    // With the board turned by one quarter, camp 0 gets seat (0 - 1 + 4) % 4 = 3. Max is added
    // because the remainder of a negative number would be negative and name no seat.
    const seat = (camp - this.quarterTurns + CampIndex.Max) % CampIndex.Max;
    return componentAt(this.node, `seatPlayer${seat}`, LudoPlayerItemReflex);
  }

  walk(visit: (seat: LudoPlayerItemReflex) => void): void {
    for (const seat of this.players) visit(seat);
  }

  /**
   * Asks in camp order and gives the first seat with a move, or undefined when nobody has one.
   */
  seatWithMoves(): LudoPlayerItemReflex | undefined {
    return this.players.find((seat) => seat.movable());
  }

  reset(): void {
    this.walk((seat) => seat.reset());
  }

  /**
   * The seat is picked with the rotation in force now. Rotate first: a later change remaps the
   * camps but does not move what a seat already shows.
   */
  init(info: PlayerData): void {
    this.playerOf(info.camp).init(info);
  }

  /** Follows the board's angle. Anything but a whole quarter turn is ignored. */
  rotate(angle: number): void {
    if (RotationOfCamp.includes(angle)) this.quarterTurns = RotationOfCamp.indexOf(angle);
  }

  /**
   * The other three are told to leave as well, which clears their throws, moves and prompts.
   */
  turn(turn: CampIndex): void {
    for (const camp of CAMPS) {
      if (camp === turn) this.playerOf(camp).enter();
      else this.playerOf(camp).exit();
    }
  }

  /** Gives the stream's seconds, or 0 when there are no coins to show. */
  async fly(payer: CampIndex, receiver: CampIndex, stream?: CoinStream, onLaunched?: () => void): Promise<number> {
    const seconds = await flyCoins(this, this.playerOf(payer).node, this.playerOf(receiver).node, stream);
    // The callback waits out the returned seconds, and is dropped when no coins flew.
    if (seconds > 0 && onLaunched) this.scheduleOnce(onLaunched, seconds);
    return seconds;
  }

  flyCoin(
    payers: readonly (readonly [camp: CampIndex, change: number])[],
    receiver: CampIndex,
    gain: number,
  ): Promise<void> {
    const gainer = this.playerOf(receiver);
    // The streams start together, one per payer whatever the amount; the amounts appear only on
    // landing.
    const streams = payers.map(([camp]) => this.fly(camp, receiver));
    return timePayment(this, streams, {
      onArriving: () => gainer.compoundEffectCoinTransfer.inc(),
      onLanded: () => {
        gainer.compoundEffectCoinTransfer.exit(true);
        gainer.showCoinChanged(gain);
        for (const [camp, change] of payers) this.playerOf(camp).showCoinChanged(change);
      },
    });
  }
}
