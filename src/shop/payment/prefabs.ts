/*
 * Ties prefab paths to loaders that import a screen's class when called, and tells the type
 * checker which parameters each screen id takes.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { PayProcessReport } from '@/platform/bridge/protocol';
import type { PaymentConfig } from './PaymentDialog.layout';
import type { ReceiptParams } from './ReceivedReceipt.layout';

export default {
  'ui/listings/common/PaymentDialog': async () => (await import('./PaymentDialog')).PaymentDialog,
  'ui/listings/common/PaymentPopUp': async () => (await import('./PaymentPopUp')).PaymentPopUp,
  'ui/listings/common/ReceivedReceipt': async () => (await import('./ReceivedReceipt')).ReceivedReceipt,
  'ui/listings/payment/WaitPaymentResult': async () => (await import('./WaitPaymentResult')).WaitPaymentResult,
} satisfies PrefabTable;

/**
 * Merges into the shared interface. Ids also declared in shop/prefabs.ts need the very same type
 * there, or the compiler rejects the second declaration.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.PaymentDialog]: PaymentConfig;
    [UIID.ReceivedReceipt]: ReceiptParams;
    [UIID.PaymentPopUp]: PayProcessReport;
    [UIID.WaitPaymentResult]: undefined;
  }
}
