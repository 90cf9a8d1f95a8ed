/*
 * Maps the hall view's address to a loader that imports it on demand, and types the hall screen's
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { HallParams } from '@/ui/hall/hallPages';

export default {
  'ui/listings/init/hall/HallView2': async () => (await import('./HallView2')).HallView2,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Hall]: HallParams | undefined;
  }
}
