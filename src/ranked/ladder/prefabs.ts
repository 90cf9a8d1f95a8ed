/*
 * Ties the ladder screen's prefab path to its class, imported only when asked for, and types the
 * screen's parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { StageParams } from './RankMatchStage.layout';

export default {
  'ui/listings/rankMatch/RankMatchStage': async () => (await import('./RankMatchStage')).RankMatchStage,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankMatchStage]: StageParams;
  }
}
