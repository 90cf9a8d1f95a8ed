/*
 * Lists the shop's screens and cards as gallery scenes, each of them a function that sets up a
 * stage. The pack scenes go through stock, which registers the proxies and the server's reply
 * before anything opens that could ask for them. Many then wait for a node that is there only when
 * the content has been drawn, so the scene does not end on an empty screen.
 */
import type { Stage } from '@tools/gallery/Stage';
import type { Stories } from '@tools/gallery/story';
import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { GoodsType, Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { SpecialPack } from '@/net/api/shop';
import { HttpProxy } from '@/net/proxies/HttpProxy';
import { PaymentProxy } from './payment/PaymentProxy';
import { levelPack, onSale, rankPacks } from './shop.fixture';
import { ShopFirstBuyGiftReflex } from './starter/ShopFirstBuyGiftReflex';

/**
 * Returns the stage, so that a caller can chain the opening or a further reply. Without packs, the
 * reply is an empty list.
 */
function stock(stage: Stage, ...packs: SpecialPack[]): Stage {
  Apps.facade.registerProxy(new HttpProxy());
  Apps.facade.registerProxy(new PaymentProxy());
  stage.reply('/pay/listSpecialPacksV2', onSale(...packs));
  return stage;
}

const packScreen =
  (...packs: SpecialPack[]) =>
  async (stage: Stage) => {
    await stock(stage, ...packs).open(UIID.ShopGiftGrade);
    await stage.find('titleTxt');
  };

/**
 * Dans 5 and 6 give the products 4004 and 4005. When rewards is left out, the fixture's default of
 * three applies.
 */
const rankScreen = (dans: number[], rewards?: number) => async (stage: Stage) => {
  // Comes after stock, because it has to take the place of the empty level pack reply set there
  // for the same route.
  stock(stage).reply('/pay/listSpecialPacksV2', rankPacks(dans, rewards));
  await stage.open(UIID.ShopGiftDan);
  await stage.find('titleTxt');
};

export default {
  async quickGoldWithBonus(stage) {
    ModelLocator.shopFreeTime = Date.now();
    // The first two packs have the default three rewards, which are gold, diamonds and a chest.
    // The last has gold alone.
    await stock(stage, levelPack('3000'), levelPack('3001'), levelPack('3006', 1)).open(UIID.ShopQuick, GoodsType.Gold);
    await stage.find('titleTxt');
  },
  async quickDiamonds(stage) {
    await stock(stage, levelPack('3009', 1)).open(UIID.ShopQuick, GoodsType.Diamond);
    await stage.find('titleTxt');
  },
  richPack: packScreen(levelPack('3002', 5), levelPack('3003')),
  welcomePack: packScreen(levelPack('3011', 1)),
  firstRankPack: rankScreen([1, 2, 3]),
  richRankPack: rankScreen([5, 6], 5),
  async starterPack(stage) {
    // The pop-up asks a different route from the pack screens, and its reply is a bare array of
    // packs.
    stock(stage).reply('/pay/listSpecialPacks', [levelPack('3000')]);
    await stage.open(UIID.ShopFirstBuyGiftPopUp);
    // The pop-up's heading is there from the start, so the scene waits for a reward cell instead.
    await stage.find('RewardPUItem');
  },
  // The card is no screen, so it is added straight to the stage's node, with its pack as the
  // parameter.
  starterCard: (stage) => stock(stage).node.addReflex(ShopFirstBuyGiftReflex, levelPack('3000', 5)),
  waiting: (stage) => stage.open(UIID.WaitPaymentResult),
  failed: (stage) => stage.open(UIID.PaymentPopUp, { resultCode: 0 }),
  confirm: (stage) =>
    stage.open(UIID.PaymentDialog, {
      title: LanguageData.getLangByID('activate_voice'),
      content: LanguageData.getLangByID('do_you_want_consume'),
      okWord: LanguageData.getLangByID('btn_ok'),
      cancelWord: LanguageData.getLangByID('btn_cancel'),
      value: 20,
      type: Money.Diamond,
    }),
  receipt: (stage) => stage.open(UIID.ReceivedReceipt, { type: Money.Gold, value: 2500 }),
} satisfies Stories;
