/*
 * Gives the two relief dialogs their lazy loaders and declares what each is opened with.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { GoldRushAlms } from '@/net/api/rewards';

export default {
  'ui/listings/alms/AlmsPopUp': async () => (await import('./AlmsPopUp')).AlmsPopUp,
  'ui/listings/alms/AlmsGoldRushPopUp': async () => (await import('./AlmsGoldRushPopUp')).AlmsGoldRushPopUp,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    /**
     * Takes nothing: the dialog asks the server for its amount itself.
     */
    [UIID.AlmsPopUp]: undefined;
    [UIID.AlmsGoldRushPopup]: Partial<GoldRushAlms> | undefined;
  }
}
