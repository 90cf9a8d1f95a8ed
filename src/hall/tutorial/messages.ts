/** The server's part in the scripted match: each function sends what the dispatcher would make of a real push. */
import { say } from '@/framework/language/say';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import type {
  Chess,
  ChessMoveType,
  Color,
  GameResultNotifyResp,
  GameStatus,
  PlayerEquipInfo,
  PlayerGameData,
  PlayerRoundStatus,
} from '@/model/wire/ludo';
import { TUTORIAL } from '@/ui/guides/tutorialCast';

const { Game, Room } = Notices;
const { battleId, userIdPlayer, userIdGuider } = TUTORIAL;

/**
 * An area and a cell within it. The script uses cells 13 to 16 for nests and -6 for the finish.
 */
export type Place = readonly [area: Color, gridIndex: number];
/** Where each piece stands, by its id. */
export type Board = Readonly<Record<number, Place>>;
/** For each piece that may move, the cell of the red area that each die leads to. */
export type Moves = Readonly<Record<number, readonly (readonly [die: number, gridIndex: number])[]>>;

/**
 * `as const` keeps `'SUCC'` a literal type, where a plain object would widen it to `string`.
 */
const OK = { respCode: { errCode: 'SUCC' } } as const;
/**
 * Spread into messages, so that the user id and the seat number always travel together.
 */
const PLAYER = { userId: userIdPlayer, sitNo: 0 };
const GUIDER = { userId: userIdGuider, sitNo: 2 };
/**
 * Used by the seats, by every throw and, for the limit, by `gameConf`. No scripted throw spends
 * any, so the count left stays at 8.
 */
const RETHROWS = { leftReThrowDiceNum: 8, reThrowPrice: 3 };
const FREE_CHATS = 5;
/**
 * Piece ids from here up are yellow and those below are red: 302 is yellow, 104 is red.
 */
const FIRST_YELLOW_PIECE = 301;

const OUTFIT = { frameEquip: 102000, chessEquip: 105000, diceEquip: 103000 };
const EQUIPMENT: PlayerEquipInfo[] = [
  { ...PLAYER, ...OUTFIT, avatarEquip: 0, chessboardEquip: TUTORIAL.chessboardEquip },
  { ...GUIDER, ...OUTFIT, avatarEquip: TUTORIAL.enemyAvatar, chessboardEquip: 104000 },
];

/**
 * What both seats have in common; the id, seat number and nickname are spread or set over it for
 * each.
 */
const FRESH_SEAT: PlayerGameData = {
  ...RETHROWS,
  avatar: '',
  curGift: '100000',
  exp: 0,
  expAdd: 0,
  finished: false,
  imStatus: 0,
  isLeft: false,
  leftTime: 0,
  leftType: 'NONE',
  rank: -1,
  reThrowedDiceNum: 0,
  sysTrusted: false,
};

/**
 * The colour comes from the id and not from the area, as a piece may stand on another colour's
 * cells. `{ 301: ['RED', 3] }` gives piece 301 with `playerColor` YELLOW, `boardArea` RED and
 * `gridIndex` 3. Object keys are strings, hence the `Number`.
 */
function piecesOf(board: Board): { chess: Chess[] } {
  const chess = Object.entries(board).map(([key, [boardArea, gridIndex]]): Chess => {
    const id = Number(key);
    return { id, playerColor: id < FIRST_YELLOW_PIECE ? 'RED' : 'YELLOW', boardArea, gridIndex, layer: 0 };
  });
  return { chess };
}

/**
 * The room's and the game's notices both go out, in this order and with the same body.
 */
export function enterRoom(): void {
  for (const notice of [Room.APP_ROOM_ENTER_ROOM_RESP, Game.APP_GAME_ENTER_ROOM_RESP]) {
    Apps.facade.sendNotification(notice, { ...OK, battleId, gameMode: 'M_QUICK' });
  }
}

/**
 * The rethrow limit and the free chats come from the constants that the seats and the room data
 * also use, so a change there keeps the messages in agreement.
 */
export function gameConf(): void {
  Apps.facade.sendNotification(Game.APP_GAME_CONF_RESP, {
    ...OK,
    throwCostTime: 10,
    reThrowCostTime: 2,
    chooseChessCostTime: 10,
    reThrowPrice: [3, 8, 13, 20, 30, 50, 50, 50],
    maxReThrowNum: RETHROWS.leftReThrowDiceNum,
    imUnlockPrice: 10,
    chatPrice: 50,
    freeChatNum: FREE_CHATS,
    settleAnimationTime: 10,
    bornAnimationTime: 0.5,
    killedAnimationTime: 0.001,
  });
}

