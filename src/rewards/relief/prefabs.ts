import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/alms/AlmsPopUp': async () => (await import('./AlmsPopUp')).AlmsPopUp,
  'ui/listings/alms/AlmsGoldRushPopUp': async () => (await import('./AlmsGoldRushPopUp')).AlmsGoldRushPopUp,
} satisfies PrefabTable;
