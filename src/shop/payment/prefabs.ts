import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/common/PaymentDialog': async () => (await import('./PaymentDialog')).PaymentDialog,
  'ui/listings/common/PaymentPopUp': async () => (await import('./PaymentPopUp')).PaymentPopUp,
  'ui/listings/common/ReceivedReceipt': async () => (await import('./ReceivedReceipt')).ReceivedReceipt,
  'ui/listings/payment/WaitPaymentResult': async () => (await import('./WaitPaymentResult')).WaitPaymentResult,
} satisfies PrefabTable;
