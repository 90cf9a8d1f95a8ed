/*
 * Maps two prefab addresses to their view classes, importing each module only when its entry is
 * called, and declares what parameters the banner host takes.
 */
import type { PrefabTable } from '@/engine';
import type { PopupMessage } from '@/model/records/popupMessages';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/popupMsg/PopupMsgNotify': async () => (await import('./PopupMsgNotify')).PopupMsgNotify,
  'ui/listings/popupMsg/PopupMsgChat': async () => (await import('./PopupMsgChatReflex')).PopupMsgChatReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.PopupMsgNotify]: PopupMessage;
  }
}
