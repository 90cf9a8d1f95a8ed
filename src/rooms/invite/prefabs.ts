/*
 * Ties the invitation dialog's prefab path to its class, imported on demand, and declares the
 * parameters that its screen takes.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { InvitationParams } from '@/social/friends/inviting/sendInvitation';

export default {
  'ui/listings/room/RoomInvite': async () => (await import('./RoomInvite')).RoomInvite,
} satisfies PrefabTable;

/**
 * Extends what sending an invitation needs, so the dialog can pass its parameters straight on.
 */
export interface RoomInviteParams extends InvitationParams {
  /** A friend who was invited as the room was made. */
  invited?: string;
}

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RoomInviteDialog]: RoomInviteParams | undefined;
  }
}
