import { prefab, Sprite, use, Widget } from '@/engine';
import { COLORS } from '../kit/palette';
import { kitPicture } from '../kit/pictures';
import { GLASS } from '../kit/placement';

/** A veil over the whole screen. It takes no touches. */
export const veil = (alpha: number) => [
  use(Sprite, { picture: kitPicture('plate-0'), color: COLORS.shade, alpha }),
  use(Widget, GLASS),
];

export const maskLayout = prefab('mask', { with: veil(0.7) });
