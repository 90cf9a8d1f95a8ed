/** Pieces that several of the leaderboards' layouts share. */
import { Mask, ScrollView } from '@/engine';
import { COLORS, column, group, kitPicture, label, link, type Placement, picture, use } from '@/ui/kit';
import { boardPicture } from './boardArt';

/** A scrolling column whose `view` and `content` are fields of the binding. */
export const boundScroll = <Name extends string>(
  name: Name,
  { gap, padding, ...box }: Placement & { w: number; h: number; gap: number; padding?: number },
) =>
  group(
    name,
    { ...box, with: [use(ScrollView, { content: link('view/content') })] },
    group(
      'view',
      { w: box.w, h: box.h, pin: 'fill', with: [use(Mask)] },
      column('content', { w: box.w, h: box.h, y: box.h / 2, anchor_y: 1, gap, padding }),
    ),
  );

const medal = <Name extends string>(name: Name, place: number) =>
  picture(name, { src: boardPicture(`medal-${place}`), y: -6, size: 84, active: false });

/** A row's place: a number on a disc, which a medal covers for the first three. */
export const placeColumn = (x: number) =>
  group(
    'rankNode',
    { x },
    picture('Disc', { src: kitPicture('disc'), size: 54, color: COLORS.softInk }),
    medal('rank1', 1),
    medal('rank2', 2),
    medal('rank3', 3),
    label('rankTxt', { w: 48, size: 28, outline: 'night' }),
  );
