/*
 * Maps the addresses of the two quit dialogs to loaders that import their modules on demand. It
 * also ties each dialog's id to its parameter type, so opening one with the wrong parameters fails
 * to compile.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { GiveUpParams } from './GiveUpDialog.layout';
import type { QuitNewPlayerParams } from './LudoQuitNewPlayer.layout';

export default {
  'ui/listings/init/ludo/GiveUpDialog': async () => (await import('./LudoGiveUpDialog')).LudoGiveUpDialog,
  'ui/listings/init/ludo/LudoQuitNewPlayer': async () => (await import('./LudoQuitNewPlayer')).LudoQuitNewPlayer,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.LudoGiveupDialog]: GiveUpParams;
    [UIID.LudoQuitNewPlayer]: QuitNewPlayerParams;
  }
}
