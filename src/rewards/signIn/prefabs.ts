/*
 * Registers the pop-up under its prefab path with a dynamic import, and types the parameters its
 * screen id accepts.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { SignInfo } from '@/net/api/rewards';

export default {
  'ui/listings/sign/SignPopUp': async () => (await import('./SignPopUp')).SignPopUp,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.SignPopUp]: SignInfo | undefined;
  }
}
