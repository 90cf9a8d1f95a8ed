/*
 * Maps prefab paths to the dialog classes and states which config each dialog's screen id takes.
 * The imports are dynamic, so a dialog's module is loaded when its entry is first called.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { InputPromptConfig, PromptConfig } from './PromptConfig';

export default {
  'internal/common/prefab/window': async () => (await import('./CommonPrompt')).CommonPrompt,
  'ui/listings/common/GeneralDialog': async () => (await import('./GeneralDialog')).GeneralDialog,
  'ui/listings/common/AlertDialog': async () => (await import('./AlertDialog')).AlertDialog,
  'ui/listings/common/AcceptDialog': async () => (await import('./AcceptDialog')).AcceptDialog,
  'ui/listings/common/InputDialog': async () => (await import('./InputDialog')).InputDialog,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  // Merges with the interface declared in that module. InputDialog differs because its accept
  // function receives the typed text.
  interface ScreenParams {
    [UIID.Window]: PromptConfig;
    [UIID.GeneralDialog]: PromptConfig;
    [UIID.AlertDialog]: PromptConfig;
    [UIID.AcceptDialog]: PromptConfig;
    [UIID.InputDialog]: InputPromptConfig;
  }
}
