/*
 * Ties the prefab paths of the room entry dialogs to their classes, and declares what parameters
 * their screens take. Each class is imported only when its loader is called.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/privacy/PrivacyCreate': async () => (await import('./PrivacyCreate')).PrivacyCreate,
  'ui/listings/privacy/PrivacyJoin': async () => (await import('./PrivacyJoin')).PrivacyJoin,
  'ui/listings/room/RoomCreate': async () => (await import('./RoomCreate')).RoomCreate,
  'ui/listings/room/RoomJoin': async () => (await import('./RoomJoin')).RoomJoin,
} satisfies PrefabTable;

export interface CreateRoomParams {
  /** A friend whom the room screen is to invite. */
  invite?: string;
}

/**
 * Merges into the shared interface, so these screens' parameters are checked by type wherever it
 * is used.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.PrivacyCreateDialog]: CreateRoomParams | undefined;
    [UIID.PrivacyJoin]: undefined;
    [UIID.CreateRoom]: CreateRoomParams | undefined;
    [UIID.JoinRoom]: undefined;
  }
}
