/*
 * Ties the guide's prefab path to a loader that imports its screen on demand, and types its
 * parameter.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/goldGet/GoldGet': async () => (await import('./GoldGetReflex')).GoldGetReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.GoldGet]: number | undefined;
  }
}
