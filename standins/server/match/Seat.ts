import type { CampIndex } from '@/game/rules/LudoDefine';
import { VoiceStatus } from '@/model/EnumLocator';
import type { GamePlayerResult } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { CONFIG } from './pace';

export const NO_RANK = -1;
const NO_GIFT = '100000';

/** One player's part in a match. */
export class Seat {
  /** Has been sent the board on the present socket, and so can follow the match. */
  watching = false;
  /** The server plays for a player who let the time run out. */
  trusted = false;
  /** Whether that was so before the latest turn began. The player could have taken over. */
  leftToAuto = false;
  trustedRounds = 0;
  left = false;
  /** Left with the match still to play, and so has no place in it. */
  gaveUp = false;
  bankrupt = false;
  eliminated = false;
  rank = NO_RANK;
  /** Thrown in this turn and not yet moved with. */
  dice: number[] = [];
  /** What a card promised for the next throw. */
  luck: 'six' | 'ideal' | undefined;
  reThrows = 0;
  captures = 0;
  /** Gold won from the other seats, less gold lost to them. */
  takings = 0;
  feePaid = 0;
  /** Gold Rush: the part of the balance that lies on the table. */
  pool = 0;
  /** Gold Rush: payments received in a row. */
  streak = 0;
  gift = NO_GIFT;
  voice = VoiceStatus.LOCK;
  freeChats = CONFIG.freeChatNum;
  toldResult = false;
  tookBonus = false;
  /** The line of the result by which the seat has been paid. */
  paidBy?: GamePlayerResult;
  readonly likedBy = new Set<Seat>();

  constructor(
    readonly account: Account,
    readonly sitNo: CampIndex,
  ) {}

  get userId(): string {
    return this.account.userId;
  }

  /** Still takes turns. */
  get inPlay(): boolean {
    return !this.left && !this.eliminated && this.rank === NO_RANK;
  }

  get automatic(): boolean {
    return this.account.robot || this.trusted;
  }

  /** As the AUTO panel warns, whoever has left the play to it keeps the place, but gets nothing for it. */
  get isUnpaid(): boolean {
    return this.trusted && this.leftToAuto;
  }

  get reThrowsLeft(): number {
    return CONFIG.maxReThrowNum - this.reThrows;
  }

  get reThrowPrice(): number {
    return CONFIG.reThrowPrice[this.reThrows] ?? 0;
  }
}
