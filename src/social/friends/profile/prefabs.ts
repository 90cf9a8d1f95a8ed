/*
 * Ties the paths of three screens to their classes and declares the parameters that each takes.
 * The imports are dynamic, so a screen's module is loaded when its entry is called.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { PlayerInfoEditParams } from './PlayerInfoEdit.layout';

export default {
  'ui/listings/info/PlayerInfoEdit': async () => (await import('./PlayerInfoEdit')).PlayerInfoEdit,
  'ui/listings/info/SelectGender': async () => (await import('./SelectGender')).SelectGender,
  'ui/listings/hall/CountrySelect': async () => (await import('./CountrySelect')).CountrySelect,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.PlayerInfoEdit]: PlayerInfoEditParams;
    [UIID.SelectGender]: { gender: number };
    /**
     * Takes an empty object or nothing, because the picker reads the stored country itself.
     */
    [UIID.CountrySelect]: Record<string, never> | undefined;
  }
}
