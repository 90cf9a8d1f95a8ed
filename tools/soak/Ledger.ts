/*
 * Reckons what a player should own from the opening balances, the matches that ended and the
 * tournaments. Matches are added up as their events arrive, so `watchMatches` has to be called
 * before the first one ends. Tournaments are read from the register anew at each call of
 * `balancesDue`.
 */
import type { Reward } from '@standins/server/core/rewards';
import { matches } from '@standins/server/match/matches';
import { creationCostOf, feeOf, hostsShareOf, prizeOf } from '@standins/server/tournament/kinds';
import { register } from '@standins/server/tournament/register';
import type { Tournament } from '@standins/server/tournament/Tournament';
import { TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import type { Session } from '@/startup/testing/launchClient';
import { RewardType } from '@/ui/rewards/RewardType';

/** A player's balances, reckoned apart from the wallet: only what was played to its end costs or pays anything. */
export class Ledger {
  matchesEnded = 0;
  private readonly opening: { coin: number; diamond: number };
  /**
   * Net of fees, so it falls below zero for a player who mostly loses.
   */
  private wonInMatches = 0;

  constructor(private readonly session: Session) {
    const { coin, diamond } = session.server.accounts.get(session.userId);
    this.opening = { coin, diamond };
  }

  /** Those in which the player has played, to their champion. */
  get tournamentsEnded(): Tournament[] {
    return this.tournaments.filter(
      ({ status, players }) => status === Status.COMPLETED && players.includes(this.session.userId),
    );
  }

  /** Again for each new server. */
  watchMatches(): void {
    const { server, userId } = this.session;
    server.use(matches).ended.on(({ seats, entrance }) => {
      const seat = seats.find((seat) => seat.userId === userId);
      if (!seat) return;
      this.matchesEnded++;
      // With awards of [180] and a fee of 100, rank 1 adds 80 and rank 2 takes 100. An unpaid seat
      // gets no award, whatever its rank.
      this.wonInMatches += (seat.isUnpaid ? 0 : (entrance.winAwardList?.[seat.rank - 1] ?? 0)) - seat.feePaid;
    });
  }

  balancesDue(): { coin: number; diamond: number } {
    // A fresh object for each call, so that bookings never pile up in `opening`.
    const due = { ...this.opening, coin: this.opening.coin + this.wonInMatches };
    const book = (sign: 1 | -1, { rewardType, reward }: Reward) => {
      if (rewardType === RewardType.Gold) due.coin += sign * reward;
      if (rewardType === RewardType.Diamond) due.diamond += sign * reward;
    };
    const { userId } = this.session;
    for (const { kind, status, hostId, players, final } of this.tournaments) {
      // Dismissed, it costs neither the players their fee nor the host the creation.
      if (status === Status.DISMISSED) continue;
      if (players.includes(userId)) book(-1, feeOf(kind));
      if (hostId === userId) book(-1, creationCostOf(kind));
      // Up to here it is owed as soon as the tournament stands; prize and host's share wait for
      // its completion.
      if (status !== Status.COMPLETED) continue;
      if (final?.finishingOrder[0] === userId) book(1, prizeOf(kind));
      if (hostId === userId) book(1, hostsShareOf(kind));
    }
    return due;
  }

  private get tournaments(): Tournament[] {
    return this.session.server.use(register).all();
  }
}
