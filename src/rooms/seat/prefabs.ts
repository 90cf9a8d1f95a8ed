/*
 * Registers the kick dialog under its prefab path, with its module imported on demand, and ties
 * its screen id to the parameters it takes.
 */
import type { PrefabTable } from '@/engine';
import type { GameMatchingType } from '@/model/EnumLocator';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/room/KickPopUp': async () => (await import('./KickPopUp')).KickPopUp,
} satisfies PrefabTable;

export interface KickParams {
  roomId: string;
  gameType: GameMatchingType;
  playerUserId: string;
  playerNickName: string;
}

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.KickPopUp]: KickParams;
  }
}
