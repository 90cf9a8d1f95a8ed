/** The offline protocol: the names that travel on the channel, and what each carries. */
import type { CampIndex, GameMode, Grid, PlayMode, RobotType, TeamIndex } from '../../rules/LudoDefine';
import type { MoveInfo } from '../../rules/MoveResult';
import type { MoveList } from '../../rules/robot';

/**
 * Makes an object in which each key is its own value: namesOf('A', 'B') gives { A: 'A', B: 'B' }.
 * The const type parameter keeps the names literal, and the cast restores them, since
 * Object.fromEntries types its keys only as string.
 */
const namesOf = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [N in Name]: N };

const ROOM = ['EnterRoom', 'GameStart', 'QuitGame'] as const;
const PLAY = ['PlayerTurn', 'ThrowDice', 'MovePiece', 'GameOver'] as const;
const GOLD_RUSH = ['CompoundCoin', 'CompoundTempRate', 'CompoundSharedRate', 'CompoundPieceCount'] as const;

/**
 * ThrowDice and MovePiece travel both ways under one name. The request says what a camp wants to
 * do, and the notification carries the turn state that results.
 */
export const C2S = namesOf(...ROOM, 'ThrowDice', 'MovePiece');
export const S2C = namesOf(...ROOM, ...PLAY, ...GOLD_RUSH);
export const UIEvent = namesOf('ChangeView', 'ChooseDice', 'BuildBoard', 'ShowBoardTip', ...PLAY, ...GOLD_RUSH);

export interface PlayerData {
  camp: CampIndex;
  team: TeamIndex;
  roomOwner: boolean;
  robotType: RobotType;
  nickname: string;
  compoundBet?: number;
  compoundCoin?: number;
  compoundFund?: number;
  compoundTempRate?: number;
  compoundBrokenCount?: number;
}

export interface CampData {
  camp: CampIndex;
  team: TeamIndex;
  player: PlayerData;
  obstacle: boolean;
  pieces: Record<number, { pid: number; grid: Grid }>;
}

export interface BoardData {
  camps: Record<number, CampData>;
  compoundSharedRate?: number;
  compoundPieceCount: number;
  compoundPieceMax: number;
}

/** Where a camp's turn stands after a throw or a move. */
export interface TurnState {
  camp: CampIndex;
  diceList: number[];
  throws: number;
  moveList: MoveList;
}

/**
 * Joins what the move did with the turn state after it, so one message serves both the animation
 * and the next choice.
 */
export type MoveData = MoveInfo & TurnState;

export interface CoinEntry {
  camp: CampIndex;
  coin: number;
  brokens: number;
  fund: number;
}

export interface Requests {
  EnterRoom: { gameMode: GameMode; playMode: PlayMode; robotTypes: readonly RobotType[] };
  QuitGame: Record<string, never>;
  ThrowDice: { camp: CampIndex };
  MovePiece: { camp: CampIndex; pid: number; diceNum: number };
}

/** What the server tells of a running match; the controller passes each on to the screens. */
export interface MatchEvents {
  PlayerTurn: { turn: CampIndex };
  ThrowDice: TurnState;
  MovePiece: MoveData;
  /**
   * The quantities are keyed by camp. When they are present, standingsOf ranks by them and ignores
   * winner and team.
   */
  GameOver: { winner: CampIndex; team: TeamIndex; rewards: never[]; compoundQuantity?: Record<number, number> };
  CompoundCoin: CoinEntry[];
  CompoundTempRate: { camp: CampIndex; rate: number };
  CompoundSharedRate: { rate: number };
  CompoundPieceCount: { count: number };
}

/**
 * These two stay out of MatchEvents, and so out of the UI events derived from it.
 */
export interface Notifications extends MatchEvents {
  EnterRoom: { gameMode: GameMode; playMode: PlayMode; board: BoardData };
  QuitGame: Record<string, never>;
}

interface WorldPoint {
  x: number;
  y: number;
}

/**
 * Each value is a listener's argument list. A match event passes one argument, ChooseDice passes
 * four and BuildBoard none. A name added to MatchEvents appears here by itself.
 */
export type UIEvents = { [Name in keyof MatchEvents]: [data: MatchEvents[Name]] } & {
  ChooseDice: [piece: WorldPoint, camp: CampIndex, pid: number, dice: readonly number[]];
  BuildBoard: [];
  ShowBoardTip: [at: WorldPoint];
};
