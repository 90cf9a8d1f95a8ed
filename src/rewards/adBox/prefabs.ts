/*
 * Maps the advertisement screen's prefab path to its class, imported on demand, and declares that
 * it opens without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/watchAd/WatchAdView': async () => (await import('./WatchAdView')).WatchAdView,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.WatchAdView]: undefined;
  }
}
