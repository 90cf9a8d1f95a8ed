import { BlockInput } from '@/engine';
import {
  type Children,
  COLORS,
  DialogBody,
  group,
  iconButton,
  label,
  type Placement,
  picture,
  rays,
  use,
} from '@/ui/kit';

type RibbonTone = 'red' | 'orange' | 'violet';

/** A heading on a ribbon, in `titleTxt`. */
export function ribbon(tone: RibbonTone, text: string, placement: Placement = {}) {
  return picture(
    'Ribbon',
    { src: `ui/gui/prizes/ribbon-${tone}`, w: 560, h: 136, ...placement },
    label('titleTxt', { text, y: 18, w: 344, size: 42, outline: tone }),
  );
}

interface PrizePanelOptions {
  h: number;
  y: number;
  tone: 'orange' | 'blue' | 'pink' | 'violet';
  heading: [tone: RibbonTone, text: string];
  /** The address of the picture that rises behind the heading. */
  crest?: string;
}

const WIDTH = 672;

/** A pop-up's gilded `panel`, under a ribbon and a crest, with its `closeBtn`. */
export function prizePanel<Inner extends Children>(
  { h, y, tone, heading, crest }: PrizePanelOptions,
  ...children: Inner
) {
  const top = h / 2;
  return group(
    'panel',
    { y },
    rays('Rays', { y: top + 60, size: 560, color: COLORS.gold, alpha: 0.6 }),
    picture('Crest', { src: crest, y: top + 124, motion: 'bob' }),
    picture('Frame', {
      src: `ui/gui/prizes/frame-${tone}`,
      fit: 'stretch',
      w: WIDTH,
      h,
      with: [use(BlockInput), use(DialogBody)],
    }),
    ribbon(...heading, { y: top - 16 }),
    iconButton('closeBtn', 'close', { x: WIDTH / 2 - 24, y: top + 64, turns: 'self' }),
    ...children,
  );
}