export function gameRoomDataNotify(board: Board): void {
  // Built on each call, so that `say` gives the name in the language of the moment and each run
  // starts with new seat objects.
  const playerGameData = [
    { ...FRESH_SEAT, ...PLAYER, nickName: say('Player') },
    { ...FRESH_SEAT, ...GUIDER, nickName: 'Quilla' },
  ];
  // The equipment is cloned because it is a constant of the module: a receiver that wrote to it
  // would otherwise change the next run of the tutorial.
  Apps.facade.sendNotification(Game.APP_GAME_ROOM_DATA_NOTIFY_RESP, {
    ...OK,
    battleId,
    isPlayer: true,
    imData: { imAppId: '', imToken: '', imChannel: TUTORIAL.voiceChannel, remainingChatNum: FREE_CHATS },
    chessData: piecesOf(board),
    roomPlayerGameData: { playerGameData, playerEquipInfo: structuredClone(EQUIPMENT) },
  });
}

/** By seat. */
export function obstaclesNotify(...standing: boolean[]): void {
  // `(false, true, true, true)` takes the obstacle from seat 0, the player's, and leaves the other
  // three standing.
  Apps.facade.sendNotification(Game.APP_OBSTACLES_NOTIFY_RESP, { ...OK, obstacle: standing.map((has) => ({ has })) });
}

export function GameStatusNotify(status: GameStatus): void {
  Apps.facade.sendNotification(Game.APP_GAME_STATUS_NOTIFY_RESP, { ...OK, status });
}

/** The turn is always the player's. */
export function playerRoundStatusNotifyCustom(...statuses: PlayerRoundStatus[]): void {
  // One notice for each status, in the order given, so `('THROW_DICE_START', 'RETHROW_DICE_END')`
  // arrives as two separate messages.
  for (const playerRoundStatus of statuses) {
    Apps.facade.sendNotification(Game.APP_PLAYER_ROUND_STATUS_NOTIFY_RESP, { ...OK, ...PLAYER, playerRoundStatus });
  }
}

/**
 * Takes the whole hand and not just the newest die: after an earlier 6, a 1 is sent as `(6, 1)`.
 */
export function ThrowDiceNotify(...diceNum: number[]): void {
  const thrown = { ...PLAYER, ...RETHROWS, diceNum, isReset: false };
  Apps.facade.sendNotification(Game.APP_THROW_DICE_NOTIFY_RESP, { ...OK, ...thrown });
}

/**
 * `{ 103: [[6, 2]] }` becomes chess 103 with one item: die 6 leads to cell 2 of the red area. The
 * area is fixed, so a move that ends in another one cannot be expressed here.
 */
export function MoveableChessListNotify(moves: Moves): void {
  const moveableChess = Object.entries(moves).map(([id, options]) => ({
    chessId: Number(id),
    moveItem: options.map(([choosedNum, targetGridIndex]) => ({
      choosedNum,
      targetArea: 'RED' as const,
      targetGridIndex,
    })),
  }));
  Apps.facade.sendNotification(Game.APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP, { ...OK, moveableChess });
}

/** `diceNum` is what the player has left to move with. */
export function MoveChessNotify(
  chessId: number,
  moveType: ChessMoveType,
  from: Place,
  to: Place,
  diceNum: number[] = [],
): void {
  // The fields with a leading `s` take the place that the piece leaves, the plain ones the place
  // that it reaches.
  const [sBoardArea, sGridIndex] = from;
  const [boardArea, gridIndex] = to;
  const move = { chessId, moveType, sBoardArea, sGridIndex, boardArea, gridIndex, diceNum, time: 500 };
  // The seat is the player's even when the piece is not, as when the captured yellow one goes back
  // to its nest.
  Apps.facade.sendNotification(Game.APP_MOVE_CHESS_NOTIFY_RESP, { ...OK, ...move, sitNo: PLAYER.sitNo });
}

/**
 * Replaces no single move but states the whole board, so every piece has to be in `board`,
 * including those that stood still.
 */
export function ChessDataNotify(board: Board): void {
  Apps.facade.sendNotification(Game.APP_CHESS_DATA_NOTIFY_RESP, { ...OK, battleId, chessData: piecesOf(board) });
}

export function PlayerStatusNotify(rank: number): void {
  Apps.facade.sendNotification(Game.APP_PLAYER_STATUS_NOTIFY_RESP, { ...OK, ...PLAYER, rank, sysTrusted: false });
}

/** The result that the match would have. The script does not send it: the finish pop-up takes a result screen's place. */
export function gameResult(): GameResultNotifyResp {
  // Shared by both results; only the id, the rank and the gains differ.
  const alike = { curExp: 0, nextLevExp: 1000, frameId: OUTFIT.frameEquip, presetAvatar: 0 };
  const gamePlayerResult = [
    { ...alike, userId: userIdPlayer, rank: 1, coinAdd: 950, expAdd: 11 },
    { ...alike, userId: userIdGuider, rank: 2, coinAdd: 0, expAdd: 0 },
  ];
  return { ...OK, entranceId: TUTORIAL.entranceId, gamePlayerResult };
}
