/*
 * Maps the guide's path to a lazy import of its class, and types it as taking no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/rankMatch/RankMatchGuide': async () => (await import('./RankMatchGuide')).RankMatchGuide,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankMatchGuide]: undefined;
  }
}
