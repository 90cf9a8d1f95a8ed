import { CAMPS, CampIndex } from '@/game/rules/LudoDefine';
import { GameMatchingType, VoiceStatus } from '@/model/EnumLocator';
import type { EntranceRow } from '@/model/tables/rows';
import { GameStatus, MsgId, type Replies } from '@/model/wire/ludo';
import type { RoomRecord } from '@/net/api/rooms';
import type { ReplyId } from '@/net/proto/messages';
import type { Account } from '../core/Accounts';
import { type Sockets, SUCCESS } from '../core/Sockets';
import type { Match } from '../match/Match';
import { CONFIG } from '../match/pace';
import { equipInfoOf, voiceServiceOf } from '../match/records';
import { voiceNoticeOf } from '../match/tableTalk';

export interface Member {
  readonly account: Account;
  readonly sitNo: CampIndex;
  ready: boolean;
  voice: VoiceStatus;
  /** The screen that the player is known to have before them; "door" and "called" until its first `EnterRoom`. */
  at: 'door' | 'room' | 'called' | 'match' | 'result';
  /** The socket was lost on the result pages, and no match screen has asked for that result since. */
  lostResult?: boolean;
}

const FACING = [CampIndex.Red, CampIndex.Yellow];

/** Whoever has left the match with a place in hand waits in the room for the others. */
export const isInMatch = ({ at }: Member): boolean => at === 'called' || at === 'match';

const readyStatesOf = (members: readonly Member[]) =>
  members.map(({ account, sitNo, ready }) => ({ userId: account.userId, sitNo, readyStatus: +ready }));

/** One private or VIP room's state, and the ways of telling its members. */
export class Room {
  /** In seat order. */
  members: Member[] = [];
  /** The match that is being played, or whose result some members may still be reading. */
  lastMatch: Match | undefined;
  /** When the seats or ready states were last pushed, from which the clients count down. */
  changedAt = 0;
  /** Until then robots leave its free seats to friends. */
  friendsUntil = 0;
  /** Likewise while somebody looks at the list of friends. */
  choosingUntil = 0;
  /** Whom its members have asked to come. */
  readonly invited = new Set<Account>();
  /** One of the lobby's, which stays open without people. Two of those are only for show. */
  house: 'open' | 'gaming' | 'fake' | undefined;

  constructor(
    private readonly sockets: Sockets,
    readonly roomId: string,
    readonly entranceId: string,
    readonly entrance: EntranceRow,
    public owner: Account,
    /** The id of its next battle. */
    public playNo: string,
  ) {}

  get isVip(): boolean {
    return this.entrance.gameType === GameMatchingType.VIP;
  }

  /** The match that is being played. */
  get match(): Match | undefined {
    return this.lastMatch?.stage === 'over' ? undefined : this.lastMatch;
  }

  get isPlaying(): boolean {
    return this.match !== undefined || this.house === 'gaming';
  }

  get people(): Member[] {
    return this.members.filter(({ account }) => !account.robot);
  }

  get robots(): Member[] {
    return this.members.filter(({ account }) => account.robot);
  }

  get freeSeat(): CampIndex | undefined {
    const seats = this.entrance.entranceNum === FACING.length ? FACING : CAMPS;
    return seats.find((sitNo) => !this.members.some((member) => member.sitNo === sitNo));
  }

  get isJoinable(): boolean {
    return !this.isPlaying && this.house !== 'fake' && this.freeSeat !== undefined;
  }

  /** The owner's own ready state does not count: starting says it. */
  get canStart(): boolean {
    const allReady = this.members.every(({ account, ready }) => ready || account === this.owner);
    return !this.isPlaying && this.freeSeat === undefined && allReady;
  }

  /** Whoever is playing is told of that battle, and everybody else of the next. */
  recordFor(viewer: Account | undefined): RoomRecord {
    const { roomId, entranceId } = this;
    const isPlaying = this.members.some((member) => member.account === viewer && isInMatch(member));
    const playNo = (isPlaying && this.match?.battleId) || this.playNo;
    const playerList = this.members.map(({ account, ready }) => ({
      userId: account.userId,
      nickname: account.nickname,
      avatar: account.avatar,
      presetAvatar: account.equipment.avatar,
      frameId: account.equipment.frame,
      readyStatus: Number(ready),
      isMaster: account === this.owner,
    }));
    const gameStatus = this.isPlaying ? GameStatus.GAMING : GameStatus.WAITING;
    return { roomId, entranceId, playNo, gameStatus, playerList, fakeRoom: Number(this.house === 'fake') };
  }

  memberOf(account: Account): Member | undefined {
    return this.members.find((member) => member.account === account);
  }

  add(account: Account, sitNo: CampIndex, ownVoice: VoiceStatus): void {
    const voice = this.isVip ? VoiceStatus.CLOSE : ownVoice;
    this.members.push({ account, sitNo, voice, ready: false, at: 'door' });
    this.members.sort((a, b) => a.sitNo - b.sitNo);
  }

  /** Reaches those who look at the room screen. A match screen would take these messages for its own. */
  tell<Id extends ReplyId>(to: readonly Member[], cmd: Id, record: Replies[Id]): void {
    const accounts = to.flatMap(({ account, at }) => (at === 'room' ? [account] : []));
    this.sockets.push(accounts, cmd, record);
  }

  /** Sends the whole room, in the order on which the client depends. */
  welcome(member: Member, imUnlockPrice: number): void {
    const battleId = this.playNo;
    member.at = 'room';
    this.tell([member], MsgId.EnterRoom, { ...SUCCESS, battleId });
    this.tell([member], MsgId.GameConf, { ...CONFIG, imUnlockPrice });
    this.tell([member], MsgId.GameRoomDataNotify, { battleId, imData: voiceServiceOf(this.roomId) });
    this.tellSeats([member]);
    this.tellVoice(member, [member]);
  }

  tellSeats(to = this.members): void {
    const playerGameData = this.members.map(({ account, sitNo, voice }) => ({
      userId: account.userId,
      nickName: account.nickname,
      avatar: account.avatar,
      sitNo,
      imStatus: voice,
    }));
    const playerEquipInfo = this.members.map(({ account, sitNo }) => equipInfoOf(account, sitNo));
    const roomPlayerGameData = { playerGameData, playerEquipInfo, playerSeatInfo: readyStatesOf(this.members) };
    this.tell(to, MsgId.GameRoomPlayerDataNotify, { ownerId: this.owner.userId, roomPlayerGameData });
    if (this.match) this.tellReadiness(to);
  }

  /** Of those who are not playing: nobody is removed from a room, or waited for, while its match goes on. */
  tellReadiness(to = this.members): void {
    const waiting = this.members.filter((member) => !isInMatch(member));
    this.tell(to, MsgId.GameReadyStatusNotify, { playerSeatInfo: readyStatesOf(waiting) });
  }

  tellVoice(member: Member, to = this.members): void {
    this.tell(to, MsgId.PlayerImStatusNotify, voiceNoticeOf(member, this.members));
  }
}
