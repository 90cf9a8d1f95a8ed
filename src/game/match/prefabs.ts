import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/ludo/LudoView': async () => (await import('./LudoViewReflex')).LudoViewReflex,
  'ui/listings/init/ludoNew/item/LudoExtraEarnTip': async () => (await import('./seats/items.layout')).extraEarnTip,
} satisfies PrefabTable;
