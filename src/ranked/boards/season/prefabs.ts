/*
 * Maps the prefab's path to a dynamic import that runs when called, and types the screen as taking
 * no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/rankMatch/RankMatchRank': async () => (await import('./RankMatchRank')).RankMatchRank,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankMatchRank]: undefined;
  }
}
