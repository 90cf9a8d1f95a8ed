/*
 * Maps the prefab path of each collection screen to a loader for its class, and declares which
 * params the dialogs are opened with. The imports inside the loaders are dynamic, so a screen's
 * code is fetched when its loader is called; the params come in as types only, which keeps it that
 * way.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import type { CollectDialogParams } from './dialog/CollectPropDialog.layout';
import type { SendGiftParams } from './gifts/SendGift.layout';

export default {
  'ui/listings/hall/pages/CollectPage': async () => (await import('./page/CollectPageReflex')).CollectPageReflex,
  'ui/listings/collectibles/CollectPropDialog': async () =>
    (await import('./dialog/CollectPropDialog')).CollectPropDialog,
  'ui/listings/collectibles/CollectNewProp': async () => (await import('./newItem/CollectNewProp')).CollectNewProp,
  'ui/listings/collectibles/SendGift': async () => (await import('./gifts/SendGift')).SendGift,
  'ui/listings/collectibles/SendGiftRecord': async () => (await import('./gifts/SendGiftRecord')).SendGiftRecord,
  'ui/listings/collectibles/PreviewAni': async () => (await import('./preview/PreviewAni')).PreviewAni,
  'ui/listings/collectibles/PreviewAvatar': async () => (await import('./preview/PreviewAvatar')).PreviewAvatar,
} satisfies PrefabTable;

/**
 * Merges into the shared interface, so a wrong param for one of these ids fails type checking.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.CollectPropDialog]: CollectDialogParams;
    /** A queue: each opening takes the first. */
    [UIID.CollectNewProp]: RewardRecord[];
    [UIID.SendGift]: SendGiftParams;
    [UIID.SendGiftRecord]: undefined;
  }
}
