import { ProgressBar } from '@/engine';
import { COLORS, kitPicture, link, picture, plate, type Tone, use } from '@/ui/kit';

/** The length of a full bar's fill. */
export const BAR_LENGTH = 520;

/** The x of a point so far along a bar, from 0 to 1. */
export const alongBar = (share: number) => (share - 0.5) * BAR_LENGTH;

/** A bar with stops along it. `name` has the `ProgressBar`, and `fill` is what grows. */
export function stageBar<Name extends string, Fill extends string>(name: Name, fill: Fill, tone: Tone, y: number) {
  return plate(
    name,
    {
      y,
      w: BAR_LENGTH + 8,
      h: 32,
      radius: 16,
      color: COLORS.well,
      turns: 'self',
      with: [use(ProgressBar, { bar: link(fill) })],
    },
    picture(fill, { src: kitPicture(`bar-${tone}`), fit: 'stretch', w: BAR_LENGTH, h: 24 }),
  );
}
