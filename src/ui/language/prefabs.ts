import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/LanguageView': async () => (await import('./LanguageView')).LanguageView,
} satisfies PrefabTable;
