/*
 * Offers the shop's lucky bags and carries out their draws. The list for the client and the draw
 * itself both read `BAGS`, so the odds shown are the odds used. Priced bags come in through the
 * exchange route and the advertisement bag through the claim of a watched advertisement; both end
 * in `draw`, which checks, takes payment, counts and grants, in that order.
 */
import type { LuckyBag } from '@/net/api/shop';
import { BagCost, DropType, GOLD_BAG_LEVEL, qualityOf, SHOP_DRAW, UNLIMITED } from '@/shop/luckyBags/bagTerms';
import type { Account } from '../core/Accounts';
import { integer, list } from '../core/checks';
import { randomFragment } from '../core/fragments';
import { progressOf } from '../core/levels';
import { Failure, refuse } from '../core/Refusal';
import { diamonds, gold, type Reward } from '../core/rewards';
import type { Server } from '../core/Server';
import { AdClass, claims } from '../features/claims';
import { deeds } from '../features/rewards/deeds';

interface Bag {
  drawId: number;
  costType: BagCost;
  /**
   * Absent for the bag that an advertisement pays for; `draw` tells the two kinds apart by this.
   */
  price?: Reward;
  dailyLimit: number;
  /** The amount is of gold, of diamonds or of fragments. The percentages add up to 100. */
  drops: [type: DropType, percent: number, amount: number][];
}

const { Gold, Diamonds, CommonFragment, RareFragment, EpicFragment } = DropType;

const BAGS: Bag[] = [
  {
    drawId: 1,
    costType: BagCost.Advertisement,
    dailyLimit: 3,
    drops: [
      [Gold, 60, 500],
      [Diamonds, 15, 5],
      [CommonFragment, 25, 1],
    ],
  },
  {
    drawId: 2,
    costType: BagCost.Gold,
    price: gold(3000),
    dailyLimit: 5,
    drops: [
      [Gold, 25, 5000],
      [Diamonds, 15, 20],
      [CommonFragment, 40, 2],
      [RareFragment, 20, 1],
    ],
  },
  {
    drawId: 3,
    costType: BagCost.Diamonds,
    price: diamonds(30),
    dailyLimit: UNLIMITED,
    drops: [
      [Gold, 20, 4000],
      [CommonFragment, 30, 3],
      [RareFragment, 35, 2],
      [EpicFragment, 15, 2],
    ],
  },
];

/** The shop's three draws: one for an advertisement, one for gold and one for diamonds. */
export function luckyBags(server: Server): void {
  const { api, wallet, chance } = server;
  // Draws made today by each account, keyed by `drawId`; a bag not yet drawn has no entry and
  // counts as 0.
  const drawnToday = server.dailyState('luckyBags', (): Record<number, number> => ({}));

  /** Never 0 for a bag without a limit, which the client would take for a used-up one. */
  const drawsLeft = (account: Account, { drawId, dailyLimit }: Bag) =>
    dailyLimit === UNLIMITED ? UNLIMITED : dailyLimit - (drawnToday(account)[drawId] ?? 0);

  const recordOf = (account: Account, bag: Bag): LuckyBag => ({
    drawId: bag.drawId,
    drawType: SHOP_DRAW,
    costType: bag.costType,
    costAmount: bag.price?.reward ?? 0,
    dailyLimit: bag.dailyLimit,
    remainDrawNum: drawsLeft(account, bag),
    rewardContentList: bag.drops.map(([luckyBagDropType, drawProbability]) => ({ luckyBagDropType, drawProbability })),
  });

  function prizeOf({ drops }: Bag): Reward {
    const odds = drops.map(([, percent]) => percent);
    // The percentages serve as weights: in the gold bag 25, 15, 40 and 20 belong to its four drops
    // in order.
    const [type, , amount] = chance.pick(drops, odds);
    if (type === Gold) return gold(amount);
    if (type === Diamonds) return diamonds(amount);
    // Only fragment types get this far, and the type decides the quality of the fragment.
    return randomFragment(chance, qualityOf(type), amount);
  }

  function draw(account: Account, drawId: number | undefined, paid: boolean): Reward[] {
    // `paid` has to match the bag, so the exchange route cannot give out the advertisement bag for
    // nothing, and an advertisement cannot open a priced one.
    const bag = BAGS.find((one) => one.drawId === drawId && Boolean(one.price) === paid);
    if (!bag) return refuse('There is no such lucky bag.', Failure.NotFound);
    // `refuse` does not return, so nothing below runs after a refusal.
    if (bag.costType === BagCost.Gold && progressOf(account.exp).level < GOLD_BAG_LEVEL) refuse('This bag is locked.');
    if (drawsLeft(account, bag) === 0) refuse('There are no more draws today.');
    // Payment comes before the count, so a draw that cannot be paid does not use up one of the
    // day's draws. After five paid draws of the gold bag, 5 - 5 = 0 stops the sixth above.
    if (bag.price) wallet.spend(account, bag.price);
    const drawn = drawnToday(account);
    drawn[bag.drawId] = (drawn[bag.drawId] ?? 0) + 1;
    server.use(deeds).emit(account, 'draw', 1);
    return wallet.grant(account, prizeOf(bag));
  }

  api.route('/lottery/queryLuckyBag', { drawTypeList: list(integer) }, ({ account, body }) =>
    body.drawTypeList.includes(SHOP_DRAW)
      ? [{ drawType: SHOP_DRAW, infoList: BAGS.map((bag) => recordOf(account, bag)) }]
      : [],
  );
  api.route('/lottery/exchangeLuckyBag', { drawId: integer }, ({ account, body }) => draw(account, body.drawId, true));
  server.use(claims).ads.set(AdClass.LuckyBag, (account, { drawId }) => ({ rewards: draw(account, drawId, false) }));
}
