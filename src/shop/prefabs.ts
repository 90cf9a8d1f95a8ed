/*
 * Ties the prefab paths of the shop's screens to loaders, and types the parameters that their ids
 * take. The screen modules are imported when a loader runs, while the parameter types are imported
 * as types alone and load nothing.
 */
import type { PrefabTable } from '@/engine';
import type { GoodsType } from '@/model/EnumLocator';
import type { UIID } from '@/model/UIID';
import type { VipDetail } from '@/net/api/shop';
import type { PayProcessReport } from '@/platform/bridge/protocol';
import type { PromptConfig } from '@/ui/dialogs/PromptConfig';
import type { EggParams } from './luckyBags/ShopLuckyBagEffect.layout';
import type { PaymentConfig } from './payment/PaymentDialog.layout';
import type { ReceiptParams } from './payment/ReceivedReceipt.layout';

/**
 * The path is the key that counts; the exported class may be named otherwise, as with
 * `LevelUpVIPDialogReflex`. Three of the VIP screens share one module, so loading one of them
 * loads the code of all three. `satisfies` checks the table's shape but keeps its exact keys in
 * the type.
 */
export default {
  'ui/listings/shop/ShopLuckyBagEffect': async () =>
    (await import('./luckyBags/ShopLuckyBagEffect')).ShopLuckyBagEffect,
  'ui/listings/hall/shopNoticePopUp': async () => (await import('./offer/shopNoticePopUpReflex')).shopNoticePopUpReflex,
  'ui/listings/shop/giftGrade/ShopGiftGrade': async () => (await import('./packs/ShopGiftGrade')).ShopGiftGrade,
  'ui/listings/hall/pages/ShopPage': async () => (await import('./page/ShopPageReflex')).ShopPageReflex,
  'ui/listings/common/PaymentDialog': async () => (await import('./payment/PaymentDialog')).PaymentDialog,
  'ui/listings/common/PaymentPopUp': async () => (await import('./payment/PaymentPopUp')).PaymentPopUp,
  'ui/listings/common/ReceivedReceipt': async () => (await import('./payment/ReceivedReceipt')).ReceivedReceipt,
  'ui/listings/payment/WaitPaymentResult': async () => (await import('./payment/WaitPaymentResult')).WaitPaymentResult,
  'ui/listings/hall/ShopQuickPage': async () => (await import('./quick/ShopQuickPage')).ShopQuickPage,
  'ui/listings/shop/giftDan/ShopGiftDan': async () => (await import('./rankPacks/ShopGiftDan')).ShopGiftDan,
  'ui/listings/shop/ShopFirstBuyGiftPopUp': async () =>
    (await import('./starter/ShopFirstBuyGiftPopUp')).ShopFirstBuyGiftPopUp,
  'ui/listings/room/VIPBuyView': async () => (await import('./vip/VIPBuyView')).VIPBuyView,
  'ui/listings/room/VIPPayView': async () => (await import('./vip/dialogs')).VIPPayView,
  'ui/listings/common/ActivateVIPDialog': async () => (await import('./vip/dialogs')).ActivateVIPDialog,
  'ui/listings/hall/LevelUpVIPDialog': async () => (await import('./vip/dialogs')).LevelUpVIPDialogReflex,
} satisfies PrefabTable;

/**
 * TypeScript merges this with the declarations in other modules. `PaymentDialog`,
 * `ReceivedReceipt` and `PaymentPopUp` are declared in payment/prefabs.ts as well, so a change of
 * their types has to be made in both places.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ShopLuckyBagEffect]: EggParams;
    [UIID.PaymentDialog]: PaymentConfig;
    [UIID.ReceivedReceipt]: ReceiptParams;
    [UIID.PaymentPopUp]: PayProcessReport;
    /**
     * The currency whose goods are shown first.
     */
    [UIID.ShopQuick]: GoodsType;
    /** Without a record, the screen asks for one. */
    [UIID.BuyVIP]: VipDetail | undefined;
    /**
     * Here and for the dialog below, undefined is a valid parameter, so the screen has to cope
     * with it.
     */
    [UIID.VIPPay]: string | undefined;
    [UIID.ActivateVIPDialog]: PromptConfig | undefined;
  }
}
