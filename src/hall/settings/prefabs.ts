/*
 * Registers the two screens under their prefab paths, each behind a dynamic import that loads its
 * module when the entry is called.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/hall/SettingView': async () => (await import('./SettingViewReflex')).SettingViewReflex,
  'ui/listings/common/PromoterDialog': async () => (await import('./PromoterDialog')).PromoterDialog,
} satisfies PrefabTable;

/**
 * Merges the parameter types of these screens into the shared interface, from which
 * SettingView.layout takes its own.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Setting]: boolean | { page?: number } | undefined;
    [UIID.PromoterDialog]: undefined;
  }
}
