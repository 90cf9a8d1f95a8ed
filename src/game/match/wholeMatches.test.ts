/*
 * Plays whole matches through real taps, each with a fixed seed, seating and network delay, and
 * compares what the screen draws with what the referee holds. Spies record the moves reported and
 * drawn, while a listener compares the two boards whenever the turn changes.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { GameMatchingMode } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { startSignedIn } from '@/startup/testing/launchClient';
import { MoveFeed } from './board/MoveFeed';
import { legOf } from './board/moveRecords';
import { PieceMotion } from './board/PieceMotion';
import { HeadlessPlayer } from './testing/HeadlessPlayer';
import { drawnBoard, theGame } from './testing/matchScreen';

afterEach(() => void vi.restoreAllMocks());

describe('a seeded match against the stand-in', () => {
  it.each([
    { name: 'Classic for two', entranceId: 10006, seats: [2, 0], latencyMs: 0, seed: 1 },
    { name: 'Blitz for four', entranceId: 11001, seats: [1, 2, 3, 0], latencyMs: 150, seed: 2 },
    { name: 'Magic', entranceId: 12001, seats: [3, 1], latencyMs: 40, seed: 3 },
    { name: 'Gold Rush for two', entranceId: 62001, seats: [0, 2], latencyMs: 150, seed: 4 },
    { name: 'Gold Rush for four', entranceId: 61001, seats: [3, 0, 1, 2], latencyMs: 0, seed: 5 },
  ])(
    '$name: every move is drawn once, and the board is the referee’s after every turn',
    async ({ entranceId, seats, latencyMs, seed }) => {
      const session = await startSignedIn({ account: { coin: 45_000, level: 10 } });
      session.network.latencyMs = latencyMs;
      session.controls.seed(seed);
      // Both prototypes are spied on before the match screen opens, so that the first moves are
      // recorded too. The real methods still run.
      const drawn = vi.spyOn(PieceMotion.prototype, 'showPieceMoveAnim');
      const reported = vi.spyOn(MoveFeed.prototype, 'moveChess');
      const player = new HeadlessPlayer(session);
      await player.sitDown(entranceId, { seats, quiet: true });

      const { chessboard, player: table } = theGame();
      const redrawn = vi.spyOn(chessboard, 'renderChessPiece');
      let turns = 0;
      table.node.on('changePlayerTurn', () => {
        turns++;
        expect(drawnBoard()).toEqual(player.truth?.chessMap);
      });
      let predicted = 0;
      // Bound before the spy replaces it; otherwise the replacement would call itself.
      const forward = chessboard.moves.nextForward.bind(chessboard.moves);
      vi.spyOn(chessboard.moves, 'nextForward').mockImplementation(() => {
        const before = chessboard.moves.actions.unconfirmed.length;
        forward();
        // A step counts as predicted when it leaves more unconfirmed actions than it found, say
        // one where there were none.
        if (chessboard.moves.actions.unconfirmed.length > before) predicted++;
      });
      await player.playToTheEnd();

      // Comparing the ordered lists catches a move that is skipped, drawn twice or drawn out of
      // turn.
      expect(drawn.mock.calls.map(([leg]) => leg)).toEqual(reported.mock.calls.map(([record]) => legOf(record)));
      expect(predicted).toBeGreaterThanOrEqual(session.controls.messages(MsgId.ChooseChess).length);
      expect(session.controls.messages(MsgId.CancelTrust)).toEqual([]);
      // Without this, a turn listener that never ran would let the board comparison pass
      // unnoticed.
      expect(turns).toBeGreaterThan(10);
      // Only a Gold Rush's replacement pieces come by a redraw.
      if (ModelLocator.gameMode !== GameMatchingMode.GOLD_RUSH) expect(redrawn).not.toHaveBeenCalled();
      expect(veltro.gui.has(UIID.SettlementDialog)).toBe(true);
    },
    180_000,
  );
});
