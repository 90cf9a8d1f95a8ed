/*
 * Ties the path of each bankruptcy prefab to the class that drives it. Each module is imported
 * when its loader is called, which keeps the dialogs out of the initial load.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { ChargeParams, WaitParams } from './bankruptcy.layout';

export default {
  'ui/listings/init/ludoNew/item/LudoBankruptChargeDialog': async () =>
    (await import('./LudoBankruptChargeDialog')).LudoBankruptChargeDialog,
  'ui/listings/init/ludoNew/item/LudoBankruptDialog': async () =>
    (await import('./LudoBankruptDialog')).LudoBankruptDialog,
  'ui/listings/init/ludoNew/item/LudoBankruptWaitDialog': async () =>
    (await import('./LudoBankruptWaitDialog')).LudoBankruptWaitDialog,
} satisfies PrefabTable;

/**
 * Merges into the shared interface, which gives each screen id its parameter type; undefined marks
 * a screen that takes none.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.LudoBankruptChargeDialog]: ChargeParams;
    [UIID.LudoBankruptDialog]: undefined;
    [UIID.LudoBankruptWaitDialog]: WaitParams;
  }
}
