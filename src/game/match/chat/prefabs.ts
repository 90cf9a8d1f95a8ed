/*
 * Maps the paths of the two chat screens to loaders that import each screen's module on demand,
 * and declares their parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/init/ludo/ChatDialog': async () => (await import('./ChatDialogReflex')).ChatDialogReflex,
  'ui/listings/emoji/EmojiPopUp': async () => (await import('./EmojiPopUp')).EmojiPopUp,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Chat]: undefined;
    [UIID.Emoji]: undefined;
  }
}
