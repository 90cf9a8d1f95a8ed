import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/ludo/RoundEventDialog': async () =>
    (await import('./RoundEventDialogReflex')).RoundEventDialogReflex,
  'ui/listings/init/ludo/RoundEventCardDialog': async () =>
    (await import('./RoundEventCardDialogReflex')).RoundEventCardDialogReflex,
  'ui/listings/init/ludo/RoundEventCardDetailsDialog': async () =>
    (await import('./RoundEventCardDetailsDialog')).RoundEventCardDetailsDialog,
} satisfies PrefabTable;
