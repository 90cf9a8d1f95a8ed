/*
 * Maps the card's prefab path to a dynamic import, which defers loading its code, and declares the
 * parameters of its screen.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { PlayerInfoParams } from './PlayerInfo.layout';

export default {
  'ui/listings/info/PlayerInfo': async () => (await import('./PlayerInfo')).PlayerInfo,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.PlayerInfoNew]: PlayerInfoParams;
  }
}
