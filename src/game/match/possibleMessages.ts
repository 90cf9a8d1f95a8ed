/** The schema allows any number for a piece, a cell or a die. The board can draw only those that exist. */
import type { BodyOf, NoticeName, Notification } from '@/framework/mvc/Notification';
import { Notices } from '@/model/Notices';
import { type Card, type Chess, Color, type MoveItem } from '@/model/wire/ludo';
import { CAMPS, DiceIndex } from '../rules/LudoDefine';
import { campOfPieceId, GRID_IDS } from '../rules/LudoHelper';

const { Game } = Notices;

/**
 * A missing number is taken as 0 in these checks and then judged like any other.
 */
const isFace = (die = 0) => die >= DiceIndex.One && die <= DiceIndex.Six;
const isPiece = (pid = 0) => CAMPS.some((camp) => camp === campOfPieceId(pid));
/**
 * The area is looked up by name among the keys of Color, and a missing one counts as RED.
 */
const isCell = (area: Color = 'RED', gid = 0) => area in Color && GRID_IDS.includes(gid);
/**
 * A missing list passes, as an empty one does, so a message is judged by the parts it carries.
 */
const all = <T>(list: readonly T[] = [], holds: (item: T) => boolean) => list.every((item) => holds(item));

const isChess = ({ id, boardArea, gridIndex }: Chess) => isPiece(id) && isCell(boardArea, gridIndex);
const isCard = ({ areaColor, gridIndex }: Card) => isCell(areaColor, gridIndex);
const isOffer = (item: MoveItem) => isFace(item.choosedNum) && isCell(item.targetArea, item.targetGridIndex);

/**
 * One entry that fails makes its whole message impossible: with 101 on cell 7 and 102 on cell 99,
 * the chess list is refused because 99 is not in GRID_IDS.
 */
const CHECKS: { readonly [N in NoticeName]?: (body: BodyOf<N>) => boolean } = {
  [Game.APP_GAME_ROOM_DATA_NOTIFY_RESP]: ({ chessData, cardData, roomPlayerGameData }) =>
    all(chessData?.chess, isChess) &&
    all(cardData?.card, isCard) &&
    all(roomPlayerGameData?.playerGameData, ({ diceNum }) => all(diceNum, isFace)),
  [Game.APP_GAME_ROOM_DATA_RESP]: ({ chessData }) => all(chessData?.chess, isChess),
  [Game.APP_CHESS_DATA_NOTIFY_RESP]: ({ chessData }) => all(chessData?.chess, isChess),
  [Game.APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP]: ({ cardData }) => all(cardData?.card, isCard),
  [Game.APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP]: isCard,
  [Game.APP_THROW_DICE_NOTIFY_RESP]: ({ diceNum }) => all(diceNum, isFace),
  [Game.APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP]: ({ predictDiceNum }) => isFace(predictDiceNum),
  // Each offer is checked along with the piece it is for, since both the die and the target cell
  // come from the message.
  [Game.APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP]: ({ moveableChess }) =>
    all(moveableChess, ({ chessId, moveItem }) => isPiece(chessId) && all(moveItem, isOffer)),
  // Both ends of the move must exist, the cell it starts from as well as the one it reaches.
  [Game.APP_MOVE_CHESS_NOTIFY_RESP]: (move) =>
    isPiece(move.chessId) &&
    isCell(move.sBoardArea, move.sGridIndex) &&
    isCell(move.boardArea, move.gridIndex) &&
    all(move.diceNum, isFace),
};

export function isPossibleMessage<N extends NoticeName>({ name, body }: Notification<N>): boolean {
  // A notice without a check counts as possible. The fallback replaces only a missing answer, so a
  // false from a check stands. A new notice that carries pieces, cells or dice needs its own entry
  // above to be held to these rules.
  return CHECKS[name]?.(body) ?? true;
}
