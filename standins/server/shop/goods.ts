import { ProductType, type ShopRow } from '@/model/tables/rows';
import { MsgId, type Replies } from '@/model/wire/ludo';
import { bonusOf } from '@/shop/goods/goodsTiers';
import { VIP_PRODUCT } from '@/shop/vip/membership';
import { RewardType } from '@/ui/rewards/RewardType';
import type { Account } from '../core/Accounts';
import { diamonds, gold, type Reward } from '../core/rewards';
import type { Server } from '../core/Server';
import { home } from '../features/hall/home';
import { deeds } from '../features/rewards/deeds';
import { contentsOf, packs } from './packs';
import { vip } from './vip';

const ALWAYS_ON_SALE = [ProductType.Gold, ProductType.Diamond];
const isSoldOnce = (productId: string, { type }: ShopRow) =>
  type === ProductType.LevelPack || type === ProductType.RankPack || productId === VIP_PRODUCT.discount;
/** Tells the client that the delivered membership is in force. */
const VIP_SKIN = 1;

type Delivery = Replies[typeof MsgId.RewardReceivedMsgNotify];

/** What is for sale, and its delivery. Whoever loses the last coin gets a bonus on one gold pack, for a day. */
export function goods(server: Server) {
  const { wallet, sockets, now } = server;
  const { onSale, bought, notePayment } = server.use(packs);
  const membership = server.use(vip);
  const { homeOf, offerStartOf, setBankruptcyOffer } = server.use(home);
  const hasOffer = (account: Account) => offerStartOf(account) > 0;
  /** For whoever paid while the line was down: the payment's wait ends with this notice, and the goods are shown. */
  const missed = new Map<Account, Delivery[]>();

  sockets.online.on((account) => {
    for (const delivery of missed.get(account) ?? []) sockets.push(account, MsgId.RewardReceivedMsgNotify, delivery);
    missed.delete(account);
  });

  wallet.spent.on((account, { rewardType }) => {
    const broke = rewardType === RewardType.Gold && account.coin === 0;
    if (broke && !account.robot && !hasOffer(account)) setBankruptcyOffer(account, now());
  });

  function rewardsOf(account: Account, productId: string, { type, amount, days = 0 }: ShopRow): Reward[] {
    if (type === ProductType.Vip) return membership.purchase(account, productId, days);
    if (type === ProductType.Diamond) return [diamonds(amount)];
    if (type !== ProductType.Gold) return contentsOf(productId);
    const bonus = hasOffer(account) ? bonusOf(type, amount) : undefined;
    return [gold(amount + (bonus?.gold ?? 0))];
  }

  return {
    sells: (account: Account, productId: string, { type }: ShopRow) =>
      type === ProductType.Vip
        ? membership.sells(account, productId)
        : ALWAYS_ON_SALE.includes(type) || onSale(account).includes(productId),

    /** What is sold once comes once, however many orders were open for it. A store would give the other money back. */
    deliver(account: Account, productId: string, row: ShopRow): void {
      if (isSoldOnce(productId, row) && bought(account).includes(productId)) return;
      const rewards = wallet.grant(account, ...rewardsOf(account, productId, row));
      if (row.type === ProductType.Gold) homeOf(account).offerStart = 0;
      if (isSoldOnce(productId, row)) bought(account).push(productId);
      notePayment(account, row.price);
      const skin = row.type === ProductType.Vip ? VIP_SKIN : undefined;
      const delivery = { productType: row.type, skin, rewards };
      if (sockets.isOnline(account)) sockets.push(account, MsgId.RewardReceivedMsgNotify, delivery);
      else missed.set(account, [...(missed.get(account) ?? []), delivery]);
      if (row.type === ProductType.RankPack) server.use(deeds).emit(account, 'pack', 1);
    },
  };
}
