/*
 * Maps the addresses of two Ludo views to loaders, so a view's module is imported when its loader
 * is called, and types the Ludo screen's parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { LudoViewParams } from './LudoView.layout';

export default {
  'ui/listings/init/ludo/LudoView': async () => (await import('./LudoViewReflex')).LudoViewReflex,
  'ui/listings/init/ludoNew/item/LudoExtraEarnTip': async () => (await import('./seats/items.layout')).extraEarnTip,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Ludo]: LudoViewParams | undefined;
  }
}
