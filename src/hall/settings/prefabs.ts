import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/SettingView': async () => (await import('./SettingViewReflex')).SettingViewReflex,
  'ui/listings/common/PromoterDialog': async () => (await import('./PromoterDialog')).PromoterDialog,
} satisfies PrefabTable;
