/** What the screens of membership are made of. */
import { BlockInput } from '@/engine';
import { type Children, COLORS, DialogBody, iconButton, label, type Placement, picture, skeleton, use } from '@/ui/kit';

export const vipPicture = (name: string) => `ui/gui/shop/texture/vip/${name}`;

/** How far below a panel's top its heading ends. */
export const HEADING_HEIGHT = 120;

interface RoyalOptions<Title extends string> extends Placement {
  w: number;
  h: number;
  /** The language key of the heading. With `caption` alone, the view writes it. */
  title?: string;
  caption?: Title;
}

/** Midnight velvet in a golden frame, under the crest and a ribbon with the heading. */
export function royalPanel<Inner extends Children, Title extends string = 'Title'>(
  { title, caption = 'Title' as Title, ...placement }: RoyalOptions<Title>,
  ...children: Inner
) {
  const top = placement.h / 2;
  return picture(
    'panel',
    { src: vipPicture('panel'), fit: 'stretch', with: [use(BlockInput), use(DialogBody)], ...placement },
    skeleton('Crest', { src: 'ui/gui/shop/spine/vip-crest', animation: 'idle', y: top + 30 }),
    picture(
      'Ribbon',
      { src: vipPicture('ribbon'), y: top - 72 },
      label(caption, { text: title, y: 6, w: 340, size: 44, color: COLORS.gold, outline: 'red' }),
    ),
    ...children,
  );
}

export const cornerClose = ({ w, h }: { w: number; h: number }) =>
  iconButton('closeBtn', 'close', { x: w / 2 - 28, y: h / 2 - 12, turns: 'self' });
