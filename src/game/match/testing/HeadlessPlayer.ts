import type { MatchPlan } from '@standins/server/match/plan';
import { clock, type Node } from '@/engine';
import { run, runUntil, tap } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import type { Session } from '@/startup/testing/launchClient';
import type { LudoViewParams } from '../LudoView.layout';
import { shownGame, theGame } from './matchScreen';

const GLANCE_SECONDS = 0.1;
const LONGEST_MATCH_SECONDS = 2 * 60 * 60;

/**
 * Plays online matches against the stand-in by real taps, knowing only what the screen shows:
 *
 *     const player = new HeadlessPlayer(await startSignedIn());
 *     await player.sitDown(10001, QUICK_WIN);
 *     await player.playToTheEnd();
 */
export class HeadlessPlayer {
  private lastBoardTap = Number.NEGATIVE_INFINITY;

  constructor(readonly session: Session) {}

  /** The player's latest match, as the referee holds it. */
  get truth() {
    return this.session.controls.match(this.session.userId);
  }

  /** Opens the match screen and asks for a table, as mode selection does. */
  async search(entranceId: number, params: LudoViewParams = {}): Promise<void> {
    const { userId, gameId } = Object.assign(ModelLocator, { entranceId: String(entranceId), matchingMode: true });
    veltro.gui.open(UIID.Ludo, { startMatchingTime: clock.uptime(), ...params });
    veltro.http.post(Routing.apis.Matching, () => {}, { userId, gameId, entranceId });
    await runUntil(shownGame);
  }

  /** Searches, and waits until the pieces are on the board. */
  async sitDown(entranceId: number, plan: MatchPlan = { quiet: true }, params?: LudoViewParams): Promise<void> {
    this.session.controls.planMatch(plan);
    await this.search(entranceId, params);
    await runUntil(() => theGame().chessboard.camps.pieceNum > 0);
  }

  /** Waits until the referee asks this of the player, and the screen has heard. */
  async awaitPhase(phase: 'THROW_DICE' | 'RETHROW_DICE' | 'CHOSSE_CHESS'): Promise<void> {
    const isDue = () => this.truth?.prompt?.userId === this.session.userId && this.truth.prompt.phase === phase;
    await runUntil(isDue, 60);
    await run(0.2 + this.session.network.latencyMs / 1000);
  }

  /** Taps a piece, as soon as the board takes another tap. */
  async tapPiece(pid: number): Promise<void> {
    await runUntil(() => this.mayTapBoard);
    const piece = theGame().chessboard.camps.pieceOf(pid);
    if (!piece) throw new Error(`Piece ${pid} is not on the board`);
    this.tapBoard(piece.node);
  }

  /** Makes the one tap that is due, if any: out of AUTO, the die, the advised piece, its first die. */
  act(): void {
    const game = shownGame();
    if (!game) return;
    const { player, chessboard } = game;
    const [advised = 0] = chessboard.choice.canChooseDiceList.keys();
    const piece = chessboard.camps.pieceOf(advised);
    const due = [player.markBtn.node, ...player.prompt.buttons, ...chessboard.chooseDiceList.children];
    const button = due.find((node) => node.activeInHierarchy);
    // A card's pop-up is closed by a tap outside it.
    if (veltro.gui.has(UIID.RoundEvent) || veltro.gui.has(UIID.RoundEventCard)) tap({ x: 710, y: 10 });
    else if (button) tap(button);
    else if (piece?.interactable && this.mayTapBoard) this.tapBoard(piece.node);
  }

  async playUntil(done: () => unknown, seconds = LONGEST_MATCH_SECONDS): Promise<void> {
    for (let played = 0; !done(); played += GLANCE_SECONDS) {
      if (played > seconds) throw new Error(`Still playing after ${seconds} s, waiting for: ${done}`);
      this.act();
      await run(GLANCE_SECONDS);
    }
  }

  /** Plays until the referee has given the result, and lets it reach the screen. */
  async playToTheEnd(): Promise<void> {
    await this.playUntil(() => this.truth?.result);
    await run(0.5 + this.session.network.latencyMs / 1000);
  }

  private get mayTapBoard(): boolean {
    return clock.uptime() - this.lastBoardTap > Exceptionals.TOUCH_BOARD_INTERVAL;
  }

  private tapBoard(node: Node): void {
    this.lastBoardTap = clock.uptime();
    tap(node);
  }
}
