import { Money } from '@/model/EnumLocator';
import { RaceTicketType, type TournamentConfigEntry } from '@/net/api/tournament';
import type { Server } from '../core/Server';

const PLAYERS = 8;

/** Of the eight fees the champion takes five and the runner-up two; the creator earns half of one. */
function kind(id: number, fee: number, creation: Partial<TournamentConfigEntry>): TournamentConfigEntry {
  return {
    id,
    isOpen: 1,
    entranceFee: String(fee),
    entranceFeeType: Money.Gold,
    entranceNum: PLAYERS,
    reward: JSON.stringify([5 * fee, 2 * fee, 0, 0]),
    rewardType: Money.Gold,
    createReward: fee / 2,
    createRewardType: Money.Gold,
    creatorIdentity: 0,
    ticketType: RaceTicketType.Ticket,
    ticketNum: 1,
    mode: '[1,2]',
    recruitTime: '[5,10,30]',
    ...creation,
  };
}

export const TOURNAMENT_KINDS = [
  kind(1001, 1000, { ticketType: RaceTicketType.Gold, ticketNum: 500 }),
  kind(1002, 10_000, {}),
  kind(1003, 100_000, { ticketType: RaceTicketType.Diamond, ticketNum: 20, creatorIdentity: 1 }),
];

/** The kinds of tournament, from which the match and its result read the prizes. */
export function tournamentKinds({ api }: Server) {
  api.route('/support/bizCfg/getTournamentConfig', {}, () => TOURNAMENT_KINDS);
}
