/*
 * Maps prefab paths to loaders for the hall's pop-up views and declares what each of these screens
 * takes as parameters. A loader runs its import when it is called, so listing a view here does not
 * by itself load the view's module. The ScreenParams block is type information and leaves nothing
 * at run time.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { DailyMatchParams } from '@/ui/hall/dailyRewards';

export default {
  'ui/listings/common/ExitGameDialog': async () => (await import('./ExitGameDialog')).ExitGameDialog,
  'ui/listings/common/NewExitGameDialog': async () => (await import('./NewExitGameDialog')).NewExitGameDialog,
  'ui/listings/dailyMatch/prefab/DailyMatch': async () => (await import('./DailyMatch')).DailyMatch,
  'ui/listings/event/EventPopUp': async () => (await import('./EventPopUp')).EventPopUp,
  'ui/listings/joinUs/JoinUsPopUp': async () => (await import('./JoinUsPopUp')).JoinUsPopUp,
  'ui/listings/poster/PosterShopLucky': async () => (await import('./PosterShopLucky')).PosterShopLucky,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.JoinUsPopUp]: undefined;
    [UIID.PosterShopLucky]: undefined;
    [UIID.ExitGame]: undefined;
    [UIID.NewExitGame]: undefined;
    [UIID.EventPopUp]: undefined;
    [UIID.DailyMatchPopUp]: DailyMatchParams;
  }
}
