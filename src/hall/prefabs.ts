/*
 * Gathers the prefab paths of the hall's pages, dialogs and pop-ups in one table, each paired with
 * a loader that imports the view on demand. The entries for posters and recommendations use the
 * same paths as the tables in those folders, with import paths relative to this one. The second
 * half merges parameter types into ScreenParams, so the type checker knows what may be passed when
 * one of these screens is opened.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { DailyMatchParams } from '@/ui/hall/dailyRewards';
import type { HallParams } from '@/ui/hall/hallPages';
import type { SchemaParams } from './modes/choice';
import type { EntranceLvUpParams } from './recommend/GuideEntranceLvUp.layout';
import type { PlayRecommendParams } from './recommend/GuidePlayRecommend.layout';

/**
 * The satisfies check holds every entry to PrefabTable while the object keeps its own literal
 * keys, which an annotation would widen.
 */
export default {
  'ui/listings/hall/pages/HomePage': async () => (await import('./home/HomePageReflex')).HomePageReflex,
  'ui/listings/init/hall/HallView': async () => (await import('./legacy/HallView')).HallView,
  'ui/listings/hall/SchemaView': async () => (await import('./modes/SchemaView')).SchemaView,
  'ui/listings/hall/SchemaPage': async () => (await import('./modes/SchemaPageReflex')).SchemaPageReflex,
  'ui/listings/common/MatchTipDialog': async () => (await import('./modes/MatchTipDialog')).MatchTipDialog,
  'ui/listings/common/ExitGameDialog': async () => (await import('./posters/ExitGameDialog')).ExitGameDialog,
  'ui/listings/common/NewExitGameDialog': async () => (await import('./posters/NewExitGameDialog')).NewExitGameDialog,
  'ui/listings/dailyMatch/prefab/DailyMatch': async () => (await import('./posters/DailyMatch')).DailyMatch,
  'ui/listings/event/EventPopUp': async () => (await import('./posters/EventPopUp')).EventPopUp,
  'ui/listings/joinUs/JoinUsPopUp': async () => (await import('./posters/JoinUsPopUp')).JoinUsPopUp,
  'ui/listings/poster/PosterShopLucky': async () => (await import('./posters/PosterShopLucky')).PosterShopLucky,
  'ui/listings/guidePlay/GuidePlayRecommend': async () =>
    (await import('./recommend/GuidePlayRecommend')).GuidePlayRecommend,
  'ui/listings/guidePlay/GuideEntranceLvUp': async () =>
    (await import('./recommend/GuideEntranceLvUp')).GuideEntranceLvUp,
  'ui/listings/hall/SettingView': async () => (await import('./settings/SettingViewReflex')).SettingViewReflex,
  'ui/listings/common/PromoterDialog': async () => (await import('./settings/PromoterDialog')).PromoterDialog,
  'ui/listings/init/hall/HallView2': async () => (await import('./shell/HallView2')).HallView2,
  'ui/listings/guide/GuideTutorialFinishPopUp': async () =>
    (await import('./tutorial/GuideTutorialFinishPopUp')).GuideTutorialFinishPopUp,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Schema]: SchemaParams | undefined;
    /**
     * The posters table declares this key too. Merged interfaces may repeat a property only with
     * the identical type, so both declarations have to change together; the same goes for the two
     * guide screens below.
     */
    [UIID.DailyMatchPopUp]: DailyMatchParams;
    [UIID.GuideEntranceLvUp]: EntranceLvUpParams;
    [UIID.GuidePlayRecommend]: PlayRecommendParams;
    /**
     * Three forms are accepted: nothing, a bare boolean, or an object whose page may be left out.
     */
    [UIID.Setting]: boolean | { page?: number } | undefined;
    [UIID.Hall]: HallParams | undefined;
  }
}
