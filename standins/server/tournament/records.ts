/** A tournament as the records that describe it to a client. */
import {
  GameStatus,
  type TourGroupGameData,
  type TourMessageData,
  type TourPlayerData,
  type TourRoomDataNotifyResp,
} from '@/model/wire/ludo';
import type { TournamentDetailReply, TournamentDetailUser, TournamentRoomInfo } from '@/net/api/tournament';
import type { Account, Accounts } from '../core/Accounts';
import { NO_RANK } from '../match/Seat';
import { feeOf, PLAYERS, prizeOf } from './kinds';
import { type Game, isOver, type Tournament } from './Tournament';

/**
 * The tournamentId names the kind and not the tournament: two rooms of kind 1001 share it and
 * differ in code and playNo.
 */
export const idsOf = ({ kind, code, playNo }: Tournament) => ({
  tournamentId: Number(kind.id),
  tournamentRoomId: code,
  tournamentPlayNo: playNo,
});

/**
 * The same account as in userOf, under the field names of the socket messages instead of the
 * API's.
 */
export const playerDataOf = ({ userId, nickname, avatar, equipment }: Account): TourPlayerData => ({
  userId,
  nickName: nickname,
  avatar,
  presetAvatar: equipment.avatar,
  frameId: equipment.frame,
});

const userOf = ({ userId, nickname, avatar, equipment }: Account): TournamentDetailUser => ({
  userId,
  nickname,
  avatar,
  avatarEquip: equipment.avatar,
  frameEquip: equipment.frame,
});

/**
 * Ranks count from 1 in finishing order: if c, a, d, b is the order, a gets 2. Until the game is
 * over the order is empty and everyone has NO_RANK. A player missing from a finished order would
 * get 0.
 */
const ranksOf = (game: Game) =>
  game.players.map((userId) => ({ userId, rank: isOver(game) ? game.finishingOrder.indexOf(userId) + 1 : NO_RANK }));

/**
 * The status is derived from the finishing order, so the two cannot disagree.
 */
export const gameDataOf = (game: Game): TourGroupGameData => ({
  battleId: game.battleId,
  gRoomId: game.roomId,
  status: isOver(game) ? GameStatus.END : GameStatus.GAMING,
  tourPlayerGameData: ranksOf(game),
});

/**
 * The whole state of the room in one message. Here battleId carries the tournament's playNo, while
 * each game inside has a battleId of its own; entering the room accepts either. The final is
 * undefined until there is one.
 */
export function roomDataOf(tournament: Tournament, accounts: Accounts): TourRoomDataNotifyResp {
  const { status, recruitEndTime, startTime, createTime, playNo, code, kind, name, players, groups, final } =
    tournament;
  return {
    tourTransferStatus: status,
    recruitEndTime,
    startTime,
    createTime,
    battleId: playNo,
    tournamentRoomId: code,
    tournamentId: String(kind.id),
    tournamentName: name,
    tourRoomPlayerGameData: {
      tourPlayerData: accounts.among(players).map(playerDataOf),
      tourGroupGameData: groups.map(gameDataOf),
      tourFinalsGameData: final && gameDataOf(final),
    },
  };
}

/**
 * The startTime is 0 before the start, which lets the end of recruitment through. A host whose
 * account cannot be found leaves a creator with an empty id.
 */
export function roomInfoOf(tournament: Tournament, accounts: Accounts): TournamentRoomInfo {
  const { kind, name, recruitEndTime, startTime, players, hostId } = tournament;
  const [fee, prize, host] = [feeOf(kind), prizeOf(kind), accounts.find(hostId)];
  return {
    ...idsOf(tournament),
    tournamentRoomName: name,
    // Rows count down to this, which one that filled early must not go on doing.
    recruitEndTime: startTime || recruitEndTime,
    winRewardType: prize.rewardType,
    winReward: prize.reward,
    entryAmountType: fee.rewardType,
    entryAmount: fee.reward,
    playerNum: players.length,
    playerLimit: PLAYERS,
    creatorInfo: host ? userOf(host) : { userId: '' },
  };
}

/**
 * Takes its ranks from ranksOf, as the live room does, so both show the same result.
 */
export function detailOf(tournament: Tournament, accounts: Accounts): TournamentDetailReply {
  const { name, recruitEndTime, startTime, players, groups, final } = tournament;
  const gameOf = (game: Game) => ({ playNo: game.battleId, roomId: game.roomId, playerList: ranksOf(game) });
  return {
    ...idsOf(tournament),
    tournamentName: name,
    recruitEndTime,
    startTime,
    tournamentUserList: accounts.among(players).map(userOf),
    preliminaryGroupList: groups.map(gameOf),
    finalsGroup: final && gameOf(final),
  };
}

/**
 * The number of players is that of the moment when the card is built. The card carries the code
 * and no playNo, so opening it looks the tournament up by code.
 */
export const cardOf = ({ code, kind, players }: Tournament): TourMessageData => ({
  tourRoomId: code,
  tournamentId: String(kind.id),
  playerNum: players.length,
  playerLimit: PLAYERS,
});
