/*
 * Maps two prefab paths to loaders that import a dialog's code when they are called, and declares
 * what params each dialog's screen id is opened with.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { RulesParams } from './RulesDialog.layout';

export default {
  'ui/listings/init/ludo/RulesDialog': async () => (await import('./RulesDialogReflex')).RulesDialogReflex,
  'ui/listings/compoundGuide/CompoundGuideDialog': async () =>
    (await import('./CompoundGuideDialog')).CompoundGuideDialog,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Rules]: RulesParams;
    [UIID.CompoundGuideDialog]: undefined;
  }
}
