/*
 * Links prefab paths to the membership views and types what each screen is opened with. The views
 * sit behind dynamic imports, so a view's module loads when its entry is called, not with this
 * table.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { VipDetail } from '@/net/api/shop';
import type { PromptConfig } from '@/ui/dialogs/PromptConfig';

export default {
  'ui/listings/room/VIPBuyView': async () => (await import('./VIPBuyView')).VIPBuyView,
  'ui/listings/room/VIPPayView': async () => (await import('./VIPPayView')).VIPPayView,
  'ui/listings/common/ActivateVIPDialog': async () => (await import('./ActivateVIPDialog')).ActivateVIPDialog,
  'ui/listings/hall/LevelUpVIPDialog': async () => (await import('./LevelUpVIPDialogReflex')).LevelUpVIPDialogReflex,
} satisfies PrefabTable;

/**
 * Merges into the shared interface, so these screens' parameters are declared beside their views.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    /** Without a record, the screen asks for one. */
    [UIID.BuyVIP]: VipDetail | undefined;
    [UIID.VIPPay]: string | undefined;
    [UIID.ActivateVIPDialog]: PromptConfig | undefined;
    [UIID.LevelUpVIPDialog]: undefined;
  }
}
