import { prefab, Sprite, use } from '@/engine';
import { COLORS } from '../kit/palette';
import { kitPicture } from '../kit/pictures';
import { FullScreen } from './FullScreen';

/** A veil over the whole screen. It takes no touches. */
export const veil = (alpha: number) => [
  use(Sprite, { picture: kitPicture('plate-0'), color: COLORS.shade, alpha }),
  use(FullScreen),
];

export const maskLayout = prefab('mask', { with: veil(0.7) });
