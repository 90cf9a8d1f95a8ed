import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/SchemaView': async () => (await import('./SchemaView')).SchemaView,
  'ui/listings/hall/SchemaPage': async () => (await import('./SchemaPageReflex')).SchemaPageReflex,
  'ui/listings/common/MatchTipDialog': async () => (await import('./MatchTipDialog')).MatchTipDialog,
} satisfies PrefabTable;
