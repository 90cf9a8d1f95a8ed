import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/GiftPlaying': async () => (await import('./GiftPlayingReflex')).GiftPlayingReflex,
} satisfies PrefabTable;
