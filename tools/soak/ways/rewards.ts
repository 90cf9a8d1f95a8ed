/** Claims, advertisements and purchases. */
import { chest } from '@standins/server/core/rewards';
import { run } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { GoodsType, HallPageType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import { GOLDEN, LAVA, WOOD } from '@/rewards/collection/collection.fixture';
import { openItem } from '@/rewards/collection/testing/startCollection';
import { turnHall } from '@/ui/hall/wayfinding';
import { textOf } from '@/ui/testing/startUi';
import { inReach, type Way, write } from './moves';
import { hasMoreDiamonds, hasMoreGold, hasPaid, opens, sees } from './places';
import { after, having } from './players';

/**
 * The item is opened from the collection page, so the hall has to be turned to that page and given
 * time to settle first.
 */
const atItem = (item: number) => async () => {
  turnHall({ pageEnum: HallPageType.Collect });
  await run(1.5);
  await openItem(item);
  await run(1);
};

/**
 * The same button unlocks a die and puts it to use, so its presence alone proves nothing: the text
 * has to have changed to 'Use'. Without a button in reach the answer is no.
 */
function canUseItem(): boolean {
  const button = inReach('mainBtn');
  return !!button && textOf(button).includes('Use');
}

/**
 * The steps in from run before the purse is read, so what they give is not taken for the reward.
 * With having({ coin: 100 }), for one, the way is done at 101 coins. The defaults of having matter
 * here too: its 20,000 diamonds cover the ways that end in hasPaid, and its 30 days of VIP are why
 * 'gold for a VIP' needs no step, while 'buy VIP' first sets vipUntil to 0.
 */
export const REWARDS: Record<string, Way> = {
  'the daily reward': { from: after(), moves: ['signBtn', 'collectBtn'], until: hasMoreGold },
  'the daily reward, twice for an advertisement': { from: after(), moves: ['signBtn', 'twoBtn'], until: hasMoreGold },
  'the reward of a task': {
    from: after(({ controls, userId }) => controls.doDeed(userId, 'win')),
    moves: ['taskBtn', 'receiveBtn'],
    until: hasMoreGold,
  },
  'the reward for time online': {
    from: after(({ controls, userId }) => controls.addOnlineTime(userId, 300), opens(UIID.OnLineReward)),
    moves: ['getBtn'],
    until: hasMoreGold,
  },
  'an advertisement for gold': { from: after(), moves: ['watchAdBtn', 'adBtn'], until: hasMoreGold },
  'relief for an empty purse': {
    from: having({ coin: 100 }),
    // There are no moves here, so the walker asks for until at once. If no gold comes by itself,
    // it taps what it finds in its list of likely answers, such as getBtn or collectBtn.
    begin: () => veltro.gui.request(UIID.AlmsPopUp),
    until: hasMoreGold,
  },
  'a chest': {
    from: after(({ controls, userId }) => controls.grant(userId, chest(1)), opens(UIID.RankMatchChest)),
    moves: ['unlockBtn'],
    until: hasMoreGold,
  },
  'a pack for the level': { from: after(opens(UIID.ShopGiftGrade)), moves: ['buyBtn'], until: sees(UIID.RewardPopUp) },
  'a pack for the rank': { from: after(opens(UIID.ShopGiftDan)), moves: ['buyBtn'], until: sees(UIID.RewardPopUp) },
  'a bet on the dice': {
    from: after(({ controls }) => controls.planBets(true, true, true)),
    moves: ['luckySevenBtn', 'startBtn'],
    until: hasMoreGold,
  },
  'a gift code': {
    from: after(),
    moves: ['settingBtn', 'giftCodeBtn', write('nickIpt', 'WELCOME'), 'acceptBtn'],
    until: hasMoreGold,
  },
  'unlock a die': { from: after(atItem(WOOD)), moves: ['mainBtn'], until: canUseItem },
  'use a die': { from: after(atItem(LAVA)), moves: ['mainBtn'], until: () => !inReach('mainBtn') },
  'buy the rest of a die': { from: after(atItem(GOLDEN)), moves: ['buyBtn', 'confirmBtn'], until: hasPaid },
  'buy gold': {
    from: after(opens(UIID.ShopQuick, GoodsType.Gold)),
    moves: ['ShopItemGoods/buyBtn'],
    until: hasMoreGold,
  },
  'buy diamonds': {
    from: after(opens(UIID.ShopQuick, GoodsType.Diamond)),
    moves: ['ShopItemGoods/buyBtn'],
    until: hasMoreDiamonds,
  },
  'buy the starter pack': { from: after(opens(UIID.ShopFirstBuyGiftPopUp)), moves: ['buyBtn'], until: hasMoreGold },
  'buy VIP': {
    from: after(({ controls, userId }) => controls.setAccount(userId, { vipUntil: 0 })),
    moves: ['vipBtn', 'discountBtn'],
    until: sees(UIID.RewardPopUp),
  },
  'gold for a VIP': { from: after(), moves: ['vipBtn', 'dailyBtn'], until: hasMoreGold },
  'a lucky bag': { from: after(), moves: ['menuShop', 'ShopLuckyBagItemGoods/buyBtn'], until: hasPaid },
};
