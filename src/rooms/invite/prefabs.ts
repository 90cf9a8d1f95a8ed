import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {} satisfies PrefabTable;

export interface RoomInviteParams {
  /** The invitations are for the current tournament room. */
  isRaceGame?: boolean;
  /** 1 when the room screen opened the dialog by itself, for the owner of a private room. */
  source?: number;
  /** A friend who was invited as the room was made. */
  invited?: string;
}

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RoomInviteDialog]: RoomInviteParams | undefined;
  }
}
