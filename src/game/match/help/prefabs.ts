import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/ludo/RulesDialog': async () => (await import('./RulesDialogReflex')).RulesDialogReflex,
  'ui/listings/compoundGuide/CompoundGuideDialog': async () =>
    (await import('./CompoundGuideDialog')).CompoundGuideDialog,
} satisfies PrefabTable;
