import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

/** The opener sets the chat store's `ChatRoomInfo` first. */
export interface ChatRoomPopUpParams {
  /** 1: the hosts' message list, to which a back button then leads. 2: anywhere else. */
  source: 1 | 2;
}

export default {
  'ui/gui/chat/prefab/ChatRoom': async () => (await import('./ChatRoom.layout')).layout,
  'ui/listings/chat/ChatRoomPopUp': async () => (await import('./ChatRoomPopUp')).ChatRoomPopUp,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ChatRoomPopUp]: ChatRoomPopUpParams;
  }
}
