import { ProductType, type ShopRow } from '@/model/tables/rows';
import { MsgId } from '@/model/wire/ludo';
import { bonusOf } from '@/shop/goods/goodsTiers';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Account } from '../core/Accounts';
import { diamonds, gold, type Reward, vipDays } from '../core/rewards';
import type { Server } from '../core/Server';
import { DAY } from '../core/time';
import { home } from '../features/hall/home';
import { contentsOf, packs } from './packs';

const ALWAYS_ON_SALE = [ProductType.Vip, ProductType.Gold, ProductType.Diamond];
/** Tells the client that the delivered membership is in force. */
const VIP_SKIN = 1;

/** What is for sale, and its delivery. Whoever loses the last coin gets a bonus on one gold pack, for a day. */
export function goods(server: Server) {
  const { api, wallet, sockets, now } = server;
  const { onSale, bought } = server.use(packs);
  const { homeOf, setBankruptcyOffer } = server.use(home);

  function hasOffer(account: Account): boolean {
    const { offerStart } = homeOf(account);
    return offerStart > 0 && now() < offerStart + DAY;
  }

  wallet.spent.on((account, { rewardType }) => {
    const broke = rewardType === RewardType.Gold && account.coin === 0;
    if (broke && !account.robot && !hasOffer(account)) setBankruptcyOffer(account, now());
  });

  api.route('/vip/detail', {}, ({ account }) => ({ vipType: wallet.vipTypeOf(account) }));

  function rewardsOf(account: Account, productId: string, { type, amount, days = 0 }: ShopRow): Reward[] {
    if (type === ProductType.Vip) return [vipDays(days)];
    if (type === ProductType.Diamond) return [diamonds(amount)];
    if (type !== ProductType.Gold) return contentsOf(productId);
    const bonus = hasOffer(account) ? bonusOf(type, amount) : undefined;
    return [gold(amount + (bonus?.gold ?? 0))];
  }

  return {
    sells: (account: Account, productId: string, { type }: ShopRow) =>
      ALWAYS_ON_SALE.includes(type) || onSale(account).includes(productId),

    deliver(account: Account, productId: string, row: ShopRow): void {
      const rewards = wallet.grant(account, ...rewardsOf(account, productId, row));
      if (row.type === ProductType.Gold) homeOf(account).offerStart = 0;
      if (row.type === ProductType.LevelPack) bought(account).push(productId);
      const skin = row.type === ProductType.Vip ? VIP_SKIN : undefined;
      sockets.push(account, MsgId.RewardReceivedMsgNotify, { productType: row.type, skin, rewards });
    },
  };
}
