/*
 * Maps two prefab paths to classes that are imported only when asked for, and declares that the
 * task screen opens without params.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/task/TaskView': async () => (await import('./TaskView')).TaskView,
  'ui/listings/task/TaskProgressNotify': async () =>
    (await import('./TaskProgressNotifyReflex')).TaskProgressNotifyReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.TaskView]: undefined;
  }
}
