/*
 * Maps the guide's prefab path to a loader that imports its class on demand, and types its screen
 * as opening without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/facebookGuide/FacebookGuide': async () => (await import('./FacebookGuide')).FacebookGuide,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.FacebookGuide]: undefined;
  }
}
