import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/ludoNew/item/LudoBankruptChargeDialog': async () =>
    (await import('./LudoBankruptChargeDialog')).LudoBankruptChargeDialog,
  'ui/listings/init/ludoNew/item/LudoBankruptDialog': async () =>
    (await import('./LudoBankruptDialog')).LudoBankruptDialog,
  'ui/listings/init/ludoNew/item/LudoBankruptWaitDialog': async () =>
    (await import('./LudoBankruptWaitDialog')).LudoBankruptWaitDialog,
} satisfies PrefabTable;
