import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/goldGet/GoldGet': async () => (await import('./GoldGetReflex')).GoldGetReflex,
} satisfies PrefabTable;
