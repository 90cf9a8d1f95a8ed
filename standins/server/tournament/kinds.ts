import { Money } from '@/model/EnumLocator';
import { RaceRoomType, RaceTicketType, TOURNAMENT_TICKET, type TournamentConfigEntry } from '@/net/api/tournament';
import { diamonds, gold, item, money, type Reward } from '../core/rewards';
import type { Server } from '../core/Server';

export const PLAYERS = 8;

/** The champion takes seven stakes, and the creator half of one. Always in gold: the room shows no other prize. */
function kind(id: number, stake: number, more: Partial<TournamentConfigEntry>): TournamentConfigEntry {
  return {
    id,
    isOpen: 1,
    entranceFee: String(stake),
    entranceFeeType: Money.Gold,
    entranceNum: PLAYERS,
    // One amount, since the result page shows the champion all that there are.
    reward: JSON.stringify([(PLAYERS - 1) * stake]),
    rewardType: Money.Gold,
    createReward: stake / 2,
    createRewardType: Money.Gold,
    creatorIdentity: 0,
    ticketType: RaceTicketType.Ticket,
    ticketNum: 1,
    // The form may leave the first of each chosen.
    mode: JSON.stringify([RaceRoomType.Public, RaceRoomType.Private]),
    recruitTime: '[10,30,60]',
    ...more,
  };
}

export const TOURNAMENT_KINDS = [
  kind(1001, 1000, { ticketType: RaceTicketType.Gold, ticketNum: 500 }),
  kind(1002, 10_000, {}),
  kind(1003, 100_000, { ticketType: RaceTicketType.Diamond, ticketNum: 20, creatorIdentity: 1 }),
  kind(1004, 2000, {
    entranceFee: '10',
    entranceFeeType: Money.Diamond,
    ticketType: RaceTicketType.Diamond,
    ticketNum: 5,
  }),
];

export const feeOf = (kind: TournamentConfigEntry) => money(kind.entranceFeeType, Number(kind.entranceFee));
export const prizeOf = (kind: TournamentConfigEntry) => money(kind.rewardType, JSON.parse(kind.reward)[0]);
export const hostsShareOf = (kind: TournamentConfigEntry) => money(kind.createRewardType, kind.createReward);

export function creationCostOf({ ticketType, ticketNum }: TournamentConfigEntry): Reward {
  const amount = Number(ticketNum);
  if (ticketType === RaceTicketType.Ticket) return item(TOURNAMENT_TICKET, amount);
  return ticketType === RaceTicketType.Gold ? gold(amount) : diamonds(amount);
}

/** The kinds of tournament, from which the match and its result read the prizes. */
export function tournamentKinds({ api }: Server) {
  api.route('/support/bizCfg/getTournamentConfig', {}, () => TOURNAMENT_KINDS);
}
