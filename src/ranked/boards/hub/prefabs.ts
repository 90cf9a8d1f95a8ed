/*
 * Ties the Rank class to its prefab path, importing it on demand, and types its screen as taking
 * no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/rank/Rank': async () => (await import('./Rank')).Rank,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Rank]: undefined;
  }
}
