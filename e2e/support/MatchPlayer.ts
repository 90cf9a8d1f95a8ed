import type { MatchPlan } from '@standins/server/match/plan';
import { MsgId } from '@/model/wire/ludo';
import { expect, type Game, type SignInOptions } from './Game';

/** On a busy machine a reload can outlast a real turn, and the referee would then play it. */
const PATIENT_TURN_SECONDS = 180;
const OFTEN = { intervals: [60] };

/** A signed-in player who plays online matches with the mouse. */
export class MatchPlayer {
  constructor(
    readonly game: Game,
    readonly userId: string,
  ) {}

  static async signIn(game: Game, options: SignInOptions = {}): Promise<MatchPlayer> {
    return new MatchPlayer(game, await game.signIn({ account: { coin: 20_000, diamond: 50, level: 6 }, ...options }));
  }

  /** The player's latest match, as the referee holds it. */
  truth() {
    return this.game.server.controls.match(this.userId);
  }

  async search(pid: number, plan?: MatchPlan): Promise<void> {
    if (plan) await this.game.server.controls.planMatch({ quiet: true, turnSeconds: PATIENT_TURN_SECONDS, ...plan });
    await this.game.askForTable(pid);
    await this.game.expectOpen('Ludo');
  }

  /** Waits for the list with which a Magic match opens, and taps beside it until it goes. */
  async dismissEventCards(): Promise<void> {
    const { game } = this;
    await game.expectOpen('RoundEvent');
    await expect
      .poll(async () => {
        await game.page.mouse.click(355, 635);
        return game.screens();
      })
      .not.toContain('RoundEvent');
  }

  /** Taps the die once, and waits until the referee has the throw. */
  async throwDie(): Promise<void> {
    const throws = async () => {
      const heard = await this.game.server.controls.messages(MsgId.ThrowDice);
      return heard.filter(({ userId }) => userId === this.userId).length;
    };
    const before = await throws();
    await this.game.tap('throwBtn');
    await expect.poll(throws, OFTEN).toBe(before + 1);
  }

  /** Waits until it may be moved, and taps it once: a second tap could already answer the next choice. */
  async tapPiece(pid: number): Promise<void> {
    await this.game.tap(`PieceItem_${pid}/EffectHalo`, 'chessboardLayer');
  }

  /** Waits until the referee and the screen both have a piece on this cell, such as "0_2". */
  async expectPieceAt(pid: number, cell: string): Promise<void> {
    await expect.poll(async () => (await this.truth())?.chessMap[pid]).toBe(cell);
    const [camp, gid] = cell.split('_');
    const gap = async () => {
      const [piece, place] = await Promise.all(
        [`PieceItem_${pid}`, `camp_${camp}/step-${gid}`].map((path) => this.game.find(path)),
      );
      return piece && place ? Math.hypot(piece.x - place.x, piece.y - place.y) : Number.POSITIVE_INFINITY;
    };
    await expect.poll(gap, OFTEN).toBeLessThan(8);
  }

  /** Whether a piece is drawn in the bottom left quarter of the window, where the player's own yard lies. */
  async isInOwnCorner(pid: number): Promise<boolean> {
    const { x, y } = await this.game.reach(`PieceItem_${pid}`);
    const { width = 0, height = 0 } = this.game.page.viewportSize() ?? {};
    return x < width / 2 && y > height / 2;
  }
}
