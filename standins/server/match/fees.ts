import { poolLimitOf } from '@/hall/modes/pool';
import { GameMatchingType } from '@/model/EnumLocator';
import type { EntranceRow } from '@/model/tables/rows';
import { seatPriceOf } from '@/model/tables/seatPrice';
import type { Account } from '../core/Accounts';
import { refuse } from '../core/Refusal';
import { GOLD_RUSH_TICKET, gold, item, money, type Reward } from '../core/rewards';
import type { Server } from '../core/Server';
import { AdClass, claims } from '../features/claims';

/** What it costs to sit down. Fees are held until the match ends, and go back if the server stopped first. */
export function fees(server: Server) {
  const { accounts, wallet } = server;
  const held = server.store.section<Record<string, { userId: string; price: Reward }[]>>('fees', {});

  /** By game type, for the tables whose price is not in their row. A tariff may refuse. */
  const tariffs = new Map<GameMatchingType, (account: Account) => Reward>();

  function priceOf(account: Account, entrance: EntranceRow): Reward {
    const { gameType, matchingCoupon = 0 } = entrance;
    const tariff = tariffs.get(gameType);
    if (tariff) return tariff(account);
    const { ticket, currency, fee } = seatPriceOf(entrance, wallet.count(account, matchingCoupon));
    return ticket ? item(ticket) : money(currency, fee);
  }

  /** Refuses the request unless the player can sit at this table. */
  function admit(account: Account, entrance: EntranceRow): void {
    if (account.robot) return;
    wallet.require(account, priceOf(account, entrance));
    if (account.coin < (entrance.limitFee?.[0] ?? 0)) refuse('Not enough gold for this table.');
  }

  /** The house stakes a robot that is short. */
  function stake(robot: Account, entrance: EntranceRow, price: Reward): void {
    const wanted = entrance.gameType === GameMatchingType.GoldRush ? poolLimitOf(entrance) : 0;
    if (robot.coin < wanted) wallet.grant(robot, gold(wanted));
    if (!wallet.canPay(robot, price)) wallet.grant(robot, price);
  }

  function charge(battleId: string, account: Account, entrance: EntranceRow): Reward {
    const price = priceOf(account, entrance);
    if (account.robot) stake(account, entrance, price);
    wallet.spend(account, price);
    held[battleId] = [...(held[battleId] ?? []), { userId: account.userId, price }];
    return price;
  }

  const release = (battleId: string) => delete held[battleId];

  function releaseOne(battleId: string, account: Account): void {
    held[battleId] = (held[battleId] ?? []).filter(({ userId }) => userId !== account.userId);
  }

  for (const [battleId, paid] of Object.entries(held)) {
    for (const { userId, price } of paid) {
      const account = accounts.find(userId);
      if (account) wallet.grant(account, price);
    }
    release(battleId);
  }

  server.use(claims).ads.set(AdClass.GoldRushEntry, (account) => ({
    rewards: wallet.count(account, GOLD_RUSH_TICKET) > 0 ? [] : wallet.grant(account, item(GOLD_RUSH_TICKET)),
  }));

  return { admit, charge, release, releaseOne, tariffs };
}
