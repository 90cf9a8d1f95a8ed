import { BaseProxy } from '@/framework/mvc/BaseProxy';
import {
  GameStatus,
  TournamentTransferStatusEnum as Status,
  type TourPlayerData,
  type TourPlayerGameData,
  type TourRoomBracketPlayer,
  type TourRoomPlayerGameData,
} from '@/model/wire/ludo';
import type { Id, Numeric } from '@/net/api/common';
import type { AccountKeeper } from '@/net/proxies/forgetAccount';

const WON = 1;
const NOT_PLAYED = -1;

const isOf = (userId: Id | undefined) => (entry: { userId?: string }) => String(entry.userId) === String(userId);
export const hasLost = ({ rank = 0 }: TourPlayerGameData) => rank > WON;
const seatFor = (userId: string): TourPlayerGameData => ({ userId, rank: NOT_PLAYED, sitNo: 0 });
const secondsOf = (ms: Numeric | undefined) => Math.floor((Number(ms) || 0) / 1000);

/** Seats the winners among these in the final, behind those who are there. Makes sure that there is a final. */
function promoteWinners(data: TourRoomPlayerGameData, entries: readonly TourPlayerGameData[]): void {
  data.tourFinalsGameData ??= { battleId: '', gRoomId: '' };
  const finalists = data.tourFinalsGameData.tourPlayerGameData ?? [];
  data.tourFinalsGameData.tourPlayerGameData = finalists;
  for (const { userId, rank } of entries) {
    if (userId && rank === WON && !finalists.some(isOf(userId))) finalists.push(seatFor(userId));
  }
}

/** The one tournament room that the player is in or looks at. Its status is the server's. */
export class RaceMainProxy extends BaseProxy implements AccountKeeper {
  /** A `TournamentTransferStatusEnum` value. */
  raceRoomStatus: number = Status.RECRUITING;
  /** The server's time, in seconds, at which the countdown to a round began; 0 for none. */
  readyStartNotifyTime = 0;
  /** The code that players type. */
  raceId = '';
  raceCfgId = 0;
  /** The `battleId` of the room's messages. Empty when no room is held. */
  racePlayNo = '';
  raceName = '';
  /** A finished tournament, opened from a list only to be looked at. */
  viewCompleteRoom = false;

  private recruitEnd = 0;
  private begin = 0;
  private data?: TourRoomPlayerGameData;

  /** The end of recruitment. Set in milliseconds and read in seconds. */
  get autoStartOrDisbandTime(): number {
    return this.recruitEnd;
  }

  set autoStartOrDisbandTime(ms: Numeric | undefined) {
    this.recruitEnd = secondsOf(ms);
  }

  /** Set in milliseconds and read in seconds. */
  get beginTime(): number {
    return this.begin;
  }

  set beginTime(ms: Numeric | undefined) {
    this.begin = secondsOf(ms);
  }

  get playerGameData(): TourRoomPlayerGameData | undefined {
    return this.data;
  }

  /** The final fills as the groups end, whether or not the server has seated their winners yet. */
  set playerGameData(data: TourRoomPlayerGameData | undefined) {
    this.data = data;
    if (data?.tourGroupGameData) promoteWinners(data, this.groupEntries);
  }

  override onRegister(): void {
    this.initData();
  }

  /** Every field goes back to what a new proxy holds. */
  initData(): void {
    Object.assign(this, new RaceMainProxy());
  }

  clear(): void {
    this.initData();
  }

  forgetAccount(): void {
    this.clear();
  }

  // The registered players

  get playerCount(): number {
    return this.data?.tourPlayerData?.length ?? 0;
  }

  getPlayerInfo(userId: Id | undefined): TourPlayerData | undefined {
    return this.data?.tourPlayerData?.find(isOf(userId));
  }

  playerJoinRaceRoom(player: TourPlayerData): void {
    this.data?.tourPlayerData?.push(player);
  }

  playerLeaveRaceRoom({ userId }: TourPlayerData): void {
    const players = this.data?.tourPlayerData ?? [];
    const index = players.findIndex(isOf(userId));
    if (index >= 0) players.splice(index, 1);
  }

  // Where a player stands

  isPlayerInFinalRace(userId: Id): boolean {
    return this.isRegisteredAt(Status.RUNNING_FINAL, userId) && !!this.finalists?.some(isOf(userId));
  }

  getWinPlayerInFinalRace(): TourPlayerData | undefined {
    if (this.raceRoomStatus !== Status.COMPLETED) return undefined;
    const champion = this.finalists?.find(({ rank }) => rank === WON);
    return champion && this.getPlayerInfo(champion.userId);
  }

  isPlayerInPreliminaryGroupWaitingFinal(userId: Id): boolean {
    const winners = (this.data?.tourGroupGameData ?? [])
      .flatMap((group) => (group.status === GameStatus.END && group.tourPlayerGameData) || [])
      .filter(({ rank }) => rank === WON);
    return this.isRegisteredAt(Status.RUNNING_GROUP, userId) && winners.some(isOf(userId));
  }

  isPlayerEliminated(userId: Id): boolean {
    if (this.raceRoomStatus === Status.RUNNING_GROUP) {
      const result = this.groupEntries.filter(isOf(userId)).find(({ rank }) => rank);
      return !!result && hasLost(result);
    }
    if (this.raceRoomStatus < Status.READY_FINAL || !this.finalists) return false;
    const seat = this.finalists.find(isOf(userId));
    return !seat || hasLost(seat);
  }

  // Brackets and results

  /** Draws the groups anew. They have no play numbers, so results pass them by until the room's data comes. */
  updateGroupBracketInfos(brackets: readonly TourRoomBracketPlayer[]): void {
    if (!this.data) return;
    this.data.tourGroupGameData = brackets.map(({ userId = [] }) =>
      userId.length > 0
        ? { battleId: '', gRoomId: '', status: GameStatus.GAMING, tourPlayerGameData: userId.map(seatFor) }
        : {},
    );
  }

  updateGroupBracketInfo(battleId: string, entries: TourPlayerGameData[], status: number): void {
    const group = this.data?.tourGroupGameData?.find((one) => one.battleId === battleId);
    if (!this.data || !group || !battleId || entries.length === 0) return;
    group.tourPlayerGameData = entries;
    group.status = status;
    promoteWinners(this.data, entries);
  }

  /** Names the finalists seat by seat; the seats keep their ranks. */
  updateFinalsBracketInfos({ userId: userIds = [] }: TourRoomBracketPlayer): void {
    if (!this.data || userIds.length === 0) return;
    this.data.tourFinalsGameData ??= { battleId: '', gRoomId: '', tourPlayerGameData: [] };
    const { finalists } = this;
    if (!finalists) return;
    for (const [seat, userId] of userIds.entries())
      finalists[seat] = { ...(finalists[seat] ?? seatFor(userId)), userId };
  }

  updateFinalsBracketInfo(entries: TourPlayerGameData[]): void {
    const final = this.data?.tourFinalsGameData;
    if (final && entries.length > 0) final.tourPlayerGameData = entries;
  }

  private get finalists(): TourPlayerGameData[] | undefined {
    return this.data?.tourFinalsGameData?.tourPlayerGameData;
  }

  private get groupEntries(): TourPlayerGameData[] {
    return this.data?.tourGroupGameData?.flatMap((group) => group.tourPlayerGameData ?? []) ?? [];
  }

  private isRegisteredAt(status: number, userId: Id): boolean {
    return this.raceRoomStatus === status && this.getPlayerInfo(userId) !== undefined;
  }
}
