/*
 * Maps the chooser's prefab path to a lazy import and declares that it takes no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/hall/LanguageView': async () => (await import('./LanguageView')).LanguageView,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.LanguageView]: undefined;
  }
}
