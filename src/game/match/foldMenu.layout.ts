import { BlockInput, DESIGN_SIZE } from '@/engine';
import { type Children, COLORS, column, group, kitPicture, picture, use } from '@/ui/kit';
import { MatchPicture, MENU_SIZE } from './matchArt';

const w = DESIGN_SIZE.width;

/** The menu of a match or a room: a sheet of height `h` under a spacer that clears the notch, over a shaded screen. */
export const foldMenu = <Inner extends Children>({ h, margin }: { h: number; margin: number }, ...entries: Inner) =>
  group(
    'foldMc',
    { pin: 'fill', active: false },
    picture('foldBg', { src: kitPicture('plate-0'), fit: 'stretch', color: COLORS.shade, alpha: 0.55, pin: 'glass' }),
    column(
      'layoutFoldMc',
      { w, gap: 0, anchor_y: 1, pin: { top: 0 } },
      group('fringeFold', { w, h: 1 }),
      group(
        'Sheet',
        { w, h: h + 2 * margin },
        picture(
          'chatBgSpr',
          { src: MatchPicture.menu, fit: 'stretch', ...MENU_SIZE, h, x: -136, turns: 'both', with: [use(BlockInput)] },
          ...entries,
        ),
      ),
    ),
  );
