/** The parts that give the rooms' screens their common face. */
import { BlockInput, type Blueprint, DESIGN_SIZE } from '@/engine';
import { column, group, label, type Placement, picture, use } from '@/ui/kit';
import { commonPicture, type RoomLook } from './roomArt';

export const BAR_HEIGHT = 104;
export const RIBBON = { w: 480, h: 104 };
export const RIBBON_TITLE = { size: 40, y: 8, w: 350 };

/** The strip along the top edge, under a spacer that clears the notch. */
export const topBar = <Inner extends readonly Blueprint[]>(...children: Inner) =>
  column(
    'gridTop',
    { w: DESIGN_SIZE.width, gap: 0, anchor_y: 1, pin: { top: 0 } },
    group('fringeMc', { w: DESIGN_SIZE.width, h: 1 }),
    group('areaMc', { w: DESIGN_SIZE.width, h: BAR_HEIGHT }, ...children),
  );

/** A panel in the colours of a kind of room, with its title on a ribbon across the top edge. */
export const roomPanel = <Name extends string, Inner extends readonly Blueprint[]>(
  name: Name,
  look: RoomLook,
  { title = look.title, ...placement }: Placement & { w: number; h: number; title?: string },
  ...children: Inner
) =>
  picture(
    name,
    { src: commonPicture(look.panel), fit: 'stretch', with: [use(BlockInput)], ...placement },
    picture(
      'Ribbon',
      { src: commonPicture(look.titleBg), ...RIBBON, y: placement.h / 2 - 8 },
      label('Title', { text: title, outline: look.tone, ...RIBBON_TITLE }),
    ),
    ...children,
  );

export const emblem = (look: RoomLook, placement: Placement) =>
  picture('Emblem', { src: commonPicture(look.icon), motion: 'bob', ...placement });
