/*
 * Starts a match at a chosen position for stories and tests. It enters through the agent as a
 * screen would, then moves pieces straight on the referee's board; pieces without a position stay
 * where the mode put them.
 */
import { type ChessMap, gridOfPiece } from '../rules/chessMap';
import { type GameMode, type PlayMode, RobotType, SEATS } from '../rules/LudoDefine';
import { LudoAgent } from './client/LudoAgent';
import { LudoServer } from './server/LudoServer';

/** Opens the room on a match in progress. */
export function enterMatch(
  mode: GameMode,
  seating: PlayMode,
  positions: ChessMap = {},
  robotTypes?: RobotType[],
): void {
  const agent = LudoAgent.inst;
  agent.init();
  agent.requestEnterRoom(mode, seating, robotTypes ?? SEATS[seating].map(() => RobotType.Player));
  const { board } = LudoServer.inst;
  if (!board) throw new Error('The server refused the room');
  for (const pid of Object.keys(positions).map(Number)) {
    const { camp, gid } = gridOfPiece(positions, pid);
    board.findPiece(pid)?.enterGrid(board.gridOf(camp, gid));
  }
  // Those moves sent no notifications, so the mirror has to be copied from the referee afterwards.
  agent.impl?.sync(board.dataOf());
}
