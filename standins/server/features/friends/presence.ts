import { OnlineStatus } from '@/model/records/players';
import { GameStatus } from '@/model/wire/ludo';
import type { Account } from '../../core/Accounts';
import type { Server } from '../../core/Server';
import { robots } from '../robots';
import { seating } from '../seating';

const { InHall, InMatch, Offline } = OnlineStatus;

/** What robots are up to away from the player's tables: the cast starts on these in turn. */
export const PASTIMES = [InHall, InHall, InHall, InMatch, Offline];

/** Where each player is. A person's presence follows socket and seat; a robot outside a match has a pastime. */
export function presence(server: Server) {
  const { whereIs, fellowsOf } = server.use(seating);
  const pastimes = new Map(server.use(robots).all.map((robot, index) => [robot, PASTIMES[index % PASTIMES.length]]));

  function statusOf(account: Account): OnlineStatus {
    if (!account.robot && !server.sockets.isOnline(account)) return Offline;
    return whereIs(account).gameStatus === GameStatus.GAMING ? InMatch : (pastimes.get(account) ?? InHall);
  }

  /** A friend who sits in the same room or tournament cannot be invited to it, and so is no longer in the hall. */
  function statusFor(viewer: Account, friend: Account): OnlineStatus {
    const status = statusOf(friend);
    return status === InHall && fellowsOf(viewer).includes(friend) ? InMatch : status;
  }

  function setPastime(robot: Account, status: OnlineStatus): void {
    if (!robot.robot) throw new TypeError(`${robot.nickname} is no robot`);
    pastimes.set(robot, status);
  }

  return { statusOf, statusFor, setPastime };
}
