/*
 * Loads the board's view class only when its prefab path is asked for, and types its screen
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { RankViewParams } from './RankView.layout';

export default {
  'ui/listings/rank/RankView': async () => (await import('./RankView')).RankView,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankView]: RankViewParams;
  }
}
