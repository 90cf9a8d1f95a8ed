/** A match's state as the records that describe it to a client. */
import { CAMPS, type CampIndex } from '@/game/rules/LudoDefine';
import { campOfPieceId, ofCamp } from '@/game/rules/LudoHelper';
import type { PieceLeg } from '@/game/rules/legs';
import type { MoveInfo } from '@/game/rules/MoveResult';
import { WIRE_COLORS } from '@/game/rules/online';
import type {
  CardData,
  ChessData,
  GameRoomDataNotifyResp,
  MoveableChess,
  MoveChessNotifyResp,
  ObstaclesNotifyResp,
  PlayerEquipInfo,
  PlayerGameData,
  RoomPlayerGameData,
} from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import type { Board } from './Board';
import type { GoldRush } from './GoldRush';
import type { Match } from './Match';
import type { Seat } from './Seat';

/**
 * Records name a camp by its colour from WIRE_COLORS, so a raw camp number must never go straight
 * into a colour or area field.
 */
export const colorOf = (camp: CampIndex) => ofCamp(WIRE_COLORS, camp);

export function chessDataOf(board: Board): ChessData {
  const chess = board.pieces().map((id) => {
    // The owner's colour comes from the piece id and the area from the cell it stands on, so the
    // two differ once a piece is on another camp's cells.
    const { camp, gid } = board.cellOf(id);
    return { id, playerColor: colorOf(campOfPieceId(id)), boardArea: colorOf(camp), gridIndex: gid };
  });
  return { chess };
}

/**
 * One leg makes one record: the fields with an s prefix are where it begins, the others where it
 * ends. The dice number is read from the seat at the moment of the call, so build the record
 * before the seat's dice change.
 */
export const moveRecordOf = ({ sitNo, dice }: Seat, { type, pid, from, to }: PieceLeg): MoveChessNotifyResp => ({
  sitNo,
  chessId: pid,
  diceNum: dice,
  moveType: type,
  sBoardArea: colorOf(from.camp),
  sGridIndex: from.gid,
  boardArea: colorOf(to.camp),
  gridIndex: to.gid,
});

/**
 * An entry does not name its camp; its place in the list does, so the order of CAMPS must be kept.
 * If only the second camp is barred, only the second entry is true.
 */
export const obstaclesOf = (board: Board): ObstaclesNotifyResp => ({
  obstacle: CAMPS.map((camp) => ({ has: board.obstacles.has(camp) })),
});

export const cardDataOf = ({ cards }: Match): CardData => ({
  card: cards.map(({ eventId, cell, value }) => ({
    eventId,
    areaColor: colorOf(cell.camp),
    gridIndex: cell.gid,
    eventVariableValue: value,
  })),
});

/** Keeps the order of the moves, so that the best one comes first. */
export function moveableChessOf(moves: readonly MoveInfo[]): MoveableChess[] {
  // A Set keeps the order in which piece ids first appear. Moves for pieces 7, 3 and 7 again give
  // two entries: 7 with both its moves, then 3 with one.
  return [...new Set(moves.map(({ pid }) => pid))].map((chessId) => ({
    chessId,
    moveItem: moves
      .filter(({ pid }) => pid === chessId)
      .map((move) => ({ choosedNum: move.diceNum, targetArea: colorOf(move.endCamp), targetGridIndex: move.endGrid })),
  }));
}

export function equipInfoOf({ userId, equipment }: Account, sitNo: number): PlayerEquipInfo {
  const { avatar, frame, token, board, dice } = equipment;
  return {
    userId,
    sitNo,
    avatarEquip: avatar,
    frameEquip: frame,
    chessEquip: token,
    chessboardEquip: board,
    diceEquip: dice,
  };
}

/**
 * Without a Gold Rush the spread adds nothing, so the coin, elimination and bankruptcy fields are
 * absent rather than zero or false.
 */
function gameDataOf(seat: Seat, goldRush: GoldRush | undefined): PlayerGameData {
  const { account, userId, sitNo, rank, reThrowPrice, trustedRounds } = seat;
  return {
    userId,
    sitNo,
    rank,
    reThrowPrice,
    trustedRounds,
    nickName: account.nickname,
    avatar: account.avatar,
    curGift: seat.gift,
    imStatus: seat.voice,
    sysTrusted: seat.trusted,
    leftReThrowDiceNum: seat.reThrowsLeft,
    diceNum: seat.dice,
    isLeft: seat.left,
    ...(goldRush && { coinCache: goldRush.poolOf(seat), eliminated: seat.eliminated, bankruptcy: seat.bankrupt }),
  };
}

/**
 * Both lists follow the order of the seats, so the same index means the same player in each.
 */
export const playersOf = ({ seats, goldRush }: Match): RoomPlayerGameData => ({
  playerGameData: seats.map((seat) => gameDataOf(seat, goldRush)),
  playerEquipInfo: seats.map(({ account, sitNo }) => equipInfoOf(account, sitNo)),
});

/** No voice service stands behind these. */
export const voiceServiceOf = (roomId: string) => ({ imToken: 'stand-in', imAppId: 'stand-in', imChannel: roomId });

/**
 * Only the count of free chats depends on the viewer; the rest describes the match alike for
 * everyone. With no cards on the board, cardData is undefined rather than an empty list.
 */
export function roomDataOf(match: Match, viewer: Seat): GameRoomDataNotifyResp {
  return {
    battleId: match.battleId,
    ownerId: match.ownerId,
    isPlayer: true,
    gameStartTime: match.startTime,
    imData: { ...voiceServiceOf(match.roomId), remainingChatNum: viewer.freeChats },
    roomPlayerGameData: playersOf(match),
    chessData: chessDataOf(match.board),
    cardData: match.cards.length > 0 ? cardDataOf(match) : undefined,
  };
}
