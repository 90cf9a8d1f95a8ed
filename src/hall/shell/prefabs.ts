import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/hall/HallView2': async () => (await import('./HallView2')).HallView2,
} satisfies PrefabTable;
