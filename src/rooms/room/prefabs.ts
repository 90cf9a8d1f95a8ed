import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/room/RoomView': async () => (await import('./RoomView')).RoomView,
} satisfies PrefabTable;

export interface RoomViewParams {
  /** Also the code that players pass on. */
  roomId: string;
  /** While it is empty, the seats wait for the room information. */
  entranceId: string;
  /** Makes the player ready unasked, unless it is false or 0. */
  autoReady?: boolean | number;
  /** A player to invite once the entry is accepted. */
  invite?: string;
  /** The room was made to play with `invite`, so its owner is not asked whom to invite. */
  fromPlayMsg?: '1';
}

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RoomView]: RoomViewParams;
  }
}
