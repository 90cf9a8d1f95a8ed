import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { GiftFlightParams } from './GiftPlaying.layout';

export default {
  'ui/listings/hall/GiftPlaying': async () => (await import('./GiftPlayingReflex')).GiftPlayingReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.GiftPlaying]: GiftFlightParams;
  }
}
