/*
 * Ties the online chest pop-up to its prefab path, imported on demand, and declares it opens
 * without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/onLineReward/OnLineReward': async () => (await import('./OnLineReward')).OnLineReward,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.OnLineReward]: undefined;
  }
}
