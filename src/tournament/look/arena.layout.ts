/** What the tournaments' screens are built of. */
import { BlockInput, TO_GLASS } from '@/engine';
import {
  ACROSS,
  type Built,
  type Children,
  group,
  iconButton,
  kitPicture,
  label,
  MARGIN,
  type Placement,
  type PlateOptions,
  part,
  picture,
  scene,
  skeleton,
  type TapOptions,
  use,
  type Wording,
  well,
} from '@/ui/kit';
import { PODIUM, racePicture, WINE } from './raceArt';

/** The width between the screen's margins. */
export const WIDE = 672;
export const TOP_BAR = { top: 20 };
const UNDER_TOP_BAR = 88;

/** Behind a whole screen. It keeps touches from the screens beneath. */
export const arena = ({ hasBalances = false } = {}) =>
  group(
    'Arena',
    { pin: 'fill' },
    scene('Ground', racePicture('arena')),
    picture('Bunting', {
      src: racePicture('bunting'),
      h: 84,
      fit: 'stretch',
      pin: { ...ACROSS, top: hasBalances ? UNDER_TOP_BAR : TO_GLASS },
    }),
  );

export const closeButton = (options: TapOptions = {}) =>
  iconButton('closeBtn', 'close', { pin: { top: TOP_BAR.top - 2, right: MARGIN }, ...options });

/** The cup among cheering pieces, 220 units high. */
export const podium = (placement: Placement) => skeleton('Podium', { src: PODIUM, animation: 'idle', ...placement });

/** A red band with a title: a language key, or what the view writes into `caption`. */
export function heading<Caption extends string = never>({
  text,
  caption,
  w = 560,
  ...placement
}: Placement & Wording & { caption?: Caption }): Built<Caption> {
  const title = label(caption ?? 'Title', { text, size: 40, outline: 'red', y: 4, w: w - 110, h: 64 });
  return part(
    'Heading',
    { w, h: 104, ...placement },
    [],
    [picture('Band', { src: racePicture('banner'), fit: 'stretch', w, h: 104 }, title)],
  );
}

/** A dark hollow for a line of facts. */
export const hollow = <Name extends string, Inner extends Children>(
  name: Name,
  options: PlateOptions,
  ...children: Inner
): Built<Name, Inner> => well(name, { color: WINE.deep, alpha: 0.6, ...options }, ...children);

/** The gilt frame of a pop-up or a form, `container`. */
export const gilded = <Inner extends Children>(placement: Placement, ...children: Inner): Built<'container', Inner> =>
  picture(
    'container',
    { src: racePicture('frame'), fit: 'stretch', w: 648, with: [use(BlockInput)], ...placement },
    ...children,
  );

/** The close button of a gilt frame. */
export const cornerClose = () => closeButton({ pin: { top: -14, right: -8 } });
export const FRAME_HEADING = { w: 500, pin: { top: -44 } };

/** A coin and a diamond in one place, of which the view shows one. */
export const coinOrDiamond = <Gold extends string, Diamond extends string>(
  gold: Gold,
  diamond: Diamond,
  place: Placement & { size: number },
) =>
  [
    picture(gold, { src: kitPicture('coin'), ...place }),
    picture(diamond, { src: kitPicture('diamond'), active: false, ...place }),
  ] as const;
