import { TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import type { TournamentConfigEntry } from '@/net/api/tournament';
import { PLAYERS } from './kinds';

/** A group's game, or the final. Players are user ids. */
export interface Game {
  battleId: string;
  /** Empty unless it is played at a real table. */
  roomId: string;
  players: string[];
  /** The winner first. Empty until the game is over. */
  finishingOrder: string[];
}

/** One tournament, as it is saved. */
export interface Tournament {
  readonly playNo: string;
  readonly code: string;
  /** The terms on which it was created. */
  readonly kind: TournamentConfigEntry;
  readonly name: string;
  readonly hostId: string;
  readonly isPublic: boolean;
  readonly createTime: number;
  readonly recruitEndTime: number;
  startTime: number;
  /** A `TournamentTransferStatusEnum` value. */
  status: number;
  players: string[];
  /** The people among the players who have not closed the room. They hear of it, and the hall leads them back to it. */
  audience: string[];
  groups: Game[];
  final?: Game;
}

export const isRecruiting = ({ status }: Tournament) => status === Status.RECRUITING;
export const isClosed = ({ status }: Tournament) => status === Status.COMPLETED || status === Status.DISMISSED;
export const freeSeatsOf = ({ players }: Tournament) => PLAYERS - players.length;
export const takesPlayers = (tournament: Tournament) => isRecruiting(tournament) && freeSeatsOf(tournament) > 0;
/** From the moment that it is full. */
export const isRunning = (tournament: Tournament) => !takesPlayers(tournament) && !isClosed(tournament);

export const gamesOf = ({ groups, final }: Tournament): Game[] => (final ? [...groups, final] : groups);
export const isOver = ({ finishingOrder }: Game) => finishingOrder.length > 0;
export const winnersOf = (games: readonly Game[]) => games.flatMap(({ finishingOrder }) => finishingOrder.slice(0, 1));

/** The code or the number of a private tournament is not enough to bring others into it. */
export const mayInvite = ({ isPublic, hostId, players }: Tournament, userId: string) =>
  isPublic || hostId === userId || players.includes(userId);

/** May still become the champion. */
export function isInTheRunning(tournament: Tournament, userId: string): boolean {
  const hasLost = gamesOf(tournament).some(({ finishingOrder }) => finishingOrder.indexOf(userId) > 0);
  return !isClosed(tournament) && tournament.players.includes(userId) && !hasLost;
}
