/*
 * Maps the search overlay's prefab path to a loader that imports its class when called, and
 * declares that it opens without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/rankMatch/SystemRankMatching': async () => (await import('./SystemRankMatching')).SystemRankMatching,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.SystemRankMatching]: undefined;
  }
}
