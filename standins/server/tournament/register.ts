/*
 * Keeps every tournament in the server's store and makes the changes to its membership, status and
 * money. A tournament is opened with no players, gains and loses them through enrol and withdraw,
 * and ends in disband, which refunds, or complete, which pays prizes; both finish in close. The
 * audience of a tournament decides who hears of these changes. Callers check seats, membership and
 * means beforehand, as little of that is checked here. Other features follow along through the
 * opened and enrolled signals.
 */
import { MsgId, type Replies, TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import type { ReplyId } from '@/net/proto/messages';
import type { Account } from '../core/Accounts';
import { item, type Reward } from '../core/rewards';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { MINUTE } from '../core/time';
import { matches } from '../match/matches';
import { creationCostOf, feeOf, hostsShareOf, prizeOf } from './kinds';
import { playerDataOf } from './records';
import { isClosed, type Tournament, takesPlayers, winnersOf } from './Tournament';

type Terms = Pick<Tournament, 'kind' | 'name' | 'isPublic'> & { minutes: number };

const CODES = { least: 100_000, most: 999_999 };
const CHAMPION_FRAME = 102007;
/** Closed ones, for their players' lists. */
const KEPT = 200;

/** All tournaments, who is in each, and their money. Robots neither pay nor are paid. */
export function register(server: Server) {
  const { accounts, sockets, wallet, chance } = server;
  const { newBattleId } = server.use(matches);
  const byPlayNo = server.store.section<Record<string, Tournament>>('tournaments', {});
  const opened = new Signal<[tournament: Tournament]>();
  const enrolled = new Signal<[tournament: Tournament, player: Account]>();

  /** The oldest first. */
  const all = () => Object.values(byPlayNo);
  const withCode = (code: string | undefined) => all().find((tournament) => tournament.code === code);
  const withPlayNo = (playNo: string | undefined) => all().find((tournament) => tournament.playNo === playNo);
  // Takes the first match, which is enough because enrol ends any earlier following: an account is
  // in one audience at most.
  const followedBy = ({ userId }: Account) => all().find(({ audience }) => audience.includes(userId));
  const peopleAmong = (userIds: readonly string[]) => accounts.among(userIds).filter(({ robot }) => !robot);

  function pay(userIds: readonly string[], reward: Reward): void {
    for (const person of peopleAmong(userIds)) wallet.grant(person, reward);
  }

  function tell<Id extends ReplyId>({ audience }: Tournament, cmd: Id, record: Replies[Id]): void {
    sockets.push(accounts.among(audience), cmd, record);
  }

  function announce(tournament: Tournament, status: number): void {
    tournament.status = status;
    tell(tournament, MsgId.TourRoomTransferStatusNotify, { status });
  }

  // Draws again until the code is free. Closed tournaments that are still kept hold on to theirs,
  // so a code leads to one tournament.
  function newCode(): string {
    const code = String(chance.between(CODES.least, CODES.most));
    return withCode(code) ? newCode() : code;
  }

  function open(host: Account, { minutes, ...terms }: Terms): Tournament {
    if (!host.robot) wallet.spend(host, creationCostOf(terms.kind));
    const tournament: Tournament = {
      ...terms,
      playNo: newBattleId(),
      code: newCode(),
      hostId: host.userId,
      createTime: server.now(),
      recruitEndTime: server.now() + minutes * MINUTE,
      startTime: 0,
      status: Status.RECRUITING,
      players: [],
      audience: [],
      groups: [],
    };
    // Stored before the signal, so that listeners can already find it.
    byPlayNo[tournament.playNo] = tournament;
    opened.emit(tournament);
    return tournament;
  }

  function stopFollowing(account: Account): void {
    const tournament = followedBy(account);
    if (tournament) tournament.audience = tournament.audience.filter((userId) => userId !== account.userId);
  }

  function enrol(tournament: Tournament, player: Account): void {
    if (!player.robot) wallet.spend(player, feeOf(tournament.kind));
    // Must come before the newcomer joins this audience, or it would take them out again.
    stopFollowing(player);
    // Told before the player is added, so that newcomers do not hear of their own arrival.
    tell(tournament, MsgId.TourRoomPlayerInNotify, { tourPlayerData: playerDataOf(player) });
    tournament.players.push(player.userId);
    if (!player.robot) tournament.audience.push(player.userId);
    // Comes last: listeners see the player seated and, if a person, in the audience.
    enrolled.emit(tournament, player);
  }

  function withdraw(tournament: Tournament, player: Account): void {
    tournament.players = tournament.players.filter((userId) => userId !== player.userId);
    // Leaves the audience first, so that the notice of leaving goes only to those who stay.
    stopFollowing(player);
    pay([player.userId], feeOf(tournament.kind));
    tell(tournament, MsgId.TourRoomPlayerQuitNotify, { tourPlayerData: playerDataOf(player) });
  }

  /** Nobody will ask again for one that robots had to themselves. */
  function close(tournament: Tournament, status: number): void {
    // Sets the status too, and so has to precede the count of closed tournaments below.
    announce(tournament, status);
    if (peopleAmong([tournament.hostId, ...tournament.players]).length === 0) delete byPlayNo[tournament.playNo];
    const closed = all().filter(isClosed);
    // Drops the oldest beyond the limit: with 203 closed, the first three go. With 200 or fewer
    // the slice is empty.
    for (const { playNo } of closed.slice(0, Math.max(0, closed.length - KEPT))) delete byPlayNo[playNo];
  }

  // Gives every person their fee back and the host the creation cost, so a host who also played
  // gets both.
  function disband(tournament: Tournament): void {
    const { kind, players, hostId } = tournament;
    pay(players, feeOf(kind));
    pay([hostId], creationCostOf(kind));
    close(tournament, Status.DISMISSED);
  }

  function complete(tournament: Tournament): void {
    const { kind, final, hostId } = tournament;
    // Without a final, or with a robot as its winner, nobody takes the prize. The host's share is
    // paid regardless.
    for (const champion of peopleAmong(winnersOf(final ? [final] : []))) {
      wallet.grant(champion, prizeOf(kind));
      // The frame is given once; later wins bring the prize alone.
      if (!wallet.owns(champion, CHAMPION_FRAME)) wallet.grant(champion, item(CHAMPION_FRAME));
    }
    pay([hostId], hostsShareOf(kind));
    close(tournament, Status.COMPLETED);
  }

  accounts.removed.on((account) => {
    const tournament = followedBy(account);
    // A full or running tournament keeps the removed player in its list, since its games are made
    // for a fixed number.
    if (tournament && takesPlayers(tournament)) withdraw(tournament, account);
  });

  // Their games and timers ended with the server's last run.
  for (const tournament of all()) if (!isClosed(tournament)) disband(tournament);

  return {
    all,
    withCode,
    withPlayNo,
    followedBy,
    peopleAmong,
    tell,
    announce,
    open,
    enrol,
    withdraw,
    stopFollowing,
    disband,
    complete,
    opened,
    enrolled,
  };
}
