import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { isVip } from '@/model/player/isVip';
import { Routing } from '@/net/api/Routing';
import { RaceTicketType, type TournamentConfigEntry } from '@/net/api/tournament';
import { askQuietly, stamped, toldIfUnanswered, withCode } from '@/net/http/ask';
import { type AccountKeeper, whileSignedIn } from '@/net/proxies/forgetAccount';
import { listsOf } from './kindLists';

const VIP_ONLY = 1;

const CAN_PAY: Partial<Record<number, (cost: number) => boolean>> = {
  [RaceTicketType.Ticket]: (cost) => Monetary.Ins.raceOpenTicket >= cost,
  [RaceTicketType.Gold]: (cost) => Monetary.Ins.consumptionVerification(cost, Money.Gold, false),
  [RaceTicketType.Diamond]: (cost) => Monetary.Ins.consumptionVerification(cost, Money.Diamond, false),
};

/** For VIP members only, and the player is none. */
export const isLockedForPlayer = ({ creatorIdentity }: TournamentConfigEntry): boolean =>
  creatorIdentity === VIP_ONLY && !isVip();

function isReadable(kind: TournamentConfigEntry): boolean {
  const { prize, types, minutes } = listsOf(kind);
  return prize !== undefined && types.length > 0 && minutes.length > 0;
}

/** The kinds of tournament that the creation form offers, the one on show, and the creation itself. */
export class RaceRoomCreateProxy extends BaseProxy implements AccountKeeper {
  Configs: TournamentConfigEntry[] = [];
  CurConfig?: TournamentConfigEntry;
  CurConfigIndex = -1;
  /** The creation that is under way. */
  private creation?: Promise<unknown>;

  setConfigs(list: TournamentConfigEntry[]): void {
    this.Configs = list;
  }

  setCurConfig(config: TournamentConfigEntry, index: number): void {
    this.CurConfig = config;
    this.CurConfigIndex = index;
  }

  getConfigIndex(config: TournamentConfigEntry): number {
    return this.Configs.findIndex(({ id }) => String(id) === String(config.id));
  }

  /** Never opens the quick shop. */
  canCreate(): boolean {
    if (!this.CurConfig || this.CurConfigIndex < 0) return false;
    if (isLockedForPlayer(this.CurConfig) || !isReadable(this.CurConfig)) return false;
    const { ticketType, ticketNum } = this.CurConfig;
    return CAN_PAY[ticketType]?.(Number(ticketNum)) ?? false;
  }

  forgetAccount(): void {
    this.creation = undefined;
  }

  /**
   * `recruitmentTime` is in minutes; `type` is a `RaceRoomType`. Rejects with the code of a refusal, or with nothing when
   * no server answered. One at a time: a form that was closed and opened again has another name for the same wish.
   */
  tournamentCreate(recruitmentTime: number, tournamentId: number, tournamentRoomName: string, type: number) {
    const order = stamped({ recruitmentTime, tournamentId, tournamentRoomName, type });
    this.creation ??= askQuietly(Routing.apis.tournamentCreate, order, toldIfUnanswered(withCode)).finally(() => {
      this.creation = undefined;
    });
    return whileSignedIn(this.creation);
  }
}
