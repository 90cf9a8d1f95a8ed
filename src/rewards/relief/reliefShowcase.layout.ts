/*
 * Builds the picture that both relief dialogs share, with `scene` choosing the sky, the gift and
 * its motion.
 */
import { COLORS, kitPicture, label, type Placement, picture, rays, row, well } from '@/ui/kit';

/** The picture of a relief, with its amount in `goldTxt`. */
export function reliefShowcase(scene: 'rescue' | 'comeback', placement: Placement, amount?: string) {
  // Without `amount` the label starts with no text and the dialog's script has to fill it.
  // `placement` is spread last, so it can also override the size.
  return picture(
    'Showcase',
    { src: `ui/gui/alms/texture/sky-${scene}`, w: 568, h: 400, ...placement },
    rays('Rays', { y: 24, size: 370, color: COLORS.white, alpha: 0.55 }),
    picture('Gift', { src: `ui/gui/alms/texture/${scene}`, y: 42, motion: scene === 'rescue' ? 'sway' : 'bob' }),
    well(
      'Amount',
      { y: -146, w: 250, h: 72, radius: 32 },
      row(
        'Row',
        {},
        picture('Coin', { src: kitPicture('coin'), size: 54 }),
        label('goldTxt', { size: 50, color: COLORS.gold, string: amount }),
      ),
    ),
  );
}
