/*
 * Maps prefab paths to loaders that import a layout only when called. The six effect entries go
 * through one import, which the module system evaluates once however many are asked for.
 */
import type { PrefabTable } from '@/engine';

const effects = () => import('./effects.layout');

/**
 * The check against PrefabTable keeps the exact keys in the type.
 */
export default {
  'ui/gui/prefab/EffectHalo': async () => (await effects()).effectHalo,
  'ui/gui/prefab/EffectBomb': async () => (await effects()).effectBomb,
  'ui/gui/prefab/EffectSmoke': async () => (await effects()).effectSmoke,
  'ui/gui/prefab/EffectPsRefresh': async () => (await effects()).effectPsRefresh,
  'ui/gui/prefab/EffectCompound': async () => (await effects()).effectCompound,
  'ui/listings/common/GoldCoin': async () => (await effects()).goldCoin,
  'ui/listings/init/ludoNew/item/LudoBoardTip': async () => (await import('./LudoBoardTipReflex')).LudoBoardTipReflex,
} satisfies PrefabTable;
