import type { PrefabTable } from '@/engine';
import { affectLayout } from '../buttons/Affect';
import { notifyLayout, opacityMaskLayout, waitLayout } from '../notify/notify.layout';
import { maskLayout } from './mask.layout';

/** The layers build these directly, from launch on. Loading them by address fetches their pictures ahead of need. */
export default {
  'internal/common/prefab/mask': async () => maskLayout,
  'internal/common/prefab/affect': async () => affectLayout,
  'internal/common/prefab/notify': async () => notifyLayout,
  'internal/common/prefab/wait': async () => waitLayout,
  'internal/common/prefab/opacityMask': async () => opacityMaskLayout,
} satisfies PrefabTable;
