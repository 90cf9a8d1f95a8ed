/*
 * Ties the result screen's prefab path to its class, imported only when asked for, and types its
 * parameter as the game result message.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';

export default {
  'ui/listings/rankMatch/RankMatchSettle': async () => (await import('./RankMatchSettle')).RankMatchSettle,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankMatchSettle]: GameResultNotifyResp;
  }
}
