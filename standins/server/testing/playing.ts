import type { ManualClock } from '@/engine/testing/ManualClock';
import { Color, MsgId } from '@/model/wire/ludo';
import type { TestPlayer } from './TestPlayer';

const TICK_MS = 100;
const LONGEST_MATCH_MS = 3 * 60 * 60 * 1000;

/** Moves the clock until something holds. */
export function advanceUntil(clock: ManualClock, holds: () => unknown): void {
  for (let waited = 0; !holds(); waited += TICK_MS) {
    if (waited > LONGEST_MATCH_MS) throw new Error(`Still waiting for ${holds}`);
    clock.advance(TICK_MS);
  }
}

/** Searches together, and enters the match that is found. */
export function sitDown(clock: ManualClock, entranceId: number, ...players: TestPlayer[]): string {
  for (const player of players) {
    player.inbox = [];
    player.call('/game/match', { entranceId });
  }
  advanceUntil(clock, () => players.every((player) => player.last(MsgId.MatchMsgNotify)));
  const battleId = players[0]?.last(MsgId.MatchMsgNotify)?.battleId ?? '';
  for (const player of players) player.send(MsgId.EnterRoom, { battleId });
  return battleId;
}

/** The player's own turn status, when that is the latest. */
export function ownStatus(player: TestPlayer) {
  const status = player.last(MsgId.PlayerRoundStatusNotify);
  return status?.userId === player.userId ? status.playerRoundStatus : undefined;
}

/** Throws, or takes the recommended move, if it is the player's turn to. */
function takeTurn(player: TestPlayer, battleId: string): void {
  const status = ownStatus(player);
  if (status === 'THROW_DICE_START') player.send(MsgId.ThrowDice, { battleId });
  if (status !== 'CHOSSE_CHESS_START') return;
  const [piece] = player.last(MsgId.MoveableChessListNotify)?.moveableChess ?? [];
  const { choosedNum, targetArea = 'RED', targetGridIndex } = piece?.moveItem?.[0] ?? {};
  player.send(MsgId.ChooseChess, {
    battleId,
    choosedChessId: piece?.chessId,
    choosedNum,
    targetArea: Color[targetArea],
    targetGridIndex,
  });
}

/** Plays on until something holds; by default, until each has a result. */
export function playUntil(clock: ManualClock, battleId: string, players: TestPlayer[], holds?: () => unknown): void {
  advanceUntil(clock, () => {
    if (holds ? holds() : players.every((player) => player.last(MsgId.GameResultNotify))) return true;
    for (const player of players) takeTurn(player, battleId);
    return false;
  });
}
