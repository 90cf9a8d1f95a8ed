/*
 * Maps the prefab paths of the start-up screens to loaders of their component classes. The table
 * itself is read eagerly by registerAllPrefabs, but its dynamic imports run only when a loader is
 * called. A static import of a view here would pull its code into the launch.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { UpdateInfo } from '@/net/api/account';

export default {
  'loading/prefab/loading': async () => (await import('./loading/LoadingViewComp')).LoadingViewComp,
  'ui/listings/login/LoginView': async () => (await import('./login/LoginView')).LoginView,
  'ui/listings/login/AccountDialogView': async () => (await import('./login/AccountDialogView')).AccountDialogView,
  'ui/listings/init/update/UpdateDialog': async () => (await import('./update/store/UpdateDialog')).UpdateDialog,
  'ui/listings/common/NetInvalidTip': async () => (await import('./connection/NetInvalidTips')).NetInvalidTips,
  'ui/listings/common/NetOffDialog': async () => (await import('./connection/NetOffDialog')).NetOffDialog,
  'ui/listings/common/ReconnectDialog': async () => (await import('./connection/ReconnectDialog')).ReconnectDialog,
} satisfies PrefabTable;

/**
 * Ties the dialog's id to the type of its parameters.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.UpdateDialog]: UpdateInfo;
  }
}
