/*
 * Maps the prefab paths of the offline match's screens to loaders that import a view class only
 * when it is asked for, and declares what parameters opening each of these screens takes.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { LofSettleParams } from './settle/LofSettleView.layout';

export default {
  'ui/listings/init/ludoNew/offline/LofMatchView': async () => (await import('./setup/LofMatchView')).LofMatchView,
  'ui/listings/init/ludoNew/offline/RobotMatchView': async () =>
    (await import('./setup/RobotMatchView')).RobotMatchView,
  'ui/listings/init/ludoNew/offline/LofRoomView': async () => (await import('./room/LofRoomView')).LofRoomView,
  'ui/listings/init/ludoNew/offline/LofSettleView': async () =>
    (await import('./settle/LofSettleViewReflex')).LofSettleViewReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.LofMatch]: undefined;
    [UIID.LofRoom]: undefined;
    /**
     * The settle screen is the one here that must be opened with data; the rest take undefined.
     */
    [UIID.LofSettle]: LofSettleParams;
    [UIID.RobotMatch]: undefined;
  }
}
