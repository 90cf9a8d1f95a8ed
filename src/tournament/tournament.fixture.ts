/** Rooms as a server describes them, for stories and tests. */
import { clock } from '@/engine';
import {
  GameStatus,
  TournamentTransferStatusEnum as Status,
  type TourPlayerData,
  type TourRoomDataNotifyResp,
} from '@/model/wire/ludo';
import type { TournamentRoomInfo } from '@/net/api/tournament';

/**
 * In milliseconds, as clock.now() is used here: 125.5 * MINUTE puts recruitEndTime 2 h 5 min 30 s
 * ahead.
 */
const MINUTE = 60_000;
/**
 * The order matters: neighbours in this list share a group, and the first name goes to the player.
 * Markup and a right-to-left name are among them, so that a label has to cope with both.
 */
const NAMES = ['Mira', 'Omar', 'Priya', 'Diego', 'Anika Chowdhury', 'Karim', '<b>Zara</b>', 'ليلى'];

/**
 * The changes are spread last, so they win over the defaults, even where a key is given as
 * undefined.
 */
export const roomInfo = (changes: Partial<TournamentRoomInfo> = {}): TournamentRoomInfo => ({
  tournamentId: 1001,
  tournamentRoomId: 482913,
  tournamentPlayNo: '900',
  tournamentRoomName: 'Golden Dice Open',
  recruitEndTime: clock.now() + 125.5 * MINUTE,
  winRewardType: 1,
  winReward: 70_000,
  entryAmountType: 1,
  entryAmount: 10_000,
  playerNum: 5,
  playerLimit: 8,
  creatorInfo: { userId: 9000005, nickname: 'Layla', avatarEquip: 106005, frameEquip: 102002 },
  ...changes,
});

/** The player comes first; the others' ids are 101 to 107. */
export const entrants = (userId: string): TourPlayerData[] =>
  NAMES.map((nickName, index) => ({
    userId: index === 0 ? userId : String(100 + index),
    nickName,
    presetAvatar: 106001 + index,
    frameId: 102000 + (index % 3),
  }));

interface Progress {
  /**
   * Shortens only the list of entrants; the groups are still built from all eight names.
   */
  players?: number;
  /** For each group that is over, which of its two seats won. */
  winners?: (0 | 1)[];
  /**
   * One rank per group, in group order. Without it the room has no final.
   */
  finalRanks?: number[];
}

export function roomData(userId: string, status: number, progress: Progress = {}): TourRoomDataNotifyResp {
  const { players = NAMES.length, winners = [], finalRanks } = progress;
  const all = entrants(userId);
  // Group g seats entrants 2g and 2g + 1: group 2 holds ids 104 and 105 and plays battle 903.
  const groups = [0, 1, 2, 3].map((group) => {
    const winner = winners[group];
    // Both seats have -1 until the group has a winner.
    const rankOf = (seat: number) => (winner === undefined ? -1 : seat === winner ? 1 : 2);
    return {
      battleId: `90${group + 1}`,
      status: winner === undefined ? GameStatus.GAMING : GameStatus.END,
      tourPlayerGameData: [0, 1].map((seat) => ({ userId: all[2 * group + seat]?.userId, rank: rankOf(seat) })),
    };
  });
  // With winners [1, 0], the finalists are entrants 1 and 2, ids 101 and 102. A group without a
  // winner sends its first seat.
  const finalists = finalRanks?.map((rank, group) => ({
    userId: all[2 * group + (winners[group] ?? 0)]?.userId,
    rank,
  }));
  return {
    tourTransferStatus: status,
    battleId: '900',
    tournamentRoomId: '482913',
    tournamentId: '1001',
    tournamentName: 'Golden Dice Open',
    recruitEndTime: clock.now() + 10 * MINUTE,
    startTime: clock.now() - 3 * MINUTE,
    tourRoomPlayerGameData: {
      tourPlayerData: all.slice(0, players),
      tourGroupGameData: status >= Status.READY_TO_START ? groups : undefined,
      tourFinalsGameData: finalists && { tourPlayerGameData: finalists },
    },
  };
}
