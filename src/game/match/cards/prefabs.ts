/*
 * Maps the path of each card dialog's prefab to a loader for its view class; the import runs when
 * the loader is called, so the dialog's code can stay unloaded until then.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { Card } from '@/model/wire/ludo';
import type { EventParams } from './cards.layout';

export default {
  'ui/listings/init/ludo/RoundEventDialog': async () =>
    (await import('./RoundEventDialogReflex')).RoundEventDialogReflex,
  'ui/listings/init/ludo/RoundEventCardDialog': async () =>
    (await import('./RoundEventCardDialogReflex')).RoundEventCardDialogReflex,
  'ui/listings/init/ludo/RoundEventCardDetailsDialog': async () =>
    (await import('./RoundEventCardDetailsDialog')).RoundEventCardDetailsDialog,
} satisfies PrefabTable;

/**
 * Adds the params of the three screens to the shared interface, keyed by UIID.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RoundEvent]: { pid: number | string };
    [UIID.RoundEventCard]: Card;
    [UIID.RoundEventCardDetails]: EventParams;
  }
}
